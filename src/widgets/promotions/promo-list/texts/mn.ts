/*
 * Mongolian wording in Cyrillic for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * A colon sets {0} apart in the join label, so the inserted value needs no case ending: 5 gives
 * "Оролцох: 5".
 */
export default {
  "plt-all": "Бүгд",
  "plt-active": "Идэвхтэй",
  "plt-completed": "Дууссан",
  "pw-promo-list-details-button": "Дэлгэрэнгүй",
  "pw-promo-list-join-button": "Оролцох",
  "pw-promo-list-join-for-button": "Оролцох: {0}",
  "pw-promo-list-search": "Хайх",
  "pw-promo-list-nothing-found": "Юу ч олдсонгүй",
  "pw-promo-list-join-confirmation": "Та итгэлтэй байна уу?",
  "pw-promo-list-price-changed": "Үнэ өөрчлөгдсөн байна. Үнээ шалгаад дахин оролдоно уу.",
  "pw-promo-list-join-code-confirmation": "Оролцох кодоо оруулна уу",
  "pw-promo-list-join-code": "Оролцох код",
  "pw-promo-list-joined-promotions-mode-title": "Баяр хүргэе! Та одоо дараахыг авах боломжтой:",
} satisfies TextTable;

/*
 * Uzbek wording in Latin script for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The suffix "ga" is attached to {0} without a space, so 5 gives "5ga qo'shilish". Apostrophes are
 * part of the spelling and need no escape inside double quotes.
 */
export default {
  "plt-all": "Barcha Promo",
  "plt-active": "Faol Promo",
  "plt-completed": "Yakunlangan Promo",
  "pw-promo-list-details-button": "Batafsil",
  "pw-promo-list-join-button": "Qo'shilish",
  "pw-promo-list-join-for-button": "{0}ga qo'shilish",
  "pw-promo-list-search": "Izlash",
  "pw-promo-list-nothing-found": "Hech narsa topilmadi",
  "pw-promo-list-join-confirmation": "Aniqmi?",
  "pw-promo-list-price-changed": "Narx o'zgardi. Uni tekshirib, qayta urinib ko'ring.",
  "pw-promo-list-join-code-confirmation": "Qo'shilish kodini kiriting",
  "pw-promo-list-join-code": "Qo'shilish kodi",
  "pw-promo-list-joined-promotions-mode-title": "Tabriklaymiz! Endi quyidagilarni olishingiz mumkin:",
} satisfies TextTable;

/*
 * Japanese wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The join label starts with {0} because the particle で must follow the value directly, without a
 * space. Sentence punctuation is full width.
 */
export default {
  "plt-all": "すべて",
  "plt-active": "開催中",
  "plt-completed": "終了",
  "pw-promo-list-details-button": "詳細",
  "pw-promo-list-join-button": "参加する",
  "pw-promo-list-join-for-button": "{0}で参加する",
  "pw-promo-list-search": "検索",
  "pw-promo-list-nothing-found": "見つかりません",
  "pw-promo-list-join-confirmation": "参加しますか？",
  "pw-promo-list-price-changed": "料金が変わりました。金額を確認して、もう一度お試しください。",
  "pw-promo-list-join-code-confirmation": "参加コードを入力してください",
  "pw-promo-list-join-code": "参加コード",
  "pw-promo-list-joined-promotions-mode-title": "おめでとうございます！次の特典を獲得できます：",
} satisfies TextTable;

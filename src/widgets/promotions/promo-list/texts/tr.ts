/*
 * Turkish wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The colon before {0} avoids a case suffix, which in Turkish would have to change with the sound
 * of the inserted value: 5 simply gives "Katıl: 5".
 */
export default {
  "plt-all": "Tümü",
  "plt-active": "Aktif",
  "plt-completed": "Tamamlanan",
  "pw-promo-list-details-button": "Ayrıntılar",
  "pw-promo-list-join-button": "Katıl",
  "pw-promo-list-join-for-button": "Katıl: {0}",
  "pw-promo-list-search": "Ara",
  "pw-promo-list-nothing-found": "Sonuç bulunamadı",
  "pw-promo-list-join-confirmation": "Emin misiniz?",
  "pw-promo-list-price-changed": "Fiyat değişti. Lütfen kontrol edip tekrar deneyin.",
  "pw-promo-list-join-code-confirmation": "Lütfen katılım kodunu girin",
  "pw-promo-list-join-code": "Katılım kodu",
  "pw-promo-list-joined-promotions-mode-title": "Tebrikler! Artık şunları kazanabilirsiniz:",
} satisfies TextTable;

/*
 * Azerbaijani wording for the promo list, under the same thirteen keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The {0} placeholder ends the join label, after "üçün", so a value of 5 reads "Qoşulmaq üçün 5".
 * Keep the placeholder when rewording.
 */
export default {
  "plt-all": "Bütün Promolar",
  "plt-active": "Aktiv Promolar",
  "plt-completed": "Başa çatmış Promolar",
  "pw-promo-list-details-button": "Ətraflı",
  "pw-promo-list-join-button": "Qoşulmaq",
  "pw-promo-list-join-for-button": "Qoşulmaq üçün {0}",
  "pw-promo-list-search": "Axtarış",
  "pw-promo-list-nothing-found": "Heç nə tapılmadı",
  "pw-promo-list-join-confirmation": "Siz əminsiniz?",
  "pw-promo-list-price-changed": "Qiymət dəyişib. Onu yoxlayın və yenidən cəhd edin.",
  "pw-promo-list-join-code-confirmation": "Qoşulma kodunu daxil edin",
  "pw-promo-list-join-code": "Qoşulma kodu",
  "pw-promo-list-joined-promotions-mode-title": "Təbriklər! İndi bunları əldə edə bilərsiniz:",
} satisfies TextTable;

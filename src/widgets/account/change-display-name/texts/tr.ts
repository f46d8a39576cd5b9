/*
 * Turkish wordings for the nickname form, where even the OK button has a word of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Takma adı değiştir",
  "pw-cdn-display-name-label": "Takma ad",
  "pw-cdn-save": "Tamam",
  "pw-cdn-cancel": "İptal",
  "pw-cdn-request-failed": "İşlem tamamlanamadı",
  "pw-cdn-info": "Bir takma ad girin. Daha sonra değiştiremezsiniz.",
} satisfies TextTable;

/*
 * Uzbek wordings in Latin script for the nickname form, double-quoted because the words themselves
 * contain apostrophes.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Taxallusni o'zgartirish",
  "pw-cdn-display-name-label": "Taxallus",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Bekor qilish",
  "pw-cdn-request-failed": "So'rov bajarilmadi",
  "pw-cdn-info": "Taxallus kiriting. Keyin uni o'zgartirib bo'lmaydi.",
} satisfies TextTable;

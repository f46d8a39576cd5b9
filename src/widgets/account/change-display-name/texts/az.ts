/*
 * Azerbaijani texts of the display name form, found by the same keys as in the other languages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Ləqəbi dəyiş",
  "pw-cdn-display-name-label": "Ləqəb",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Ləğv et",
  "pw-cdn-request-failed": "Sorğu yerinə yetirilmədi",
  "pw-cdn-info": "Ləqəb daxil edin. Sonra onu dəyişmək mümkün olmayacaq.",
} satisfies TextTable;

/*
 * Azerbaijani texts for the redeem-code page, including the message that the outcome is unknown
 * and a retry is harmless.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Kodu aktivləşdir",
  "pw-redeem-codes-code-field": "Kod",
  "pw-redeem-codes-use-button": "Aktivləşdir",
  "pw-redeem-codes-lost":
    "Kodun aktivləşib-aktivləşmədiyi məlum deyil. Yenidən cəhd edin: eyni kod iki dəfə aktivləşmir.",
} satisfies TextTable;

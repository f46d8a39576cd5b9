/*
 * Greek texts for redeeming a code, under the same keys as the other languages, unknown outcome
 * included.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Εξαργύρωση κωδικού",
  "pw-redeem-codes-code-field": "Κωδικός",
  "pw-redeem-codes-use-button": "Εξαργύρωση",
  "pw-redeem-codes-lost": "Δεν είναι γνωστό αν εξαργυρώθηκε ο κωδικός σας. Δοκιμάστε ξανά: μετράει μόνο μία φορά.",
} satisfies TextTable;

/*
 * English texts for redeeming a code; the last one promises that a repeated code counts only once.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Redeem a code",
  "pw-redeem-codes-code-field": "Code",
  "pw-redeem-codes-use-button": "Redeem",
  "pw-redeem-codes-lost": "It is not known whether your code was redeemed. Please try it again: it counts only once.",
} satisfies TextTable;

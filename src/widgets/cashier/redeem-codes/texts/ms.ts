/*
 * Malay texts for redeeming a code; the last one says that a retried code is counted only once.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Tebus kod",
  "pw-redeem-codes-code-field": "Kod",
  "pw-redeem-codes-use-button": "Tebus",
  "pw-redeem-codes-lost": "Tidak pasti sama ada kod anda telah ditebus. Sila cuba lagi: kod hanya dikira sekali.",
} satisfies TextTable;

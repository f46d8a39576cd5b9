/*
 * Bengali texts of the spin winners widget; {0} takes an amount, and SPIN stays in Latin letters.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "সেরা জয়",
  "pw-spin-top-winners-tournament": "টুর্নামেন্ট",
  "pw-spin-top-winners-request-failed": "সার্ভিসে ত্রুটি",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "বাই-ইন {0}",
} satisfies TextTable;

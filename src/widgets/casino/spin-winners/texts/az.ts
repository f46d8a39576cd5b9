/*
 * Azerbaijani texts of the spin winners widget; {0} takes an amount, and here the buy-in follows
 * its word.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "Ən böyük uduşlar",
  "pw-spin-top-winners-tournament": "Turnir",
  "pw-spin-top-winners-request-failed": "Xidmət xətası",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "bay-in {0}",
} satisfies TextTable;

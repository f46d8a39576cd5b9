/*
 * English texts of the spin winners widget; {0} takes an amount, which here comes before "Buy in".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "Top Win",
  "pw-spin-top-winners-tournament": "Tournament",
  "pw-spin-top-winners-request-failed": "Service Error",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "{0} Buy in",
} satisfies TextTable;

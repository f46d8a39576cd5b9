/*
 * Turkish texts of the list of top spin wins; {0} takes an amount that the view has formatted.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "En büyük kazançlar",
  "pw-spin-top-winners-tournament": "Turnuva",
  "pw-spin-top-winners-request-failed": "Hizmet hatası",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "buy-in {0}",
} satisfies TextTable;

/*
 * Armenian texts of the spin winners widget; {0} takes an amount, and SPIN stays in Latin letters.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "Խոշոր շահումներ",
  "pw-spin-top-winners-tournament": "Մրցաշար",
  "pw-spin-top-winners-request-failed": "Ծառայության սխալ",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "բայ-ին {0}",
} satisfies TextTable;

/*
 * Portuguese texts of the list of top spin wins; {0} takes an amount that the view has formatted.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "Maiores prêmios",
  "pw-spin-top-winners-tournament": "Torneio",
  "pw-spin-top-winners-request-failed": "Erro no serviço",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "buy-in {0}",
} satisfies TextTable;

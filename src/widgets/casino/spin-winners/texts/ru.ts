/*
 * Russian texts of the list of top spin wins; {0} takes an amount that the view has formatted.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "Крупные выигрыши",
  "pw-spin-top-winners-tournament": "Турнир",
  "pw-spin-top-winners-request-failed": "Ошибка сервиса",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "бай-ин {0}",
} satisfies TextTable;

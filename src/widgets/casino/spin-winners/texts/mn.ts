/*
 * Mongolian texts of the spin winners widget; {0} takes an amount, and SPIN stays in Latin
 * letters.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "Шилдэг хожил",
  "pw-spin-top-winners-tournament": "Тэмцээн",
  "pw-spin-top-winners-request-failed": "Үйлчилгээний алдаа",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "бай-ин {0}",
} satisfies TextTable;

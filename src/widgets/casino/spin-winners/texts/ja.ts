/*
 * Japanese texts of the spin winners widget; {0} takes an amount, and SPIN stays in Latin letters.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "高額賞金",
  "pw-spin-top-winners-tournament": "トーナメント",
  "pw-spin-top-winners-request-failed": "サービスエラー",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "バイイン {0}",
} satisfies TextTable;

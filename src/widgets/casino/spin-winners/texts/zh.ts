/*
 * Chinese texts of the list of top spin wins; {0} takes an amount that the view has formatted.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "赢奖榜",
  "pw-spin-top-winners-tournament": "锦标赛",
  "pw-spin-top-winners-request-failed": "服务错误",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "买入 {0}",
} satisfies TextTable;

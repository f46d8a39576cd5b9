/*
 * Chinese texts for redeeming a code; the last one rules out double redemption on a retry.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "使用兑换码",
  "pw-redeem-codes-code-field": "兑换码",
  "pw-redeem-codes-use-button": "兑换",
  "pw-redeem-codes-lost": "无法确定兑换码是否已兑换。请重试：不会重复兑换。",
} satisfies TextTable;

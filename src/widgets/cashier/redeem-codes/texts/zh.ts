import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "使用兑换码",
  "pw-redeem-codes-code-field": "兑换码",
  "pw-redeem-codes-use-button": "兑换",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Đổi mã",
  "pw-redeem-codes-code-field": "Mã",
  "pw-redeem-codes-use-button": "Đổi",
} satisfies TextTable;

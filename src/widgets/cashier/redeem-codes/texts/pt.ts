import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Resgatar um código",
  "pw-redeem-codes-code-field": "Código",
  "pw-redeem-codes-use-button": "Resgatar",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Canjear un código",
  "pw-redeem-codes-code-field": "Código",
  "pw-redeem-codes-use-button": "Canjear",
} satisfies TextTable;

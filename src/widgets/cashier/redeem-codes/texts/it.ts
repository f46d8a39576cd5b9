import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Riscatta un codice",
  "pw-redeem-codes-code-field": "Codice",
  "pw-redeem-codes-use-button": "Riscatta",
} satisfies TextTable;

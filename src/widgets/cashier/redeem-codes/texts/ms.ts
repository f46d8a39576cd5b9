import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Tebus kod",
  "pw-redeem-codes-code-field": "Kod",
  "pw-redeem-codes-use-button": "Tebus",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Kodni faollashtirish",
  "pw-redeem-codes-code-field": "Kod",
  "pw-redeem-codes-use-button": "Faollashtirish",
} satisfies TextTable;

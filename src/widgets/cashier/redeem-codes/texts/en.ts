import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Redeem a code",
  "pw-redeem-codes-code-field": "Code",
  "pw-redeem-codes-use-button": "Redeem",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Iskoristi kôd",
  "pw-redeem-codes-code-field": "Kôd",
  "pw-redeem-codes-use-button": "Iskoristi",
} satisfies TextTable;

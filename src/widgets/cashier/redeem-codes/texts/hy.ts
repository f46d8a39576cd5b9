import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Ակտիվացնել կոդը",
  "pw-redeem-codes-code-field": "Կոդ",
  "pw-redeem-codes-use-button": "Ակտիվացնել",
} satisfies TextTable;

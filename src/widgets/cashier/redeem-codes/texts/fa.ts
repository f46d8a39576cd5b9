import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "استفاده از کد",
  "pw-redeem-codes-code-field": "کد",
  "pw-redeem-codes-use-button": "استفاده",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Код ашиглах",
  "pw-redeem-codes-code-field": "Код",
  "pw-redeem-codes-use-button": "Ашиглах",
} satisfies TextTable;

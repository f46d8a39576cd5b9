import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Përdor një kod",
  "pw-redeem-codes-code-field": "Kodi",
  "pw-redeem-codes-use-button": "Përdor",
} satisfies TextTable;

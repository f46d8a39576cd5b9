/*
 * Albanian texts for redeeming a code, from the header to the notice that the outcome is unknown.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Përdor një kod",
  "pw-redeem-codes-code-field": "Kodi",
  "pw-redeem-codes-use-button": "Përdor",
  "pw-redeem-codes-lost": "Nuk dihet nëse kodi juaj u përdor. Provoni përsëri: ai llogaritet vetëm një herë.",
} satisfies TextTable;

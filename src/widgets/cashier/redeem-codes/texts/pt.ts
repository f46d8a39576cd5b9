/*
 * Portuguese texts for redeeming a code, with a request to try again when the outcome is not
 * known.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Resgatar um código",
  "pw-redeem-codes-code-field": "Código",
  "pw-redeem-codes-use-button": "Resgatar",
  "pw-redeem-codes-lost": "Não se sabe se o seu código foi resgatado. Tente novamente: ele só conta uma vez.",
} satisfies TextTable;

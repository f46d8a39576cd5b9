/*
 * Spanish texts for redeeming a code, with a formal request to retry when the outcome is unknown.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Canjear un código",
  "pw-redeem-codes-code-field": "Código",
  "pw-redeem-codes-use-button": "Canjear",
  "pw-redeem-codes-lost": "No se sabe si su código se ha canjeado. Inténtelo de nuevo: solo cuenta una vez.",
} satisfies TextTable;

/*
 * Czech texts for redeeming a code; the last one asks for another try when the outcome is unknown.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Uplatnit kód",
  "pw-redeem-codes-code-field": "Kód",
  "pw-redeem-codes-use-button": "Uplatnit",
  "pw-redeem-codes-lost": "Není jisté, zda byl kód uplatněn. Zkuste to prosím znovu: započítá se jen jednou.",
} satisfies TextTable;

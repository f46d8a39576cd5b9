/*
 * Italian texts for redeeming a code; the last one asks for the code again and says it counts
 * once.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Riscatta un codice",
  "pw-redeem-codes-code-field": "Codice",
  "pw-redeem-codes-use-button": "Riscatta",
  "pw-redeem-codes-lost":
    "Non è certo che il codice sia stato riscattato. Lo inserisca di nuovo: verrà comunque conteggiato una volta sola.",
} satisfies TextTable;

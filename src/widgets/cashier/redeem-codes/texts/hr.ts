/*
 * Croatian texts for redeeming a code; the last one says that a second try counts only once.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Iskoristi kôd",
  "pw-redeem-codes-code-field": "Kôd",
  "pw-redeem-codes-use-button": "Iskoristi",
  "pw-redeem-codes-lost": "Nije poznato je li kôd iskorišten. Pokušajte ponovno: računa se samo jednom.",
} satisfies TextTable;

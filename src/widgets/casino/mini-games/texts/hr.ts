/*
 * Croatian texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Stanje",
  "pw-mg-currency": "Valuta",
  "pw-mg-close": "Zatvori",
  "pw-mg-no-games": "Trenutačno nema igara",
} satisfies TextTable;

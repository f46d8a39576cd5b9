/*
 * Italian texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Saldo",
  "pw-mg-currency": "Valuta",
  "pw-mg-close": "Chiudi",
  "pw-mg-no-games": "Al momento non ci sono giochi",
} satisfies TextTable;

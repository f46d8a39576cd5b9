/*
 * Portuguese texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Saldo",
  "pw-mg-currency": "Moeda",
  "pw-mg-close": "Fechar",
  "pw-mg-no-games": "Não há jogos neste momento",
} satisfies TextTable;

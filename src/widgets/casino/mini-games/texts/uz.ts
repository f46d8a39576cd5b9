/*
 * Uzbek texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Balans",
  "pw-mg-currency": "Valyuta",
  "pw-mg-close": "Yopish",
  "pw-mg-no-games": "Hozircha o'yinlar yo'q",
} satisfies TextTable;

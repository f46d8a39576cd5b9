/*
 * Russian texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Баланс",
  "pw-mg-currency": "Валюта",
  "pw-mg-close": "Закрыть",
  "pw-mg-no-games": "Сейчас игр нет",
} satisfies TextTable;

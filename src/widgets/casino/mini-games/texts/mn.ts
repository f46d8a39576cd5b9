/*
 * Mongolian texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Үлдэгдэл",
  "pw-mg-currency": "Валют",
  "pw-mg-close": "Хаах",
  "pw-mg-no-games": "Одоогоор тоглоом алга",
} satisfies TextTable;

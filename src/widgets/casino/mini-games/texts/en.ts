/*
 * English texts of the mini games; in the label format, {0} stands for the label before the colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-label-format": "{0}:",
  "pw-mg-balance": "Balance",
  "pw-mg-currency": "Currency",
  "pw-mg-close": "Close",
  "pw-mg-no-games": "There are no games at the moment",
} satisfies TextTable;

/*
 * Hebrew texts of the mini games, from the balance label to the empty list.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "יתרה",
  "pw-mg-currency": "מטבע",
  "pw-mg-close": "סגירה",
  "pw-mg-no-games": "אין משחקים כרגע",
} satisfies TextTable;

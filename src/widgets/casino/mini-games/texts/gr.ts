/*
 * Greek texts of the mini games, kept under "gr" as the file name.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Υπόλοιπο",
  "pw-mg-currency": "Νόμισμα",
  "pw-mg-close": "Κλείσιμο",
  "pw-mg-no-games": "Δεν υπάρχουν παιχνίδια αυτή τη στιγμή",
} satisfies TextTable;

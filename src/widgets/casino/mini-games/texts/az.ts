/*
 * Azerbaijani texts of the mini games, under keys shared by all languages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Balans",
  "pw-mg-currency": "Valyuta",
  "pw-mg-close": "Bağla",
  "pw-mg-no-games": "Hazırda oyun yoxdur",
} satisfies TextTable;

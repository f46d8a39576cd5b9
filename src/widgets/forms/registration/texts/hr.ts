/*
 * Holds the Croatian text of this widget, checked against TextTable.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "w-registration-login-text": "Prijava",
} satisfies TextTable;

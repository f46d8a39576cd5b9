/*
 * Greek texts of the display name form. The file is called gr, not el as the language code would
 * be.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Αλλαγή ψευδωνύμου",
  "pw-cdn-display-name-label": "Ψευδώνυμο",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Ακύρωση",
  "pw-cdn-request-failed": "Το αίτημα απέτυχε",
  "pw-cdn-info": "Εισαγάγετε ψευδώνυμο. Δεν θα μπορείτε να το αλλάξετε μετά.",
} satisfies TextTable;

/*
 * Italian texts of the display name form; like the Spanish ones they address the player formally.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Cambia nickname",
  "pw-cdn-display-name-label": "Nickname",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Annulla",
  "pw-cdn-request-failed": "Richiesta non riuscita",
  "pw-cdn-info": "Inserisca un nickname. In seguito non potrà cambiarlo.",
} satisfies TextTable;

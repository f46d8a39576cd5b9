/*
 * Albanian wordings for the nickname form, with satisfies checking the table without widening its
 * type.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Ndrysho nofkën",
  "pw-cdn-display-name-label": "Nofka",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Anulo",
  "pw-cdn-request-failed": "Kërkesa dështoi",
  "pw-cdn-info": "Shkruani një nofkë. Më vonë nuk mund ta ndryshoni.",
} satisfies TextTable;

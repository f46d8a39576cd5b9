/*
 * Croatian texts of the display name form. Title and label are separate texts, as the noun changes
 * its case.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Promjena nadimka",
  "pw-cdn-display-name-label": "Nadimak",
  "pw-cdn-save": "U redu",
  "pw-cdn-cancel": "Odustani",
  "pw-cdn-request-failed": "Zahtjev nije uspio",
  "pw-cdn-info": "Unesite nadimak. Kasnije ga nećete moći promijeniti.",
} satisfies TextTable;

/*
 * Italian texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Cerca",
  "pw-sportsbook-game-list-nothing-found": "Nessun risultato",
} satisfies TextTable;

/*
 * Turkish texts for the search and empty result of the list.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Ara",
  "pw-sportsbook-game-list-nothing-found": "Sonuç bulunamadı",
} satisfies TextTable;

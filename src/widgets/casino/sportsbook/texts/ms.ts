/*
 * Malay texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Cari",
  "pw-sportsbook-game-list-nothing-found": "Tiada hasil ditemui",
} satisfies TextTable;

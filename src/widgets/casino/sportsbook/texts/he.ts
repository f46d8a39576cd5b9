/*
 * Hebrew texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "חיפוש",
  "pw-sportsbook-game-list-nothing-found": "לא נמצא דבר",
} satisfies TextTable;

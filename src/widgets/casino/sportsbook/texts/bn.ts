/*
 * Bengali texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "খুঁজুন",
  "pw-sportsbook-game-list-nothing-found": "কিছু পাওয়া যায়নি",
} satisfies TextTable;

/*
 * Persian texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "جستجو",
  "pw-sportsbook-game-list-nothing-found": "چیزی یافت نشد",
} satisfies TextTable;

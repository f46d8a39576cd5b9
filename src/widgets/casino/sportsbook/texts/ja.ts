/*
 * Japanese texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "検索",
  "pw-sportsbook-game-list-nothing-found": "見つかりません",
} satisfies TextTable;

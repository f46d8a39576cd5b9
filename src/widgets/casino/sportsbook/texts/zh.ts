/*
 * Chinese texts for the search and empty result of the list.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "搜索",
  "pw-sportsbook-game-list-nothing-found": "未找到结果",
} satisfies TextTable;

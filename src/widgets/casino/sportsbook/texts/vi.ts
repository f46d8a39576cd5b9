/*
 * Vietnamese texts for the search and empty result of the list.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Tìm kiếm",
  "pw-sportsbook-game-list-nothing-found": "Không tìm thấy",
} satisfies TextTable;

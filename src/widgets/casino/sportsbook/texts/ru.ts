/*
 * Russian texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Поиск",
  "pw-sportsbook-game-list-nothing-found": "Ничего не найдено",
} satisfies TextTable;

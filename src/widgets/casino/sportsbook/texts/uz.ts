/*
 * Uzbek texts for the search and empty result of the list.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Izlash",
  "pw-sportsbook-game-list-nothing-found": "Hech narsa topilmadi",
} satisfies TextTable;

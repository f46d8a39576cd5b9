/*
 * Albanian texts for the search and empty result of the list.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Kërko",
  "pw-sportsbook-game-list-nothing-found": "Nuk u gjet asgjë",
} satisfies TextTable;

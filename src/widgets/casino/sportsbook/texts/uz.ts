import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Izlash",
} satisfies TextTable;

/*
 * Spanish texts of the sportsbook game list: search and empty result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-sportsbook-game-list-search": "Buscar",
  "pw-sportsbook-game-list-nothing-found": "No se ha encontrado nada",
} satisfies TextTable;

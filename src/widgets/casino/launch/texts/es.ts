/*
 * Gives the Spanish texts of a game's start, with one formal sentence under the keys of all three
 * failures.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Juego",
  "pw-casino-failed-load-scripts": "No se pudo iniciar el juego. Inténtelo de nuevo.",
  "pw-casino-failed-create-session": "No se pudo iniciar el juego. Inténtelo de nuevo.",
  "pw-casino-failed-launch": "No se pudo iniciar el juego. Inténtelo de nuevo.",
} satisfies TextTable;

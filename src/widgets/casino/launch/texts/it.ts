/*
 * Gives the Italian texts of a game's start; the three failures are told alike, in the formal
 * address.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Gioco",
  "pw-casino-failed-load-scripts": "Impossibile avviare il gioco. Riprovi.",
  "pw-casino-failed-create-session": "Impossibile avviare il gioco. Riprovi.",
  "pw-casino-failed-launch": "Impossibile avviare il gioco. Riprovi.",
} satisfies TextTable;

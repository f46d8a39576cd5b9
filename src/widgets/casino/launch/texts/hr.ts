/*
 * Gives the Croatian texts of a game's start; scripts, session and launch fail with the same
 * sentence for the player.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Igra",
  "pw-casino-failed-load-scripts": "Pokretanje igre nije uspjelo. Pokušajte ponovno.",
  "pw-casino-failed-create-session": "Pokretanje igre nije uspjelo. Pokušajte ponovno.",
  "pw-casino-failed-launch": "Pokretanje igre nije uspjelo. Pokušajte ponovno.",
} satisfies TextTable;

/*
 * Holds the English texts of a game's start; here each failure has words of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Game",
  "pw-casino-failed-load-scripts": "Could not load scripts",
  "pw-casino-failed-create-session": "Could not create session",
  "pw-casino-failed-launch": "Could not launch game",
} satisfies TextTable;

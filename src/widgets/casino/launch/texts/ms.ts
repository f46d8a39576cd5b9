/*
 * Gives the Malay texts of a game's start, where one sentence serves for scripts, session and
 * launch that have failed.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Permainan",
  "pw-casino-failed-load-scripts": "Permainan tidak dapat dimulakan. Sila cuba lagi.",
  "pw-casino-failed-create-session": "Permainan tidak dapat dimulakan. Sila cuba lagi.",
  "pw-casino-failed-launch": "Permainan tidak dapat dimulakan. Sila cuba lagi.",
} satisfies TextTable;

/*
 * Gives the Azerbaijani word for a game and one sentence, which asks to try again, for all three
 * failures.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Oyun",
  "pw-casino-failed-load-scripts": "Oyunu başlatmaq mümkün olmadı. Yenidən cəhd edin.",
  "pw-casino-failed-create-session": "Oyunu başlatmaq mümkün olmadı. Yenidən cəhd edin.",
  "pw-casino-failed-launch": "Oyunu başlatmaq mümkün olmadı. Yenidən cəhd edin.",
} satisfies TextTable;

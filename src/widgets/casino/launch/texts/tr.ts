/*
 * Gives the Turkish texts of a game's start; the three failure keys lead to one and the same
 * sentence.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Oyun",
  "pw-casino-failed-load-scripts": "Oyun başlatılamadı. Lütfen tekrar deneyin.",
  "pw-casino-failed-create-session": "Oyun başlatılamadı. Lütfen tekrar deneyin.",
  "pw-casino-failed-launch": "Oyun başlatılamadı. Lütfen tekrar deneyin.",
} satisfies TextTable;

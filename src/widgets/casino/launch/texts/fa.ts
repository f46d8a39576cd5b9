/*
 * Gives the Persian texts of a game's start; whatever fails, the player reads the same request to
 * retry.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "بازی",
  "pw-casino-failed-load-scripts": "بازی اجرا نشد. لطفاً دوباره تلاش کنید.",
  "pw-casino-failed-create-session": "بازی اجرا نشد. لطفاً دوباره تلاش کنید.",
  "pw-casino-failed-launch": "بازی اجرا نشد. لطفاً دوباره تلاش کنید.",
} satisfies TextTable;

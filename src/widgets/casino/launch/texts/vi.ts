/*
 * Gives the Vietnamese texts of a game's start; the player reads the same sentence whichever step
 * has failed.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Trò chơi",
  "pw-casino-failed-load-scripts": "Không thể mở trò chơi. Vui lòng thử lại.",
  "pw-casino-failed-create-session": "Không thể mở trò chơi. Vui lòng thử lại.",
  "pw-casino-failed-launch": "Không thể mở trò chơi. Vui lòng thử lại.",
} satisfies TextTable;

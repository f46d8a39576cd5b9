/*
 * Gives the Japanese texts of a game's start, with the same polite sentence for every failure.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "ゲーム",
  "pw-casino-failed-load-scripts": "ゲームを起動できませんでした。もう一度お試しください。",
  "pw-casino-failed-create-session": "ゲームを起動できませんでした。もう一度お試しください。",
  "pw-casino-failed-launch": "ゲームを起動できませんでした。もう一度お試しください。",
} satisfies TextTable;

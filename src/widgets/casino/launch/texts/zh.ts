/*
 * Gives the Chinese texts of a game's start, in simplified characters, with one failure sentence.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "游戏",
  "pw-casino-failed-load-scripts": "游戏启动失败，请重试。",
  "pw-casino-failed-create-session": "游戏启动失败，请重试。",
  "pw-casino-failed-launch": "游戏启动失败，请重试。",
} satisfies TextTable;

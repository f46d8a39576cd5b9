import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "游戏",
  "pw-casino-failed-load-scripts": "脚本加载失败",
  "pw-casino-failed-create-session": "会话创建失败",
  "pw-casino-failed-launch": "游戏启动失败",
} satisfies TextTable;

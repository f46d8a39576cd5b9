import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "ゲーム",
  "pw-casino-failed-load-scripts": "スクリプトを読み込めませんでした",
  "pw-casino-failed-create-session": "セッションを作成できませんでした",
  "pw-casino-failed-launch": "ゲームを起動できませんでした",
} satisfies TextTable;

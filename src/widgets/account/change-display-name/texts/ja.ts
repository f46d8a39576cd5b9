/*
 * Japanese texts of the display name form. The label format uses the full-width colon, which needs
 * no space after it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "ニックネームの変更",
  "pw-cdn-display-name-label": "ニックネーム",
  "pw-cdn-label-format": "{0}：",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "キャンセル",
  "pw-cdn-request-failed": "処理を完了できませんでした",
  "pw-cdn-info": "ニックネームを入力してください。後から変更することはできません。",
} satisfies TextTable;

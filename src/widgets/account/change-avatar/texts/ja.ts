/*
 * Japanese wording for the change-avatar screen, with compact labels and full polite sentences for
 * the messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The sentences have no spaces between words, so a narrow alert must be able to break them between
 * characters.
 */
export default {
  "pw-change-avatar-title": "アバターの変更",
  "pw-change-avatar-predefined-page": "既定",
  "pw-change-avatar-customize-page": "カスタム",
  "pw-change-avatar-my-avatars-page": "マイアバター",
  "pw-change-avatar-select": "選択",
  "pw-change-avatar-apply": "適用",
  "pw-change-avatar-rotate-left": "左に回転",
  "pw-change-avatar-rotate-right": "右に回転",
  "pw-change-avatar-remove": "削除",
  "pw-change-avatar-close": "閉じる",
  "pw-change-avatar-need-approve": "プロフィール画像の変更を申請しました。カスタマーサポートが48時間以内に対応します。",
  "pw-change-avatar-request-failed": "リクエストに失敗しました",
  "pw-change-avatar-confirm-remove": "このアバターを削除しますか？",
} satisfies TextTable;

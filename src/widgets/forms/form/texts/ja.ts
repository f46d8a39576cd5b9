/*
 * Provides the form's Japanese texts, with full-width brackets and punctuation.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait time carries its word behind the number, and the button template starts with {1}: A and
 * B give B, a line break, then A, without a space before the break.
 */
export default {
  "w-form-confirm": "{0}（確認）",
  "w-form-password-confirm": "パスワード（確認）",
  "w-form-send": "送信",
  "w-form-close": "閉じる",
  "w-form-resend-codes": "認証コードを再送信",
  "w-form-resend-wait-time": "{0}後に",
  "w-form-resend-button-wait-template": "{1}\n{0}",
  "w-form-upload": "選択",
  "w-form-empty-file": "ファイル未選択",
  "w-form-nothing-found": "見つかりません",
  "w-form-show-password": "パスワードを表示",
  "w-form-read-agreement": "まず規約を最後までお読みください。",
  "pw-reg-request-failed": "処理できませんでした。入力内容をご確認のうえ、もう一度お試しください。",
  "w-form-answer-lost":
    "サーバーからの応答を受信できませんでしたが、アカウントは作成された可能性があります。もう一度登録する前に、ログインしてみてください。",
} satisfies TextTable;

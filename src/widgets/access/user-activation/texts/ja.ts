/*
 * Holds the Japanese wording of the account activation form, in which the wait stands before the
 * action and the field label ends in a full-width colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The button template is turned round, "{1}{0}" without a space: with 30 as the wait, "{0}後に"
 * gives "30後に", and the button reads "30後に再送信". Both placeholders must stay, whatever their order.
 */
export default {
  "pw-user-act-title": "アカウントの有効化",
  "pw-user-act-email-description":
    "メールをお送りしました。メール内のリンクを開いて、アカウントを有効にしてください。\n\n届いていない場合は、迷惑メールフォルダを確認するか、再送信してください。",
  "pw-user-act-phone-description":
    "お使いの電話に認証コードをお送りします。ここに入力して、アカウントを有効にしてください。",
  "pw-user-act-field-label-format": "{0}：",
  "pw-user-act-field-phoneCode": "認証コード",
  "pw-user-act-send": "コードを送信",
  "pw-user-act-resend-code": "再送信",
  "pw-user-act-resend-wait-time": "{0}後に",
  "pw-user-act-resend-button-wait-template": "{1}{0}",
  "pw-user-act-resend-email": "メールを再送信",
  "pw-user-act-cancel-request": "戻る",
  "pw-user-act-close": "閉じる",
  "pw-user-act-confirm": "確認",
  "pw-user-act-send-email-success": "メールを再送信しました。",
  "pw-user-act-request-failed": "リクエストを処理できませんでした。もう一度お試しください。",
  "pw-user-act-answer-lost":
    "サーバーからの応答を受信できませんでしたが、アカウントはすでに有効になっている可能性があります。ログインしてみてください。",
} satisfies TextTable;

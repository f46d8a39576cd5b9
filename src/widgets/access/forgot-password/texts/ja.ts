/*
 * Japanese wording for the forgot-password widget, where word order differs enough that one
 * template turns its places round.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The button template is "{1}{0}": the wait text comes before the label and no space parts them.
 * With 30秒 as the time, "30秒後に" and "再送信" give "30秒後に再送信". Putting the places in the order other
 * tables use would break the phrase. "さん" follows the name directly as a polite suffix.
 */
export default {
  "pw-fp-title": "パスワードの再設定",
  "pw-fp-description-email": "メールアドレスを入力してください。新しいパスワードを設定するためのリンクをお送りします。",
  "pw-fp-description-phone": "電話番号を入力してください。認証コードをお送りします。",
  "pw-fp-description-confirm-phone": "電話に届いた認証コードを入力してください。",
  "pw-fp-description-change-password": "新しいパスワードを設定してください。",
  "pw-fp-description-need-change-password": "{0}さん、アカウントの新しいパスワードを設定してください。",
  "pw-fp-field-email": "メールアドレス",
  "pw-fp-field-country": "国",
  "pw-fp-field-phone": "電話番号",
  "pw-fp-field-code": "認証コード",
  "pw-fp-field-password": "新しいパスワード",
  "pw-fp-field-confirm-password": "パスワード（確認）",
  "pw-fp-send": "送信",
  "pw-fp-resend": "再送信",
  "pw-fp-resend-wait-time": "{0}後に",
  "pw-fp-resend-button-wait-template": "{1}{0}",
  "pw-fp-confirm": "確認",
  "pw-fp-cancel-request": "戻る",
  "pw-fp-change-password": "保存",
  "pw-fp-cancel": "キャンセル",
  "pw-fp-check-email": "メールをお送りしました。メール内のリンクを開いて、新しいパスワードを設定してください。",
  "pw-fp-password-changed": "パスワードを変更しました。",
  "pw-fp-request-failed": "リクエストを処理できませんでした。もう一度お試しください。",
  "pw-fp-answer-lost":
    "サーバーからの応答を受信できませんでしたが、パスワードは変更された可能性があります。新しいパスワードでログインしてみてください。",
} satisfies TextTable;

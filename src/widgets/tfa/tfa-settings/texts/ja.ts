/*
 * Carries the Japanese wording for the two-factor settings as a single object of key and string
 * pairs, checked against TextTable at compile time and otherwise inert. General labels, buttons
 * and errors come first, then the step texts grouped by channel, with enabling before disabling.
 * The grouping helps the reader only: lookup goes by key, so entries may be reordered without
 * effect, but a key written twice in the literal is a compile error. Placeholders are numbered,
 * which lets this language put the inserted parts in its own order.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Word order is the point to watch in the resend texts: the waiting time comes before the verb, so
 * the template is "{1}{0}" with no space. With a time of 30秒, "{0}後に" gives "30秒後に", and with 再送信
 * as {0} the result is "30秒後に再送信"; restoring the order {0}{1} would put the verb first. Field
 * labels carry no colon, since "{0}：" adds the full-width one, turning 認証コード into "認証コード：", while
 * pw-ts-desc has its colon built in. Step names use the noun 有効化, but the buttons use the verb
 * 有効にする.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "メール",
  "tfa-google-authenticator": "認証アプリ",
  "tfa-one-time-password": "ワンタイムパスワード",

  "pw-ts-title": "二要素認証",
  "pw-ts-enable-select-text": "二要素認証でアカウントを保護しましょう。認証コードの受け取り方法を選択してください。",
  "pw-ts-enable-tfa-authentication": "続ける",

  "pw-ts-disable-google-authentication": "アプリ認証は有効です",
  "pw-ts-disable-sms-authentication": "SMS認証は有効です",
  "pw-ts-disable-email-authentication": "メール認証は有効です",
  "pw-ts-desc": "認証コードで保護する操作：",
  "pw-ts-field-login": "ログイン",
  "pw-ts-field-withdrawal": "出金",
  "pw-ts-field-change-email": "メールアドレスの変更",
  "pw-ts-field-transfer-p2p": "他のプレイヤーへの送金",
  "pw-ts-field-change-password": "パスワードの変更",
  "pw-ts-field-login-back-office": "管理画面へのログイン",
  "pw-ts-field-login-affiliate": "アフィリエイトサイトへのログイン",
  "pw-ts-note": "変更には認証コードの入力が必要です。",
  "pw-ts-save": "保存",
  "pw-ts-verify": "確認",
  "pw-ts-operations-changed": "変更を保存しました。",

  "pw-ts-enable-google-title": "アプリ認証",
  "pw-ts-enable-sms-title": "SMS認証",
  "pw-ts-enable-email-title": "メール認証",
  "pw-ts-disable-sms-title": "SMS認証を無効にする",
  "pw-ts-disable-email-title": "メール認証を無効にする",

  "pw-ts-label-format": "{0}：",
  "pw-ts-code-field": "認証コード",
  "pw-ts-google-code-field": "アプリに表示されたコード",
  "pw-ts-sms-code-field": "SMSで届いたコード",
  "pw-ts-email-code-field": "メールで届いたコード",
  "pw-ts-code-field-placeholder": "コードを入力",
  "pw-ts-sms-phone-number-field": "電話番号",
  "pw-ts-email-address-field": "メールアドレス",

  "pw-ts-next-step": "次へ",
  "pw-ts-prev-step": "戻る",
  "pw-ts-close": "閉じる",
  "pw-ts-cancel": "キャンセル",
  "pw-ts-send-code": "コードを送信",
  "pw-ts-resend-code": "再送信",
  "pw-ts-resend-wait-time": "{0}後に",
  "pw-ts-resend-wait-template": "{1}{0}",
  "pw-ts-sms-check-code-button": "コードを確認",
  "pw-ts-email-check-code-button": "コードを確認",
  "pw-ts-enable-google-authentication": "有効にする",
  "pw-ts-enable-sms-authentication": "有効にする",
  "pw-ts-enable-email-authentication": "有効にする",
  "pw-ts-disable-google-auth-button": "無効にする",
  "pw-ts-disable-sms-auth-button": "無効にする",
  "pw-ts-disable-email-auth-button": "無効にする",

  "pw-ts-code-invalid-error": "コードが正しくないか、有効期限が切れています。",
  "pw-ts-request-failed": "リクエストを処理できませんでした。もう一度お試しください。",
  "pw-ts-code-change-type-error": "問題が発生しました。現在のアカウントの保護方法をご確認ください。",

  "tfa-enable-google-download-app-page-step": "アプリ",
  "tfa-enable-google-download-app-page-desc":
    "認証アプリは、オフラインでもお使いの電話でコードを作成します。アプリをインストールしてください。すでにお持ちの場合は、次へお進みください。",
  "tfa-enable-google-scan-qr-page-step": "キー",
  "tfa-enable-google-scan-qr-page-desc":
    "この画像をアプリでスキャンするか、下のキーをアプリにコピーしてください。このページを開くたびに新しいキーが作られ、最新のキーだけが有効です。",
  "pw-ts-enable-google-qr-note-text":
    "キーを書き留めて、安全な場所に保管してください。電話をなくしても、このキーでコードを復元できます。",
  "tfa-enable-google-complete-page-step": "有効化",
  "tfa-enable-google-complete-page-desc": "アプリに現在表示されている、このアカウントのコードを入力してください。",

  "tfa-enable-sms-enter-phone-page-step": "電話番号",
  "tfa-enable-sms-enter-phone-page-desc": "認証コードをこの番号にお送りします。",
  "tfa-enable-sms-enter-phone-page-note": "ご自分の番号でない場合は、先にアカウントで変更してください。",
  "tfa-enable-sms-enter-code-page-step": "コード",
  "tfa-enable-sms-enter-code-page-desc": "電話に届いたコードを入力してください。",
  "tfa-enable-sms-enter-code-page-note": "届いていない場合は、1分ほどお待ちください。",
  "tfa-enable-sms-complete-page-step": "有効化",
  "tfa-enable-sms-complete-page-desc":
    "準備ができました。有効にすると、パスワードに加えてコードでもアカウントが保護されます。",

  "tfa-enable-email-enter-address-page-step": "メール",
  "tfa-enable-email-enter-address-page-desc": "認証コードをこのアドレスにお送りします。",
  "tfa-enable-email-enter-address-page-note": "ご自分のアドレスでない場合は、先にアカウントで変更してください。",
  "tfa-enable-email-enter-code-page-step": "コード",
  "tfa-enable-email-enter-code-page-desc": "メールで届いたコードを入力してください。",
  "tfa-enable-email-enter-code-page-note": "届いていない場合は、迷惑メールフォルダもご確認ください。",
  "tfa-enable-email-complete-page-step": "有効化",
  "tfa-enable-email-complete-page-desc":
    "準備ができました。有効にすると、パスワードに加えてコードでもアカウントが保護されます。",

  "tfa-disable-google-complete-page-desc":
    "認証アプリに現在表示されているコードを入力してください。無効にすると、アカウントはパスワードだけで保護されます。",
  "tfa-disable-sms-enter-phone-page-desc": "ご本人であることを確認するため、この番号にコードをお送りします。",
  "tfa-disable-sms-complete-page-desc":
    "電話に届いたコードを入力してください。無効にすると、アカウントはパスワードだけで保護されます。",
  "tfa-disable-sms-complete-page-note": "届いていない場合は、1分ほどお待ちください。",
  "tfa-disable-email-enter-address-page-desc": "ご本人であることを確認するため、このアドレスにコードをお送りします。",
  "tfa-disable-email-complete-page-desc":
    "メールで届いたコードを入力してください。無効にすると、アカウントはパスワードだけで保護されます。",
  "tfa-disable-email-complete-page-note": "届いていない場合は、迷惑メールフォルダもご確認ください。",
} satisfies TextTable;

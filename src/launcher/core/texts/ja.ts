/*
 * A flat table of Japanese texts by key. `{0}` and `{1}` mark the places of values and must stay
 * as they are in the English table, though they may move within the sentence.
 */
import type { TextTable } from "../../../runtime/text/module-texts";

/**
 * `satisfies` checks the table's shape only; a forgotten key is found by the texts test, which
 * compares the sorted keys with the English ones.
 */
export default {
  datePickerLocale: "ja",
  "pw-error": "エラー",
  "pw-info": "お知らせ",
  "pw-refresh": "再読み込み",
  "pw-cancel": "キャンセル",
  "pw-confirm-ok": "OK",
  "pw-confirm-cancel": "キャンセル",
  "pw-confirm-yes": "はい",
  "pw-confirm-no": "いいえ",
  "context-menu-copy": "コピー",
  "context-menu-paste": "貼り付け",
  "pw-share-link-msg": "コピーしました。",
  "widgets-ie-unknown":
    "問題が発生しました。もう一度お試しください。解決しない場合は、サポートまでお問い合わせください。",
  "pw-screen-error-message": "ページを読み込めませんでした。接続を確認して、もう一度お試しください。",
  "pw-get-currencies-request-failed": "通貨を読み込めませんでした。しばらくしてからもう一度お試しください。",
  "pw-get-countries-request-failed": "国の一覧を読み込めませんでした。しばらくしてからもう一度お試しください。",
  "pw-get-user-details-request-failed":
    "アカウント情報を読み込めませんでした。しばらくしてからもう一度お試しください。",
  "pw-get-lobby-options-request-failed": "設定を読み込めませんでした。しばらくしてからもう一度お試しください。",
  "pw-fe-required-error": "「{0}」を入力してください",
  "pw-fe-unformat-error": "「{0}」が正しく入力されていません",
  "pw-fe-password-unconfirm-error": "入力内容が一致しません",
  "pw-bank-account-number-unconfirm-error": "口座番号が一致しません",
  "pw-fe-rules-unconfirm-error": "続けるには規約に同意してください",
  "pw-fe-captcha-error": "ロボットではないことを確認してください",
  "w-about-version": "バージョン {0}.{1}",
} satisfies TextTable;

/*
 * Offers the Japanese texts of the phone number form, with a label template that ends in a
 * full-width colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The resend template puts {1} before {0} and no space between, since the wait comes before the
 * verb here.
 */
export default {
  "pw-change-phone-title": "電話番号の変更",
  "pw-change-phone-old-number": "現在の番号",
  "pw-change-phone-new-number": "新しい番号",
  "pw-change-phone-old-phone-code": "現在の番号に届いた認証コード",
  "pw-change-phone-new-phone-code": "新しい番号に届いた認証コード",
  "pw-change-phone-country": "国",
  "pw-change-phone-label-template": "{0}：",
  "pw-change-phone-resend-wait-time": "{0}後に",
  "pw-change-phone-resend-button-wait-template": "{1}{0}",
  "pw-change-phone-request-failed": "処理を完了できませんでした",
  "pw-change-phone-send-codes": "コードを送信",
  "pw-change-phone-resend-codes": "再送信",
  "pw-change-phone-confirm": "確認",
  "pw-change-phone-cancel-request": "戻る",
  "pw-change-phone-cancel": "キャンセル",
} satisfies TextTable;

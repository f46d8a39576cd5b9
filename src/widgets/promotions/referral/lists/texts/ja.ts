/*
 * Japanese wording for the two referral lists, with short labels for columns and filters beside
 * full sentences for the result of a resent invitation.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * Only the two resend messages are sentences, so only they end in "。". The column header spells
 * out "メールアドレス", whereas the search placeholder shortens it to "メール" to fit two alternatives in
 * one field. The date columns end in "日", which keeps "招待日" distinct from the status "招待中".
 */
export default {
  "w-ref-toggle-filter-open-text": "絞り込みを表示",
  "w-ref-toggle-filter-close-text": "絞り込みを隠す",
  "w-ref-nothing-found": "見つかりません",

  // Invited friends
  "name-header-text": "名前",
  "email-header-text": "メールアドレス",
  "nickname-header-text": "ニックネーム",
  "referralRegisteredDate-header-text": "登録日",
  "inviteCreatedDate-header-text": "招待日",
  "status-header-text": "状態",
  "action-header-text": "操作",
  "st-all": "すべて",
  "st-invited": "招待中",
  "st-registered": "登録済み",
  "st-declined": "辞退",
  "invitedUsersFilter-placeholder": "状態",
  "invitedPlayersSearchValue-placeholder": "名前またはメール",
  "invitedPlayersDateStartValue-placeholder": "開始日",
  "invitedPlayersDateEndValue-placeholder": "終了日",
  "button-resend-invite": "再送信",
  "w-ref-resend-invite-request-success": "招待を再送信しました。",
  "w-ref-resend-invite-request-failed": "招待を再送信できませんでした。しばらくしてからもう一度お試しください。",
  "w-error-referral-invited-players": "招待",

  // Payouts
  "id-header-text": "番号",
  "date-header-text": "日付",
  "type-header-text": "種類",
  "money-type-header-text": "通貨",
  "referral-header-text": "友達",
  "revenue-percent-header-text": "割合",
  "amount-header-text": "金額",
  "payoutsSort-placeholder": "並べ替え",
  "payoutsDateStartValue-placeholder": "開始日",
  "payoutsDateEndValue-placeholder": "終了日",
} satisfies TextTable;

/*
 * Holds the Japanese texts of the referral widget, from its page titles to its request messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The punctuation is full-width, including the colon that leads to the campaign link. The title
 * invites a friend while the button uses a verb form, so the two differ even though both mean
 * inviting.
 */
export default {
  "invite-players-title": "友達を招待",
  "invited-players-title": "招待状況",
  "payouts-title": "支払い",
  "w-ref-no-campaign-message": "ご利用いただけるキャンペーンはまだありません。こちらから入手できます：",
  "w-ref-fb-share": "Facebookでシェア",
  "w-ref-wa-share": "WhatsAppでシェア",
  "button-generation-link": "リンクを取得",
  "w-ref-toggle-programs-close-text": "キャンペーンを表示",
  "w-ref-toggle-programs-open-text": "キャンペーンを隠す",
  "nick-label": "ニックネーム",
  "nick-placeholder": "友達のニックネーム",
  "email-label": "メールアドレス",
  "email-placeholder": "友達のメールアドレス",
  "promoId-label": "キャンペーン",
  "promoId-placeholder": "キャンペーンを選択",
  "form-invite-button-text": "招待する",
  "w-ref-invite-request-success": "招待を送信しました。",
  "w-ref-invite-request-failed": "招待を送信できませんでした。しばらくしてからもう一度お試しください。",
  "w-ref-generate-code-request-failed": "リンクを作成できませんでした。しばらくしてからもう一度お試しください。",
  "w-ref-campaigns-request-failed": "キャンペーンを読み込めませんでした。しばらくしてからもう一度お試しください。",
} satisfies TextTable;

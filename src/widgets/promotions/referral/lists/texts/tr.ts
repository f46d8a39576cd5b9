/*
 * Turkish wording for the referral lists, where one object supplies the labels of both lists as
 * well as the success and failure messages for a resent invitation.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The statuses speak of the friend: "Katıldı" is joined and "Reddetti" is declined, both third
 * person verbs. The column headers use the nouns "Katılım" and "Davet" instead, which keeps a date
 * apart from a state. Dotted and dotless i are different letters here, so the "ı" in "Sırala" must
 * not become "i".
 */
export default {
  "w-ref-toggle-filter-open-text": "Filtreleri göster",
  "w-ref-toggle-filter-close-text": "Filtreleri gizle",
  "w-ref-nothing-found": "Sonuç bulunamadı",

  // Invited friends
  "name-header-text": "Ad",
  "email-header-text": "E-posta",
  "nickname-header-text": "Takma ad",
  "referralRegisteredDate-header-text": "Katılım",
  "inviteCreatedDate-header-text": "Davet",
  "status-header-text": "Durum",
  "action-header-text": "Seçenekler",
  "st-all": "Tümü",
  "st-invited": "Davet edildi",
  "st-registered": "Katıldı",
  "st-declined": "Reddetti",
  "invitedUsersFilter-placeholder": "Durum",
  "invitedPlayersSearchValue-placeholder": "Ad veya e-posta",
  "invitedPlayersDateStartValue-placeholder": "Başlangıç",
  "invitedPlayersDateEndValue-placeholder": "Bitiş",
  "button-resend-invite": "Tekrar gönder",
  "w-ref-resend-invite-request-success": "Davetiniz tekrar gönderildi.",
  "w-ref-resend-invite-request-failed": "Davet tekrar gönderilemedi. Lütfen daha sonra deneyin.",
  "w-error-referral-invited-players": "Davet",

  // Payouts
  "id-header-text": "No.",
  "date-header-text": "Tarih",
  "type-header-text": "Tür",
  "money-type-header-text": "Para birimi",
  "referral-header-text": "Arkadaş",
  "revenue-percent-header-text": "Pay",
  "amount-header-text": "Tutar",
  "payoutsSort-placeholder": "Sırala",
  "payoutsDateStartValue-placeholder": "Başlangıç",
  "payoutsDateEndValue-placeholder": "Bitiş",
} satisfies TextTable;

/*
 * Gives the Azerbaijani wording for both referral lists, the filters around them and the messages
 * about sending an invitation again. The keys are the same as in the other languages, and only the
 * values differ.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * Heads are found by column, so `money-type` has its text under `money-type-header-text`. "Dəvət
 * edilib" and "Qoşulub" serve twice, as the head of a date and as a status; the keys are separate,
 * so one can be reworded without the other.
 */
export default {
  "w-ref-toggle-filter-open-text": "Filtrləri göstər",
  "w-ref-toggle-filter-close-text": "Filtrləri gizlət",
  "w-ref-nothing-found": "Heç nə tapılmadı",

  // Invited friends
  "name-header-text": "Ad",
  "email-header-text": "E-poçt",
  "nickname-header-text": "Ləqəb",
  "referralRegisteredDate-header-text": "Qoşulub",
  "inviteCreatedDate-header-text": "Dəvət edilib",
  "status-header-text": "Status",
  "action-header-text": "Seçimlər",
  "st-all": "Hamısı",
  "st-invited": "Dəvət edilib",
  "st-registered": "Qoşulub",
  "st-declined": "İmtina edib",
  "invitedUsersFilter-placeholder": "Status",
  "invitedPlayersSearchValue-placeholder": "Ad və ya e-poçt",
  "invitedPlayersDateStartValue-placeholder": "Başlanğıc",
  "invitedPlayersDateEndValue-placeholder": "Son",
  "button-resend-invite": "Yenidən göndər",
  "w-ref-resend-invite-request-success": "Dəvətiniz yenidən göndərildi.",
  "w-ref-resend-invite-request-failed": "Dəvəti təkrar göndərmək mümkün olmadı. Daha sonra yenidən cəhd edin.",
  "w-error-referral-invited-players": "Dəvət",

  // Payouts
  "id-header-text": "№",
  "date-header-text": "Tarix",
  "type-header-text": "Növ",
  "money-type-header-text": "Valyuta",
  "referral-header-text": "Dost",
  "revenue-percent-header-text": "Pay",
  "amount-header-text": "Məbləğ",
  "payoutsSort-placeholder": "Sırala",
  "payoutsDateStartValue-placeholder": "Başlanğıc",
  "payoutsDateEndValue-placeholder": "Son",
} satisfies TextTable;

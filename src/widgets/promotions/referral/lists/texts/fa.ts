/*
 * Persian wording for the two referral lists, the invited friends and the payouts, held as one
 * flat table from text key to label with no logic of its own.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

export default {
  "w-ref-toggle-filter-open-text": "نمایش فیلترها",
  "w-ref-toggle-filter-close-text": "پنهان کردن فیلترها",
  "w-ref-nothing-found": "چیزی یافت نشد",

  // Invited friends
  "name-header-text": "نام",
  "email-header-text": "ایمیل",
  "nickname-header-text": "نام مستعار",
  "referralRegisteredDate-header-text": "تاریخ عضویت",
  "inviteCreatedDate-header-text": "تاریخ دعوت",
  "status-header-text": "وضعیت",
  "action-header-text": "عملیات",
  "st-all": "همه",
  "st-invited": "دعوت شده",
  "st-registered": "عضو شده",
  "st-declined": "رد شده",
  "invitedUsersFilter-placeholder": "وضعیت",
  "invitedPlayersSearchValue-placeholder": "نام یا ایمیل",
  "invitedPlayersDateStartValue-placeholder": "از تاریخ",
  "invitedPlayersDateEndValue-placeholder": "تا تاریخ",
  "button-resend-invite": "ارسال مجدد",
  "w-ref-resend-invite-request-success": "دعوت شما دوباره ارسال شد.",
  "w-ref-resend-invite-request-failed": "ارسال مجدد دعوت انجام نشد. لطفاً بعداً دوباره تلاش کنید.",
  "w-error-referral-invited-players": "دعوت",

  // Payouts
  "id-header-text": "شماره",
  "date-header-text": "تاریخ",
  "type-header-text": "نوع",
  "money-type-header-text": "ارز",
  "referral-header-text": "دوست",
  "revenue-percent-header-text": "سهم",
  "amount-header-text": "مبلغ",
  "payoutsSort-placeholder": "مرتب‌سازی",
  "payoutsDateStartValue-placeholder": "از تاریخ",
  "payoutsDateEndValue-placeholder": "تا تاریخ",
} satisfies TextTable;

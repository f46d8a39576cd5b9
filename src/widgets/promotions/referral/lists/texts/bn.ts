/*
 * Gives the Bengali wording for both referral lists: heads of columns, statuses, hints in empty
 * fields and the messages after an invitation is sent again. It is plain data with the same keys
 * as the other languages.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * Hints for the days are keyed by the model's field, as in `payoutsDateStartValue-placeholder`, so
 * renaming a field means renaming its key here too. `satisfies` checks the table's shape and still
 * keeps its exact keys in the type.
 */
export default {
  "w-ref-toggle-filter-open-text": "ফিল্টার দেখান",
  "w-ref-toggle-filter-close-text": "ফিল্টার লুকান",
  "w-ref-nothing-found": "কিছু পাওয়া যায়নি",

  // Invited friends
  "name-header-text": "নাম",
  "email-header-text": "ই-মেইল",
  "nickname-header-text": "নিকনেম",
  "referralRegisteredDate-header-text": "যোগদান",
  "inviteCreatedDate-header-text": "আমন্ত্রণ",
  "status-header-text": "অবস্থা",
  "action-header-text": "অ্যাকশন",
  "st-all": "সব",
  "st-invited": "আমন্ত্রিত",
  "st-registered": "যোগ দিয়েছেন",
  "st-declined": "প্রত্যাখ্যাত",
  "invitedUsersFilter-placeholder": "অবস্থা",
  "invitedPlayersSearchValue-placeholder": "নাম বা ই-মেইল",
  "invitedPlayersDateStartValue-placeholder": "শুরু",
  "invitedPlayersDateEndValue-placeholder": "শেষ",
  "button-resend-invite": "আবার পাঠান",
  "w-ref-resend-invite-request-success": "আপনার আমন্ত্রণ আবার পাঠানো হয়েছে।",
  "w-ref-resend-invite-request-failed": "আমন্ত্রণ আবার পাঠানো যায়নি। পরে চেষ্টা করুন।",
  "w-error-referral-invited-players": "আমন্ত্রণ",

  // Payouts
  "id-header-text": "নং",
  "date-header-text": "তারিখ",
  "type-header-text": "ধরন",
  "money-type-header-text": "মুদ্রা",
  "referral-header-text": "বন্ধু",
  "revenue-percent-header-text": "অংশ",
  "amount-header-text": "পরিমাণ",
  "payoutsSort-placeholder": "সাজান",
  "payoutsDateStartValue-placeholder": "শুরু",
  "payoutsDateEndValue-placeholder": "শেষ",
} satisfies TextTable;

/*
 * Mongolian wording in Cyrillic script for the invited friends and payouts lists, a constant table
 * that holds the filter, column, status and message texts under separate keys.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * Two words do double duty: "Урьсан" heads the invitation date and is also the invited status, and
 * "Нэгдсэн" heads the joining date and is also the registered status. Their keys are separate, so
 * a date header can be made more explicit without touching the status, or the other way round.
 */
export default {
  "w-ref-toggle-filter-open-text": "Шүүлтүүр харуулах",
  "w-ref-toggle-filter-close-text": "Шүүлтүүр нуух",
  "w-ref-nothing-found": "Юу ч олдсонгүй",

  // Invited friends
  "name-header-text": "Нэр",
  "email-header-text": "И-мэйл",
  "nickname-header-text": "Хоч",
  "referralRegisteredDate-header-text": "Нэгдсэн",
  "inviteCreatedDate-header-text": "Урьсан",
  "status-header-text": "Төлөв",
  "action-header-text": "Үйлдэл",
  "st-all": "Бүгд",
  "st-invited": "Урьсан",
  "st-registered": "Нэгдсэн",
  "st-declined": "Татгалзсан",
  "invitedUsersFilter-placeholder": "Төлөв",
  "invitedPlayersSearchValue-placeholder": "Нэр эсвэл и-мэйл",
  "invitedPlayersDateStartValue-placeholder": "Эхлэх",
  "invitedPlayersDateEndValue-placeholder": "Дуусах",
  "button-resend-invite": "Дахин илгээх",
  "w-ref-resend-invite-request-success": "Таны урилгыг дахин илгээлээ.",
  "w-ref-resend-invite-request-failed": "Урилгыг дахин илгээж чадсангүй. Дараа оролдоно уу.",
  "w-error-referral-invited-players": "Урилга",

  // Payouts
  "id-header-text": "№",
  "date-header-text": "Огноо",
  "type-header-text": "Төрөл",
  "money-type-header-text": "Валют",
  "referral-header-text": "Найз",
  "revenue-percent-header-text": "Хувь",
  "amount-header-text": "Дүн",
  "payoutsSort-placeholder": "Эрэмбэлэх",
  "payoutsDateStartValue-placeholder": "Эхлэх",
  "payoutsDateEndValue-placeholder": "Дуусах",
} satisfies TextTable;

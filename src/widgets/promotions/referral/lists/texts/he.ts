/*
 * Hebrew wording for the invited friends and payouts lists, kept as static data in which a key
 * names the place of a label and its value is the text to show there.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The abbreviations "דוא״ל" and "מס׳" use the Hebrew marks gershayim and geresh. An ASCII double
 * quote in the first would end the string early unless escaped. The statuses "נשלחה", "מומשה" and
 * "נדחתה" are feminine because they speak of the invitation, "הזמנה".
 */
export default {
  "w-ref-toggle-filter-open-text": "הצגת הסינון",
  "w-ref-toggle-filter-close-text": "הסתרת הסינון",
  "w-ref-nothing-found": "לא נמצא דבר",

  // Invited friends
  "name-header-text": "שם",
  "email-header-text": "דוא״ל",
  "nickname-header-text": "כינוי",
  "referralRegisteredDate-header-text": "הצטרפות",
  "inviteCreatedDate-header-text": "הזמנה",
  "status-header-text": "סטטוס",
  "action-header-text": "פעולות",
  "st-all": "הכול",
  "st-invited": "נשלחה",
  "st-registered": "מומשה",
  "st-declined": "נדחתה",
  "invitedUsersFilter-placeholder": "סטטוס",
  "invitedPlayersSearchValue-placeholder": "שם או דוא״ל",
  "invitedPlayersDateStartValue-placeholder": "מתאריך",
  "invitedPlayersDateEndValue-placeholder": "עד תאריך",
  "button-resend-invite": "שליחה חוזרת",
  "w-ref-resend-invite-request-success": "ההזמנה נשלחה שוב.",
  "w-ref-resend-invite-request-failed": "השליחה החוזרת של ההזמנה נכשלה. יש לנסות שוב מאוחר יותר.",
  "w-error-referral-invited-players": "הזמנה",

  // Payouts
  "id-header-text": "מס׳",
  "date-header-text": "תאריך",
  "type-header-text": "סוג",
  "money-type-header-text": "מטבע",
  "referral-header-text": "חבר",
  "revenue-percent-header-text": "אחוז",
  "amount-header-text": "סכום",
  "payoutsSort-placeholder": "מיון לפי",
  "payoutsDateStartValue-placeholder": "מתאריך",
  "payoutsDateEndValue-placeholder": "עד תאריך",
} satisfies TextTable;

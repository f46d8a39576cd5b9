/*
 * Gives the English wording for both referral lists, their filters and the messages about sending
 * an invitation again. The browser tests find choices and compare alerts by these very words, so a
 * changed value can break them.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * "Invited" and "Joined" each stand under two keys, once for a date and once for a status. The
 * tests pick the status by the text "Invited" and expect "Nothing found" for an empty list.
 */
export default {
  "w-ref-toggle-filter-open-text": "Show filters",
  "w-ref-toggle-filter-close-text": "Hide filters",
  "w-ref-nothing-found": "Nothing found",

  // Invited friends
  "name-header-text": "Name",
  "email-header-text": "E-mail",
  "nickname-header-text": "Nickname",
  "referralRegisteredDate-header-text": "Joined",
  "inviteCreatedDate-header-text": "Invited",
  "status-header-text": "Status",
  "action-header-text": "Actions",
  "st-all": "All",
  "st-invited": "Invited",
  "st-registered": "Joined",
  "st-declined": "Declined",
  "invitedUsersFilter-placeholder": "Status",
  "invitedPlayersSearchValue-placeholder": "Name or e-mail",
  "invitedPlayersDateStartValue-placeholder": "From",
  "invitedPlayersDateEndValue-placeholder": "To",
  "button-resend-invite": "Send again",
  "w-ref-resend-invite-request-success": "Your invitation has been sent again.",
  "w-ref-resend-invite-request-failed": "The invitation could not be sent again. Please try again later.",
  "w-error-referral-invited-players": "Invitation",

  // Payouts
  "id-header-text": "No.",
  "date-header-text": "Date",
  "type-header-text": "Type",
  "money-type-header-text": "Currency",
  "referral-header-text": "Friend",
  "revenue-percent-header-text": "Share",
  "amount-header-text": "Amount",
  "payoutsSort-placeholder": "Sort by",
  "payoutsDateStartValue-placeholder": "From",
  "payoutsDateEndValue-placeholder": "To",
} satisfies TextTable;

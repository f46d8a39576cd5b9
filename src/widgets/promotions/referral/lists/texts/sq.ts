/*
 * Albanian wording for the lists of invited friends and payouts, stored as constant labels whose
 * keys are the same as in the tables beside it, for example tr.ts.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The "E" that opens "E dërguar", "E pranuar" and "E refuzuar" is the linking article of the
 * adjective, not a stray letter. It is feminine singular to match "ftesa", and "Të gjitha" is the
 * feminine plural. The range labels "Nga data" and "Deri më" are openings that a date completes.
 */
export default {
  "w-ref-toggle-filter-open-text": "Shfaq filtrat",
  "w-ref-toggle-filter-close-text": "Fshih filtrat",
  "w-ref-nothing-found": "Nuk u gjet asgjë",

  // Invited friends
  "name-header-text": "Emri",
  "email-header-text": "E-mail",
  "nickname-header-text": "Nofka",
  "referralRegisteredDate-header-text": "Regjistrimi",
  "inviteCreatedDate-header-text": "Ftesa",
  "status-header-text": "Gjendja",
  "action-header-text": "Veprimet",
  "st-all": "Të gjitha",
  "st-invited": "E dërguar",
  "st-registered": "E pranuar",
  "st-declined": "E refuzuar",
  "invitedUsersFilter-placeholder": "Gjendja",
  "invitedPlayersSearchValue-placeholder": "Emri ose e-maili",
  "invitedPlayersDateStartValue-placeholder": "Nga data",
  "invitedPlayersDateEndValue-placeholder": "Deri më",
  "button-resend-invite": "Dërgo përsëri",
  "w-ref-resend-invite-request-success": "Ftesa u dërgua përsëri.",
  "w-ref-resend-invite-request-failed": "Ridërgimi i ftesës dështoi. Provoni përsëri më vonë.",
  "w-error-referral-invited-players": "Ftesa",

  // Payouts
  "id-header-text": "Nr.",
  "date-header-text": "Data",
  "type-header-text": "Lloji",
  "money-type-header-text": "Monedha",
  "referral-header-text": "Miku",
  "revenue-percent-header-text": "Përqindja",
  "amount-header-text": "Shuma",
  "payoutsSort-placeholder": "Rendit sipas",
  "payoutsDateStartValue-placeholder": "Nga data",
  "payoutsDateEndValue-placeholder": "Deri më",
} satisfies TextTable;

/*
 * Greek wording for the filter switch, the columns, the statuses and the resend messages of the
 * referral lists, exported as a plain table whose keys match those of neighbours such as fa.ts.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The statuses describe the invitation, not the friend: "Έγινε δεκτή" is feminine to agree with
 * "πρόσκληση", and "Όλες" is its feminine plural. Another noun for the invitation would mean
 * changing these endings too. The date columns are headed by the bare event, "Εγγραφή" or
 * "Πρόσκληση", with no word for date.
 */
export default {
  "w-ref-toggle-filter-open-text": "Εμφάνιση φίλτρων",
  "w-ref-toggle-filter-close-text": "Απόκρυψη φίλτρων",
  "w-ref-nothing-found": "Δεν βρέθηκε τίποτα",

  // Invited friends
  "name-header-text": "Όνομα",
  "email-header-text": "E-mail",
  "nickname-header-text": "Ψευδώνυμο",
  "referralRegisteredDate-header-text": "Εγγραφή",
  "inviteCreatedDate-header-text": "Πρόσκληση",
  "status-header-text": "Κατάσταση",
  "action-header-text": "Ενέργειες",
  "st-all": "Όλες",
  "st-invited": "Στάλθηκε",
  "st-registered": "Έγινε δεκτή",
  "st-declined": "Απορρίφθηκε",
  "invitedUsersFilter-placeholder": "Κατάσταση",
  "invitedPlayersSearchValue-placeholder": "Όνομα ή e-mail",
  "invitedPlayersDateStartValue-placeholder": "Από",
  "invitedPlayersDateEndValue-placeholder": "Έως",
  "button-resend-invite": "Νέα αποστολή",
  "w-ref-resend-invite-request-success": "Η πρόσκληση στάλθηκε ξανά.",
  "w-ref-resend-invite-request-failed": "Δεν ήταν δυνατή η νέα αποστολή της πρόσκλησης. Δοκιμάστε ξανά αργότερα.",
  "w-error-referral-invited-players": "Πρόσκληση",

  // Payouts
  "id-header-text": "Αρ.",
  "date-header-text": "Ημερομηνία",
  "type-header-text": "Τύπος",
  "money-type-header-text": "Νόμισμα",
  "referral-header-text": "Φίλος",
  "revenue-percent-header-text": "Ποσοστό",
  "amount-header-text": "Ποσό",
  "payoutsSort-placeholder": "Ταξινόμηση",
  "payoutsDateStartValue-placeholder": "Από",
  "payoutsDateEndValue-placeholder": "Έως",
} satisfies TextTable;

/*
 * Croatian wording for the referral lists: one object covers the labels of the invited friends,
 * those of the payouts, and the texts for filtering and for an empty result.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The statuses "Poslano", "Prihvaćeno" and "Odbijeno" are impersonal neuter forms, so they agree
 * with neither the friend nor the feminine "pozivnica" used in the messages. The full sentence
 * "Pozivnica je ponovno poslana." does need the feminine ending. Keep the two styles apart when
 * rewording either.
 */
export default {
  "w-ref-toggle-filter-open-text": "Prikaži filtre",
  "w-ref-toggle-filter-close-text": "Sakrij filtre",
  "w-ref-nothing-found": "Ništa nije pronađeno",

  // Invited friends
  "name-header-text": "Ime",
  "email-header-text": "E-pošta",
  "nickname-header-text": "Nadimak",
  "referralRegisteredDate-header-text": "Registracija",
  "inviteCreatedDate-header-text": "Poziv",
  "status-header-text": "Status",
  "action-header-text": "Radnje",
  "st-all": "Sve",
  "st-invited": "Poslano",
  "st-registered": "Prihvaćeno",
  "st-declined": "Odbijeno",
  "invitedUsersFilter-placeholder": "Status",
  "invitedPlayersSearchValue-placeholder": "Ime ili e-pošta",
  "invitedPlayersDateStartValue-placeholder": "Od",
  "invitedPlayersDateEndValue-placeholder": "Do",
  "button-resend-invite": "Pošalji ponovno",
  "w-ref-resend-invite-request-success": "Pozivnica je ponovno poslana.",
  "w-ref-resend-invite-request-failed": "Ponovno slanje pozivnice nije uspjelo. Pokušajte kasnije.",
  "w-error-referral-invited-players": "Pozivnica",

  // Payouts
  "id-header-text": "Br.",
  "date-header-text": "Datum",
  "type-header-text": "Vrsta",
  "money-type-header-text": "Valuta",
  "referral-header-text": "Prijatelj",
  "revenue-percent-header-text": "Udio",
  "amount-header-text": "Iznos",
  "payoutsSort-placeholder": "Poredaj po",
  "payoutsDateStartValue-placeholder": "Od",
  "payoutsDateEndValue-placeholder": "Do",
} satisfies TextTable;

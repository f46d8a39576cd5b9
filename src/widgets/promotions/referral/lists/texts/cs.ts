/*
 * Gives the Czech wording for both referral lists, from heads and filters to the messages about a
 * repeated invitation. A key that is added for one language has to be added here as well to keep
 * the tables alike.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The statuses describe the invitation and not the friend: "Odesláno" is sent, "Přijato" accepted.
 * The heads of the dates are nouns for the same events, so the two groups do not share their
 * wording as they do in English.
 */
export default {
  "w-ref-toggle-filter-open-text": "Zobrazit filtry",
  "w-ref-toggle-filter-close-text": "Skrýt filtry",
  "w-ref-nothing-found": "Nic nenalezeno",

  // Invited friends
  "name-header-text": "Jméno",
  "email-header-text": "E-mail",
  "nickname-header-text": "Přezdívka",
  "referralRegisteredDate-header-text": "Registrace",
  "inviteCreatedDate-header-text": "Pozvání",
  "status-header-text": "Stav",
  "action-header-text": "Akce",
  "st-all": "Vše",
  "st-invited": "Odesláno",
  "st-registered": "Přijato",
  "st-declined": "Odmítnuto",
  "invitedUsersFilter-placeholder": "Stav",
  "invitedPlayersSearchValue-placeholder": "Jméno nebo e-mail",
  "invitedPlayersDateStartValue-placeholder": "Od",
  "invitedPlayersDateEndValue-placeholder": "Do",
  "button-resend-invite": "Poslat znovu",
  "w-ref-resend-invite-request-success": "Pozvánka byla znovu odeslána.",
  "w-ref-resend-invite-request-failed": "Pozvánku se nepodařilo znovu odeslat. Zkuste to prosím později.",
  "w-error-referral-invited-players": "Pozvánka",

  // Payouts
  "id-header-text": "Č.",
  "date-header-text": "Datum",
  "type-header-text": "Typ",
  "money-type-header-text": "Měna",
  "referral-header-text": "Přítel",
  "revenue-percent-header-text": "Podíl",
  "amount-header-text": "Částka",
  "payoutsSort-placeholder": "Řadit podle",
  "payoutsDateStartValue-placeholder": "Od",
  "payoutsDateEndValue-placeholder": "Do",
} satisfies TextTable;

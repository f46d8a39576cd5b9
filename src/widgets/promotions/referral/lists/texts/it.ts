/*
 * Italian wording for the lists of invited friends and payouts, exported as key and label pairs
 * without placeholders to fill in, so each value is a complete text as it stands.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * "Inviato", "Accettato" and "Rifiutato" are masculine singular to agree with "invito", while
 * "Tutti" is plural because it stands for the whole list. The double quotes let "L'invito" carry
 * its apostrophe without an escape. The failure message addresses the player formally, with
 * "Riprovi" and not "Riprova".
 */
export default {
  "w-ref-toggle-filter-open-text": "Mostra filtri",
  "w-ref-toggle-filter-close-text": "Nascondi filtri",
  "w-ref-nothing-found": "Nessun risultato",

  // Invited friends
  "name-header-text": "Nome",
  "email-header-text": "E-mail",
  "nickname-header-text": "Nickname",
  "referralRegisteredDate-header-text": "Registrazione",
  "inviteCreatedDate-header-text": "Invito",
  "status-header-text": "Stato",
  "action-header-text": "Azioni",
  "st-all": "Tutti",
  "st-invited": "Inviato",
  "st-registered": "Accettato",
  "st-declined": "Rifiutato",
  "invitedUsersFilter-placeholder": "Stato",
  "invitedPlayersSearchValue-placeholder": "Nome o e-mail",
  "invitedPlayersDateStartValue-placeholder": "Dal",
  "invitedPlayersDateEndValue-placeholder": "Al",
  "button-resend-invite": "Invia di nuovo",
  "w-ref-resend-invite-request-success": "L'invito è stato inviato di nuovo.",
  "w-ref-resend-invite-request-failed": "Impossibile inviare di nuovo l'invito. Riprovi più tardi.",
  "w-error-referral-invited-players": "Invito",

  // Payouts
  "id-header-text": "N.",
  "date-header-text": "Data",
  "type-header-text": "Tipo",
  "money-type-header-text": "Valuta",
  "referral-header-text": "Amico",
  "revenue-percent-header-text": "Quota",
  "amount-header-text": "Importo",
  "payoutsSort-placeholder": "Ordina per",
  "payoutsDateStartValue-placeholder": "Dal",
  "payoutsDateEndValue-placeholder": "Al",
} satisfies TextTable;

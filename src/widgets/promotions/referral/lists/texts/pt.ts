/*
 * Portuguese wording, in Brazilian usage such as "Cadastro" and "Aceito", for the filters,
 * columns, statuses and resend messages of the two referral lists.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

export default {
  "w-ref-toggle-filter-open-text": "Mostrar filtros",
  "w-ref-toggle-filter-close-text": "Ocultar filtros",
  "w-ref-nothing-found": "Nada encontrado",

  // Invited friends
  "name-header-text": "Nome",
  "email-header-text": "E-mail",
  "nickname-header-text": "Nickname",
  "referralRegisteredDate-header-text": "Cadastro",
  "inviteCreatedDate-header-text": "Convite",
  "status-header-text": "Status",
  "action-header-text": "Ações",
  "st-all": "Todos",
  "st-invited": "Enviado",
  "st-registered": "Aceito",
  "st-declined": "Recusado",
  "invitedUsersFilter-placeholder": "Status",
  "invitedPlayersSearchValue-placeholder": "Nome ou e-mail",
  "invitedPlayersDateStartValue-placeholder": "De",
  "invitedPlayersDateEndValue-placeholder": "Até",
  "button-resend-invite": "Reenviar",
  "w-ref-resend-invite-request-success": "O convite foi reenviado.",
  "w-ref-resend-invite-request-failed": "Não foi possível reenviar o convite. Tente novamente mais tarde.",
  "w-error-referral-invited-players": "Convite",

  // Payouts
  "id-header-text": "N.º",
  "date-header-text": "Data",
  "type-header-text": "Tipo",
  "money-type-header-text": "Moeda",
  "referral-header-text": "Amigo",
  "revenue-percent-header-text": "Porcentagem",
  "amount-header-text": "Valor",
  "payoutsSort-placeholder": "Ordenar por",
  "payoutsDateStartValue-placeholder": "De",
  "payoutsDateEndValue-placeholder": "Até",
} satisfies TextTable;

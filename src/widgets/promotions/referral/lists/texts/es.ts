/*
 * Gives the Spanish wording for both referral lists, their filters and the messages about sending
 * an invitation again. The texts address the player formally, as in "Inténtelo", and new ones
 * should keep to that.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The statuses are feminine because they agree with "invitación": "Enviada", "Aceptada",
 * "Rechazada", and so "Todas" for all of them. The two days of each list read "Desde" and "Hasta",
 * under separate keys for the invited friends and for the payouts.
 */
export default {
  "w-ref-toggle-filter-open-text": "Mostrar filtros",
  "w-ref-toggle-filter-close-text": "Ocultar filtros",
  "w-ref-nothing-found": "No se ha encontrado nada",

  // Invited friends
  "name-header-text": "Nombre",
  "email-header-text": "Correo",
  "nickname-header-text": "Alias",
  "referralRegisteredDate-header-text": "Registro",
  "inviteCreatedDate-header-text": "Invitación",
  "status-header-text": "Estado",
  "action-header-text": "Acciones",
  "st-all": "Todas",
  "st-invited": "Enviada",
  "st-registered": "Aceptada",
  "st-declined": "Rechazada",
  "invitedUsersFilter-placeholder": "Estado",
  "invitedPlayersSearchValue-placeholder": "Nombre o correo",
  "invitedPlayersDateStartValue-placeholder": "Desde",
  "invitedPlayersDateEndValue-placeholder": "Hasta",
  "button-resend-invite": "Reenviar",
  "w-ref-resend-invite-request-success": "La invitación se ha enviado de nuevo.",
  "w-ref-resend-invite-request-failed": "No se pudo reenviar la invitación. Inténtelo de nuevo más tarde.",
  "w-error-referral-invited-players": "Invitación",

  // Payouts
  "id-header-text": "N.º",
  "date-header-text": "Fecha",
  "type-header-text": "Tipo",
  "money-type-header-text": "Moneda",
  "referral-header-text": "Amigo",
  "revenue-percent-header-text": "Porcentaje",
  "amount-header-text": "Importe",
  "payoutsSort-placeholder": "Ordenar por",
  "payoutsDateStartValue-placeholder": "Desde",
  "payoutsDateEndValue-placeholder": "Hasta",
} satisfies TextTable;

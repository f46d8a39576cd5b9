/*
 * Holds the Spanish texts of the referral widget, addressing the player formally, as usted,
 * throughout its messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The referral test switches to this language and takes the change as done when no tab reads
 * Payouts any more. The title Pagos must therefore stay different from the English one, or that
 * wait would never end well.
 */
export default {
  "invite-players-title": "Invitar amigos",
  "invited-players-title": "Invitaciones",
  "payouts-title": "Pagos",
  "w-ref-no-campaign-message": "Todavía no hay ninguna campaña para usted. Puede conseguir una aquí:",
  "w-ref-fb-share": "Compartir en Facebook",
  "w-ref-wa-share": "Compartir en WhatsApp",
  "button-generation-link": "Obtener enlace",
  "w-ref-toggle-programs-close-text": "Mostrar campañas",
  "w-ref-toggle-programs-open-text": "Ocultar campañas",
  "nick-label": "Alias",
  "nick-placeholder": "Alias de su amigo",
  "email-label": "Correo electrónico",
  "email-placeholder": "Correo de su amigo",
  "promoId-label": "Campaña",
  "promoId-placeholder": "Elija una campaña",
  "form-invite-button-text": "Invitar",
  "w-ref-invite-request-success": "La invitación se ha enviado.",
  "w-ref-invite-request-failed": "No se pudo enviar la invitación. Inténtelo de nuevo más tarde.",
  "w-ref-generate-code-request-failed": "No se pudo crear el enlace. Inténtelo de nuevo más tarde.",
  "w-ref-campaigns-request-failed": "No se pudieron cargar las campañas. Inténtelo de nuevo más tarde.",
} satisfies TextTable;

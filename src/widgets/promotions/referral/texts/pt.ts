/*
 * Holds the Portuguese texts of the referral widget, in Brazilian usage, as você and Compartilhar
 * show.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The three title keys are page names with an ending: payouts, which operators can list among the
 * tabs, becomes payouts-title. The failure texts and the success text are separate keys, since
 * only sending an invitation has a message for success.
 */
export default {
  "invite-players-title": "Convidar amigos",
  "invited-players-title": "Convites",
  "payouts-title": "Pagamentos",
  "w-ref-no-campaign-message": "Ainda não há nenhuma campanha para você. Consiga uma aqui:",
  "w-ref-fb-share": "Compartilhar no Facebook",
  "w-ref-wa-share": "Compartilhar no WhatsApp",
  "button-generation-link": "Obter link",
  "w-ref-toggle-programs-close-text": "Mostrar campanhas",
  "w-ref-toggle-programs-open-text": "Ocultar campanhas",
  "nick-label": "Nickname",
  "nick-placeholder": "Nickname do seu amigo",
  "email-label": "E-mail",
  "email-placeholder": "E-mail do seu amigo",
  "promoId-label": "Campanha",
  "promoId-placeholder": "Escolha uma campanha",
  "form-invite-button-text": "Convidar",
  "w-ref-invite-request-success": "O convite foi enviado.",
  "w-ref-invite-request-failed": "Não foi possível enviar o convite. Tente novamente mais tarde.",
  "w-ref-generate-code-request-failed": "Não foi possível criar o link. Tente novamente mais tarde.",
  "w-ref-campaigns-request-failed": "Não foi possível carregar as campanhas. Tente novamente mais tarde.",
} satisfies TextTable;

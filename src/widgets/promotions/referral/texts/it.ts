/*
 * Holds the Italian texts of the referral widget, speaking to the player formally, with Lei and
 * its verb forms.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Several values contain an apostrophe, as in L'invito, which the double quotes around them allow
 * without escaping. The three failure texts ask the player to try later, each naming what failed:
 * invitation, link or campaigns.
 */
export default {
  "invite-players-title": "Invita amici",
  "invited-players-title": "Inviti",
  "payouts-title": "Pagamenti",
  "w-ref-no-campaign-message": "Non c'è ancora una campagna per Lei. Può ottenerne una qui:",
  "w-ref-fb-share": "Condividi su Facebook",
  "w-ref-wa-share": "Condividi su WhatsApp",
  "button-generation-link": "Ottieni link",
  "w-ref-toggle-programs-close-text": "Mostra campagne",
  "w-ref-toggle-programs-open-text": "Nascondi campagne",
  "nick-label": "Nickname",
  "nick-placeholder": "Nickname dell'amico",
  "email-label": "E-mail",
  "email-placeholder": "E-mail dell'amico",
  "promoId-label": "Campagna",
  "promoId-placeholder": "Scelga una campagna",
  "form-invite-button-text": "Invita",
  "w-ref-invite-request-success": "L'invito è stato inviato.",
  "w-ref-invite-request-failed": "Impossibile inviare l'invito. Riprovi più tardi.",
  "w-ref-generate-code-request-failed": "Impossibile creare il link. Riprovi più tardi.",
  "w-ref-campaigns-request-failed": "Impossibile caricare le campagne. Riprovi più tardi.",
} satisfies TextTable;

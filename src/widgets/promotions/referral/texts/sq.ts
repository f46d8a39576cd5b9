/*
 * Holds the Albanian texts of the referral widget, from its pages and form to its request
 * messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The satisfies check lets the compiler refuse a value that does not fit TextTable. It cannot tell
 * whether a text sits under the right key, so the near-alike failure messages need care when
 * edited.
 */
export default {
  "invite-players-title": "Fto miq",
  "invited-players-title": "Ftesat",
  "payouts-title": "Pagesat",
  "w-ref-no-campaign-message": "Ende nuk ka fushatë për ju. Mund të merrni një këtu:",
  "w-ref-fb-share": "Shpërndaj në Facebook",
  "w-ref-wa-share": "Shpërndaj në WhatsApp",
  "button-generation-link": "Merr lidhjen",
  "w-ref-toggle-programs-close-text": "Shfaq fushatat",
  "w-ref-toggle-programs-open-text": "Fshih fushatat",
  "nick-label": "Nofka",
  "nick-placeholder": "Nofka e mikut tuaj",
  "email-label": "E-mail",
  "email-placeholder": "E-maili i mikut tuaj",
  "promoId-label": "Fushata",
  "promoId-placeholder": "Zgjidhni fushatën",
  "form-invite-button-text": "Fto",
  "w-ref-invite-request-success": "Ftesa u dërgua.",
  "w-ref-invite-request-failed": "Ftesa nuk u dërgua. Provoni përsëri më vonë.",
  "w-ref-generate-code-request-failed": "Lidhja nuk u krijua. Provoni përsëri më vonë.",
  "w-ref-campaigns-request-failed": "Fushatat nuk u ngarkuan. Provoni përsëri më vonë.",
} satisfies TextTable;

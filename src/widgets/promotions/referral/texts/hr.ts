/*
 * Holds the Croatian texts of the referral widget, for its pages, its form and what became of its
 * requests.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The message for players without a campaign ends in a colon because the link to get one is shown
 * with it. The site names carry a case ending, Facebooku and WhatsAppu, so they cannot be swapped
 * in unchanged.
 */
export default {
  "invite-players-title": "Pozovi prijatelje",
  "invited-players-title": "Pozivnice",
  "payouts-title": "Isplate",
  "w-ref-no-campaign-message": "Za vas još nema kampanje. Možete je dobiti ovdje:",
  "w-ref-fb-share": "Podijeli na Facebooku",
  "w-ref-wa-share": "Podijeli na WhatsAppu",
  "button-generation-link": "Zatraži poveznicu",
  "w-ref-toggle-programs-close-text": "Prikaži kampanje",
  "w-ref-toggle-programs-open-text": "Sakrij kampanje",
  "nick-label": "Nadimak",
  "nick-placeholder": "Nadimak prijatelja",
  "email-label": "E-pošta",
  "email-placeholder": "E-pošta prijatelja",
  "promoId-label": "Kampanja",
  "promoId-placeholder": "Odaberite kampanju",
  "form-invite-button-text": "Pozovi",
  "w-ref-invite-request-success": "Pozivnica je poslana.",
  "w-ref-invite-request-failed": "Slanje pozivnice nije uspjelo. Pokušajte ponovno kasnije.",
  "w-ref-generate-code-request-failed": "Izrada poveznice nije uspjela. Pokušajte ponovno kasnije.",
  "w-ref-campaigns-request-failed": "Učitavanje kampanja nije uspjelo. Pokušajte ponovno kasnije.",
} satisfies TextTable;

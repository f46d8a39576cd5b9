/*
 * Italian wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Requests use the formal third person ("Lo controlli", "Inserisca"), so new strings should too.
 * The tab labels are feminine plurals that agree with a noun left unsaid.
 */
export default {
  "plt-all": "Tutte",
  "plt-active": "Attive",
  "plt-completed": "Concluse",
  "pw-promo-list-details-button": "Dettagli",
  "pw-promo-list-join-button": "Partecipa",
  "pw-promo-list-join-for-button": "Partecipa per {0}",
  "pw-promo-list-search": "Cerca",
  "pw-promo-list-nothing-found": "Nessun risultato",
  "pw-promo-list-join-confirmation": "Conferma la partecipazione?",
  "pw-promo-list-price-changed": "Il prezzo è cambiato. Lo controlli e riprovi.",
  "pw-promo-list-join-code-confirmation": "Inserisca il codice di partecipazione",
  "pw-promo-list-join-code": "Codice di partecipazione",
  "pw-promo-list-joined-promotions-mode-title": "Congratulazioni! Ora può ottenere:",
} satisfies TextTable;

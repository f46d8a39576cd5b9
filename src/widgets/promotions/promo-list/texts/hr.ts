/*
 * Croatian wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The word "kôd" is spelled with a circumflex in both join code strings; keep the two alike. The
 * value for {0} follows "za", so 5 gives "Pridružiti se za 5".
 */
export default {
  "plt-all": "Svi",
  "plt-active": "Aktivan",
  "plt-completed": "Dovršeno",
  "pw-promo-list-details-button": "Detalji",
  "pw-promo-list-join-button": "Pridružiti",
  "pw-promo-list-join-for-button": "Pridružiti se za {0}",
  "pw-promo-list-search": "Pretraži",
  "pw-promo-list-nothing-found": "Ništa nije pronađeno",
  "pw-promo-list-join-confirmation": "Jeste li sigurni?",
  "pw-promo-list-price-changed": "Cijena se promijenila. Provjerite je i pokušajte ponovno.",
  "pw-promo-list-join-code-confirmation": "Unesite kôd za pridruživanje",
  "pw-promo-list-join-code": "Kôd za pridruživanje",
  "pw-promo-list-joined-promotions-mode-title": "Čestitamo! Sada možete dobiti:",
} satisfies TextTable;

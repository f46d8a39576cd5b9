/*
 * Albanian wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The join confirmation names the action, asking whether the player wants to take part, so it
 * makes sense without the button beside it. {0} closes the join label after "për".
 */
export default {
  "plt-all": "Të gjitha",
  "plt-active": "Aktive",
  "plt-completed": "Të përfunduara",
  "pw-promo-list-details-button": "Hollësitë",
  "pw-promo-list-join-button": "Merr pjesë",
  "pw-promo-list-join-for-button": "Merr pjesë për {0}",
  "pw-promo-list-search": "Kërko",
  "pw-promo-list-nothing-found": "Nuk u gjet asgjë",
  "pw-promo-list-join-confirmation": "Doni të merrni pjesë?",
  "pw-promo-list-price-changed": "Çmimi ka ndryshuar. Kontrollojeni dhe provoni përsëri.",
  "pw-promo-list-join-code-confirmation": "Shkruani kodin e pjesëmarrjes",
  "pw-promo-list-join-code": "Kodi i pjesëmarrjes",
  "pw-promo-list-joined-promotions-mode-title": "Urime! Tani mund të fitoni:",
} satisfies TextTable;

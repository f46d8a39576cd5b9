/*
 * English wording for the promo list, and the table whose type supplies the key names in texts.ts.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Here satisfies checks the table but keeps its inferred type, so typeof english still lists each
 * key. A key renamed here must be renamed in the other languages too.
 */
export default {
  "plt-all": "All Promos",
  "plt-active": "Active Promos",
  "plt-completed": "Completed Promos",
  "pw-promo-list-details-button": "Details",
  "pw-promo-list-join-button": "Join",
  "pw-promo-list-join-for-button": "Join For {0}",
  "pw-promo-list-search": "Search",
  "pw-promo-list-nothing-found": "Nothing found",
  "pw-promo-list-join-confirmation": "Are you sure?",
  "pw-promo-list-price-changed": "The price has changed. Please check it and try again.",
  "pw-promo-list-join-code-confirmation": "Please enter a Join Code",
  "pw-promo-list-join-code": "Join Code",
  "pw-promo-list-joined-promotions-mode-title": "Congratulations! Now you can get:",
} satisfies TextTable;

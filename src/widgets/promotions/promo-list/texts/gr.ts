/*
 * Greek wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The semicolon that ends the join confirmation is the Greek question mark, not a typing slip. The
 * file is called gr, and the glob in texts.ts picks it up under that name.
 */
export default {
  "plt-all": "Όλα",
  "plt-active": "Ενεργά",
  "plt-completed": "Ολοκληρωμένα",
  "pw-promo-list-details-button": "Λεπτομέρειες",
  "pw-promo-list-join-button": "Συμμετοχή",
  "pw-promo-list-join-for-button": "Συμμετοχή για {0}",
  "pw-promo-list-search": "Αναζήτηση",
  "pw-promo-list-nothing-found": "Δεν βρέθηκε τίποτα",
  "pw-promo-list-join-confirmation": "Είστε βέβαιοι;",
  "pw-promo-list-price-changed": "Η τιμή άλλαξε. Ελέγξτε την και δοκιμάστε ξανά.",
  "pw-promo-list-join-code-confirmation": "Εισαγάγετε τον κωδικό συμμετοχής",
  "pw-promo-list-join-code": "Κωδικός συμμετοχής",
  "pw-promo-list-joined-promotions-mode-title": "Συγχαρητήρια! Τώρα μπορείτε να κερδίσετε:",
} satisfies TextTable;

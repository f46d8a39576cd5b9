/*
 * Greek wording for the change-avatar screen; the file is named "gr", whereas the ISO language
 * code for Greek is "el".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The ";" that ends the deletion question is the Greek question mark and belongs to the string, so
 * it must stay inside the quotes, before the comma that separates entries.
 */
export default {
  "pw-change-avatar-title": "Αλλαγή άβαταρ",
  "pw-change-avatar-predefined-page": "Έτοιμα",
  "pw-change-avatar-customize-page": "Δικό μου",
  "pw-change-avatar-my-avatars-page": "Τα άβαταρ μου",
  "pw-change-avatar-select": "Επιλογή",
  "pw-change-avatar-apply": "Εφαρμογή",
  "pw-change-avatar-rotate-left": "Περιστροφή αριστερά",
  "pw-change-avatar-rotate-right": "Περιστροφή δεξιά",
  "pw-change-avatar-remove": "Διαγραφή",
  "pw-change-avatar-close": "Κλείσιμο",
  "pw-change-avatar-need-approve":
    "Ζητήσατε αλλαγή της εικόνας προφίλ. Η εξυπηρέτηση πελατών θα εξετάσει το αίτημα εντός 48 ωρών.",
  "pw-change-avatar-request-failed": "Το αίτημα απέτυχε",
  "pw-change-avatar-confirm-remove": "Θέλετε σίγουρα να διαγράψετε το άβαταρ;",
} satisfies TextTable;

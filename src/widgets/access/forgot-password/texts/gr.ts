/*
 * Greek wording for the forgot-password widget; the file goes by "gr", the country's code, where
 * the standard language code would be "el".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Greek uses "κωδικός" both for a password and for a code sent to a phone, so the texts spell out
 * "κωδικός πρόσβασης" for the first and "κωδικός επαλήθευσης" for the second. Shortening either to
 * the bare word would leave the player unsure which one a field wants. The wait text runs on from
 * the label: "Νέα αποστολή σε 30".
 */
export default {
  "pw-fp-title": "Ανάκτηση κωδικού πρόσβασης",
  "pw-fp-description-email": "Εισαγάγετε το e-mail σας και θα σας στείλουμε έναν σύνδεσμο για νέο κωδικό πρόσβασης.",
  "pw-fp-description-phone": "Εισαγάγετε το τηλέφωνό σας και θα σας στείλουμε έναν κωδικό επαλήθευσης.",
  "pw-fp-description-confirm-phone": "Εισαγάγετε τον κωδικό επαλήθευσης που σας στείλαμε.",
  "pw-fp-description-change-password": "Επιλέξτε νέο κωδικό πρόσβασης.",
  "pw-fp-description-need-change-password": "{0}, επιλέξτε νέο κωδικό πρόσβασης για τον λογαριασμό σας.",
  "pw-fp-field-email": "E-mail",
  "pw-fp-field-country": "Χώρα",
  "pw-fp-field-phone": "Τηλέφωνο",
  "pw-fp-field-code": "Κωδικός επαλήθευσης",
  "pw-fp-field-password": "Νέος κωδικός πρόσβασης",
  "pw-fp-field-confirm-password": "Επανάληψη κωδικού πρόσβασης",
  "pw-fp-send": "Αποστολή",
  "pw-fp-resend": "Νέα αποστολή",
  "pw-fp-resend-wait-time": "σε {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Επιβεβαίωση",
  "pw-fp-cancel-request": "Πίσω",
  "pw-fp-change-password": "Αποθήκευση",
  "pw-fp-cancel": "Ακύρωση",
  "pw-fp-check-email":
    "Σας στείλαμε ένα e-mail. Ανοίξτε τον σύνδεσμο που περιέχει για να επιλέξετε νέο κωδικό πρόσβασης.",
  "pw-fp-password-changed": "Ο κωδικός πρόσβασής σας άλλαξε.",
  "pw-fp-request-failed": "Το αίτημα απέτυχε. Δοκιμάστε ξανά.",
  "pw-fp-answer-lost":
    "Η απάντηση του διακομιστή δεν έφτασε, αλλά ο κωδικός πρόσβασής σας ίσως έχει αλλάξει. Δοκιμάστε να συνδεθείτε με τον νέο.",
} satisfies TextTable;

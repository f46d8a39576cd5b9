/*
 * Holds the Greek wording of the account activation form for both ways to activate, the link in a
 * mail and the code sent to a phone, each text under the key by which the form asks for it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The text of a waiting resend button is built in two steps. With 30 as the wait, "σε {0}" gives
 * "σε 30"; with the label as {0} and that result as {1}, the template gives "Νέα αποστολή σε 30".
 */
export default {
  "pw-user-act-title": "Ενεργοποίηση λογαριασμού",
  "pw-user-act-email-description":
    "Σας στείλαμε ένα e-mail. Ανοίξτε τον σύνδεσμο που περιέχει για να ενεργοποιήσετε τον λογαριασμό σας.\n\nΔεν έφτασε; Ελέγξτε τον φάκελο ανεπιθύμητων ή ζητήστε νέα αποστολή.",
  "pw-user-act-phone-description":
    "Θα στείλουμε έναν κωδικό στο τηλέφωνό σας. Εισαγάγετέ τον εδώ για να ενεργοποιήσετε τον λογαριασμό σας.",
  "pw-user-act-field-phoneCode": "Κωδικός επαλήθευσης",
  "pw-user-act-send": "Αποστολή κωδικού",
  "pw-user-act-resend-code": "Νέα αποστολή",
  "pw-user-act-resend-wait-time": "σε {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Νέα αποστολή",
  "pw-user-act-cancel-request": "Πίσω",
  "pw-user-act-close": "Κλείσιμο",
  "pw-user-act-confirm": "Επιβεβαίωση",
  "pw-user-act-send-email-success": "Το e-mail στάλθηκε ξανά.",
  "pw-user-act-request-failed": "Το αίτημα απέτυχε. Δοκιμάστε ξανά.",
  "pw-user-act-answer-lost":
    "Η απάντηση του διακομιστή δεν έφτασε, αλλά ο λογαριασμός σας ίσως είναι ήδη ενεργός. Δοκιμάστε να συνδεθείτε.",
} satisfies TextTable;

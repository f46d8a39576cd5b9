/*
 * Supplies the Greek wording of the phone number form as one plain object of keys and texts, with
 * no code that runs on it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text begins with a preposition, so the resend template can join both parts with a
 * space.
 */
export default {
  "pw-change-phone-title": "Αλλαγή αριθμού τηλεφώνου",
  "pw-change-phone-old-number": "Τρέχων αριθμός",
  "pw-change-phone-new-number": "Νέος αριθμός",
  "pw-change-phone-old-phone-code": "Κωδικός επαλήθευσης τρέχοντος αριθμού",
  "pw-change-phone-new-phone-code": "Κωδικός επαλήθευσης νέου αριθμού",
  "pw-change-phone-country": "Χώρα",
  "pw-change-phone-resend-wait-time": "σε {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Το αίτημα απέτυχε",
  "pw-change-phone-send-codes": "Αποστολή κωδικών",
  "pw-change-phone-resend-codes": "Νέα αποστολή",
  "pw-change-phone-confirm": "Επιβεβαίωση",
  "pw-change-phone-cancel-request": "Πίσω",
  "pw-change-phone-cancel": "Ακύρωση",
} satisfies TextTable;

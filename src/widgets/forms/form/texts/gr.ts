/*
 * Holds the form's Greek texts; the module is called "gr", while the ISO code of the language is
 * "el".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "w-form-answer-lost" is what getLostText gives when no step remains and there is no player id
 * above 0. It has to keep both halves: the account may exist already, and logging in comes before
 * registering again.
 */
export default {
  "w-form-confirm": "{0} (επανάληψη)",
  "w-form-password-confirm": "Επανάληψη κωδικού πρόσβασης",
  "w-form-send": "Υποβολή",
  "w-form-close": "Κλείσιμο",
  "w-form-resend-codes": "Νέα αποστολή κωδικού",
  "w-form-resend-wait-time": "σε {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Επιλογή",
  "w-form-empty-file": "Κανένα αρχείο",
  "w-form-nothing-found": "Δεν βρέθηκε τίποτα",
  "w-form-show-password": "Εμφάνιση κωδικού πρόσβασης",
  "w-form-read-agreement": "Διαβάστε πρώτα τη συμφωνία μέχρι το τέλος.",
  "pw-reg-request-failed": "Κάτι πήγε στραβά. Ελέγξτε τα στοιχεία που συμπληρώσατε και δοκιμάστε ξανά.",
  "w-form-answer-lost":
    "Η απάντηση του διακομιστή δεν έφτασε, αλλά ο λογαριασμός σας ίσως έχει δημιουργηθεί. Δοκιμάστε να συνδεθείτε πριν εγγραφείτε ξανά.",
} satisfies TextTable;

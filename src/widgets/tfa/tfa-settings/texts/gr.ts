/*
 * Supplies the Greek wording for the two-factor authentication settings, covering the choice of
 * method, the protected operations, the step-by-step pages for turning a method on or off, and the
 * failure messages. Everything sits in one constant default export that other code reads by key,
 * so there is no order of calls to respect and nothing to initialise. Some texts work together
 * even though they are separate entries, notably a step name with its page description and the
 * wait time with the template that encloses it. Such pairs should be reworded together.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Greek uses "κωδικός" both for a password and for a code, so the qualifier matters: "κωδικός
 * πρόσβασης" is the account password and "κωδικός επαλήθευσης" the confirmation code. Dropping
 * "πρόσβασης" from the turn-off pages would make them say that a code still protects the account.
 * The semicolon ending texts such as "Δεν έφτασε;" is the Greek question mark, not a separator.
 * Step names use the short "Έναρξη" where the buttons say "Ενεργοποίηση". For the resend texts,
 * "σε {0}" with "0:30" gives "σε 0:30", and "{0} {1}" after "Νέα αποστολή" reads "Νέα αποστολή σε
 * 0:30".
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-mail",
  "tfa-google-authenticator": "Εφαρμογή ελέγχου ταυτότητας",
  "tfa-one-time-password": "Κωδικός μίας χρήσης",

  "pw-ts-title": "Έλεγχος ταυτότητας δύο παραγόντων",
  "pw-ts-enable-select-text":
    "Προστατέψτε τον λογαριασμό σας με έναν δεύτερο παράγοντα. Πώς θέλετε να λαμβάνετε τους κωδικούς επαλήθευσης;",
  "pw-ts-enable-tfa-authentication": "Συνέχεια",

  "pw-ts-disable-google-authentication": "Ενεργοί κωδικοί από εφαρμογή",
  "pw-ts-disable-sms-authentication": "Ενεργοί κωδικοί με SMS",
  "pw-ts-disable-email-authentication": "Ενεργοί κωδικοί με e-mail",
  "pw-ts-desc": "Προστασία με κωδικό επαλήθευσης:",
  "pw-ts-field-login": "Σύνδεση",
  "pw-ts-field-withdrawal": "Αναλήψεις",
  "pw-ts-field-change-email": "Αλλαγή διεύθυνσης e-mail",
  "pw-ts-field-transfer-p2p": "Μεταφορές σε άλλους παίκτες",
  "pw-ts-field-change-password": "Αλλαγή κωδικού πρόσβασης",
  "pw-ts-field-login-back-office": "Σύνδεση στο back office",
  "pw-ts-field-login-affiliate": "Σύνδεση στον ιστότοπο συνεργατών",
  "pw-ts-note": "Οι αλλαγές επιβεβαιώνονται με κωδικό επαλήθευσης.",
  "pw-ts-save": "Αποθήκευση",
  "pw-ts-verify": "Επιβεβαίωση",
  "pw-ts-operations-changed": "Οι αλλαγές αποθηκεύτηκαν.",

  "pw-ts-enable-google-title": "Κωδικοί από εφαρμογή",
  "pw-ts-enable-sms-title": "Κωδικοί με SMS",
  "pw-ts-enable-email-title": "Κωδικοί με e-mail",
  "pw-ts-disable-sms-title": "Απενεργοποίηση κωδικών SMS",
  "pw-ts-disable-email-title": "Απενεργοποίηση κωδικών e-mail",

  "pw-ts-code-field": "Κωδικός επαλήθευσης",
  "pw-ts-google-code-field": "Κωδικός από την εφαρμογή",
  "pw-ts-sms-code-field": "Κωδικός από το SMS",
  "pw-ts-email-code-field": "Κωδικός από το e-mail",
  "pw-ts-code-field-placeholder": "Εισαγάγετε τον κωδικό",
  "pw-ts-sms-phone-number-field": "Αριθμός τηλεφώνου",
  "pw-ts-email-address-field": "Διεύθυνση e-mail",

  "pw-ts-next-step": "Επόμενο",
  "pw-ts-prev-step": "Πίσω",
  "pw-ts-close": "Κλείσιμο",
  "pw-ts-cancel": "Ακύρωση",
  "pw-ts-send-code": "Αποστολή κωδικού",
  "pw-ts-resend-code": "Νέα αποστολή",
  "pw-ts-resend-wait-time": "σε {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Έλεγχος κωδικού",
  "pw-ts-email-check-code-button": "Έλεγχος κωδικού",
  "pw-ts-enable-google-authentication": "Ενεργοποίηση",
  "pw-ts-enable-sms-authentication": "Ενεργοποίηση",
  "pw-ts-enable-email-authentication": "Ενεργοποίηση",
  "pw-ts-disable-google-auth-button": "Απενεργοποίηση",
  "pw-ts-disable-sms-auth-button": "Απενεργοποίηση",
  "pw-ts-disable-email-auth-button": "Απενεργοποίηση",

  "pw-ts-code-invalid-error": "Ο κωδικός είναι λάθος ή έχει λήξει.",
  "pw-ts-request-failed": "Το αίτημα απέτυχε. Δοκιμάστε ξανά.",
  "pw-ts-code-change-type-error": "Κάτι πήγε στραβά. Ελέγξτε πώς προστατεύεται τώρα ο λογαριασμός σας.",

  "tfa-enable-google-download-app-page-step": "Εφαρμογή",
  "tfa-enable-google-download-app-page-desc":
    "Μια εφαρμογή ελέγχου ταυτότητας στο τηλέφωνό σας δημιουργεί τους κωδικούς, ακόμη και χωρίς σύνδεση. Εγκαταστήστε μία ή συνεχίστε, αν έχετε ήδη.",
  "tfa-enable-google-scan-qr-page-step": "Κλειδί",
  "tfa-enable-google-scan-qr-page-desc":
    "Σαρώστε αυτή την εικόνα με την εφαρμογή ή αντιγράψτε σε αυτήν το παρακάτω κλειδί. Κάθε φορά που ανοίγει αυτή η σελίδα δημιουργείται νέο κλειδί και ισχύει μόνο το τελευταίο.",
  "pw-ts-enable-google-qr-note-text":
    "Σημειώστε το κλειδί και φυλάξτε το: με αυτό θα έχετε ξανά τους κωδικούς επαλήθευσης, αν χάσετε το τηλέφωνό σας.",
  "tfa-enable-google-complete-page-step": "Έναρξη",
  "tfa-enable-google-complete-page-desc": "Εισαγάγετε τον κωδικό που δείχνει τώρα η εφαρμογή για τον λογαριασμό σας.",

  "tfa-enable-sms-enter-phone-page-step": "Τηλέφωνο",
  "tfa-enable-sms-enter-phone-page-desc": "Θα στέλνουμε τους κωδικούς επαλήθευσης σε αυτόν τον αριθμό.",
  "tfa-enable-sms-enter-phone-page-note": "Αν δεν είναι ο αριθμός σας, αλλάξτε τον πρώτα στον λογαριασμό σας.",
  "tfa-enable-sms-enter-code-page-step": "Κωδικός",
  "tfa-enable-sms-enter-code-page-desc": "Εισαγάγετε τον κωδικό που στείλαμε στο τηλέφωνό σας.",
  "tfa-enable-sms-enter-code-page-note": "Δεν έφτασε; Ίσως χρειαστεί ένα λεπτό.",
  "tfa-enable-sms-complete-page-step": "Έναρξη",
  "tfa-enable-sms-complete-page-desc":
    "Όλα είναι έτοιμα. Ενεργοποιήστε την προστασία, ώστε ο λογαριασμός σας να μη βασίζεται μόνο στον κωδικό πρόσβασης.",

  "tfa-enable-email-enter-address-page-step": "E-mail",
  "tfa-enable-email-enter-address-page-desc": "Θα στέλνουμε τους κωδικούς επαλήθευσης σε αυτή τη διεύθυνση.",
  "tfa-enable-email-enter-address-page-note": "Αν δεν είναι η διεύθυνσή σας, αλλάξτε την πρώτα στον λογαριασμό σας.",
  "tfa-enable-email-enter-code-page-step": "Κωδικός",
  "tfa-enable-email-enter-code-page-desc": "Εισαγάγετε τον κωδικό που σας στείλαμε με e-mail.",
  "tfa-enable-email-enter-code-page-note": "Δεν έφτασε; Ελέγξτε και τον φάκελο ανεπιθύμητων.",
  "tfa-enable-email-complete-page-step": "Έναρξη",
  "tfa-enable-email-complete-page-desc":
    "Όλα είναι έτοιμα. Ενεργοποιήστε την προστασία, ώστε ο λογαριασμός σας να μη βασίζεται μόνο στον κωδικό πρόσβασης.",

  "tfa-disable-google-complete-page-desc":
    "Εισαγάγετε τον κωδικό που δείχνει τώρα η εφαρμογή ελέγχου ταυτότητας. Μετά, μόνο ο κωδικός πρόσβασης θα προστατεύει τον λογαριασμό σας.",
  "tfa-disable-sms-enter-phone-page-desc":
    "Για να βεβαιωθούμε ότι είστε εσείς, θα στείλουμε έναν κωδικό σε αυτόν τον αριθμό.",
  "tfa-disable-sms-complete-page-desc":
    "Εισαγάγετε τον κωδικό που στείλαμε στο τηλέφωνό σας. Μετά, μόνο ο κωδικός πρόσβασης θα προστατεύει τον λογαριασμό σας.",
  "tfa-disable-sms-complete-page-note": "Δεν έφτασε; Ίσως χρειαστεί ένα λεπτό.",
  "tfa-disable-email-enter-address-page-desc":
    "Για να βεβαιωθούμε ότι είστε εσείς, θα στείλουμε έναν κωδικό σε αυτή τη διεύθυνση.",
  "tfa-disable-email-complete-page-desc":
    "Εισαγάγετε τον κωδικό που σας στείλαμε με e-mail. Μετά, μόνο ο κωδικός πρόσβασης θα προστατεύει τον λογαριασμό σας.",
  "tfa-disable-email-complete-page-note": "Δεν έφτασε; Ελέγξτε και τον φάκελο ανεπιθύμητων.",
} satisfies TextTable;

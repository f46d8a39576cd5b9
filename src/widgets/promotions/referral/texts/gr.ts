/*
 * Holds the Greek texts of the referral widget, for its pages, campaigns, invitation form and
 * request messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "invite-players-title": "Πρόσκληση φίλων",
  "invited-players-title": "Προσκλήσεις",
  "payouts-title": "Πληρωμές",
  "w-ref-no-campaign-message": "Δεν υπάρχει ακόμη καμπάνια για εσάς. Μπορείτε να αποκτήσετε μία εδώ:",
  "w-ref-fb-share": "Κοινοποίηση στο Facebook",
  "w-ref-wa-share": "Κοινοποίηση στο WhatsApp",
  "button-generation-link": "Λήψη συνδέσμου",
  "w-ref-toggle-programs-close-text": "Εμφάνιση καμπανιών",
  "w-ref-toggle-programs-open-text": "Απόκρυψη καμπανιών",
  "nick-label": "Ψευδώνυμο",
  "nick-placeholder": "Ψευδώνυμο του φίλου σας",
  "email-label": "E-mail",
  "email-placeholder": "E-mail του φίλου σας",
  "promoId-label": "Καμπάνια",
  "promoId-placeholder": "Επιλέξτε καμπάνια",
  "form-invite-button-text": "Πρόσκληση",
  "w-ref-invite-request-success": "Η πρόσκληση στάλθηκε.",
  "w-ref-invite-request-failed": "Δεν ήταν δυνατή η αποστολή της πρόσκλησης. Δοκιμάστε ξανά αργότερα.",
  "w-ref-generate-code-request-failed": "Δεν ήταν δυνατή η δημιουργία του συνδέσμου. Δοκιμάστε ξανά αργότερα.",
  "w-ref-campaigns-request-failed": "Δεν ήταν δυνατή η φόρτωση των καμπανιών. Δοκιμάστε ξανά αργότερα.",
} satisfies TextTable;

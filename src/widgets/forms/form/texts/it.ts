/*
 * Provides the form's Italian texts, with the values left open as numbered placeholders.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The player is addressed formally throughout ("Legga", "Controlli", "Provi"). "w-form-confirm"
 * puts its addition behind the label it is given, so Email becomes "Email (conferma)", while the
 * password has a ready text without a placeholder.
 */
export default {
  "w-form-confirm": "{0} (conferma)",
  "w-form-password-confirm": "Conferma password",
  "w-form-send": "Invia",
  "w-form-close": "Chiudi",
  "w-form-resend-codes": "Invia di nuovo il codice",
  "w-form-resend-wait-time": "tra {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Scegli",
  "w-form-empty-file": "Nessun file",
  "w-form-nothing-found": "Nessun risultato",
  "w-form-show-password": "Mostra password",
  "w-form-read-agreement": "Legga prima l'accordo fino alla fine.",
  "pw-reg-request-failed": "Operazione non riuscita. Controlli i dati inseriti e riprovi.",
  "w-form-answer-lost":
    "La risposta del server non è arrivata, ma l'account potrebbe essere stato creato. Provi ad accedere prima di registrarsi di nuovo.",
} satisfies TextTable;

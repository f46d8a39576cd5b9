/*
 * Holds the Italian wording of the account activation form, for activation by mail and by phone,
 * with the player addressed formally throughout the descriptions.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The text for a lost answer must not say that activation failed: the server may have done its
 * work before the answer got lost. So it sends the player to sign in, while the text for a failed
 * request asks for another try.
 */
export default {
  "pw-user-act-title": "Attiva account",
  "pw-user-act-email-description":
    "Le abbiamo inviato un'e-mail. Apra il link che contiene per attivare il Suo account.\n\nNon è arrivata? Controlli la cartella dello spam o la invii di nuovo.",
  "pw-user-act-phone-description": "Invieremo un codice al Suo telefono. Lo inserisca qui per attivare il Suo account.",
  "pw-user-act-field-phoneCode": "Codice",
  "pw-user-act-send": "Invia codice",
  "pw-user-act-resend-code": "Invia di nuovo",
  "pw-user-act-resend-wait-time": "tra {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Invia di nuovo",
  "pw-user-act-cancel-request": "Indietro",
  "pw-user-act-close": "Chiudi",
  "pw-user-act-confirm": "Conferma",
  "pw-user-act-send-email-success": "L'e-mail è stata inviata di nuovo.",
  "pw-user-act-request-failed": "Richiesta non riuscita. Riprovi.",
  "pw-user-act-answer-lost":
    "La risposta del server non è arrivata, ma l'account potrebbe essere già attivo. Provi ad accedere.",
} satisfies TextTable;

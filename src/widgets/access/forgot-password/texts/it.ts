/*
 * Italian wording for the forgot-password widget, in the formal "Lei" form, with its pronouns
 * capitalised as in a letter.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "Suo" and "Le" are capitalised in the middle of sentences on purpose, to mark the polite
 * address; lower case would read as "his" or "to her". The last message differs from the failed
 * request above it: there the player is told to try again, here to log in with the new password,
 * because the change may already have happened.
 */
export default {
  "pw-fp-title": "Recupera password",
  "pw-fp-description-email":
    "Inserisca il Suo indirizzo e-mail e Le invieremo un link per scegliere una nuova password.",
  "pw-fp-description-phone": "Inserisca il Suo numero di telefono e Le invieremo un codice.",
  "pw-fp-description-confirm-phone": "Inserisca il codice che Le abbiamo inviato.",
  "pw-fp-description-change-password": "Scelga una nuova password.",
  "pw-fp-description-need-change-password": "{0}, scelga una nuova password per il Suo account.",
  "pw-fp-field-email": "E-mail",
  "pw-fp-field-country": "Paese",
  "pw-fp-field-phone": "Telefono",
  "pw-fp-field-code": "Codice",
  "pw-fp-field-password": "Nuova password",
  "pw-fp-field-confirm-password": "Conferma password",
  "pw-fp-send": "Invia",
  "pw-fp-resend": "Invia di nuovo",
  "pw-fp-resend-wait-time": "tra {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Conferma",
  "pw-fp-cancel-request": "Indietro",
  "pw-fp-change-password": "Salva",
  "pw-fp-cancel": "Annulla",
  "pw-fp-check-email": "Le abbiamo inviato un'e-mail. Apra il link che contiene per scegliere una nuova password.",
  "pw-fp-password-changed": "La password è stata modificata.",
  "pw-fp-request-failed": "Richiesta non riuscita. Riprovi.",
  "pw-fp-answer-lost":
    "La risposta del server non è arrivata, ma la password potrebbe essere stata modificata. Provi ad accedere con quella nuova.",
} satisfies TextTable;

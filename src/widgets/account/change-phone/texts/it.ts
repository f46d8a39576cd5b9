/*
 * Carries the Italian wording for both steps of changing a phone number: entering the new number
 * and confirming it with two codes.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The satisfies check tests the shape against TextTable while the object keeps its own exact keys.
 */
export default {
  "pw-change-phone-title": "Cambia numero di telefono",
  "pw-change-phone-old-number": "Numero attuale",
  "pw-change-phone-new-number": "Nuovo numero",
  "pw-change-phone-old-phone-code": "Codice inviato al numero attuale",
  "pw-change-phone-new-phone-code": "Codice inviato al nuovo numero",
  "pw-change-phone-country": "Paese",
  "pw-change-phone-resend-wait-time": "tra {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Richiesta non riuscita",
  "pw-change-phone-send-codes": "Invia codici",
  "pw-change-phone-resend-codes": "Invia di nuovo",
  "pw-change-phone-confirm": "Conferma",
  "pw-change-phone-cancel-request": "Indietro",
  "pw-change-phone-cancel": "Annulla",
} satisfies TextTable;

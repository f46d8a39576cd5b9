/*
 * Keeps the Croatian texts of the form that changes a phone number, each under a key that is the
 * same in every language.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * With 30 put in, the wait text reads "za 30", which stands after the resend label.
 */
export default {
  "pw-change-phone-title": "Promjena telefonskog broja",
  "pw-change-phone-old-number": "Trenutačni broj",
  "pw-change-phone-new-number": "Novi broj",
  "pw-change-phone-old-phone-code": "Kôd poslan na trenutačni broj",
  "pw-change-phone-new-phone-code": "Kôd poslan na novi broj",
  "pw-change-phone-country": "Država",
  "pw-change-phone-resend-wait-time": "za {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Zahtjev nije uspio",
  "pw-change-phone-send-codes": "Pošalji kôdove",
  "pw-change-phone-resend-codes": "Pošalji ponovno",
  "pw-change-phone-confirm": "Potvrdi",
  "pw-change-phone-cancel-request": "Natrag",
  "pw-change-phone-cancel": "Odustani",
} satisfies TextTable;

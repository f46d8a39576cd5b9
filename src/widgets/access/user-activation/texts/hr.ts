/*
 * Holds the Croatian wording of the account activation form, for the mail with a link as well as
 * for the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The mail text speaks of something already sent, the phone text of something still to come: the
 * view shows the latter in the step before the player asks for the code. A new wording has to keep
 * that difference.
 */
export default {
  "pw-user-act-title": "Aktivacija računa",
  "pw-user-act-email-description":
    "Poslali smo vam e-poruku. Otvorite poveznicu u njoj kako biste aktivirali svoj račun.\n\nNije stigla? Provjerite mapu s neželjenom poštom ili je pošaljite ponovno.",
  "pw-user-act-phone-description": "Poslat ćemo kôd na vaš telefon. Unesite ga ovdje kako biste aktivirali svoj račun.",
  "pw-user-act-field-phoneCode": "Kôd",
  "pw-user-act-send": "Pošalji kôd",
  "pw-user-act-resend-code": "Pošalji ponovno",
  "pw-user-act-resend-wait-time": "za {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Pošalji ponovno",
  "pw-user-act-cancel-request": "Natrag",
  "pw-user-act-close": "Zatvori",
  "pw-user-act-confirm": "Potvrdi",
  "pw-user-act-send-email-success": "E-poruka je ponovno poslana.",
  "pw-user-act-request-failed": "Zahtjev nije uspio. Pokušajte ponovno.",
  "pw-user-act-answer-lost":
    "Odgovor poslužitelja nije stigao, ali je vaš račun možda već aktivan. Pokušajte se prijaviti.",
} satisfies TextTable;

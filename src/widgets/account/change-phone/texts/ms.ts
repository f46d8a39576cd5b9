/*
 * Stores the Malay texts for the title, fields, buttons and failure message of the form that
 * changes a phone number.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * A key must stay as it is when its text is reworded, because the view asks for texts by these
 * literal keys.
 */
export default {
  "pw-change-phone-title": "Tukar nombor telefon",
  "pw-change-phone-old-number": "Nombor semasa",
  "pw-change-phone-new-number": "Nombor baharu",
  "pw-change-phone-old-phone-code": "Kod yang dihantar ke nombor semasa",
  "pw-change-phone-new-phone-code": "Kod yang dihantar ke nombor baharu",
  "pw-change-phone-country": "Negara",
  "pw-change-phone-resend-wait-time": "dalam {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Permintaan gagal",
  "pw-change-phone-send-codes": "Hantar kod",
  "pw-change-phone-resend-codes": "Hantar semula",
  "pw-change-phone-confirm": "Sahkan",
  "pw-change-phone-cancel-request": "Kembali",
  "pw-change-phone-cancel": "Batal",
} satisfies TextTable;

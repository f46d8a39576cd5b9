/*
 * Holds the Malay wording of the account activation form, for the mail with a link as well as for
 * the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The check with satisfies at the end compares the table with TextTable but keeps its exact keys
 * in the exported type; an annotation would widen them. With 30 as the wait, the button reads
 * "Hantar semula dalam 30".
 */
export default {
  "pw-user-act-title": "Aktifkan akaun",
  "pw-user-act-email-description":
    "Kami telah menghantar e-mel kepada anda. Buka pautan di dalamnya untuk mengaktifkan akaun anda.\n\nBelum terima? Semak folder spam atau hantar semula e-mel itu.",
  "pw-user-act-phone-description":
    "Kami akan menghantar kod ke telefon anda. Masukkan kod itu di sini untuk mengaktifkan akaun anda.",
  "pw-user-act-field-phoneCode": "Kod",
  "pw-user-act-send": "Hantar kod",
  "pw-user-act-resend-code": "Hantar semula",
  "pw-user-act-resend-wait-time": "dalam {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Hantar semula",
  "pw-user-act-cancel-request": "Kembali",
  "pw-user-act-close": "Tutup",
  "pw-user-act-confirm": "Sahkan",
  "pw-user-act-send-email-success": "E-mel telah dihantar semula.",
  "pw-user-act-request-failed": "Permintaan gagal. Sila cuba lagi.",
  "pw-user-act-answer-lost": "Jawapan pelayan tidak diterima, tetapi akaun anda mungkin sudah aktif. Cuba log masuk.",
} satisfies TextTable;

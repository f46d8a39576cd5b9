/*
 * Malay wording for the forgot-password widget, which is close to Indonesian but keeps the Malay
 * terms for passwords and mail.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "Kata laluan", "baharu" and "e-mel" are the Malay forms; Indonesian would say "kata sandi",
 * "baru" and "email", so text copied from that language would not fit. The wait text is a phrase
 * that completes the label, "Hantar semula dalam 30", and therefore starts in lower case. "{0}"
 * opens the sentence for a required change, where the player's name goes.
 */
export default {
  "pw-fp-title": "Lupa kata laluan",
  "pw-fp-description-email":
    "Masukkan alamat e-mel anda dan kami akan menghantar pautan untuk memilih kata laluan baharu.",
  "pw-fp-description-phone": "Masukkan nombor telefon anda dan kami akan menghantar kod.",
  "pw-fp-description-confirm-phone": "Masukkan kod yang kami hantar kepada anda.",
  "pw-fp-description-change-password": "Pilih kata laluan baharu.",
  "pw-fp-description-need-change-password": "{0}, sila pilih kata laluan baharu untuk akaun anda.",
  "pw-fp-field-email": "E-mel",
  "pw-fp-field-country": "Negara",
  "pw-fp-field-phone": "Telefon",
  "pw-fp-field-code": "Kod",
  "pw-fp-field-password": "Kata laluan baharu",
  "pw-fp-field-confirm-password": "Ulang kata laluan",
  "pw-fp-send": "Hantar",
  "pw-fp-resend": "Hantar semula",
  "pw-fp-resend-wait-time": "dalam {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Sahkan",
  "pw-fp-cancel-request": "Kembali",
  "pw-fp-change-password": "Simpan",
  "pw-fp-cancel": "Batal",
  "pw-fp-check-email":
    "Kami telah menghantar e-mel kepada anda. Buka pautan di dalamnya untuk memilih kata laluan baharu.",
  "pw-fp-password-changed": "Kata laluan anda telah ditukar.",
  "pw-fp-request-failed": "Permintaan gagal. Sila cuba lagi.",
  "pw-fp-answer-lost":
    "Jawapan pelayan tidak diterima, tetapi kata laluan anda mungkin telah ditukar. Cuba log masuk dengan yang baharu.",
} satisfies TextTable;

/*
 * Malay wording for the form widget's buttons, hints and error messages, exported as one flat
 * table of keys and texts.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The word "dalam" belongs to the wait text, so the resend template adds only a line break between
 * its two slots and no parentheses.
 */
export default {
  "w-form-confirm": "{0} (ulang)",
  "w-form-password-confirm": "Ulang kata laluan",
  "w-form-send": "Hantar",
  "w-form-close": "Tutup",
  "w-form-resend-codes": "Hantar semula kod",
  "w-form-resend-wait-time": "dalam {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Pilih",
  "w-form-empty-file": "Tiada fail dipilih",
  "w-form-nothing-found": "Tiada hasil ditemui",
  "w-form-show-password": "Tunjukkan kata laluan",
  "w-form-read-agreement": "Sila baca perjanjian hingga tamat dahulu.",
  "pw-reg-request-failed": "Tidak berjaya. Sila semak butiran yang anda isi dan cuba lagi.",
  "w-form-answer-lost":
    "Jawapan pelayan tidak diterima, tetapi akaun anda mungkin telah dicipta. Cuba log masuk sebelum mendaftar semula.",
} satisfies TextTable;

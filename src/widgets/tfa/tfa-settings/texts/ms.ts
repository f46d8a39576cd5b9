/*
 * Supplies the Malay wording for setting up, adjusting and turning off two-factor verification, as
 * one default-exported object that maps text keys to strings. Nothing runs here beyond building
 * that object: a caller picks a string by its key and fills the numbered placeholders where the
 * string has them. The keys follow the user's path: choosing a method, picking which operations
 * need a code, entering and resending codes, then the pages for enabling and disabling by app, SMS
 * and email. The import is type-only, so it is erased on compilation and the table has no runtime
 * dependency.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Key names can mislead: the `pw-ts-disable-*-authentication` strings say that codes are on ("Kod
 * SMS dihidupkan"), while the switch-off action is in `pw-ts-disable-*-auth-button` ("Matikan").
 * The resend wording nests: a value of 30 turns "dalam {0}" into "dalam 30", and with "Hantar
 * semula" as {0} and that result as {1}, "{0} {1}" reads "Hantar semula dalam 30". The scan page
 * tells the user that each opening makes a new key and that the last one alone works, so this text
 * has to change if that behaviour does. The app title and the app code field share one wording but
 * stay separate keys.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-mel",
  "tfa-google-authenticator": "Aplikasi pengesah",
  "tfa-one-time-password": "Kata laluan sekali guna",

  "pw-ts-title": "Pengesahan dua faktor",
  "pw-ts-enable-select-text":
    "Lindungi akaun anda dengan faktor kedua. Bagaimanakah anda mahu menerima kod pengesahan?",
  "pw-ts-enable-tfa-authentication": "Teruskan",

  "pw-ts-disable-google-authentication": "Kod aplikasi dihidupkan",
  "pw-ts-disable-sms-authentication": "Kod SMS dihidupkan",
  "pw-ts-disable-email-authentication": "Kod e-mel dihidupkan",
  "pw-ts-desc": "Lindungi dengan kod pengesahan:",
  "pw-ts-field-login": "Log masuk",
  "pw-ts-field-withdrawal": "Pengeluaran",
  "pw-ts-field-change-email": "Penukaran alamat e-mel",
  "pw-ts-field-transfer-p2p": "Pindahan kepada pemain lain",
  "pw-ts-field-change-password": "Penukaran kata laluan",
  "pw-ts-field-login-back-office": "Log masuk ke sistem pengurusan",
  "pw-ts-field-login-affiliate": "Log masuk ke laman afiliat",
  "pw-ts-note": "Perubahan disahkan dengan kod pengesahan.",
  "pw-ts-save": "Simpan",
  "pw-ts-verify": "Sahkan",
  "pw-ts-operations-changed": "Perubahan anda telah disimpan.",

  "pw-ts-enable-google-title": "Kod daripada aplikasi",
  "pw-ts-enable-sms-title": "Kod melalui SMS",
  "pw-ts-enable-email-title": "Kod melalui e-mel",
  "pw-ts-disable-sms-title": "Matikan kod melalui SMS",
  "pw-ts-disable-email-title": "Matikan kod melalui e-mel",

  "pw-ts-code-field": "Kod pengesahan",
  "pw-ts-google-code-field": "Kod daripada aplikasi",
  "pw-ts-sms-code-field": "Kod daripada SMS",
  "pw-ts-email-code-field": "Kod daripada e-mel",
  "pw-ts-code-field-placeholder": "Masukkan kod",
  "pw-ts-sms-phone-number-field": "Nombor telefon",
  "pw-ts-email-address-field": "Alamat e-mel",

  "pw-ts-next-step": "Seterusnya",
  "pw-ts-prev-step": "Kembali",
  "pw-ts-close": "Tutup",
  "pw-ts-cancel": "Batal",
  "pw-ts-send-code": "Hantar kod",
  "pw-ts-resend-code": "Hantar semula",
  "pw-ts-resend-wait-time": "dalam {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Semak kod",
  "pw-ts-email-check-code-button": "Semak kod",
  "pw-ts-enable-google-authentication": "Hidupkan",
  "pw-ts-enable-sms-authentication": "Hidupkan",
  "pw-ts-enable-email-authentication": "Hidupkan",
  "pw-ts-disable-google-auth-button": "Matikan",
  "pw-ts-disable-sms-auth-button": "Matikan",
  "pw-ts-disable-email-auth-button": "Matikan",

  "pw-ts-code-invalid-error": "Kod ini salah atau telah tamat tempoh.",
  "pw-ts-request-failed": "Permintaan gagal. Sila cuba lagi.",
  "pw-ts-code-change-type-error": "Masalah telah berlaku. Sila semak cara akaun anda dilindungi sekarang.",

  "tfa-enable-google-download-app-page-step": "Aplikasi",
  "tfa-enable-google-download-app-page-desc":
    "Aplikasi pengesah pada telefon anda menjana kod, walaupun tanpa sambungan. Pasang satu, atau teruskan jika anda sudah memilikinya.",
  "tfa-enable-google-scan-qr-page-step": "Kunci",
  "tfa-enable-google-scan-qr-page-desc":
    "Imbas gambar ini dengan aplikasi itu, atau salin kunci di bawah ke dalamnya. Setiap kali halaman ini dibuka, kunci baharu dibuat dan hanya yang terakhir berfungsi.",
  "pw-ts-enable-google-qr-note-text":
    "Catat kunci ini dan simpan di tempat selamat: jika telefon anda hilang, kunci ini memulihkan kod anda.",
  "tfa-enable-google-complete-page-step": "Hidupkan",
  "tfa-enable-google-complete-page-desc": "Masukkan kod yang ditunjukkan oleh aplikasi sekarang untuk akaun anda.",

  "tfa-enable-sms-enter-phone-page-step": "Telefon",
  "tfa-enable-sms-enter-phone-page-desc": "Kami akan menghantar kod pengesahan ke nombor ini.",
  "tfa-enable-sms-enter-phone-page-note": "Jika ini bukan nombor anda, tukar dahulu dalam akaun anda.",
  "tfa-enable-sms-enter-code-page-step": "Kod",
  "tfa-enable-sms-enter-code-page-desc": "Masukkan kod yang kami hantar ke telefon anda.",
  "tfa-enable-sms-enter-code-page-note": "Belum terima? Mungkin mengambil masa seminit.",
  "tfa-enable-sms-complete-page-step": "Hidupkan",
  "tfa-enable-sms-complete-page-desc":
    "Semuanya sudah sedia. Hidupkan sekarang supaya akaun anda tidak dilindungi oleh kata laluan sahaja.",

  "tfa-enable-email-enter-address-page-step": "E-mel",
  "tfa-enable-email-enter-address-page-desc": "Kami akan menghantar kod pengesahan ke alamat ini.",
  "tfa-enable-email-enter-address-page-note": "Jika ini bukan alamat anda, tukar dahulu dalam akaun anda.",
  "tfa-enable-email-enter-code-page-step": "Kod",
  "tfa-enable-email-enter-code-page-desc": "Masukkan kod yang kami hantar melalui e-mel.",
  "tfa-enable-email-enter-code-page-note": "Belum terima? Semak folder spam juga.",
  "tfa-enable-email-complete-page-step": "Hidupkan",
  "tfa-enable-email-complete-page-desc":
    "Semuanya sudah sedia. Hidupkan sekarang supaya akaun anda tidak dilindungi oleh kata laluan sahaja.",

  "tfa-disable-google-complete-page-desc":
    "Masukkan kod yang ditunjukkan oleh aplikasi pengesah sekarang. Selepas itu, hanya kata laluan melindungi akaun anda.",
  "tfa-disable-sms-enter-phone-page-desc": "Untuk memastikan ini memang anda, kami akan menghantar kod ke nombor ini.",
  "tfa-disable-sms-complete-page-desc":
    "Masukkan kod yang kami hantar ke telefon anda. Selepas itu, hanya kata laluan melindungi akaun anda.",
  "tfa-disable-sms-complete-page-note": "Belum terima? Mungkin mengambil masa seminit.",
  "tfa-disable-email-enter-address-page-desc":
    "Untuk memastikan ini memang anda, kami akan menghantar kod ke alamat ini.",
  "tfa-disable-email-complete-page-desc":
    "Masukkan kod yang kami hantar melalui e-mel. Selepas itu, hanya kata laluan melindungi akaun anda.",
  "tfa-disable-email-complete-page-note": "Belum terima? Semak folder spam juga.",
} satisfies TextTable;

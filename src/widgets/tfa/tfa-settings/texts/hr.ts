/*
 * Supplies the Croatian wording for turning two-factor protection on and off and for choosing
 * which operations ask for a code. The default export is one flat object from text key to string,
 * with no logic or state, and the type-only import is erased on compilation, so loading it pulls
 * in nothing else. Key prefixes follow the screens: pw-ts- covers shared titles, fields, buttons
 * and errors, while tfa-enable- and tfa-disable- carry the steps for each channel. Strings holding
 * {0} or {1} are patterns that are complete only once the caller has filled them in.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The satisfies check holds the table to TextTable yet leaves its exact key set visible in the
 * exported type. Go by the values, not the key names: pw-ts-disable-sms-authentication is a status
 * ("uključeni", on), whereas pw-ts-disable-sms-auth-button is the action "Isključi". The resend
 * texts nest: if the time is 0:30, "za {0}" gives "za 0:30", and with the resend label as {0} and
 * that phrase as {1} the template reads "Pošalji ponovno za 0:30". "Nije stigao?" agrees with kôd
 * and "Nije stigla?" with e-poruka, so the SMS and e-mail notes can't be swapped. The circumflex
 * in kôd separates it from the preposition kod.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-pošta",
  "tfa-google-authenticator": "Aplikacija za autentifikaciju",
  "tfa-one-time-password": "Jednokratna lozinka",

  "pw-ts-title": "Dvofaktorska autentifikacija",
  "pw-ts-enable-select-text": "Zaštitite svoj račun drugim faktorom. Kako želite primati kôdove za potvrdu?",
  "pw-ts-enable-tfa-authentication": "Nastavi",

  "pw-ts-disable-google-authentication": "Kôdovi iz aplikacije uključeni",
  "pw-ts-disable-sms-authentication": "Kôdovi putem SMS-a uključeni",
  "pw-ts-disable-email-authentication": "Kôdovi putem e-pošte uključeni",
  "pw-ts-desc": "Zaštita kôdom za potvrdu:",
  "pw-ts-field-login": "Prijava",
  "pw-ts-field-withdrawal": "Isplate",
  "pw-ts-field-change-email": "Promjena adrese e-pošte",
  "pw-ts-field-transfer-p2p": "Prijenosi drugim igračima",
  "pw-ts-field-change-password": "Promjena lozinke",
  "pw-ts-field-login-back-office": "Prijava u administraciju",
  "pw-ts-field-login-affiliate": "Prijava na affiliate stranicu",
  "pw-ts-note": "Promjene potvrđujete kôdom.",
  "pw-ts-save": "Spremi",
  "pw-ts-verify": "Potvrdi",
  "pw-ts-operations-changed": "Promjene su spremljene.",

  "pw-ts-enable-google-title": "Kôdovi iz aplikacije",
  "pw-ts-enable-sms-title": "Kôdovi putem SMS-a",
  "pw-ts-enable-email-title": "Kôdovi putem e-pošte",
  "pw-ts-disable-sms-title": "Isključi kôdove putem SMS-a",
  "pw-ts-disable-email-title": "Isključi kôdove putem e-pošte",

  "pw-ts-code-field": "Kôd za potvrdu",
  "pw-ts-google-code-field": "Kôd iz aplikacije",
  "pw-ts-sms-code-field": "Kôd iz SMS-a",
  "pw-ts-email-code-field": "Kôd iz e-poruke",
  "pw-ts-code-field-placeholder": "Unesite kôd",
  "pw-ts-sms-phone-number-field": "Telefonski broj",
  "pw-ts-email-address-field": "Adresa e-pošte",

  "pw-ts-next-step": "Dalje",
  "pw-ts-prev-step": "Natrag",
  "pw-ts-close": "Zatvori",
  "pw-ts-cancel": "Odustani",
  "pw-ts-send-code": "Pošalji kôd",
  "pw-ts-resend-code": "Pošalji ponovno",
  "pw-ts-resend-wait-time": "za {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Provjeri kôd",
  "pw-ts-email-check-code-button": "Provjeri kôd",
  "pw-ts-enable-google-authentication": "Uključi",
  "pw-ts-enable-sms-authentication": "Uključi",
  "pw-ts-enable-email-authentication": "Uključi",
  "pw-ts-disable-google-auth-button": "Isključi",
  "pw-ts-disable-sms-auth-button": "Isključi",
  "pw-ts-disable-email-auth-button": "Isključi",

  "pw-ts-code-invalid-error": "Kôd je pogrešan ili je istekao.",
  "pw-ts-request-failed": "Zahtjev nije uspio. Pokušajte ponovno.",
  "pw-ts-code-change-type-error": "Nešto je pošlo po zlu. Provjerite kako je vaš račun sada zaštićen.",

  "tfa-enable-google-download-app-page-step": "Aplikacija",
  "tfa-enable-google-download-app-page-desc":
    "Aplikacija za autentifikaciju na vašem telefonu stvara kôdove i bez internetske veze. Instalirajte je ili nastavite ako je već imate.",
  "tfa-enable-google-scan-qr-page-step": "Ključ",
  "tfa-enable-google-scan-qr-page-desc":
    "Skenirajte ovu sliku aplikacijom ili u nju kopirajte ključ ispod slike. Pri svakom otvaranju ove stranice nastaje novi ključ, a vrijedi samo posljednji.",
  "pw-ts-enable-google-qr-note-text":
    "Zapišite ključ i čuvajte ga na sigurnom: njime ćete vratiti svoje kôdove ako izgubite telefon.",
  "tfa-enable-google-complete-page-step": "Uključi",
  "tfa-enable-google-complete-page-desc": "Unesite kôd koji aplikacija sada prikazuje za vaš račun.",

  "tfa-enable-sms-enter-phone-page-step": "Telefon",
  "tfa-enable-sms-enter-phone-page-desc": "Na ovaj ćemo vam broj slati kôdove za potvrdu.",
  "tfa-enable-sms-enter-phone-page-note": "Ako to nije vaš broj, najprije ga promijenite u svojem računu.",
  "tfa-enable-sms-enter-code-page-step": "Kôd",
  "tfa-enable-sms-enter-code-page-desc": "Unesite kôd koji smo poslali na vaš telefon.",
  "tfa-enable-sms-enter-code-page-note": "Nije stigao? Može potrajati minutu.",
  "tfa-enable-sms-complete-page-step": "Uključi",
  "tfa-enable-sms-complete-page-desc": "Sve je spremno. Uključite zaštitu i vaš račun više neće štititi samo lozinka.",

  "tfa-enable-email-enter-address-page-step": "E-pošta",
  "tfa-enable-email-enter-address-page-desc": "Na ovu ćemo vam adresu slati kôdove za potvrdu.",
  "tfa-enable-email-enter-address-page-note": "Ako to nije vaša adresa, najprije je promijenite u svojem računu.",
  "tfa-enable-email-enter-code-page-step": "Kôd",
  "tfa-enable-email-enter-code-page-desc": "Unesite kôd iz e-poruke koju smo vam poslali.",
  "tfa-enable-email-enter-code-page-note": "Nije stigla? Provjerite i mapu s neželjenom poštom.",
  "tfa-enable-email-complete-page-step": "Uključi",
  "tfa-enable-email-complete-page-desc":
    "Sve je spremno. Uključite zaštitu i vaš račun više neće štititi samo lozinka.",

  "tfa-disable-google-complete-page-desc":
    "Unesite kôd koji sada prikazuje aplikacija za autentifikaciju. Nakon toga vaš će račun štititi samo lozinka.",
  "tfa-disable-sms-enter-phone-page-desc": "Kako bismo bili sigurni da ste to vi, poslat ćemo kôd na ovaj broj.",
  "tfa-disable-sms-complete-page-desc":
    "Unesite kôd koji smo poslali na vaš telefon. Nakon toga vaš će račun štititi samo lozinka.",
  "tfa-disable-sms-complete-page-note": "Nije stigao? Može potrajati minutu.",
  "tfa-disable-email-enter-address-page-desc": "Kako bismo bili sigurni da ste to vi, poslat ćemo kôd na ovu adresu.",
  "tfa-disable-email-complete-page-desc":
    "Unesite kôd iz e-poruke koju smo vam poslali. Nakon toga vaš će račun štititi samo lozinka.",
  "tfa-disable-email-complete-page-note": "Nije stigla? Provjerite i mapu s neželjenom poštom.",
} satisfies TextTable;

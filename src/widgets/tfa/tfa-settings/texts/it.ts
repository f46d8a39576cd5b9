/*
 * Provides the Italian strings for the two-factor settings, from picking a channel through the
 * enabling or disabling steps to the result and error messages. It is plain data: one exported
 * object, read by key, whose entries don't refer to each other, so a phrase used on two screens is
 * written out twice and must be changed in both places. The final enabling texts for SMS and
 * e-mail are such a pair, as are the delivery notes shared by the enabling and disabling steps.
 * TextTable is imported as a type and leaves no trace at run time.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The user is addressed formally throughout: instructions use Lei forms such as "Inserisca" and
 * "Controlli", with Suo, Le and Lei capitalised, while buttons use the short form ("Salva",
 * "Attiva", "Invia codice"). New text should keep that split. Double quotes delimit the strings
 * because many contain an apostrophe, as in "Codice dell'app". For the resend countdown, a time of
 * 0:30 makes "tra {0}" into "tra 0:30", and the template, given the resend label first and that
 * phrase second, yields "Invia di nuovo tra 0:30"; the preposition belongs to the time text, so
 * adding it to the template would double it.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-mail",
  "tfa-google-authenticator": "App di autenticazione",
  "tfa-one-time-password": "Password monouso",

  "pw-ts-title": "Autenticazione a due fattori",
  "pw-ts-enable-select-text":
    "Protegga il Suo account con un secondo fattore. Come vuole ricevere i codici di verifica?",
  "pw-ts-enable-tfa-authentication": "Continua",

  "pw-ts-disable-google-authentication": "Codici dall'app attivi",
  "pw-ts-disable-sms-authentication": "Codici via SMS attivi",
  "pw-ts-disable-email-authentication": "Codici via e-mail attivi",
  "pw-ts-desc": "Protezione con codice di verifica:",
  "pw-ts-field-login": "Accesso",
  "pw-ts-field-withdrawal": "Prelievi",
  "pw-ts-field-change-email": "Modifica dell'indirizzo e-mail",
  "pw-ts-field-transfer-p2p": "Trasferimenti ad altri giocatori",
  "pw-ts-field-change-password": "Modifica della password",
  "pw-ts-field-login-back-office": "Accesso al back office",
  "pw-ts-field-login-affiliate": "Accesso al sito di affiliazione",
  "pw-ts-note": "Le modifiche si confermano con un codice di verifica.",
  "pw-ts-save": "Salva",
  "pw-ts-verify": "Conferma",
  "pw-ts-operations-changed": "Le modifiche sono state salvate.",

  "pw-ts-enable-google-title": "Codici da un'app",
  "pw-ts-enable-sms-title": "Codici via SMS",
  "pw-ts-enable-email-title": "Codici via e-mail",
  "pw-ts-disable-sms-title": "Disattiva codici via SMS",
  "pw-ts-disable-email-title": "Disattiva codici via e-mail",

  "pw-ts-code-field": "Codice di verifica",
  "pw-ts-google-code-field": "Codice dell'app",
  "pw-ts-sms-code-field": "Codice dell'SMS",
  "pw-ts-email-code-field": "Codice dell'e-mail",
  "pw-ts-code-field-placeholder": "Inserisca il codice",
  "pw-ts-sms-phone-number-field": "Numero di telefono",
  "pw-ts-email-address-field": "Indirizzo e-mail",

  "pw-ts-next-step": "Avanti",
  "pw-ts-prev-step": "Indietro",
  "pw-ts-close": "Chiudi",
  "pw-ts-cancel": "Annulla",
  "pw-ts-send-code": "Invia codice",
  "pw-ts-resend-code": "Invia di nuovo",
  "pw-ts-resend-wait-time": "tra {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Verifica codice",
  "pw-ts-email-check-code-button": "Verifica codice",
  "pw-ts-enable-google-authentication": "Attiva",
  "pw-ts-enable-sms-authentication": "Attiva",
  "pw-ts-enable-email-authentication": "Attiva",
  "pw-ts-disable-google-auth-button": "Disattiva",
  "pw-ts-disable-sms-auth-button": "Disattiva",
  "pw-ts-disable-email-auth-button": "Disattiva",

  "pw-ts-code-invalid-error": "Il codice è errato o scaduto.",
  "pw-ts-request-failed": "Richiesta non riuscita. Riprovi.",
  "pw-ts-code-change-type-error": "Qualcosa è andato storto. Controlli come è protetto ora il Suo account.",

  "tfa-enable-google-download-app-page-step": "App",
  "tfa-enable-google-download-app-page-desc":
    "Un'app di autenticazione sul Suo telefono crea i codici, anche senza connessione. Ne installi una o continui se ne ha già una.",
  "tfa-enable-google-scan-qr-page-step": "Chiave",
  "tfa-enable-google-scan-qr-page-desc":
    "Scansioni questa immagine con l'app o copi nell'app la chiave qui sotto. A ogni apertura di questa pagina viene creata una nuova chiave e solo l'ultima è valida.",
  "pw-ts-enable-google-qr-note-text":
    "Annoti la chiave e la conservi al sicuro: se perde il telefono, Le permetterà di recuperare i codici.",
  "tfa-enable-google-complete-page-step": "Attiva",
  "tfa-enable-google-complete-page-desc": "Inserisca il codice che l'app mostra ora per il Suo account.",

  "tfa-enable-sms-enter-phone-page-step": "Telefono",
  "tfa-enable-sms-enter-phone-page-desc": "Invieremo i codici di verifica a questo numero.",
  "tfa-enable-sms-enter-phone-page-note": "Se questo non è il Suo numero, lo cambi prima nel Suo account.",
  "tfa-enable-sms-enter-code-page-step": "Codice",
  "tfa-enable-sms-enter-code-page-desc": "Inserisca il codice che abbiamo inviato al Suo telefono.",
  "tfa-enable-sms-enter-code-page-note": "Non è arrivato? Può volerci un minuto.",
  "tfa-enable-sms-complete-page-step": "Attiva",
  "tfa-enable-sms-complete-page-desc":
    "È tutto pronto. Attivi la protezione e il Suo account non dipenderà più solo dalla password.",

  "tfa-enable-email-enter-address-page-step": "E-mail",
  "tfa-enable-email-enter-address-page-desc": "Invieremo i codici di verifica a questo indirizzo.",
  "tfa-enable-email-enter-address-page-note": "Se questo non è il Suo indirizzo, lo cambi prima nel Suo account.",
  "tfa-enable-email-enter-code-page-step": "Codice",
  "tfa-enable-email-enter-code-page-desc": "Inserisca il codice che Le abbiamo inviato via e-mail.",
  "tfa-enable-email-enter-code-page-note": "Non è arrivato? Controlli anche la cartella dello spam.",
  "tfa-enable-email-complete-page-step": "Attiva",
  "tfa-enable-email-complete-page-desc":
    "È tutto pronto. Attivi la protezione e il Suo account non dipenderà più solo dalla password.",

  "tfa-disable-google-complete-page-desc":
    "Inserisca il codice che l'app di autenticazione mostra ora. In seguito, solo la password proteggerà il Suo account.",
  "tfa-disable-sms-enter-phone-page-desc": "Per verificare che sia Lei, invieremo un codice a questo numero.",
  "tfa-disable-sms-complete-page-desc":
    "Inserisca il codice che abbiamo inviato al Suo telefono. In seguito, solo la password proteggerà il Suo account.",
  "tfa-disable-sms-complete-page-note": "Non è arrivato? Può volerci un minuto.",
  "tfa-disable-email-enter-address-page-desc": "Per verificare che sia Lei, invieremo un codice a questo indirizzo.",
  "tfa-disable-email-complete-page-desc":
    "Inserisca il codice che Le abbiamo inviato via e-mail. In seguito, solo la password proteggerà il Suo account.",
  "tfa-disable-email-complete-page-note": "Non è arrivato? Controlli anche la cartella dello spam.",
} satisfies TextTable;

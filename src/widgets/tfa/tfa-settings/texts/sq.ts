/*
 * Contains the Albanian wording for two-factor verification, from the choice of method to the
 * confirmation that switches it on or off. The three methods share the general strings, such as
 * closing, cancelling, resending and the error messages, and have their own entries where the text
 * depends on the channel: the app shows a code, whereas SMS and email codes are sent to a number
 * or address. That is why the send and check wording concerns SMS and email, while the app has
 * texts about installing, scanning and keeping a key. The whole module is one object literal,
 * built once on load and shared by its importers.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Buttons use the short singular imperative ("Ruaj", "Vazhdo", "Kontrollo kodin"), while
 * instructions address the user in the polite plural ("Shkruani", "Kontrolloni"); keep that split
 * when adding text. Albanian contractions such as "t'i" and "t'u" contain an apostrophe, which
 * double-quoted strings carry without escaping. Case endings are attached to the borrowed words
 * ("SMS-ja", "e-maili", "e-mailit"), so a channel name cannot simply be pasted into another
 * sentence. For a value of 30, "pas {0}" becomes "pas 30", and "{0} {1}" with "Dërgo përsëri" in
 * front reads "Dërgo përsëri pas 30". `pw-ts-disable-sms-authentication` reports that SMS codes
 * are active; "Çaktivizo" is the label that turns them off.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-mail",
  "tfa-google-authenticator": "Aplikacion vërtetimi",
  "tfa-one-time-password": "Fjalëkalim njëpërdorimësh",

  "pw-ts-title": "Vërtetimi me dy faktorë",
  "pw-ts-enable-select-text":
    "Mbrojeni llogarinë tuaj me një faktor të dytë. Si dëshironi t'i merrni kodet e verifikimit?",
  "pw-ts-enable-tfa-authentication": "Vazhdo",

  "pw-ts-disable-google-authentication": "Kode aktive nga aplikacioni",
  "pw-ts-disable-sms-authentication": "Kode aktive me SMS",
  "pw-ts-disable-email-authentication": "Kode aktive me e-mail",
  "pw-ts-desc": "Mbro me kod verifikimi:",
  "pw-ts-field-login": "Hyrja",
  "pw-ts-field-withdrawal": "Tërheqjet",
  "pw-ts-field-change-email": "Ndryshimi i adresës së e-mailit",
  "pw-ts-field-transfer-p2p": "Transfertat te lojtarë të tjerë",
  "pw-ts-field-change-password": "Ndryshimi i fjalëkalimit",
  "pw-ts-field-login-back-office": "Hyrja në back office",
  "pw-ts-field-login-affiliate": "Hyrja në faqen e afilimit",
  "pw-ts-note": "Ndryshimet konfirmohen me një kod verifikimi.",
  "pw-ts-save": "Ruaj",
  "pw-ts-verify": "Konfirmo",
  "pw-ts-operations-changed": "Ndryshimet u ruajtën.",

  "pw-ts-enable-google-title": "Kode nga aplikacioni",
  "pw-ts-enable-sms-title": "Kode me SMS",
  "pw-ts-enable-email-title": "Kode me e-mail",
  "pw-ts-disable-sms-title": "Çaktivizo kodet me SMS",
  "pw-ts-disable-email-title": "Çaktivizo kodet me e-mail",

  "pw-ts-code-field": "Kodi i verifikimit",
  "pw-ts-google-code-field": "Kodi nga aplikacioni",
  "pw-ts-sms-code-field": "Kodi nga SMS-ja",
  "pw-ts-email-code-field": "Kodi nga e-maili",
  "pw-ts-code-field-placeholder": "Shkruani kodin",
  "pw-ts-sms-phone-number-field": "Numri i telefonit",
  "pw-ts-email-address-field": "Adresa e e-mailit",

  "pw-ts-next-step": "Tjetra",
  "pw-ts-prev-step": "Kthehu",
  "pw-ts-close": "Mbyll",
  "pw-ts-cancel": "Anulo",
  "pw-ts-send-code": "Dërgo kodin",
  "pw-ts-resend-code": "Dërgo përsëri",
  "pw-ts-resend-wait-time": "pas {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Kontrollo kodin",
  "pw-ts-email-check-code-button": "Kontrollo kodin",
  "pw-ts-enable-google-authentication": "Aktivizo",
  "pw-ts-enable-sms-authentication": "Aktivizo",
  "pw-ts-enable-email-authentication": "Aktivizo",
  "pw-ts-disable-google-auth-button": "Çaktivizo",
  "pw-ts-disable-sms-auth-button": "Çaktivizo",
  "pw-ts-disable-email-auth-button": "Çaktivizo",

  "pw-ts-code-invalid-error": "Kodi është i gabuar ose ka skaduar.",
  "pw-ts-request-failed": "Kërkesa dështoi. Provoni përsëri.",
  "pw-ts-code-change-type-error": "Ndodhi një gabim. Kontrolloni si mbrohet tani llogaria juaj.",

  "tfa-enable-google-download-app-page-step": "Aplikacioni",
  "tfa-enable-google-download-app-page-desc":
    "Një aplikacion vërtetimi në telefonin tuaj krijon kodet, edhe pa lidhje interneti. Instaloni një, ose vazhdoni nëse e keni tashmë.",
  "tfa-enable-google-scan-qr-page-step": "Çelësi",
  "tfa-enable-google-scan-qr-page-desc":
    "Skanoni këtë figurë me aplikacionin ose kopjoni në të çelësin më poshtë. Sa herë që hapet kjo faqe, krijohet një çelës i ri dhe vlen vetëm i fundit.",
  "pw-ts-enable-google-qr-note-text":
    "Shënojeni çelësin dhe ruajeni në vend të sigurt: nëse humbni telefonin, me të i rikuperoni kodet.",
  "tfa-enable-google-complete-page-step": "Aktivizo",
  "tfa-enable-google-complete-page-desc": "Shkruani kodin që aplikacioni tregon tani për llogarinë tuaj.",

  "tfa-enable-sms-enter-phone-page-step": "Telefoni",
  "tfa-enable-sms-enter-phone-page-desc": "Kodet e verifikimit do t'i dërgojmë në këtë numër.",
  "tfa-enable-sms-enter-phone-page-note": "Nëse ky nuk është numri juaj, ndryshojeni më parë në llogarinë tuaj.",
  "tfa-enable-sms-enter-code-page-step": "Kodi",
  "tfa-enable-sms-enter-code-page-desc": "Shkruani kodin që dërguam në telefonin tuaj.",
  "tfa-enable-sms-enter-code-page-note": "Nuk ka mbërritur? Mund të duhet një minutë.",
  "tfa-enable-sms-complete-page-step": "Aktivizo",
  "tfa-enable-sms-complete-page-desc":
    "Gjithçka është gati. Aktivizojeni tani që llogaria juaj të mos mbrohet vetëm nga fjalëkalimi.",

  "tfa-enable-email-enter-address-page-step": "E-mail",
  "tfa-enable-email-enter-address-page-desc": "Kodet e verifikimit do t'i dërgojmë në këtë adresë.",
  "tfa-enable-email-enter-address-page-note": "Nëse kjo nuk është adresa juaj, ndryshojeni më parë në llogarinë tuaj.",
  "tfa-enable-email-enter-code-page-step": "Kodi",
  "tfa-enable-email-enter-code-page-desc": "Shkruani kodin që ju dërguam me e-mail.",
  "tfa-enable-email-enter-code-page-note": "Nuk ka mbërritur? Kontrolloni edhe dosjen e spamit.",
  "tfa-enable-email-complete-page-step": "Aktivizo",
  "tfa-enable-email-complete-page-desc":
    "Gjithçka është gati. Aktivizojeni tani që llogaria juaj të mos mbrohet vetëm nga fjalëkalimi.",

  "tfa-disable-google-complete-page-desc":
    "Shkruani kodin që tregon tani aplikacioni i vërtetimit. Pas kësaj, llogarinë tuaj do ta mbrojë vetëm fjalëkalimi.",
  "tfa-disable-sms-enter-phone-page-desc": "Për t'u siguruar që jeni ju, do të dërgojmë një kod në këtë numër.",
  "tfa-disable-sms-complete-page-desc":
    "Shkruani kodin që dërguam në telefonin tuaj. Pas kësaj, llogarinë tuaj do ta mbrojë vetëm fjalëkalimi.",
  "tfa-disable-sms-complete-page-note": "Nuk ka mbërritur? Mund të duhet një minutë.",
  "tfa-disable-email-enter-address-page-desc": "Për t'u siguruar që jeni ju, do të dërgojmë një kod në këtë adresë.",
  "tfa-disable-email-complete-page-desc":
    "Shkruani kodin që ju dërguam me e-mail. Pas kësaj, llogarinë tuaj do ta mbrojë vetëm fjalëkalimi.",
  "tfa-disable-email-complete-page-note": "Nuk ka mbërritur? Kontrolloni edhe dosjen e spamit.",
} satisfies TextTable;

/*
 * Supplies the Czech wording for the two-factor authentication settings, from the first choice of
 * a code channel to the messages shown when a request fails. The entries follow the user's path:
 * method names, the overview of protected operations, titles and field labels, buttons, errors,
 * and then the pages for turning each method on and off. Nothing is computed here, and the order
 * of entries has no effect on a lookup by key. A key therefore has to keep its exact spelling,
 * whereas its Czech value may change without touching other code.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The resend texts are built in two stages and must read as one phrase. With "0:30" as its value,
 * "za {0}" becomes "za 0:30"; put after "Poslat znovu" by "{0} {1}", it gives "Poslat znovu za
 * 0:30". The preposition belongs to the first text and the space to the second, so changing one
 * means checking the other. The wording keeps "heslo" for the password and "kód" for confirmation
 * codes, apart from the method name "Jednorázové heslo". That distinction carries the warning on
 * the turn-off pages, which say that afterwards just the password protects the account.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-mail",
  "tfa-google-authenticator": "Ověřovací aplikace",
  "tfa-one-time-password": "Jednorázové heslo",

  "pw-ts-title": "Dvoufázové ověření",
  "pw-ts-enable-select-text": "Chraňte svůj účet druhým faktorem. Jak chcete dostávat ověřovací kódy?",
  "pw-ts-enable-tfa-authentication": "Pokračovat",

  "pw-ts-disable-google-authentication": "Kódy z aplikace jsou zapnuté",
  "pw-ts-disable-sms-authentication": "Kódy přes SMS jsou zapnuté",
  "pw-ts-disable-email-authentication": "Kódy e-mailem jsou zapnuté",
  "pw-ts-desc": "Chránit ověřovacím kódem:",
  "pw-ts-field-login": "Přihlášení",
  "pw-ts-field-withdrawal": "Výběry",
  "pw-ts-field-change-email": "Změna e-mailové adresy",
  "pw-ts-field-transfer-p2p": "Převody jiným hráčům",
  "pw-ts-field-change-password": "Změna hesla",
  "pw-ts-field-login-back-office": "Přihlášení do back office",
  "pw-ts-field-login-affiliate": "Přihlášení na affiliate web",
  "pw-ts-note": "Změny potvrzujete ověřovacím kódem.",
  "pw-ts-save": "Uložit",
  "pw-ts-verify": "Potvrdit",
  "pw-ts-operations-changed": "Změny byly uloženy.",

  "pw-ts-enable-google-title": "Kódy z aplikace",
  "pw-ts-enable-sms-title": "Kódy přes SMS",
  "pw-ts-enable-email-title": "Kódy e-mailem",
  "pw-ts-disable-sms-title": "Vypnout kódy přes SMS",
  "pw-ts-disable-email-title": "Vypnout kódy e-mailem",

  "pw-ts-code-field": "Ověřovací kód",
  "pw-ts-google-code-field": "Kód z aplikace",
  "pw-ts-sms-code-field": "Kód ze SMS",
  "pw-ts-email-code-field": "Kód z e-mailu",
  "pw-ts-code-field-placeholder": "Zadejte kód",
  "pw-ts-sms-phone-number-field": "Telefonní číslo",
  "pw-ts-email-address-field": "E-mailová adresa",

  "pw-ts-next-step": "Další",
  "pw-ts-prev-step": "Zpět",
  "pw-ts-close": "Zavřít",
  "pw-ts-cancel": "Zrušit",
  "pw-ts-send-code": "Poslat kód",
  "pw-ts-resend-code": "Poslat znovu",
  "pw-ts-resend-wait-time": "za {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Ověřit kód",
  "pw-ts-email-check-code-button": "Ověřit kód",
  "pw-ts-enable-google-authentication": "Zapnout",
  "pw-ts-enable-sms-authentication": "Zapnout",
  "pw-ts-enable-email-authentication": "Zapnout",
  "pw-ts-disable-google-auth-button": "Vypnout",
  "pw-ts-disable-sms-auth-button": "Vypnout",
  "pw-ts-disable-email-auth-button": "Vypnout",

  "pw-ts-code-invalid-error": "Kód je nesprávný nebo už neplatí.",
  "pw-ts-request-failed": "Požadavek se nezdařil. Zkuste to prosím znovu.",
  "pw-ts-code-change-type-error": "Něco se pokazilo. Zkontrolujte prosím, jak je teď váš účet chráněn.",

  "tfa-enable-google-download-app-page-step": "Aplikace",
  "tfa-enable-google-download-app-page-desc":
    "Ověřovací aplikace v telefonu vytváří kódy i bez připojení. Nainstalujte si ji, nebo pokračujte, pokud ji už máte.",
  "tfa-enable-google-scan-qr-page-step": "Klíč",
  "tfa-enable-google-scan-qr-page-desc":
    "Naskenujte tento obrázek aplikací, nebo do ní zkopírujte klíč níže. Při každém otevření této stránky vznikne nový klíč a platí jen ten poslední.",
  "pw-ts-enable-google-qr-note-text":
    "Klíč si zapište a dobře uschovejte: pomocí něj obnovíte kódy, když přijdete o telefon.",
  "tfa-enable-google-complete-page-step": "Zapnout",
  "tfa-enable-google-complete-page-desc": "Zadejte kód, který aplikace právě ukazuje pro váš účet.",

  "tfa-enable-sms-enter-phone-page-step": "Telefon",
  "tfa-enable-sms-enter-phone-page-desc": "Na toto číslo vám budeme posílat ověřovací kódy.",
  "tfa-enable-sms-enter-phone-page-note": "Pokud to není vaše číslo, nejprve ho změňte ve svém účtu.",
  "tfa-enable-sms-enter-code-page-step": "Kód",
  "tfa-enable-sms-enter-code-page-desc": "Zadejte kód, který jsme vám poslali na telefon.",
  "tfa-enable-sms-enter-code-page-note": "Nedorazil? Může to chvilku trvat.",
  "tfa-enable-sms-complete-page-step": "Zapnout",
  "tfa-enable-sms-complete-page-desc": "Vše je připraveno. Zapněte ochranu a váš účet už nebude chránit jen heslo.",

  "tfa-enable-email-enter-address-page-step": "E-mail",
  "tfa-enable-email-enter-address-page-desc": "Na tuto adresu vám budeme posílat ověřovací kódy.",
  "tfa-enable-email-enter-address-page-note": "Pokud to není vaše adresa, nejprve ji změňte ve svém účtu.",
  "tfa-enable-email-enter-code-page-step": "Kód",
  "tfa-enable-email-enter-code-page-desc": "Zadejte kód, který jsme vám poslali e-mailem.",
  "tfa-enable-email-enter-code-page-note": "Nedorazil? Podívejte se i do složky se spamem.",
  "tfa-enable-email-complete-page-step": "Zapnout",
  "tfa-enable-email-complete-page-desc": "Vše je připraveno. Zapněte ochranu a váš účet už nebude chránit jen heslo.",

  "tfa-disable-google-complete-page-desc":
    "Zadejte kód, který právě ukazuje ověřovací aplikace. Poté bude váš účet chránit už jen heslo.",
  "tfa-disable-sms-enter-phone-page-desc": "Abychom věděli, že jste to vy, pošleme na toto číslo kód.",
  "tfa-disable-sms-complete-page-desc":
    "Zadejte kód, který jsme vám poslali na telefon. Poté bude váš účet chránit už jen heslo.",
  "tfa-disable-sms-complete-page-note": "Nedorazil? Může to chvilku trvat.",
  "tfa-disable-email-enter-address-page-desc": "Abychom věděli, že jste to vy, pošleme na tuto adresu kód.",
  "tfa-disable-email-complete-page-desc":
    "Zadejte kód, který jsme vám poslali e-mailem. Poté bude váš účet chránit už jen heslo.",
  "tfa-disable-email-complete-page-note": "Nedorazil? Podívejte se i do složky se spamem.",
} satisfies TextTable;

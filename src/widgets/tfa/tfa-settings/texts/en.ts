/*
 * Supplies the English wording for the two-factor authentication settings. Three methods are
 * covered, an authenticator app, text message and e-mail, with texts for choosing one, turning it
 * on, turning it off and selecting the protected operations. Most values are finished sentences or
 * labels, but a few are patterns whose numbered placeholders take values supplied elsewhere.
 * Besides the keys it shares with the sibling languages, this table holds two wordless patterns,
 * pw-ts-label-format and pw-ts-enable-google-qr-token-text. The module has no logic or state, so
 * editing a value affects display alone, while renaming a key breaks lookups that use the old
 * name.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Pattern examples: "{0}:" turns "Phone number" into "Phone number:", which is why the field
 * labels carry no colon of their own. "Wait: {0}" with "0:30" gives "Wait: 0:30", and "{0}. {1}"
 * joins it to "Resend code" as "Resend code. Wait: 0:30". The -title entries use title case;
 * labels, buttons and step names use sentence case. Turning on has three pages per method, each
 * with a -step name and a -desc. Turning off needs fewer texts: the app has a single page asking
 * for its current code, while text message and e-mail first announce that a code will be sent.
 */
export default {
  "tfa-sms": "Text message",
  "tfa-email": "E-mail",
  "tfa-google-authenticator": "Authenticator app",
  "tfa-one-time-password": "One-time password",

  "pw-ts-title": "Two-Factor Authentication",
  "pw-ts-enable-select-text":
    "Protect your account with a second factor. How do you want to get your confirmation codes?",
  "pw-ts-enable-tfa-authentication": "Continue",

  "pw-ts-disable-google-authentication": "Codes from your app are on",
  "pw-ts-disable-sms-authentication": "Codes by text message are on",
  "pw-ts-disable-email-authentication": "Codes by e-mail are on",
  "pw-ts-desc": "Protect with a confirmation code:",
  "pw-ts-field-login": "Login",
  "pw-ts-field-withdrawal": "Cash-outs",
  "pw-ts-field-change-email": "E-mail address changes",
  "pw-ts-field-transfer-p2p": "Transfers to other players",
  "pw-ts-field-change-password": "Password changes",
  "pw-ts-field-login-back-office": "Login to the back office",
  "pw-ts-field-login-affiliate": "Login to the affiliate site",
  "pw-ts-note": "You confirm changes with a code.",
  "pw-ts-save": "Save",
  "pw-ts-verify": "Confirm",
  "pw-ts-operations-changed": "Your changes have been saved.",

  "pw-ts-enable-google-title": "Codes from an App",
  "pw-ts-enable-sms-title": "Codes by Text Message",
  "pw-ts-enable-email-title": "Codes by E-mail",
  "pw-ts-disable-sms-title": "Turn Off Codes by Text Message",
  "pw-ts-disable-email-title": "Turn Off Codes by E-mail",

  "pw-ts-label-format": "{0}:",
  "pw-ts-code-field": "Confirmation code",
  "pw-ts-google-code-field": "Code from the app",
  "pw-ts-sms-code-field": "Code from the text message",
  "pw-ts-email-code-field": "Code from the e-mail",
  "pw-ts-code-field-placeholder": "Enter the code",
  "pw-ts-sms-phone-number-field": "Phone number",
  "pw-ts-email-address-field": "E-mail address",

  "pw-ts-next-step": "Next",
  "pw-ts-prev-step": "Back",
  "pw-ts-close": "Close",
  "pw-ts-cancel": "Cancel",
  "pw-ts-send-code": "Send code",
  "pw-ts-resend-code": "Resend code",
  "pw-ts-resend-wait-time": "Wait: {0}",
  "pw-ts-resend-wait-template": "{0}. {1}",
  "pw-ts-sms-check-code-button": "Check code",
  "pw-ts-email-check-code-button": "Check code",
  "pw-ts-enable-google-authentication": "Turn on",
  "pw-ts-enable-sms-authentication": "Turn on",
  "pw-ts-enable-email-authentication": "Turn on",
  "pw-ts-disable-google-auth-button": "Turn off",
  "pw-ts-disable-sms-auth-button": "Turn off",
  "pw-ts-disable-email-auth-button": "Turn off",

  "pw-ts-code-invalid-error": "This code is wrong or has expired.",
  "pw-ts-request-failed": "The request failed. Please try again.",
  "pw-ts-code-change-type-error": "Something went wrong. Please check how your account is protected now.",

  "tfa-enable-google-download-app-page-step": "Get the app",
  "tfa-enable-google-download-app-page-desc":
    "An authenticator app on your phone creates your codes, even without a connection. Install one, or go on if you already have one.",
  "tfa-enable-google-scan-qr-page-step": "Add the key",
  "tfa-enable-google-scan-qr-page-desc":
    "Scan this picture with the app, or copy the key below into it. Each visit to this page makes a new key, and only the newest one works.",
  "pw-ts-enable-google-qr-token-text": "{0}",
  "pw-ts-enable-google-qr-note-text":
    "Write the key down and keep it safe: if you lose your phone, it brings your codes back.",
  "tfa-enable-google-complete-page-step": "Turn on",
  "tfa-enable-google-complete-page-desc": "Enter the code that the app shows for your account now.",

  "tfa-enable-sms-enter-phone-page-step": "Phone",
  "tfa-enable-sms-enter-phone-page-desc": "We will send your confirmation codes to this number.",
  "tfa-enable-sms-enter-phone-page-note": "If this is not your number, change it in your account first.",
  "tfa-enable-sms-enter-code-page-step": "Code",
  "tfa-enable-sms-enter-code-page-desc": "Enter the code that we have sent to your phone.",
  "tfa-enable-sms-enter-code-page-note": "Not there yet? It may take a minute.",
  "tfa-enable-sms-complete-page-step": "Turn on",
  "tfa-enable-sms-complete-page-desc":
    "Everything is ready. Turn it on now, and your account is protected by more than your password.",

  "tfa-enable-email-enter-address-page-step": "E-mail",
  "tfa-enable-email-enter-address-page-desc": "We will send your confirmation codes to this address.",
  "tfa-enable-email-enter-address-page-note": "If this is not your address, change it in your account first.",
  "tfa-enable-email-enter-code-page-step": "Code",
  "tfa-enable-email-enter-code-page-desc": "Enter the code that we have sent to you.",
  "tfa-enable-email-enter-code-page-note": "Not there yet? Check your spam folder, too.",
  "tfa-enable-email-complete-page-step": "Turn on",
  "tfa-enable-email-complete-page-desc":
    "Everything is ready. Turn it on now, and your account is protected by more than your password.",

  "tfa-disable-google-complete-page-desc":
    "Enter the code that your authenticator app shows now. After that, only your password protects your account.",
  "tfa-disable-sms-enter-phone-page-desc": "To make sure that it is you, we will send a code to this number.",
  "tfa-disable-sms-complete-page-desc":
    "Enter the code that we have sent to your phone. After that, only your password protects your account.",
  "tfa-disable-sms-complete-page-note": "Not there yet? It may take a minute.",
  "tfa-disable-email-enter-address-page-desc": "To make sure that it is you, we will send a code to this address.",
  "tfa-disable-email-complete-page-desc":
    "Enter the code that we have sent to you. After that, only your password protects your account.",
  "tfa-disable-email-complete-page-note": "Not there yet? Check your spam folder, too.",
} satisfies TextTable;

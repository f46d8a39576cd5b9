/*
 * English wording for the forgot-password widget, covering both ways to restore a password, the
 * forced change, and the messages that end or interrupt them.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "satisfies" checks the table's shape yet keeps its exact keys in the type. The wait text is a
 * sentence of its own, so the template joins the two with a full stop: "Resend code" and "Wait:
 * 30" give "Resend code. Wait: 30". Change either text and the template has to be read again with
 * it.
 */
export default {
  "pw-fp-title": "Forgot Password",
  "pw-fp-description-email": "Enter your e-mail address, and we will send you a link to choose a new password.",
  "pw-fp-description-phone": "Enter your phone number, and we will send you a code.",
  "pw-fp-description-confirm-phone": "Enter the code that we sent to your phone.",
  "pw-fp-description-change-password": "Choose a new password.",
  "pw-fp-description-need-change-password": "{0}, please choose a new password for your account.",
  "pw-fp-field-email": "E-mail",
  "pw-fp-field-country": "Country",
  "pw-fp-field-phone": "Phone number",
  "pw-fp-field-code": "Code",
  "pw-fp-field-password": "New password",
  "pw-fp-field-confirm-password": "Repeat password",
  "pw-fp-send": "Send",
  "pw-fp-resend": "Resend code",
  "pw-fp-resend-wait-time": "Wait: {0}",
  "pw-fp-resend-button-wait-template": "{0}. {1}",
  "pw-fp-confirm": "Confirm",
  "pw-fp-cancel-request": "Back",
  "pw-fp-change-password": "Save",
  "pw-fp-cancel": "Cancel",
  "pw-fp-check-email": "We have sent you an e-mail. Follow the link in it to choose a new password.",
  "pw-fp-password-changed": "Your password has been changed.",
  "pw-fp-request-failed": "The request failed. Please try again.",
  "pw-fp-answer-lost":
    "The server's answer did not arrive, but your password may have been changed. Try to log in with the new one.",
} satisfies TextTable;

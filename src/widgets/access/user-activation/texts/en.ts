/*
 * Supplies the English wording of the account activation form, with a format for field labels
 * besides the texts themselves.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The label format puts a colon after a name, so "Code" becomes "Code:". The button template ends
 * the label with a full stop because the wait text starts a phrase of its own: "Resend code. Wait:
 * 30". Changing either alone would upset the punctuation.
 */
export default {
  "pw-user-act-title": "Activate Your Account",
  "pw-user-act-email-description":
    "We have sent you an e-mail. Follow the link in it to activate your account.\n\nNot there yet? Check your spam folder, or have it sent again.",
  "pw-user-act-phone-description": "We will send a code to your phone. Enter it here to activate your account.",
  "pw-user-act-field-label-format": "{0}:",
  "pw-user-act-field-phoneCode": "Code",
  "pw-user-act-send": "Send code",
  "pw-user-act-resend-code": "Resend code",
  "pw-user-act-resend-wait-time": "Wait: {0}",
  "pw-user-act-resend-button-wait-template": "{0}. {1}",
  "pw-user-act-resend-email": "Resend e-mail",
  "pw-user-act-cancel-request": "Back",
  "pw-user-act-close": "Close",
  "pw-user-act-confirm": "Confirm",
  "pw-user-act-send-email-success": "The e-mail has been sent again.",
  "pw-user-act-request-failed": "The request failed. Please try again.",
  "pw-user-act-answer-lost":
    "The server's answer did not arrive, but your account may be active already. Try to log in.",
} satisfies TextTable;

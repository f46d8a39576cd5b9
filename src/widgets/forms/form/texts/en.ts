/*
 * Supplies the form's English wording, and is the only table among these languages with an entry
 * for "w-form-required".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Spaces are part of the texts: the required mark ends in one, and "{0}  Confirm" has two, so
 * Email becomes "Email  Confirm". The button template adds a full stop after its first part.
 */
export default {
  "w-form-required": "* ",
  "w-form-confirm": "{0}  Confirm",
  "w-form-password-confirm": "Confirm password",
  "w-form-send": "Send",
  "w-form-close": "Close",
  "w-form-resend-codes": "Resend verification code",
  "w-form-resend-wait-time": "Wait: {0}",
  "w-form-resend-button-wait-template": "{0}. \n{1}",
  "w-form-upload": "Upload",
  "w-form-empty-file": "No file selected",
  "w-form-nothing-found": "Nothing found",
  "w-form-show-password": "Show password",
  "w-form-read-agreement": "Please read the agreement to the end first.",
  "pw-reg-request-failed": "That did not work. Please check your entries and try again.",
  "w-form-answer-lost":
    "The server's answer did not arrive, but your account may have been created. Please try to log in before you register again.",
} satisfies TextTable;

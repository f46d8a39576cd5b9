/*
 * English wordings for the form that changes a phone number, including the label template and the
 * sign for an empty field.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The tests compare against several of these texts, such as "Send Codes" and "Resend Codes. Wait:
 * 1s", so a new wording here needs a change there too.
 */
export default {
  "pw-change-phone-title": "Change Telephone Number",
  "pw-change-phone-old-number": "Current Number",
  "pw-change-phone-new-number": "New Number",
  "pw-change-phone-old-phone-code": "Current Number Verification Code",
  "pw-change-phone-new-phone-code": "New Number Verification Code",
  "pw-change-phone-country": "Country",
  "pw-change-phone-empty-field": "-",
  "pw-change-phone-label-template": "{0}:",
  "pw-change-phone-resend-wait-time": "Wait: {0}",
  "pw-change-phone-resend-button-wait-template": "{0}. {1}",
  "pw-change-phone-request-failed": "Request Failed",
  "pw-change-phone-send-codes": "Send Codes",
  "pw-change-phone-resend-codes": "Resend Codes",
  "pw-change-phone-confirm": "Confirm",
  "pw-change-phone-cancel-request": "Back",
  "pw-change-phone-cancel": "Cancel",
} satisfies TextTable;

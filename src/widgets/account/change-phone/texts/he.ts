/*
 * Contains the Hebrew texts that the phone number form shows as its title, field labels, buttons
 * and failure message.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Placeholders count from zero in reading order of the string, whichever direction the script is
 * shown in.
 */
export default {
  "pw-change-phone-title": "שינוי מספר טלפון",
  "pw-change-phone-old-number": "מספר נוכחי",
  "pw-change-phone-new-number": "מספר חדש",
  "pw-change-phone-old-phone-code": "קוד שנשלח למספר הנוכחי",
  "pw-change-phone-new-phone-code": "קוד שנשלח למספר החדש",
  "pw-change-phone-country": "מדינה",
  "pw-change-phone-resend-wait-time": "בעוד {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "הבקשה נכשלה",
  "pw-change-phone-send-codes": "שליחת קודים",
  "pw-change-phone-resend-codes": "שליחה חוזרת",
  "pw-change-phone-confirm": "אישור",
  "pw-change-phone-cancel-request": "חזרה",
  "pw-change-phone-cancel": "ביטול",
} satisfies TextTable;

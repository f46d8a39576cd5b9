/*
 * Holds the Hebrew wording of the account activation form, for the mail with a link as well as for
 * the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The mark inside "דוא״ל" is the Hebrew gershayim, not the ASCII double quote, so it does not end
 * the string. Typing the ASCII quote there instead would break the file.
 */
export default {
  "pw-user-act-title": "הפעלת חשבון",
  "pw-user-act-email-description":
    "שלחנו לך הודעת דוא״ל. יש לפתוח את הקישור שבה כדי להפעיל את החשבון.\n\nההודעה לא הגיעה? כדאי לבדוק בתיקיית הספאם או לשלוח אותה שוב.",
  "pw-user-act-phone-description": "נשלח קוד לטלפון שלך. יש להזין אותו כאן כדי להפעיל את החשבון.",
  "pw-user-act-field-phoneCode": "קוד",
  "pw-user-act-send": "שליחת קוד",
  "pw-user-act-resend-code": "שליחה חוזרת",
  "pw-user-act-resend-wait-time": "בעוד {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "שליחה חוזרת",
  "pw-user-act-cancel-request": "חזרה",
  "pw-user-act-close": "סגירה",
  "pw-user-act-confirm": "אישור",
  "pw-user-act-send-email-success": "ההודעה נשלחה שוב.",
  "pw-user-act-request-failed": "הבקשה נכשלה. יש לנסות שוב.",
  "pw-user-act-answer-lost": "תשובת השרת לא התקבלה, אך ייתכן שהחשבון כבר פעיל. כדאי לנסות להתחבר.",
} satisfies TextTable;

/*
 * Holds the form's Hebrew texts, another table that is read from right to left.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Requests are worded impersonally ("יש לקרוא", "כדאי לנסות"), which spares a choice between male
 * and female forms of address. A new message should keep to that.
 */
export default {
  "w-form-confirm": "{0} (שוב)",
  "w-form-password-confirm": "אימות סיסמה",
  "w-form-send": "שליחה",
  "w-form-close": "סגירה",
  "w-form-resend-codes": "שליחה חוזרת של הקוד",
  "w-form-resend-wait-time": "בעוד {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "בחירה",
  "w-form-empty-file": "לא נבחר קובץ",
  "w-form-nothing-found": "לא נמצא דבר",
  "w-form-show-password": "הצגת הסיסמה",
  "w-form-read-agreement": "יש לקרוא תחילה את ההסכם עד סופו.",
  "pw-reg-request-failed": "הפעולה לא הצליחה. יש לבדוק את הפרטים ולנסות שוב.",
  "w-form-answer-lost": "תשובת השרת לא התקבלה, אך ייתכן שהחשבון נוצר. כדאי לנסות להתחבר לפני שנרשמים שוב.",
} satisfies TextTable;

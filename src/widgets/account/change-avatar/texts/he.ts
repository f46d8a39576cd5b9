/*
 * Hebrew wording for the change-avatar screen, with short noun forms such as "בחירה" and "מחיקה"
 * as button labels.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Strings are kept in logical order: "48" is typed where it is read, and the bidirectional
 * algorithm places it within the right-to-left sentence.
 */
export default {
  "pw-change-avatar-title": "שינוי אווטאר",
  "pw-change-avatar-predefined-page": "מוכנים",
  "pw-change-avatar-customize-page": "התאמה אישית",
  "pw-change-avatar-my-avatars-page": "האווטארים שלי",
  "pw-change-avatar-select": "בחירה",
  "pw-change-avatar-apply": "החלה",
  "pw-change-avatar-rotate-left": "סיבוב שמאלה",
  "pw-change-avatar-rotate-right": "סיבוב ימינה",
  "pw-change-avatar-remove": "מחיקה",
  "pw-change-avatar-close": "סגירה",
  "pw-change-avatar-need-approve": "ביקשת לשנות את תמונת הפרופיל. שירות הלקוחות יטפל בבקשה תוך 48 שעות.",
  "pw-change-avatar-request-failed": "הבקשה נכשלה",
  "pw-change-avatar-confirm-remove": "למחוק את האווטאר?",
} satisfies TextTable;

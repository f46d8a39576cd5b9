/*
 * Hebrew texts of the display name form, written from right to left; the stored order is the
 * reading order.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "שינוי כינוי",
  "pw-cdn-display-name-label": "כינוי",
  "pw-cdn-save": "אישור",
  "pw-cdn-cancel": "ביטול",
  "pw-cdn-request-failed": "הבקשה נכשלה",
  "pw-cdn-info": "יש להזין כינוי. לא ניתן יהיה לשנות אותו בהמשך.",
} satisfies TextTable;

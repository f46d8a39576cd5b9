/*
 * Holds the Hebrew texts of the referral widget, written from right to left around the Latin names
 * of the sites.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The word for e-mail is spelled with the Hebrew gershayim sign, not with a plain double quote,
 * which would end the string. Editors may show these lines in a confusing order.
 */
export default {
  "invite-players-title": "הזמנת חברים",
  "invited-players-title": "הזמנות",
  "payouts-title": "תשלומים",
  "w-ref-no-campaign-message": "אין עדיין קמפיין עבורך. אפשר לקבל אחד כאן:",
  "w-ref-fb-share": "שיתוף ב-Facebook",
  "w-ref-wa-share": "שיתוף ב-WhatsApp",
  "button-generation-link": "קבלת קישור",
  "w-ref-toggle-programs-close-text": "הצגת הקמפיינים",
  "w-ref-toggle-programs-open-text": "הסתרת הקמפיינים",
  "nick-label": "כינוי",
  "nick-placeholder": "הכינוי של החבר",
  "email-label": "דוא״ל",
  "email-placeholder": "דוא״ל של החבר",
  "promoId-label": "קמפיין",
  "promoId-placeholder": "בחירת קמפיין",
  "form-invite-button-text": "הזמנה",
  "w-ref-invite-request-success": "ההזמנה נשלחה.",
  "w-ref-invite-request-failed": "שליחת ההזמנה נכשלה. יש לנסות שוב מאוחר יותר.",
  "w-ref-generate-code-request-failed": "יצירת הקישור נכשלה. יש לנסות שוב מאוחר יותר.",
  "w-ref-campaigns-request-failed": "טעינת הקמפיינים נכשלה. יש לנסות שוב מאוחר יותר.",
} satisfies TextTable;

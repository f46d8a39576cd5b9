/*
 * Hebrew wording for the promo list, a right-to-left table with the same keys as English.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The isolate characters around {0} keep an inserted amount in left-to-right order after the
 * Hebrew prefix and hyphen. Removing one of the two would leave the pair unbalanced.
 */
export default {
  "plt-all": "הכול",
  "plt-active": "פעילים",
  "plt-completed": "הסתיימו",
  "pw-promo-list-details-button": "פרטים",
  "pw-promo-list-join-button": "הצטרפות",
  "pw-promo-list-join-for-button": "הצטרפות ב-\u2066{0}\u2069",
  "pw-promo-list-search": "חיפוש",
  "pw-promo-list-nothing-found": "לא נמצא דבר",
  "pw-promo-list-join-confirmation": "להצטרף למבצע?",
  "pw-promo-list-price-changed": "המחיר השתנה. יש לבדוק אותו ולנסות שוב.",
  "pw-promo-list-join-code-confirmation": "יש להזין את קוד ההצטרפות",
  "pw-promo-list-join-code": "קוד הצטרפות",
  "pw-promo-list-joined-promotions-mode-title": "ברכות! עכשיו אפשר לקבל:",
} satisfies TextTable;

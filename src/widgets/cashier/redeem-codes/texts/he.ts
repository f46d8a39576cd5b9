/*
 * Hebrew texts for redeeming a code, written right to left, with a notice for an unknown outcome.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "מימוש קוד",
  "pw-redeem-codes-code-field": "קוד",
  "pw-redeem-codes-use-button": "מימוש",
  "pw-redeem-codes-lost": "לא ידוע אם הקוד מומש. אפשר לנסות שוב: הקוד ימומש פעם אחת בלבד.",
} satisfies TextTable;

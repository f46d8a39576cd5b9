import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Υπόλοιπο",
  "pw-mg-currency": "Νόμισμα",
  "pw-mg-close": "Κλείσιμο",
} satisfies TextTable;

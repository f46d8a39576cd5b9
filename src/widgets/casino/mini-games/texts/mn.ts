import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Үлдэгдэл",
  "pw-mg-currency": "Валют",
} satisfies TextTable;

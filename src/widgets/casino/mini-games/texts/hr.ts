import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Stanje",
  "pw-mg-currency": "Valuta",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Bilanci",
  "pw-mg-currency": "Monedha",
} satisfies TextTable;

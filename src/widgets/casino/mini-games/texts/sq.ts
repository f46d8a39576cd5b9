import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Bilanci",
  "pw-mg-currency": "Monedha",
  "pw-mg-close": "Mbyll",
} satisfies TextTable;

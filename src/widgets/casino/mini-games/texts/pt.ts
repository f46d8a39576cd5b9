import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Saldo",
  "pw-mg-currency": "Moeda",
  "pw-mg-close": "Fechar",
} satisfies TextTable;

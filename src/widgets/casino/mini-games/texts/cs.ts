import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Zůstatek",
  "pw-mg-currency": "Měna",
  "pw-mg-close": "Zavřít",
} satisfies TextTable;

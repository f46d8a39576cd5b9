import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Баланс",
  "pw-mg-currency": "Валюта",
  "pw-mg-close": "Закрыть",
} satisfies TextTable;

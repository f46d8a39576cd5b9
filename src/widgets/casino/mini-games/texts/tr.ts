/*
 * Turkish texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Bakiye",
  "pw-mg-currency": "Para birimi",
  "pw-mg-close": "Kapat",
  "pw-mg-no-games": "Şu anda oyun yok",
} satisfies TextTable;

/*
 * Albanian texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Bilanci",
  "pw-mg-currency": "Monedha",
  "pw-mg-close": "Mbyll",
  "pw-mg-no-games": "Nuk ka lojëra për momentin",
} satisfies TextTable;

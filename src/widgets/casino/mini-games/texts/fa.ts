/*
 * Persian texts of the mini games; the keys stay in Latin letters.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "موجودی",
  "pw-mg-currency": "ارز",
  "pw-mg-close": "بستن",
  "pw-mg-no-games": "در حال حاضر بازی‌ای وجود ندارد",
} satisfies TextTable;

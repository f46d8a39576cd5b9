/*
 * Bengali texts of the mini games, with their shape checked by TextTable.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "ব্যালেন্স",
  "pw-mg-currency": "মুদ্রা",
  "pw-mg-close": "বন্ধ করুন",
  "pw-mg-no-games": "এই মুহূর্তে কোনো গেম নেই",
} satisfies TextTable;

/*
 * Malay texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Baki",
  "pw-mg-currency": "Mata wang",
  "pw-mg-close": "Tutup",
  "pw-mg-no-games": "Tiada permainan buat masa ini",
} satisfies TextTable;

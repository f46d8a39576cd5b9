/*
 * Vietnamese texts of the mini-games widget, without a label format of its own.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Số dư",
  "pw-mg-currency": "Loại tiền",
  "pw-mg-close": "Đóng",
  "pw-mg-no-games": "Hiện chưa có trò chơi nào",
} satisfies TextTable;

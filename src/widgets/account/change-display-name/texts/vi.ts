/*
 * Vietnamese wordings for the nickname form, from its title to the notice that the choice is
 * final.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Đổi biệt danh",
  "pw-cdn-display-name-label": "Biệt danh",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Hủy",
  "pw-cdn-request-failed": "Không thể thực hiện yêu cầu",
  "pw-cdn-info": "Nhập biệt danh. Sau này bạn sẽ không thể đổi lại.",
} satisfies TextTable;

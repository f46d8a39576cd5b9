import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Đổi tên hiển thị",
  "pw-cdn-display-name-label": "Tên hiển thị",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Hủy",
  "pw-cdn-request-failed": "Không thể thực hiện yêu cầu",
  "pw-cdn-info": "Nhập tên hiển thị. Sau này bạn sẽ không thể đổi lại.",
} satisfies TextTable;

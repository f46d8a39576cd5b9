/*
 * Vietnamese texts of the avatar window, looked up by key. The keys ending in -page are put
 * together at run time from the name of a tab, so a search for the whole key does not lead to
 * where it is used.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-change-avatar-title": "Đổi ảnh đại diện",
  "pw-change-avatar-predefined-page": "Có sẵn",
  "pw-change-avatar-customize-page": "Tùy chỉnh",
  "pw-change-avatar-my-avatars-page": "Ảnh của tôi",
  "pw-change-avatar-select": "Chọn",
  "pw-change-avatar-apply": "Áp dụng",
  "pw-change-avatar-rotate-left": "Xoay trái",
  "pw-change-avatar-rotate-right": "Xoay phải",
  "pw-change-avatar-remove": "Xóa",
  "pw-change-avatar-close": "Đóng",
  "pw-change-avatar-need-approve":
    "Bạn đã yêu cầu đổi ảnh hồ sơ. Bộ phận hỗ trợ khách hàng sẽ xử lý yêu cầu trong vòng 48 giờ.",
  "pw-change-avatar-request-failed": "Yêu cầu không thành công",
  "pw-change-avatar-confirm-remove": "Bạn có chắc muốn xóa ảnh đại diện này không?",
} satisfies TextTable;

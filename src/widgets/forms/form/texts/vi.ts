/*
 * Vietnamese texts for the form widget: what its buttons say, what empty fields show and what
 * players read after a failure.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The agreement text serves two places, the hint by the box or buttons and the end of the
 * document, so it must fit both.
 */
export default {
  "w-form-confirm": "{0} (nhập lại)",
  "w-form-password-confirm": "Nhập lại mật khẩu",
  "w-form-send": "Gửi",
  "w-form-close": "Đóng",
  "w-form-resend-codes": "Gửi lại mã",
  "w-form-resend-wait-time": "sau {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Chọn",
  "w-form-empty-file": "Chưa chọn tệp",
  "w-form-nothing-found": "Không tìm thấy",
  "w-form-show-password": "Hiện mật khẩu",
  "w-form-read-agreement": "Vui lòng đọc hết thỏa thuận trước.",
  "pw-reg-request-failed": "Không thành công. Vui lòng kiểm tra thông tin đã nhập và thử lại.",
  "w-form-answer-lost":
    "Không nhận được phản hồi từ máy chủ, nhưng tài khoản của bạn có thể đã được tạo. Hãy thử đăng nhập trước khi đăng ký lại.",
} satisfies TextTable;

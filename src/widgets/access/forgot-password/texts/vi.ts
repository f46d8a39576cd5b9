/*
 * Supplies the Vietnamese wording of the password reset form, including its field labels, buttons,
 * step descriptions and outcome messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Placeholders must stay as they are, since values are put in by position: {0} is the nick in the
 * need-change-password text, but the time in the wait text. There "sau" leads in the time, so the
 * button template only joins two parts with a space: "Gửi lại mã sau 30".
 */
export default {
  "pw-fp-title": "Đặt lại mật khẩu",
  "pw-fp-description-email": "Nhập địa chỉ e-mail của bạn, chúng tôi sẽ gửi liên kết để chọn mật khẩu mới.",
  "pw-fp-description-phone": "Nhập số điện thoại của bạn, chúng tôi sẽ gửi mã.",
  "pw-fp-description-confirm-phone": "Nhập mã đã gửi đến điện thoại của bạn.",
  "pw-fp-description-change-password": "Chọn mật khẩu mới.",
  "pw-fp-description-need-change-password": "{0}, vui lòng chọn mật khẩu mới cho tài khoản của bạn.",
  "pw-fp-field-email": "E-mail",
  "pw-fp-field-country": "Quốc gia",
  "pw-fp-field-phone": "Số điện thoại",
  "pw-fp-field-code": "Mã",
  "pw-fp-field-password": "Mật khẩu mới",
  "pw-fp-field-confirm-password": "Nhập lại mật khẩu",
  "pw-fp-send": "Gửi",
  "pw-fp-resend": "Gửi lại mã",
  "pw-fp-resend-wait-time": "sau {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "Xác nhận",
  "pw-fp-cancel-request": "Quay lại",
  "pw-fp-change-password": "Lưu",
  "pw-fp-cancel": "Hủy",
  "pw-fp-check-email": "Chúng tôi đã gửi e-mail cho bạn. Hãy mở liên kết trong đó để chọn mật khẩu mới.",
  "pw-fp-password-changed": "Mật khẩu của bạn đã được thay đổi.",
  "pw-fp-request-failed": "Yêu cầu không thành công. Vui lòng thử lại.",
  "pw-fp-answer-lost":
    "Không nhận được phản hồi từ máy chủ, nhưng mật khẩu của bạn có thể đã được thay đổi. Hãy thử đăng nhập bằng mật khẩu mới.",
} satisfies TextTable;

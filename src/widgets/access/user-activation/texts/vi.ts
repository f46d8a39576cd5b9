/*
 * Holds the Vietnamese wording of the account activation form, for the mail with a link as well as
 * for the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Each way has its own resend label, "Gửi lại mã" for the code and "Gửi lại e-mail" for the mail.
 * The first can be followed by a wait: with 30 the button reads "Gửi lại mã sau 30".
 */
export default {
  "pw-user-act-title": "Kích hoạt tài khoản",
  "pw-user-act-email-description":
    "Chúng tôi đã gửi e-mail cho bạn. Hãy mở liên kết trong đó để kích hoạt tài khoản.\n\nChưa nhận được? Hãy kiểm tra thư mục thư rác hoặc gửi lại e-mail.",
  "pw-user-act-phone-description":
    "Chúng tôi sẽ gửi mã đến điện thoại của bạn. Nhập mã tại đây để kích hoạt tài khoản.",
  "pw-user-act-field-phoneCode": "Mã",
  "pw-user-act-send": "Gửi mã",
  "pw-user-act-resend-code": "Gửi lại mã",
  "pw-user-act-resend-wait-time": "sau {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Gửi lại e-mail",
  "pw-user-act-cancel-request": "Quay lại",
  "pw-user-act-close": "Đóng",
  "pw-user-act-confirm": "Xác nhận",
  "pw-user-act-send-email-success": "Đã gửi lại e-mail.",
  "pw-user-act-request-failed": "Yêu cầu không thành công. Vui lòng thử lại.",
  "pw-user-act-answer-lost":
    "Không nhận được phản hồi từ máy chủ, nhưng tài khoản của bạn có thể đã được kích hoạt. Hãy thử đăng nhập.",
} satisfies TextTable;

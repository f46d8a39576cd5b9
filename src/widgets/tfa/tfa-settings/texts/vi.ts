/*
 * Supplies the Vietnamese wording of the two-factor settings: names of the methods, labels,
 * buttons, errors and the texts of each step. It is a flat table from key to string, without any
 * logic. The form looks its texts up by key, as view.tsx does with "pw-ts-prev-step" for the
 * button that leads back. Many of the other keys start with the name of a page, such as
 * "tfa-enable-sms-enter-phone-page", and end in "-step", "-desc" or "-note" for the short name,
 * the explanation and the hint of that page.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The keys are shared with the code that asks for them, so only the right-hand sides may be
 * reworded. Placeholders have to survive a translation: "sau {0}" with 30 put in reads "sau 30",
 * and "{0} {1}" sets the order of two parts. `satisfies` checks the table against TextTable but
 * keeps the exact keys in the inferred type, which an annotation would widen. Equal texts under
 * different keys, such as "Bật" for three buttons and three step names, stay separate entries, so
 * that each can be changed alone. The sentences about the key also state a rule of the flow: each
 * visit makes a new key, and the newest alone works.
 */
export default {
  "tfa-sms": "Tin nhắn SMS",
  "tfa-email": "E-mail",
  "tfa-google-authenticator": "Ứng dụng xác thực",
  "tfa-one-time-password": "Mật khẩu dùng một lần",

  "pw-ts-title": "Xác thực hai yếu tố",
  "pw-ts-enable-select-text": "Bảo vệ tài khoản của bạn bằng yếu tố thứ hai. Bạn muốn nhận mã xác thực bằng cách nào?",
  "pw-ts-enable-tfa-authentication": "Tiếp tục",

  "pw-ts-disable-google-authentication": "Mã từ ứng dụng đang bật",
  "pw-ts-disable-sms-authentication": "Mã qua SMS đang bật",
  "pw-ts-disable-email-authentication": "Mã qua e-mail đang bật",
  "pw-ts-desc": "Bảo vệ bằng mã xác thực:",
  "pw-ts-field-login": "Đăng nhập",
  "pw-ts-field-withdrawal": "Rút tiền",
  "pw-ts-field-change-email": "Đổi địa chỉ e-mail",
  "pw-ts-field-transfer-p2p": "Chuyển tiền cho người chơi khác",
  "pw-ts-field-change-password": "Đổi mật khẩu",
  "pw-ts-field-login-back-office": "Đăng nhập trang quản trị",
  "pw-ts-field-login-affiliate": "Đăng nhập trang tiếp thị liên kết",
  "pw-ts-note": "Bạn xác nhận thay đổi bằng mã xác thực.",
  "pw-ts-save": "Lưu",
  "pw-ts-verify": "Xác nhận",
  "pw-ts-operations-changed": "Đã lưu các thay đổi.",

  "pw-ts-enable-google-title": "Mã từ ứng dụng",
  "pw-ts-enable-sms-title": "Mã qua SMS",
  "pw-ts-enable-email-title": "Mã qua e-mail",
  "pw-ts-disable-sms-title": "Tắt mã qua SMS",
  "pw-ts-disable-email-title": "Tắt mã qua e-mail",

  "pw-ts-code-field": "Mã xác thực",
  "pw-ts-google-code-field": "Mã từ ứng dụng",
  "pw-ts-sms-code-field": "Mã trong SMS",
  "pw-ts-email-code-field": "Mã trong e-mail",
  "pw-ts-code-field-placeholder": "Nhập mã",
  "pw-ts-sms-phone-number-field": "Số điện thoại",
  "pw-ts-email-address-field": "Địa chỉ e-mail",

  "pw-ts-next-step": "Tiếp theo",
  "pw-ts-prev-step": "Quay lại",
  "pw-ts-close": "Đóng",
  "pw-ts-cancel": "Hủy",
  "pw-ts-send-code": "Gửi mã",
  "pw-ts-resend-code": "Gửi lại mã",
  "pw-ts-resend-wait-time": "sau {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Kiểm tra mã",
  "pw-ts-email-check-code-button": "Kiểm tra mã",
  "pw-ts-enable-google-authentication": "Bật",
  "pw-ts-enable-sms-authentication": "Bật",
  "pw-ts-enable-email-authentication": "Bật",
  "pw-ts-disable-google-auth-button": "Tắt",
  "pw-ts-disable-sms-auth-button": "Tắt",
  "pw-ts-disable-email-auth-button": "Tắt",

  "pw-ts-code-invalid-error": "Mã không đúng hoặc đã hết hạn.",
  "pw-ts-request-failed": "Yêu cầu không thành công. Vui lòng thử lại.",
  "pw-ts-code-change-type-error": "Đã xảy ra lỗi. Vui lòng kiểm tra tài khoản của bạn hiện được bảo vệ thế nào.",

  "tfa-enable-google-download-app-page-step": "Ứng dụng",
  "tfa-enable-google-download-app-page-desc":
    "Ứng dụng xác thực trên điện thoại tạo mã cho bạn, ngay cả khi không có mạng. Hãy cài đặt ứng dụng, hoặc tiếp tục nếu bạn đã có.",
  "tfa-enable-google-scan-qr-page-step": "Khóa",
  "tfa-enable-google-scan-qr-page-desc":
    "Quét hình này bằng ứng dụng, hoặc sao chép khóa bên dưới vào ứng dụng. Mỗi lần mở trang này sẽ có một khóa mới, và chỉ khóa mới nhất dùng được.",
  "pw-ts-enable-google-qr-note-text":
    "Hãy ghi lại khóa và cất ở nơi an toàn: nếu mất điện thoại, bạn sẽ dùng khóa này để khôi phục mã.",
  "tfa-enable-google-complete-page-step": "Bật",
  "tfa-enable-google-complete-page-desc": "Nhập mã mà ứng dụng đang hiển thị cho tài khoản của bạn.",

  "tfa-enable-sms-enter-phone-page-step": "Điện thoại",
  "tfa-enable-sms-enter-phone-page-desc": "Chúng tôi sẽ gửi mã xác thực đến số này.",
  "tfa-enable-sms-enter-phone-page-note": "Nếu đây không phải số của bạn, hãy đổi số trong tài khoản trước.",
  "tfa-enable-sms-enter-code-page-step": "Mã",
  "tfa-enable-sms-enter-code-page-desc": "Nhập mã đã gửi đến điện thoại của bạn.",
  "tfa-enable-sms-enter-code-page-note": "Chưa nhận được? Có thể mất một phút.",
  "tfa-enable-sms-complete-page-step": "Bật",
  "tfa-enable-sms-complete-page-desc":
    "Mọi thứ đã sẵn sàng. Hãy bật ngay để tài khoản không chỉ được bảo vệ bằng mật khẩu.",

  "tfa-enable-email-enter-address-page-step": "E-mail",
  "tfa-enable-email-enter-address-page-desc": "Chúng tôi sẽ gửi mã xác thực đến địa chỉ này.",
  "tfa-enable-email-enter-address-page-note":
    "Nếu đây không phải địa chỉ của bạn, hãy đổi địa chỉ trong tài khoản trước.",
  "tfa-enable-email-enter-code-page-step": "Mã",
  "tfa-enable-email-enter-code-page-desc": "Nhập mã đã gửi qua e-mail cho bạn.",
  "tfa-enable-email-enter-code-page-note": "Chưa nhận được? Hãy kiểm tra cả thư mục thư rác.",
  "tfa-enable-email-complete-page-step": "Bật",
  "tfa-enable-email-complete-page-desc":
    "Mọi thứ đã sẵn sàng. Hãy bật ngay để tài khoản không chỉ được bảo vệ bằng mật khẩu.",

  "tfa-disable-google-complete-page-desc":
    "Nhập mã mà ứng dụng xác thực đang hiển thị. Sau đó, tài khoản của bạn chỉ còn được bảo vệ bằng mật khẩu.",
  "tfa-disable-sms-enter-phone-page-desc": "Để chắc chắn đó là bạn, chúng tôi sẽ gửi mã đến số này.",
  "tfa-disable-sms-complete-page-desc":
    "Nhập mã đã gửi đến điện thoại của bạn. Sau đó, tài khoản của bạn chỉ còn được bảo vệ bằng mật khẩu.",
  "tfa-disable-sms-complete-page-note": "Chưa nhận được? Có thể mất một phút.",
  "tfa-disable-email-enter-address-page-desc": "Để chắc chắn đó là bạn, chúng tôi sẽ gửi mã đến địa chỉ này.",
  "tfa-disable-email-complete-page-desc":
    "Nhập mã đã gửi qua e-mail cho bạn. Sau đó, tài khoản của bạn chỉ còn được bảo vệ bằng mật khẩu.",
  "tfa-disable-email-complete-page-note": "Chưa nhận được? Hãy kiểm tra cả thư mục thư rác.",
} satisfies TextTable;

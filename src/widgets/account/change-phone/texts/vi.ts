/*
 * Carries the Vietnamese texts of the phone number form, for the step with the numbers and the
 * step with the codes.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text has its own leading word, so a space is enough to join it to the label.
 */
export default {
  "pw-change-phone-title": "Đổi số điện thoại",
  "pw-change-phone-old-number": "Số hiện tại",
  "pw-change-phone-new-number": "Số mới",
  "pw-change-phone-old-phone-code": "Mã gửi đến số hiện tại",
  "pw-change-phone-new-phone-code": "Mã gửi đến số mới",
  "pw-change-phone-country": "Quốc gia",
  "pw-change-phone-resend-wait-time": "sau {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Không thể thực hiện yêu cầu",
  "pw-change-phone-send-codes": "Gửi mã",
  "pw-change-phone-resend-codes": "Gửi lại mã",
  "pw-change-phone-confirm": "Xác nhận",
  "pw-change-phone-cancel-request": "Quay lại",
  "pw-change-phone-cancel": "Hủy",
} satisfies TextTable;

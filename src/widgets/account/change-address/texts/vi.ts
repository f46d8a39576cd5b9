/*
 * Holds the widget's Vietnamese texts; the accents tell words apart and must be kept, and the
 * state field names both a province and a state.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Đổi địa chỉ",
  "pw-ca-field-phoneNumber": "Số điện thoại",
  "pw-ca-field-firstName": "Tên",
  "pw-ca-field-familyName": "Họ",
  "pw-ca-field-address": "Địa chỉ",
  "pw-ca-field-city": "Thành phố",
  "pw-ca-field-state": "Tỉnh/bang",
  "pw-ca-field-zipCode": "Mã bưu chính",
  "pw-ca-field-countryId": "Quốc gia",
  "pw-ca-save": "Lưu",
  "pw-ca-cancel": "Hủy",
  "pw-ca-request-failed": "Không thể thực hiện yêu cầu",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Bạn đổi",
  "pw-exchange-to-header": "Bạn nhận",
  "pw-exchange-from-value": "Số tiền đổi",
  "pw-exchange-to-value": "Số tiền nhận",
  "pw-exchange-rate": "Tỷ giá: {0}",
  "pw-exchange-button": "Đổi tiền",
  "pw-exchange-confirmation-content-text": "Đổi {valueFrom} lấy {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Đổi tiền",
  "pw-exchange-success": "Đã đổi tiền thành công.",
} satisfies TextTable;

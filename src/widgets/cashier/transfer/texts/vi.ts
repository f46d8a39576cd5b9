/*
 * Holds the Vietnamese wording of the transfer page, under the same keys as the other tables.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The limits put the amount first, as in "{0} mỗi ngày". A key that is renamed here alone would
 * part this table from the others, which share its names.
 */
export default {
  "pw-transfer-header": "Chuyển tiền cho người chơi",
  "pw-cashier-transfer-text": "Kiểm tra biệt danh: không thể hủy lệnh chuyển tiền.",
  "pw-transfer-nick": "Biệt danh của người chơi",
  "pw-transfer-money-type": "Loại tiền",
  "pw-transfer-amount": "Số tiền",
  "pw-transfer-notes": "Ghi chú",
  "pw-transfer-min-amount": "Tối thiểu: {0}",
  "pw-transfer-autoLimits": "Hạn mức: {0} mỗi ngày, {1} mỗi tuần, {2} mỗi tháng",
  "pw-transfer-max-amount": "Bạn còn có thể chuyển: {0}",
  "pw-transfer-processing-fee": "Phí: {0}",
  "pw-transfer-no-fee": "không có",
  "pw-transfer-button": "Chuyển",
  "pw-transfer-not-allowed": "Không loại tiền nào của bạn có thể chuyển cho người chơi khác.",
  "pw-transfer-success": "Đã chuyển tiền.",
} satisfies TextTable;

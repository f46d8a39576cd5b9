/*
 * Vietnamese texts for redeeming a code, with a request to retry when the outcome is not known.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Đổi mã",
  "pw-redeem-codes-code-field": "Mã",
  "pw-redeem-codes-use-button": "Đổi",
  "pw-redeem-codes-lost": "Chưa rõ mã của bạn đã được đổi hay chưa. Vui lòng thử lại: mã chỉ được tính một lần.",
} satisfies TextTable;

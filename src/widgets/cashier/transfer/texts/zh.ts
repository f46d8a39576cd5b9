/*
 * Holds the simplified Chinese wording of the transfer page.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Colons and commas are full-width, so no space follows them. Periods precede their amounts: {0}
 * for the day, {1} the week, {2} the month.
 */
export default {
  "pw-transfer-header": "转账给玩家",
  "pw-cashier-transfer-text": "请核对昵称：转账无法撤销。",
  "pw-transfer-nick": "玩家昵称",
  "pw-transfer-money-type": "货币",
  "pw-transfer-amount": "金额",
  "pw-transfer-notes": "备注",
  "pw-transfer-min-amount": "最低金额：{0}",
  "pw-transfer-autoLimits": "限额：每日 {0}，每周 {1}，每月 {2}",
  "pw-transfer-max-amount": "还可转账：{0}",
  "pw-transfer-processing-fee": "手续费：{0}",
  "pw-transfer-no-fee": "无",
  "pw-transfer-button": "转账",
  "pw-transfer-not-allowed": "您的货币均不支持转账给其他玩家。",
  "pw-transfer-success": "转账成功。",
} satisfies TextTable;

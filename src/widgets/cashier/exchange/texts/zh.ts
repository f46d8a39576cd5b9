import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "兑出",
  "pw-exchange-to-header": "兑入",
  "pw-exchange-from-value": "兑出金额",
  "pw-exchange-to-value": "兑入金额",
  "pw-exchange-rate": "汇率：{0}",
  "pw-exchange-button": "兑换",
  "pw-exchange-confirmation-content-text": "将 {valueFrom} 兑换为 {valueTo}？",
  "pw-exchange-confirmation-ok-text": "兑换",
  "pw-exchange-success": "兑换成功。",
} satisfies TextTable;

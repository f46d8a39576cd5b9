import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "両替元",
  "pw-exchange-to-header": "両替先",
  "pw-exchange-from-value": "両替する金額",
  "pw-exchange-to-value": "受け取る金額",
  "pw-exchange-rate": "為替レート：{0}",
  "pw-exchange-button": "両替する",
  "pw-exchange-confirmation-content-text": "{valueFrom} を {valueTo} に両替しますか？",
  "pw-exchange-confirmation-ok-text": "両替する",
  "pw-exchange-success": "両替が完了しました。",
} satisfies TextTable;

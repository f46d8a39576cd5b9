/*
 * Holds the Japanese wording of the transfer page, in polite style.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Colons are full-width and bring their own space, so none follows them. Periods precede their
 * amounts, as in "1日 {0}".
 */
export default {
  "pw-transfer-header": "プレイヤーに送金",
  "pw-cashier-transfer-text": "ニックネームをご確認ください。送金は取り消せません。",
  "pw-transfer-nick": "プレイヤーのニックネーム",
  "pw-transfer-money-type": "通貨",
  "pw-transfer-amount": "金額",
  "pw-transfer-notes": "コメント",
  "pw-transfer-min-amount": "最低額：{0}",
  "pw-transfer-autoLimits": "上限：1日 {0}、1週間 {1}、1か月 {2}",
  "pw-transfer-max-amount": "あと送金できる額：{0}",
  "pw-transfer-processing-fee": "手数料：{0}",
  "pw-transfer-no-fee": "なし",
  "pw-transfer-button": "送金する",
  "pw-transfer-not-allowed": "お持ちの通貨はいずれも他のプレイヤーに送金できません。",
  "pw-transfer-success": "送金が完了しました。",
} satisfies TextTable;

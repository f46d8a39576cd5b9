/*
 * Japanese texts for redeeming a code; the last one rules out double use on a retry.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "コードを利用する",
  "pw-redeem-codes-code-field": "コード",
  "pw-redeem-codes-use-button": "利用する",
  "pw-redeem-codes-lost":
    "コードが利用されたか確認できません。もう一度お試しください。二重に利用されることはありません。",
} satisfies TextTable;

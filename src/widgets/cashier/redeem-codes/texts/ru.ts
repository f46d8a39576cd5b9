/*
 * Russian texts for redeeming a code; the last one says that the code will not work twice.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Активировать код",
  "pw-redeem-codes-code-field": "Код",
  "pw-redeem-codes-use-button": "Активировать",
  "pw-redeem-codes-lost": "Неизвестно, активирован ли код. Попробуйте ещё раз: дважды код не сработает.",
} satisfies TextTable;

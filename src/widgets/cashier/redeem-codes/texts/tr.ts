/*
 * Turkish texts for redeeming a code; the last one says that the same code is not processed twice.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "Kod kullan",
  "pw-redeem-codes-code-field": "Kod",
  "pw-redeem-codes-use-button": "Kullan",
  "pw-redeem-codes-lost":
    "Kodunuzun kullanılıp kullanılmadığı bilinmiyor. Lütfen tekrar deneyin: aynı kod iki kez işlenmez.",
} satisfies TextTable;

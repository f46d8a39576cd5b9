/*
 * Persian texts for redeeming a code, written right to left, with a notice for an unknown outcome.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "استفاده از کد",
  "pw-redeem-codes-code-field": "کد",
  "pw-redeem-codes-use-button": "استفاده",
  "pw-redeem-codes-lost": "معلوم نیست کد شما استفاده شده یا نه. لطفاً دوباره تلاش کنید: کد فقط یک بار حساب می‌شود.",
} satisfies TextTable;

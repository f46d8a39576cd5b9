/*
 * Persian texts of the exchange page, written from right to left. The placeholders keep their
 * Latin names, since the amounts are put in by those names.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "ارز مبدأ",
  "pw-exchange-to-header": "ارز مقصد",
  "pw-exchange-from-value": "مبلغ پرداختی",
  "pw-exchange-to-value": "مبلغ دریافتی",
  "pw-exchange-rate": "نرخ تبدیل: {0}",
  "pw-exchange-button": "تبدیل",
  "pw-exchange-confirmation-content-text": "آیا {valueFrom} به {valueTo} تبدیل شود؟",
  "pw-exchange-confirmation-ok-text": "تبدیل",
  "pw-exchange-success": "تبدیل انجام شد.",
} satisfies TextTable;

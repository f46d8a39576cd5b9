/*
 * Holds the Persian wording of the form for changing a phone number, under the keys by which the
 * form looks its texts up.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The numbered placeholders are filled at run time, so a translation has to keep them.
 */
export default {
  "pw-change-phone-title": "تغییر شماره تلفن",
  "pw-change-phone-old-number": "شماره فعلی",
  "pw-change-phone-new-number": "شماره جدید",
  "pw-change-phone-old-phone-code": "کد ارسال‌شده به شماره فعلی",
  "pw-change-phone-new-phone-code": "کد ارسال‌شده به شماره جدید",
  "pw-change-phone-country": "کشور",
  "pw-change-phone-resend-wait-time": "پس از {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "درخواست انجام نشد",
  "pw-change-phone-send-codes": "ارسال کدها",
  "pw-change-phone-resend-codes": "ارسال مجدد",
  "pw-change-phone-confirm": "تأیید",
  "pw-change-phone-cancel-request": "بازگشت",
  "pw-change-phone-cancel": "لغو",
} satisfies TextTable;

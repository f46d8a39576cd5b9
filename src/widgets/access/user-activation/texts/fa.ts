/*
 * Supplies the Persian wording of the account activation form, written from right to left.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Some words hold an invisible zero-width non-joiner, which keeps two letters from joining; an
 * editor that strips it changes how they look. Placeholders follow reading order, so {0} in the
 * button template stands to the right of {1} on a right-to-left page.
 */
export default {
  "pw-user-act-title": "فعال‌سازی حساب",
  "pw-user-act-email-description":
    "ایمیلی برایتان فرستادیم. برای فعال‌سازی حساب خود، پیوند داخل آن را باز کنید.\n\nایمیل نرسیده است؟ پوشه هرزنامه را ببینید یا آن را دوباره ارسال کنید.",
  "pw-user-act-phone-description": "کدی به تلفن شما می‌فرستیم. برای فعال‌سازی حساب خود، آن را اینجا وارد کنید.",
  "pw-user-act-field-phoneCode": "کد",
  "pw-user-act-send": "ارسال کد",
  "pw-user-act-resend-code": "ارسال مجدد",
  "pw-user-act-resend-wait-time": "پس از {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "ارسال مجدد",
  "pw-user-act-cancel-request": "بازگشت",
  "pw-user-act-close": "بستن",
  "pw-user-act-confirm": "تأیید",
  "pw-user-act-send-email-success": "ایمیل دوباره ارسال شد.",
  "pw-user-act-request-failed": "درخواست انجام نشد. لطفاً دوباره تلاش کنید.",
  "pw-user-act-answer-lost": "پاسخ سرور دریافت نشد، اما ممکن است حساب شما فعال شده باشد. سعی کنید وارد شوید.",
} satisfies TextTable;

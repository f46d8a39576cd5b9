/*
 * Holds the form's Persian texts, which are read from right to left.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Placeholders are stored in reading order, though an editor may show them elsewhere on the line:
 * in "w-form-confirm" {0} comes first and the bracket after it. Move them by their place in the
 * string, not on the screen.
 */
export default {
  "w-form-confirm": "{0} (تکرار)",
  "w-form-password-confirm": "تکرار رمز عبور",
  "w-form-send": "ارسال",
  "w-form-close": "بستن",
  "w-form-resend-codes": "ارسال مجدد کد",
  "w-form-resend-wait-time": "پس از {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "انتخاب",
  "w-form-empty-file": "فایلی انتخاب نشده",
  "w-form-nothing-found": "چیزی یافت نشد",
  "w-form-show-password": "نمایش رمز عبور",
  "w-form-read-agreement": "لطفاً ابتدا توافق‌نامه را تا انتها بخوانید.",
  "pw-reg-request-failed": "انجام نشد. لطفاً اطلاعات واردشده را بررسی کنید و دوباره تلاش کنید.",
  "w-form-answer-lost":
    "پاسخ سرور دریافت نشد، اما ممکن است حساب شما ساخته شده باشد. پیش از ثبت‌نام دوباره، سعی کنید وارد شوید.",
} satisfies TextTable;

/*
 * Persian wording for the forgot-password widget, written right to left, with the same kind of
 * numbered places as a left-to-right text.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Strings are stored in reading order, so a "{0}" at the start of a string is displayed at the
 * right; an editor may draw it elsewhere. In the button template the label comes first and the
 * wait text, "پس از" with the time, follows it. Commas are the Persian "،", not the Latin sign.
 */
export default {
  "pw-fp-title": "بازیابی رمز عبور",
  "pw-fp-description-email": "ایمیل خود را وارد کنید تا پیوندی برای انتخاب رمز عبور جدید بفرستیم.",
  "pw-fp-description-phone": "شماره تلفن خود را وارد کنید تا برایتان کد بفرستیم.",
  "pw-fp-description-confirm-phone": "کدی را که به تلفن شما فرستادیم وارد کنید.",
  "pw-fp-description-change-password": "رمز عبور جدیدی انتخاب کنید.",
  "pw-fp-description-need-change-password": "{0}، لطفاً رمز عبور جدیدی برای حساب خود انتخاب کنید.",
  "pw-fp-field-email": "ایمیل",
  "pw-fp-field-country": "کشور",
  "pw-fp-field-phone": "شماره تلفن",
  "pw-fp-field-code": "کد",
  "pw-fp-field-password": "رمز عبور جدید",
  "pw-fp-field-confirm-password": "تکرار رمز عبور",
  "pw-fp-send": "ارسال",
  "pw-fp-resend": "ارسال مجدد",
  "pw-fp-resend-wait-time": "پس از {0}",
  "pw-fp-resend-button-wait-template": "{0} {1}",
  "pw-fp-confirm": "تأیید",
  "pw-fp-cancel-request": "بازگشت",
  "pw-fp-change-password": "ذخیره",
  "pw-fp-cancel": "لغو",
  "pw-fp-check-email": "ایمیلی برایتان فرستادیم. برای انتخاب رمز عبور جدید، پیوند داخل آن را باز کنید.",
  "pw-fp-password-changed": "رمز عبور شما تغییر کرد.",
  "pw-fp-request-failed": "درخواست انجام نشد. لطفاً دوباره تلاش کنید.",
  "pw-fp-answer-lost":
    "پاسخ سرور دریافت نشد، اما ممکن است رمز عبور شما تغییر کرده باشد. سعی کنید با رمز عبور جدید وارد شوید.",
} satisfies TextTable;

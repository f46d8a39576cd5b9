/*
 * Supplies the Persian wording for the two-factor authentication settings: method names, the list
 * of operations that can demand a code, the pages for turning a method on or off, and the error
 * messages. Persian runs right to left, but the strings hold characters in reading order and the
 * display engine arranges them, so an editor may show placeholders and punctuation in surprising
 * positions. Keys remain Latin and identical to those in the sibling tables. As the module is one
 * constant object without logic, text direction and layout have to be handled where the strings
 * are displayed.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "tfa-sms": "پیامک",
  "tfa-email": "ایمیل",
  "tfa-google-authenticator": "برنامه رمزساز",
  "tfa-one-time-password": "رمز یک‌بارمصرف",

  "pw-ts-title": "تأیید دومرحله‌ای",
  "pw-ts-enable-select-text": "با یک مرحله دوم از حساب خود محافظت کنید. می‌خواهید کدهای تأیید را چگونه دریافت کنید؟",
  "pw-ts-enable-tfa-authentication": "ادامه",

  "pw-ts-disable-google-authentication": "کدهای برنامه فعال است",
  "pw-ts-disable-sms-authentication": "کدهای پیامکی فعال است",
  "pw-ts-disable-email-authentication": "کدهای ایمیلی فعال است",
  "pw-ts-desc": "محافظت با کد تأیید برای:",
  "pw-ts-field-login": "ورود",
  "pw-ts-field-withdrawal": "برداشت",
  "pw-ts-field-change-email": "تغییر ایمیل",
  "pw-ts-field-transfer-p2p": "انتقال به بازیکنان دیگر",
  "pw-ts-field-change-password": "تغییر رمز عبور",
  "pw-ts-field-login-back-office": "ورود به بخش مدیریت",
  "pw-ts-field-login-affiliate": "ورود به سایت افیلیت",
  "pw-ts-note": "برای ثبت تغییرات، کد تأیید لازم است.",
  "pw-ts-save": "ذخیره",
  "pw-ts-verify": "تأیید",
  "pw-ts-operations-changed": "تغییرات ذخیره شد.",

  "pw-ts-enable-google-title": "کد از برنامه",
  "pw-ts-enable-sms-title": "کد با پیامک",
  "pw-ts-enable-email-title": "کد با ایمیل",
  "pw-ts-disable-sms-title": "غیرفعال کردن کدهای پیامکی",
  "pw-ts-disable-email-title": "غیرفعال کردن کدهای ایمیلی",

  "pw-ts-code-field": "کد تأیید",
  "pw-ts-google-code-field": "کد برنامه",
  "pw-ts-sms-code-field": "کد پیامک",
  "pw-ts-email-code-field": "کد ایمیل",
  "pw-ts-code-field-placeholder": "کد را وارد کنید",
  "pw-ts-sms-phone-number-field": "شماره تلفن",
  "pw-ts-email-address-field": "ایمیل",

  "pw-ts-next-step": "بعدی",
  "pw-ts-prev-step": "بازگشت",
  "pw-ts-close": "بستن",
  "pw-ts-cancel": "لغو",
  "pw-ts-send-code": "ارسال کد",
  "pw-ts-resend-code": "ارسال مجدد",
  "pw-ts-resend-wait-time": "پس از {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "بررسی کد",
  "pw-ts-email-check-code-button": "بررسی کد",
  "pw-ts-enable-google-authentication": "فعال کردن",
  "pw-ts-enable-sms-authentication": "فعال کردن",
  "pw-ts-enable-email-authentication": "فعال کردن",
  "pw-ts-disable-google-auth-button": "غیرفعال کردن",
  "pw-ts-disable-sms-auth-button": "غیرفعال کردن",
  "pw-ts-disable-email-auth-button": "غیرفعال کردن",

  "pw-ts-code-invalid-error": "کد نادرست است یا اعتبار آن تمام شده است.",
  "pw-ts-request-failed": "درخواست انجام نشد. لطفاً دوباره تلاش کنید.",
  "pw-ts-code-change-type-error": "مشکلی پیش آمد. لطفاً بررسی کنید که اکنون از حساب شما چگونه محافظت می‌شود.",

  "tfa-enable-google-download-app-page-step": "برنامه",
  "tfa-enable-google-download-app-page-desc":
    "برنامه رمزساز در تلفن شما حتی بدون اینترنت کد می‌سازد. آن را نصب کنید یا اگر دارید، ادامه دهید.",
  "tfa-enable-google-scan-qr-page-step": "کلید",
  "tfa-enable-google-scan-qr-page-desc":
    "این تصویر را با برنامه اسکن کنید یا کلید زیر را در آن کپی کنید. هر بار که این صفحه باز شود، کلید تازه‌ای ساخته می‌شود و فقط آخرین کلید کار می‌کند.",
  "pw-ts-enable-google-qr-note-text":
    "کلید را بنویسید و در جای امنی نگه دارید: اگر تلفن خود را گم کنید، کدهایتان را با این کلید بازیابی می‌کنید.",
  "tfa-enable-google-complete-page-step": "فعال‌سازی",
  "tfa-enable-google-complete-page-desc": "کدی را که برنامه اکنون برای حساب شما نشان می‌دهد وارد کنید.",

  "tfa-enable-sms-enter-phone-page-step": "شماره تلفن",
  "tfa-enable-sms-enter-phone-page-desc": "کدهای تأیید شما را به این شماره می‌فرستیم.",
  "tfa-enable-sms-enter-phone-page-note": "اگر این شماره شما نیست، ابتدا آن را در حساب خود تغییر دهید.",
  "tfa-enable-sms-enter-code-page-step": "کد",
  "tfa-enable-sms-enter-code-page-desc": "کدی را که به تلفن شما فرستادیم وارد کنید.",
  "tfa-enable-sms-enter-code-page-note": "کد نرسیده است؟ شاید یک دقیقه طول بکشد.",
  "tfa-enable-sms-complete-page-step": "فعال‌سازی",
  "tfa-enable-sms-complete-page-desc":
    "همه چیز آماده است. اکنون آن را فعال کنید تا حساب شما فقط به رمز عبور متکی نباشد.",

  "tfa-enable-email-enter-address-page-step": "ایمیل",
  "tfa-enable-email-enter-address-page-desc": "کدهای تأیید شما را به این آدرس می‌فرستیم.",
  "tfa-enable-email-enter-address-page-note": "اگر این آدرس شما نیست، ابتدا آن را در حساب خود تغییر دهید.",
  "tfa-enable-email-enter-code-page-step": "کد",
  "tfa-enable-email-enter-code-page-desc": "کدی را که با ایمیل برایتان فرستادیم وارد کنید.",
  "tfa-enable-email-enter-code-page-note": "ایمیل نرسیده است؟ پوشه هرزنامه را هم ببینید.",
  "tfa-enable-email-complete-page-step": "فعال‌سازی",
  "tfa-enable-email-complete-page-desc":
    "همه چیز آماده است. اکنون آن را فعال کنید تا حساب شما فقط به رمز عبور متکی نباشد.",

  "tfa-disable-google-complete-page-desc":
    "کدی را که برنامه رمزساز اکنون نشان می‌دهد وارد کنید. پس از آن، فقط رمز عبور از حساب شما محافظت می‌کند.",
  "tfa-disable-sms-enter-phone-page-desc": "برای اطمینان از اینکه خودتان هستید، کدی به این شماره می‌فرستیم.",
  "tfa-disable-sms-complete-page-desc":
    "کدی را که به تلفن شما فرستادیم وارد کنید. پس از آن، فقط رمز عبور از حساب شما محافظت می‌کند.",
  "tfa-disable-sms-complete-page-note": "کد نرسیده است؟ شاید یک دقیقه طول بکشد.",
  "tfa-disable-email-enter-address-page-desc": "برای اطمینان از اینکه خودتان هستید، کدی به این آدرس می‌فرستیم.",
  "tfa-disable-email-complete-page-desc":
    "کدی را که با ایمیل برایتان فرستادیم وارد کنید. پس از آن، فقط رمز عبور از حساب شما محافظت می‌کند.",
  "tfa-disable-email-complete-page-note": "ایمیل نرسیده است؟ پوشه هرزنامه را هم ببینید.",
} satisfies TextTable;

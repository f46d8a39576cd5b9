/*
 * Holds the Persian texts of the referral widget, written from right to left, with Facebook and
 * WhatsApp in Latin letters.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Some words contain a zero-width non-joiner, as before the plural ending in the titles for
 * invitations and payouts. It cannot be seen in most editors, but without it the letters would
 * join wrongly.
 */
export default {
  "invite-players-title": "دعوت دوستان",
  "invited-players-title": "دعوت‌ها",
  "payouts-title": "پرداخت‌ها",
  "w-ref-no-campaign-message": "هنوز کمپینی برای شما وجود ندارد. می‌توانید از اینجا یکی دریافت کنید:",
  "w-ref-fb-share": "اشتراک‌گذاری در Facebook",
  "w-ref-wa-share": "اشتراک‌گذاری در WhatsApp",
  "button-generation-link": "دریافت پیوند",
  "w-ref-toggle-programs-close-text": "نمایش کمپین‌ها",
  "w-ref-toggle-programs-open-text": "پنهان کردن کمپین‌ها",
  "nick-label": "نام مستعار",
  "nick-placeholder": "نام مستعار دوستتان",
  "email-label": "ایمیل",
  "email-placeholder": "ایمیل دوستتان",
  "promoId-label": "کمپین",
  "promoId-placeholder": "انتخاب کمپین",
  "form-invite-button-text": "دعوت",
  "w-ref-invite-request-success": "دعوت شما ارسال شد.",
  "w-ref-invite-request-failed": "دعوت ارسال نشد. لطفاً بعداً دوباره تلاش کنید.",
  "w-ref-generate-code-request-failed": "پیوند ساخته نشد. لطفاً بعداً دوباره تلاش کنید.",
  "w-ref-campaigns-request-failed": "کمپین‌ها بارگذاری نشدند. لطفاً بعداً دوباره تلاش کنید.",
} satisfies TextTable;

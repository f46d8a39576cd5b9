/*
 * Persian wording for the promo list, a right-to-left table with the same keys as English.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The escapes around {0} open and close a left-to-right isolate, which stops an inserted price or
 * number from being reordered by the surrounding Persian text. Keep them as a pair.
 */
export default {
  "plt-all": "تمامی پرومو ها",
  "plt-active": "پروموهای فعال",
  "plt-completed": "پروموهای پایان‌یافته",
  "pw-promo-list-details-button": "جزئیات",
  "pw-promo-list-join-button": "پیوستن",
  "pw-promo-list-join-for-button": "پیوستن با \u2066{0}\u2069",
  "pw-promo-list-search": "جستجو",
  "pw-promo-list-nothing-found": "چیزی یافت نشد",
  "pw-promo-list-join-confirmation": "آیا مطمئن هستید؟",
  "pw-promo-list-price-changed": "قیمت تغییر کرده است. آن را بررسی کنید و دوباره تلاش کنید.",
  "pw-promo-list-join-code-confirmation": "لطفاً کد پیوستن را وارد کنید",
  "pw-promo-list-join-code": "کد پیوستن",
  "pw-promo-list-joined-promotions-mode-title": "تبریک! اکنون می‌توانید دریافت کنید:",
} satisfies TextTable;

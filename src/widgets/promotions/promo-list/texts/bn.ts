/*
 * Bengali wording for the promo list, keyed exactly like the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The join label opens with {0}, because "দিয়ে" has to follow the value it belongs to. Full
 * sentences end with the danda sign, not a Latin full stop.
 */
export default {
  "plt-all": "সব প্রোমো",
  "plt-active": "সক্রিয় প্রোমো",
  "plt-completed": "সম্পন্ন প্রোমো",
  "pw-promo-list-details-button": "বিস্তারিত",
  "pw-promo-list-join-button": "যোগ দিন",
  "pw-promo-list-join-for-button": "{0} দিয়ে যোগ দিন",
  "pw-promo-list-search": "খুঁজুন",
  "pw-promo-list-nothing-found": "কিছু পাওয়া যায়নি",
  "pw-promo-list-join-confirmation": "আপনি কি নিশ্চিত?",
  "pw-promo-list-price-changed": "মূল্য বদলেছে। মূল্য দেখে আবার চেষ্টা করুন।",
  "pw-promo-list-join-code-confirmation": "যোগদানের কোড লিখুন",
  "pw-promo-list-join-code": "যোগদানের কোড",
  "pw-promo-list-joined-promotions-mode-title": "অভিনন্দন! এখন আপনি পেতে পারেন:",
} satisfies TextTable;

/*
 * Holds the Bengali texts of the referral widget: its pages, campaign list, invitation form and
 * the outcomes of its requests.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The ending satisfies TextTable checks the table's shape at compile time and still keeps the
 * exact keys in its type. Facebook and WhatsApp stay in Latin letters, with the Bengali case
 * ending joined by a hyphen.
 */
export default {
  "invite-players-title": "বন্ধুকে আমন্ত্রণ",
  "invited-players-title": "আমন্ত্রণসমূহ",
  "payouts-title": "পেআউট",
  "w-ref-no-campaign-message": "আপনার জন্য এখনো কোনো ক্যাম্পেইন নেই। এখান থেকে নিতে পারেন:",
  "w-ref-fb-share": "Facebook-এ শেয়ার করুন",
  "w-ref-wa-share": "WhatsApp-এ শেয়ার করুন",
  "button-generation-link": "লিংক নিন",
  "w-ref-toggle-programs-close-text": "ক্যাম্পেইন দেখান",
  "w-ref-toggle-programs-open-text": "ক্যাম্পেইন লুকান",
  "nick-label": "নিকনেম",
  "nick-placeholder": "আপনার বন্ধুর নিকনেম",
  "email-label": "ই-মেইল",
  "email-placeholder": "আপনার বন্ধুর ই-মেইল",
  "promoId-label": "ক্যাম্পেইন",
  "promoId-placeholder": "ক্যাম্পেইন বেছে নিন",
  "form-invite-button-text": "আমন্ত্রণ জানান",
  "w-ref-invite-request-success": "আপনার আমন্ত্রণ পাঠানো হয়েছে।",
  "w-ref-invite-request-failed": "আমন্ত্রণ পাঠানো যায়নি। পরে আবার চেষ্টা করুন।",
  "w-ref-generate-code-request-failed": "লিংক তৈরি করা যায়নি। পরে আবার চেষ্টা করুন।",
  "w-ref-campaigns-request-failed": "ক্যাম্পেইনগুলো লোড করা যায়নি। পরে আবার চেষ্টা করুন।",
} satisfies TextTable;

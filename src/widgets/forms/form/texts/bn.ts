/*
 * Holds the Bengali texts of the form, each under the key by which code asks for it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The button template turns its two parts round: filled with A and B it puts B on the first line
 * and A on the second. Whoever fills it must therefore go by the numbers, not by the order in the
 * text.
 */
export default {
  "w-form-confirm": "{0} (আবার লিখুন)",
  "w-form-password-confirm": "পাসওয়ার্ড আবার লিখুন",
  "w-form-send": "পাঠান",
  "w-form-close": "বন্ধ করুন",
  "w-form-resend-codes": "কোড আবার পাঠান",
  "w-form-resend-wait-time": "{0} পরে",
  "w-form-resend-button-wait-template": "{1} \n{0}",
  "w-form-upload": "বেছে নিন",
  "w-form-empty-file": "কোনো ফাইল বাছাই করা হয়নি",
  "w-form-nothing-found": "কিছু পাওয়া যায়নি",
  "w-form-show-password": "পাসওয়ার্ড দেখান",
  "w-form-read-agreement": "অনুগ্রহ করে আগে চুক্তিটি শেষ পর্যন্ত পড়ুন।",
  "pw-reg-request-failed": "কাজটি সম্পন্ন হয়নি। আপনার দেওয়া তথ্য যাচাই করে আবার চেষ্টা করুন।",
  "w-form-answer-lost": "সার্ভারের উত্তর আসেনি, তবে আপনার অ্যাকাউন্ট তৈরি হয়ে থাকতে পারে। আবার নিবন্ধন করার আগে লগ ইন করে দেখুন।",
} satisfies TextTable;

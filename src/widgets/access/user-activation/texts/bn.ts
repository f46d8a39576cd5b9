/*
 * Supplies the Bengali wording of the account activation form, for both the mail and the phone
 * route.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The button template turns the order round, {1} before {0}, because the wait comes first in
 * Bengali. With the label as {0} and the wait text as {1}, 30 gives "30 পরে আবার পাঠান". Swapping
 * them back would break the phrase.
 */
export default {
  "pw-user-act-title": "অ্যাকাউন্ট সক্রিয় করুন",
  "pw-user-act-email-description":
    "আপনাকে একটি ই-মেইল পাঠানো হয়েছে। অ্যাকাউন্ট সক্রিয় করতে তার ভেতরের লিংকটি খুলুন।\n\nই-মেইল পাননি? স্প্যাম ফোল্ডার দেখুন অথবা ই-মেইলটি আবার পাঠান।",
  "pw-user-act-phone-description": "আমরা আপনার ফোনে একটি কোড পাঠাব। অ্যাকাউন্ট সক্রিয় করতে কোডটি এখানে লিখুন।",
  "pw-user-act-field-phoneCode": "কোড",
  "pw-user-act-send": "কোড পাঠান",
  "pw-user-act-resend-code": "আবার পাঠান",
  "pw-user-act-resend-wait-time": "{0} পরে",
  "pw-user-act-resend-button-wait-template": "{1} {0}",
  "pw-user-act-resend-email": "আবার পাঠান",
  "pw-user-act-cancel-request": "ফিরে যান",
  "pw-user-act-close": "বন্ধ করুন",
  "pw-user-act-confirm": "নিশ্চিত করুন",
  "pw-user-act-send-email-success": "ই-মেইলটি আবার পাঠানো হয়েছে।",
  "pw-user-act-request-failed": "অনুরোধটি সম্পন্ন হয়নি। আবার চেষ্টা করুন।",
  "pw-user-act-answer-lost": "সার্ভারের উত্তর আসেনি, তবে আপনার অ্যাকাউন্ট ইতিমধ্যে সক্রিয় হয়ে থাকতে পারে। লগ ইন করে দেখুন।",
} satisfies TextTable;

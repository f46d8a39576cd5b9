/*
 * Bengali wordings for the form that changes a phone number with codes sent to both numbers.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The button template is turned round, because the time comes before the verb: with 5s left it
 * reads "5s পরে আবার পাঠান".
 */
export default {
  "pw-change-phone-title": "ফোন নম্বর পরিবর্তন",
  "pw-change-phone-old-number": "বর্তমান নম্বর",
  "pw-change-phone-new-number": "নতুন নম্বর",
  "pw-change-phone-old-phone-code": "বর্তমান নম্বরে পাঠানো কোড",
  "pw-change-phone-new-phone-code": "নতুন নম্বরে পাঠানো কোড",
  "pw-change-phone-country": "দেশ",
  "pw-change-phone-resend-wait-time": "{0} পরে",
  "pw-change-phone-resend-button-wait-template": "{1} {0}",
  "pw-change-phone-request-failed": "অনুরোধটি সম্পন্ন করা যায়নি",
  "pw-change-phone-send-codes": "কোড পাঠান",
  "pw-change-phone-resend-codes": "আবার পাঠান",
  "pw-change-phone-confirm": "নিশ্চিত করুন",
  "pw-change-phone-cancel-request": "ফিরে যান",
  "pw-change-phone-cancel": "বাতিল করুন",
} satisfies TextTable;

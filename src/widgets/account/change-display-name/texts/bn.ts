import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "ডিসপ্লে নাম পরিবর্তন",
  "pw-cdn-display-name-label": "ডিসপ্লে নাম",
  "pw-cdn-save": "ঠিক আছে",
  "pw-cdn-cancel": "বাতিল করুন",
  "pw-cdn-request-failed": "অনুরোধটি সম্পন্ন করা যায়নি",
  "pw-cdn-info": "একটি ডিসপ্লে নাম লিখুন। পরে এটি পরিবর্তন করা যাবে না।",
} satisfies TextTable;

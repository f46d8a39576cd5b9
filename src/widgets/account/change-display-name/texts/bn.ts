/*
 * Bengali texts of the display name form; the keys are shared by all languages, only the values
 * differ.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "নিকনেম পরিবর্তন",
  "pw-cdn-display-name-label": "নিকনেম",
  "pw-cdn-save": "ঠিক আছে",
  "pw-cdn-cancel": "বাতিল করুন",
  "pw-cdn-request-failed": "অনুরোধটি সম্পন্ন করা যায়নি",
  "pw-cdn-info": "একটি নিকনেম লিখুন। পরে এটি পরিবর্তন করা যাবে না।",
} satisfies TextTable;

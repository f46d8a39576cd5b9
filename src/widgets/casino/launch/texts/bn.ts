import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "গেম",
  "pw-casino-failed-load-scripts": "স্ক্রিপ্ট লোড করা যায়নি",
  "pw-casino-failed-create-session": "সেশন তৈরি করা যায়নি",
  "pw-casino-failed-launch": "গেম চালু করা যায়নি",
} satisfies TextTable;

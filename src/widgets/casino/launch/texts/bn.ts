/*
 * Names a game in Bengali and answers each of the three failures with the same request to try
 * again.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "গেম",
  "pw-casino-failed-load-scripts": "গেমটি চালু করা যায়নি। আবার চেষ্টা করুন।",
  "pw-casino-failed-create-session": "গেমটি চালু করা যায়নি। আবার চেষ্টা করুন।",
  "pw-casino-failed-launch": "গেমটি চালু করা যায়নি। আবার চেষ্টা করুন।",
} satisfies TextTable;

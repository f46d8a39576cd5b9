/*
 * Holds the Bengali wording of the transfer page, under the keys that the other languages use as
 * well.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The text between the marks may be reordered freely, but {0} has to stay with the day, {1} with
 * the week and {2} with the month.
 */
export default {
  "pw-transfer-header": "খেলোয়াড়কে টাকা পাঠান",
  "pw-cashier-transfer-text": "নিকনেম মিলিয়ে নিন: ট্রান্সফার ফেরানো যায় না।",
  "pw-transfer-nick": "খেলোয়াড়ের নিকনেম",
  "pw-transfer-money-type": "মুদ্রা",
  "pw-transfer-amount": "পরিমাণ",
  "pw-transfer-notes": "মন্তব্য",
  "pw-transfer-min-amount": "সর্বনিম্ন: {0}",
  "pw-transfer-autoLimits": "সীমা: দিনে {0}, সপ্তাহে {1}, মাসে {2}",
  "pw-transfer-max-amount": "আরও পাঠাতে পারবেন: {0}",
  "pw-transfer-processing-fee": "ফি: {0}",
  "pw-transfer-no-fee": "নেই",
  "pw-transfer-button": "পাঠান",
  "pw-transfer-not-allowed": "আপনার কোনো মুদ্রাই অন্য খেলোয়াড়কে পাঠানো যায় না।",
  "pw-transfer-success": "টাকা পাঠানো হয়েছে।",
} satisfies TextTable;

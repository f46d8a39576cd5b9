/*
 * Bengali texts for redeeming a code: header, field, button and the notice shown for an unknown
 * outcome.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-redeem-codes-header": "কোড ব্যবহার করুন",
  "pw-redeem-codes-code-field": "কোড",
  "pw-redeem-codes-use-button": "ব্যবহার করুন",
  "pw-redeem-codes-lost": "কোডটি ব্যবহার হয়েছে কি না জানা যায়নি। আবার চেষ্টা করুন: কোডটি একবারই গণ্য হয়।",
} satisfies TextTable;

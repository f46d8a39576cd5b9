/*
 * Bengali labels for the eight promotion states, keyed like the English table, whose type supplies
 * the key names declared in Texts.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "সম্পন্ন",
  "pw-promo-status-promo_blocked": "ব্লক করা হয়েছে",
  "pw-promo-status-promo_cancelled": "বাতিল",
  "pw-promo-status-promo_completed": "শেষ হয়েছে",
  "pw-promo-status-promo_planned": "শীঘ্রই আসছে",
  "pw-promo-status-promo_paused": "স্থগিত",
  "pw-promo-status-promo_active": "সক্রিয়",
  "pw-promo-status-promo_running": "চলছে",
} satisfies TextTable;

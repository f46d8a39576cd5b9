/*
 * Persian labels for the promotion states, with a percent pattern that uses the Persian sign after
 * the number instead of the Latin one.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "انجام شده",
  "pw-promo-status-promo_blocked": "مسدود شده",
  "pw-promo-status-promo_cancelled": "لغو شده",
  "pw-promo-status-promo_completed": "پایان یافته",
  "pw-promo-status-promo_planned": "به‌زودی",
  "pw-promo-status-promo_paused": "موقتاً متوقف",
  "pw-promo-status-promo_active": "فعال",
  "pw-promo-status-promo_running": "در حال اجرا",
  "pw-percent": "{0}٪",
} satisfies TextTable;

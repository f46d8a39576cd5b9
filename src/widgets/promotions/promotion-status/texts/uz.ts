/*
 * Uzbek labels for the promotion states in Latin script; the apostrophe in the paused label is why
 * the strings need double quotes.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Bajarildi",
  "pw-promo-status-promo_blocked": "Bloklangan",
  "pw-promo-status-promo_cancelled": "Bekor qilingan",
  "pw-promo-status-promo_completed": "Yakunlangan",
  "pw-promo-status-promo_planned": "Tez orada",
  "pw-promo-status-promo_paused": "Vaqtincha to'xtatilgan",
  "pw-promo-status-promo_active": "Faol",
  "pw-promo-status-promo_running": "Davom etmoqda",
} satisfies TextTable;

/*
 * Azerbaijani wording for the promotion states; promo_finished reads as fulfilled and
 * promo_completed as come to an end, so the two must stay distinct.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Tamamlanıb",
  "pw-promo-status-promo_blocked": "Bloklanıb",
  "pw-promo-status-promo_cancelled": "Ləğv edilib",
  "pw-promo-status-promo_completed": "Başa çatıb",
  "pw-promo-status-promo_planned": "Tezliklə",
  "pw-promo-status-promo_paused": "Fasilə verilib",
  "pw-promo-status-promo_active": "Aktiv",
  "pw-promo-status-promo_running": "Davam edir",
} satisfies TextTable;

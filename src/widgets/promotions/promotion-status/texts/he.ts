/*
 * Hebrew labels for the promotion states, stored as plain strings in reading order, without any
 * marks for right-to-left direction in them.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "הושלם",
  "pw-promo-status-promo_blocked": "חסום",
  "pw-promo-status-promo_cancelled": "בוטל",
  "pw-promo-status-promo_completed": "הסתיים",
  "pw-promo-status-promo_planned": "בקרוב",
  "pw-promo-status-promo_paused": "מושהה",
  "pw-promo-status-promo_active": "פעיל",
  "pw-promo-status-promo_running": "מתקיים",
} satisfies TextTable;

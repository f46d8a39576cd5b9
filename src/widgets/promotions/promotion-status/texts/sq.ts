/*
 * Albanian labels for the promotion states; several begin with the linking article "I", which
 * belongs to the word and must stay.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "I kryer",
  "pw-promo-status-promo_blocked": "I bllokuar",
  "pw-promo-status-promo_cancelled": "I anuluar",
  "pw-promo-status-promo_completed": "I përfunduar",
  "pw-promo-status-promo_planned": "Së shpejti",
  "pw-promo-status-promo_paused": "Në pauzë",
  "pw-promo-status-promo_active": "Aktiv",
  "pw-promo-status-promo_running": "Në vazhdim",
} satisfies TextTable;

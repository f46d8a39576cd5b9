/*
 * Croatian labels for the promotion states, in the neuter form where they inflect, plus a percent
 * pattern with a space before the sign.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Dovršeno",
  "pw-promo-status-promo_blocked": "Blokirano",
  "pw-promo-status-promo_cancelled": "Otkazano",
  "pw-promo-status-promo_completed": "Završeno",
  "pw-promo-status-promo_planned": "Uskoro",
  "pw-promo-status-promo_paused": "Pauzirano",
  "pw-promo-status-promo_active": "Aktivno",
  "pw-promo-status-promo_running": "U tijeku",
  "pw-percent": "{0} %",
} satisfies TextTable;

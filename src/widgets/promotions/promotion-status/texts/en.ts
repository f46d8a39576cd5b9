/*
 * English wording for promotion states and percentages; its type extends Texts, so a key added
 * here becomes a known text name everywhere.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Done",
  "pw-promo-status-promo_blocked": "Blocked",
  "pw-promo-status-promo_cancelled": "Cancelled",
  "pw-promo-status-promo_completed": "Ended",
  "pw-promo-status-promo_planned": "Coming soon",
  "pw-promo-status-promo_paused": "Paused",
  "pw-promo-status-promo_active": "Active",
  "pw-promo-status-promo_running": "Running",
  "pw-percent": "{0}%",
} satisfies TextTable;

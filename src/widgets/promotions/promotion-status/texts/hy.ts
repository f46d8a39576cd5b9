/*
 * Armenian labels for the promotion states, mostly short statements ending in a verb, while the
 * planned state is a bare word for soon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Կատարված է",
  "pw-promo-status-promo_blocked": "Արգելափակված է",
  "pw-promo-status-promo_cancelled": "Չեղարկված է",
  "pw-promo-status-promo_completed": "Ավարտված է",
  "pw-promo-status-promo_planned": "Շուտով",
  "pw-promo-status-promo_paused": "Ընդհատված է",
  "pw-promo-status-promo_active": "Ակտիվ է",
  "pw-promo-status-promo_running": "Ընթանում է",
} satisfies TextTable;

/*
 * Czech labels for the promotion states, with a percent pattern that puts a space before the sign,
 * so 40 reads as "40 %".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Splněno",
  "pw-promo-status-promo_blocked": "Zablokováno",
  "pw-promo-status-promo_cancelled": "Zrušeno",
  "pw-promo-status-promo_completed": "Ukončeno",
  "pw-promo-status-promo_planned": "Již brzy",
  "pw-promo-status-promo_paused": "Pozastaveno",
  "pw-promo-status-promo_active": "Aktivní",
  "pw-promo-status-promo_running": "Probíhá",
  "pw-percent": "{0} %",
} satisfies TextTable;

/*
 * Spanish labels for the promotion states, in the feminine form throughout where they inflect, and
 * a percent pattern with a space before the sign.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Completada",
  "pw-promo-status-promo_blocked": "Bloqueada",
  "pw-promo-status-promo_cancelled": "Cancelada",
  "pw-promo-status-promo_completed": "Finalizada",
  "pw-promo-status-promo_planned": "Próximamente",
  "pw-promo-status-promo_paused": "En pausa",
  "pw-promo-status-promo_active": "Activa",
  "pw-promo-status-promo_running": "En curso",
  "pw-percent": "{0} %",
} satisfies TextTable;

/*
 * Portuguese labels for the promotion states, with feminine participles, and different words for a
 * promotion that is finished and one that is completed.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Concluída",
  "pw-promo-status-promo_blocked": "Bloqueada",
  "pw-promo-status-promo_cancelled": "Cancelada",
  "pw-promo-status-promo_completed": "Encerrada",
  "pw-promo-status-promo_planned": "Em breve",
  "pw-promo-status-promo_paused": "Pausada",
  "pw-promo-status-promo_active": "Ativa",
  "pw-promo-status-promo_running": "Em andamento",
} satisfies TextTable;

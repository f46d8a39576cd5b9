/*
 * Russian labels for the promotion states, in the feminine form where they inflect, with finished
 * and completed kept apart by different words.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Пройдена",
  "pw-promo-status-promo_blocked": "Заблокирована",
  "pw-promo-status-promo_cancelled": "Отменена",
  "pw-promo-status-promo_completed": "Завершена",
  "pw-promo-status-promo_planned": "Скоро",
  "pw-promo-status-promo_paused": "Приостановлена",
  "pw-promo-status-promo_active": "Активна",
  "pw-promo-status-promo_running": "Идёт",
} satisfies TextTable;

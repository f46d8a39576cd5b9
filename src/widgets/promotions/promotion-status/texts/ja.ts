/*
 * Japanese labels for the promotion states, where promo_finished speaks of something achieved and
 * promo_completed of something that is over.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "達成済み",
  "pw-promo-status-promo_blocked": "利用停止",
  "pw-promo-status-promo_cancelled": "取消済み",
  "pw-promo-status-promo_completed": "終了",
  "pw-promo-status-promo_planned": "近日開催",
  "pw-promo-status-promo_paused": "一時停止中",
  "pw-promo-status-promo_active": "有効",
  "pw-promo-status-promo_running": "開催中",
} satisfies TextTable;

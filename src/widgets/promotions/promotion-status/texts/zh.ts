/*
 * Chinese labels for the promotion states in simplified characters, each short, with different
 * words for finished and for completed.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "已完成",
  "pw-promo-status-promo_blocked": "已受限",
  "pw-promo-status-promo_cancelled": "已取消",
  "pw-promo-status-promo_completed": "已结束",
  "pw-promo-status-promo_planned": "即将开始",
  "pw-promo-status-promo_paused": "已暂停",
  "pw-promo-status-promo_active": "生效中",
  "pw-promo-status-promo_running": "进行中",
} satisfies TextTable;

/*
 * Mongolian labels for the promotion states in Cyrillic script, with separate words for a
 * fulfilled promotion and for one that has ended.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Биелсэн",
  "pw-promo-status-promo_blocked": "Хаагдсан",
  "pw-promo-status-promo_cancelled": "Цуцлагдсан",
  "pw-promo-status-promo_completed": "Дууссан",
  "pw-promo-status-promo_planned": "Тун удахгүй",
  "pw-promo-status-promo_paused": "Түр зогссон",
  "pw-promo-status-promo_active": "Идэвхтэй",
  "pw-promo-status-promo_running": "Явагдаж буй",
} satisfies TextTable;

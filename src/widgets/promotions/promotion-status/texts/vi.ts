/*
 * Vietnamese labels for the promotion states; the accents carry meaning, so the strings must stay
 * in an encoding that keeps them, such as UTF-8.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Hoàn tất",
  "pw-promo-status-promo_blocked": "Bị chặn",
  "pw-promo-status-promo_cancelled": "Đã hủy",
  "pw-promo-status-promo_completed": "Đã kết thúc",
  "pw-promo-status-promo_planned": "Sắp diễn ra",
  "pw-promo-status-promo_paused": "Tạm dừng",
  "pw-promo-status-promo_active": "Đang hoạt động",
  "pw-promo-status-promo_running": "Đang diễn ra",
} satisfies TextTable;

/*
 * Malay labels for the promotion states; "Selesai" stands for the finished one and "Tamat" for the
 * completed one, which are not interchangeable.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Selesai",
  "pw-promo-status-promo_blocked": "Disekat",
  "pw-promo-status-promo_cancelled": "Dibatalkan",
  "pw-promo-status-promo_completed": "Tamat",
  "pw-promo-status-promo_planned": "Akan datang",
  "pw-promo-status-promo_paused": "Dijeda",
  "pw-promo-status-promo_active": "Aktif",
  "pw-promo-status-promo_running": "Sedang berjalan",
} satisfies TextTable;

/*
 * Turkish labels for the promotion states, with a percent pattern that puts the sign before the
 * number, so 40 reads as "%40".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Tamamlandı",
  "pw-promo-status-promo_blocked": "Engellendi",
  "pw-promo-status-promo_cancelled": "İptal edildi",
  "pw-promo-status-promo_completed": "Sona erdi",
  "pw-promo-status-promo_planned": "Yakında",
  "pw-promo-status-promo_paused": "Duraklatıldı",
  "pw-promo-status-promo_active": "Aktif",
  "pw-promo-status-promo_running": "Devam ediyor",
  "pw-percent": "%{0}",
} satisfies TextTable;

/*
 * Italian labels for the promotion states; the participles are feminine, so a new label has to
 * agree with the others in gender.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Completata",
  "pw-promo-status-promo_blocked": "Bloccata",
  "pw-promo-status-promo_cancelled": "Annullata",
  "pw-promo-status-promo_completed": "Conclusa",
  "pw-promo-status-promo_planned": "In arrivo",
  "pw-promo-status-promo_paused": "In pausa",
  "pw-promo-status-promo_active": "Attiva",
  "pw-promo-status-promo_running": "In corso",
} satisfies TextTable;

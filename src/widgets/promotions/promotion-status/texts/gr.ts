/*
 * Greek labels for the promotion states, found through the glob over this folder, so the file name
 * "gr" is part of its path.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-promo-status-promo_finished": "Ολοκληρώθηκε",
  "pw-promo-status-promo_blocked": "Αποκλείστηκε",
  "pw-promo-status-promo_cancelled": "Ακυρώθηκε",
  "pw-promo-status-promo_completed": "Έληξε",
  "pw-promo-status-promo_planned": "Έρχεται σύντομα",
  "pw-promo-status-promo_paused": "Σε παύση",
  "pw-promo-status-promo_active": "Ενεργή",
  "pw-promo-status-promo_running": "Σε εξέλιξη",
} satisfies TextTable;

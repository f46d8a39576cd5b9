/*
 * Spanish wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The player is addressed formally ("quiere", "Introduzca"), so new strings should match. The tab
 * labels are feminine plural adjectives that stand without their noun and have to agree with each
 * other.
 */
export default {
  "plt-all": "Todas",
  "plt-active": "Activas",
  "plt-completed": "Finalizadas",
  "pw-promo-list-details-button": "Detalles",
  "pw-promo-list-join-button": "Participar",
  "pw-promo-list-join-for-button": "Participar por {0}",
  "pw-promo-list-search": "Buscar",
  "pw-promo-list-nothing-found": "No se ha encontrado nada",
  "pw-promo-list-join-confirmation": "¿Seguro que quiere participar?",
  "pw-promo-list-price-changed": "El precio ha cambiado. Compruébelo e inténtelo de nuevo.",
  "pw-promo-list-join-code-confirmation": "Introduzca el código promocional",
  "pw-promo-list-join-code": "Código promocional",
  "pw-promo-list-joined-promotions-mode-title": "¡Felicidades! Ahora puede conseguir:",
} satisfies TextTable;

/*
 * Czech wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The tab labels are bare adjectives without a noun, so they must keep agreeing with each other.
 * Both join code strings say "kód promoakce"; change them together.
 */
export default {
  "plt-all": "Všechny",
  "plt-active": "Aktivní",
  "plt-completed": "Dokončené",
  "pw-promo-list-details-button": "Podrobnosti",
  "pw-promo-list-join-button": "Zapojit se",
  "pw-promo-list-join-for-button": "Zapojit se za {0}",
  "pw-promo-list-search": "Hledat",
  "pw-promo-list-nothing-found": "Nic nenalezeno",
  "pw-promo-list-join-confirmation": "Opravdu se chcete zapojit?",
  "pw-promo-list-price-changed": "Cena se změnila. Zkontrolujte ji a zkuste to znovu.",
  "pw-promo-list-join-code-confirmation": "Zadejte prosím kód promoakce",
  "pw-promo-list-join-code": "Kód promoakce",
  "pw-promo-list-joined-promotions-mode-title": "Gratulujeme! Teď můžete získat:",
} satisfies TextTable;

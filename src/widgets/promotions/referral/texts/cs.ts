/*
 * Holds the Czech texts of the referral widget, for its pages, its form and the messages about its
 * requests.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The two toggle texts name what a tap will do, not the present state: close-text says to show the
 * campaigns, open-text to hide them. Exchanging them would make the button say the opposite of its
 * action.
 */
export default {
  "invite-players-title": "Pozvat přátele",
  "invited-players-title": "Pozvánky",
  "payouts-title": "Výplaty",
  "w-ref-no-campaign-message": "Zatím pro vás nemáme žádnou kampaň. Můžete ji získat zde:",
  "w-ref-fb-share": "Sdílet na Facebooku",
  "w-ref-wa-share": "Sdílet na WhatsAppu",
  "button-generation-link": "Získat odkaz",
  "w-ref-toggle-programs-close-text": "Zobrazit kampaně",
  "w-ref-toggle-programs-open-text": "Skrýt kampaně",
  "nick-label": "Přezdívka",
  "nick-placeholder": "Přezdívka přítele",
  "email-label": "E-mail",
  "email-placeholder": "E-mail přítele",
  "promoId-label": "Kampaň",
  "promoId-placeholder": "Zvolte kampaň",
  "form-invite-button-text": "Pozvat",
  "w-ref-invite-request-success": "Pozvánka byla odeslána.",
  "w-ref-invite-request-failed": "Pozvánku se nepodařilo odeslat. Zkuste to prosím později.",
  "w-ref-generate-code-request-failed": "Odkaz se nepodařilo vytvořit. Zkuste to prosím později.",
  "w-ref-campaigns-request-failed": "Kampaně se nepodařilo načíst. Zkuste to prosím později.",
} satisfies TextTable;

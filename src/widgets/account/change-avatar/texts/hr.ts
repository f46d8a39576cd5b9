/*
 * Croatian wording for the change-avatar screen, with commands on the buttons and the polite
 * plural in the messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The deletion question is shown as the content of a confirmation with an empty title, so it has
 * to name what is deleted by itself, as "izbrisati avatar" does.
 */
export default {
  "pw-change-avatar-title": "Promijeni avatar",
  "pw-change-avatar-predefined-page": "Gotovi",
  "pw-change-avatar-customize-page": "Prilagodi",
  "pw-change-avatar-my-avatars-page": "Moji avatari",
  "pw-change-avatar-select": "Odaberi",
  "pw-change-avatar-apply": "Primijeni",
  "pw-change-avatar-rotate-left": "Zakreni ulijevo",
  "pw-change-avatar-rotate-right": "Zakreni udesno",
  "pw-change-avatar-remove": "Izbriši",
  "pw-change-avatar-close": "Zatvori",
  "pw-change-avatar-need-approve":
    "Zatražili ste promjenu profilne slike. Korisnička podrška obradit će zahtjev u roku od 48 sati.",
  "pw-change-avatar-request-failed": "Zahtjev nije uspio",
  "pw-change-avatar-confirm-remove": "Želite li zaista izbrisati avatar?",
} satisfies TextTable;

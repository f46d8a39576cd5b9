/*
 * Czech wording for the change-avatar screen, held as plain strings with no placeholders to fill
 * in.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * `satisfies` checks the table against `TextTable` while compiling, yet the exported type keeps
 * these exact keys. An annotation on a constant would widen it to `TextTable` itself.
 */
export default {
  "pw-change-avatar-title": "Změnit avatar",
  "pw-change-avatar-predefined-page": "Hotové",
  "pw-change-avatar-customize-page": "Vlastní",
  "pw-change-avatar-my-avatars-page": "Moje avatary",
  "pw-change-avatar-select": "Vybrat",
  "pw-change-avatar-apply": "Použít",
  "pw-change-avatar-rotate-left": "Otočit doleva",
  "pw-change-avatar-rotate-right": "Otočit doprava",
  "pw-change-avatar-remove": "Smazat",
  "pw-change-avatar-close": "Zavřít",
  "pw-change-avatar-need-approve":
    "Požádali jste o změnu profilového obrázku. Zákaznická podpora žádost vyřídí do 48 hodin.",
  "pw-change-avatar-request-failed": "Požadavek se nezdařil",
  "pw-change-avatar-confirm-remove": "Opravdu chcete avatar smazat?",
} satisfies TextTable;

/*
 * Czech texts of the display name form. The info text is the warning that the name is final.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Změnit přezdívku",
  "pw-cdn-display-name-label": "Přezdívka",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Zrušit",
  "pw-cdn-request-failed": "Požadavek se nezdařil",
  "pw-cdn-info": "Zadejte přezdívku. Později ji už nebude možné změnit.",
} satisfies TextTable;

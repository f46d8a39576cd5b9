/*
 * Armenian wording for the change-avatar screen, from the page captions to the question asked
 * before an avatar is deleted.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Armenian punctuation is part of the strings: "։" is a full stop, not an ASCII colon, and the
 * question mark "՞" stands inside the word that it stresses, as in "Իսկապե՞ս".
 */
export default {
  "pw-change-avatar-title": "Փոխել ավատարը",
  "pw-change-avatar-predefined-page": "Պատրաստի",
  "pw-change-avatar-customize-page": "Իմ նկարը",
  "pw-change-avatar-my-avatars-page": "Իմ ավատարները",
  "pw-change-avatar-select": "Ընտրել",
  "pw-change-avatar-apply": "Կիրառել",
  "pw-change-avatar-rotate-left": "Պտտել ձախ",
  "pw-change-avatar-rotate-right": "Պտտել աջ",
  "pw-change-avatar-remove": "Ջնջել",
  "pw-change-avatar-close": "Փակել",
  "pw-change-avatar-need-approve":
    "Դուք խնդրել եք փոխել պրոֆիլի նկարը։ Հաճախորդների սպասարկումը հարցումը կդիտարկի 48 ժամվա ընթացքում։",
  "pw-change-avatar-request-failed": "Հարցումը չհաջողվեց",
  "pw-change-avatar-confirm-remove": "Իսկապե՞ս ուզում եք ջնջել ավատարը։",
} satisfies TextTable;

/*
 * Czech wordings for the form that changes a phone number with codes sent to both numbers.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text continues the button's label as one phrase, so no punctuation divides them: with
 * 5s left it reads "Poslat znovu za 5s".
 */
export default {
  "pw-change-phone-title": "Změnit telefonní číslo",
  "pw-change-phone-old-number": "Současné číslo",
  "pw-change-phone-new-number": "Nové číslo",
  "pw-change-phone-old-phone-code": "Kód zaslaný na současné číslo",
  "pw-change-phone-new-phone-code": "Kód zaslaný na nové číslo",
  "pw-change-phone-country": "Země",
  "pw-change-phone-resend-wait-time": "za {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Požadavek se nezdařil",
  "pw-change-phone-send-codes": "Poslat kódy",
  "pw-change-phone-resend-codes": "Poslat znovu",
  "pw-change-phone-confirm": "Potvrdit",
  "pw-change-phone-cancel-request": "Zpět",
  "pw-change-phone-cancel": "Zrušit",
} satisfies TextTable;

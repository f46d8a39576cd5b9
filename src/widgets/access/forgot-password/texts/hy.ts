/*
 * Armenian wording for the forgot-password widget, with the time until a resend set in brackets
 * after the button's label.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Sentences end with the Armenian full stop "։", which looks like a colon but is a different
 * character; typing ":" instead would be hard to spot. The shortened "էլ." takes an ordinary dot.
 * Since the wait text is the bare time, the template gives "Կրկին ուղարկել (30)", and the brackets
 * belong to the template alone.
 */
export default {
  "pw-fp-title": "Վերականգնել գաղտնաբառը",
  "pw-fp-description-email": "Մուտքագրեք ձեր էլ. փոստի հասցեն, և մենք կուղարկենք նոր գաղտնաբառ ընտրելու հղում։",
  "pw-fp-description-phone": "Մուտքագրեք ձեր հեռախոսահամարը, և մենք կուղարկենք կոդ։",
  "pw-fp-description-confirm-phone": "Մուտքագրեք ձեզ ուղարկված կոդը։",
  "pw-fp-description-change-password": "Ընտրեք նոր գաղտնաբառ։",
  "pw-fp-description-need-change-password": "{0}, ընտրեք նոր գաղտնաբառ ձեր հաշվի համար։",
  "pw-fp-field-email": "Էլ. փոստ",
  "pw-fp-field-country": "Երկիր",
  "pw-fp-field-phone": "Հեռախոս",
  "pw-fp-field-code": "Կոդ",
  "pw-fp-field-password": "Նոր գաղտնաբառ",
  "pw-fp-field-confirm-password": "Կրկնեք գաղտնաբառը",
  "pw-fp-send": "Ուղարկել",
  "pw-fp-resend": "Կրկին ուղարկել",
  "pw-fp-resend-wait-time": "{0}",
  "pw-fp-resend-button-wait-template": "{0} ({1})",
  "pw-fp-confirm": "Հաստատել",
  "pw-fp-cancel-request": "Հետ",
  "pw-fp-change-password": "Պահպանել",
  "pw-fp-cancel": "Չեղարկել",
  "pw-fp-check-email": "Մենք ձեզ նամակ ենք ուղարկել։ Նոր գաղտնաբառ ընտրելու համար բացեք նամակի հղումը։",
  "pw-fp-password-changed": "Ձեր գաղտնաբառը փոխվել է։",
  "pw-fp-request-failed": "Հարցումը չհաջողվեց։ Կրկին փորձեք։",
  "pw-fp-answer-lost":
    "Սերվերի պատասխանը չի ստացվել, բայց ձեր գաղտնաբառը կարող է փոխված լինել։ Փորձեք մուտք գործել նոր գաղտնաբառով։",
} satisfies TextTable;

/*
 * Holds the Armenian wording of the account activation form, for activation by mail and by phone,
 * with its own format for the label of the code field.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The view fills the label format with the field's name, so "{0}՝" and "Կոդ" give "Կոդ՝". The wait
 * has no word of its own here; the template sets it in brackets, so a wait of 30 reads "Կրկին
 * ուղարկել (30)".
 */
export default {
  "pw-user-act-title": "Ակտիվացնել հաշիվը",
  "pw-user-act-email-description":
    "Մենք ձեզ նամակ ենք ուղարկել։ Ձեր հաշիվն ակտիվացնելու համար բացեք նամակի հղումը։\n\nՆամակը չե՞ք ստացել։ Ստուգեք սպամի պանակը կամ կրկին ուղարկեք նամակը։",
  "pw-user-act-phone-description":
    "Մենք կոդ կուղարկենք ձեր հեռախոսին։ Ձեր հաշիվն ակտիվացնելու համար մուտքագրեք այն այստեղ։",
  "pw-user-act-field-label-format": "{0}՝",
  "pw-user-act-field-phoneCode": "Կոդ",
  "pw-user-act-send": "Ուղարկել կոդը",
  "pw-user-act-resend-code": "Կրկին ուղարկել",
  "pw-user-act-resend-wait-time": "{0}",
  "pw-user-act-resend-button-wait-template": "{0} ({1})",
  "pw-user-act-resend-email": "Կրկին ուղարկել",
  "pw-user-act-cancel-request": "Հետ",
  "pw-user-act-close": "Փակել",
  "pw-user-act-confirm": "Հաստատել",
  "pw-user-act-send-email-success": "Նամակը կրկին ուղարկվել է։",
  "pw-user-act-request-failed": "Հարցումը չհաջողվեց։ Կրկին փորձեք։",
  "pw-user-act-answer-lost":
    "Սերվերի պատասխանը չի ստացվել, բայց ձեր հաշիվը կարող է արդեն ակտիվ լինել։ Փորձեք մուտք գործել։",
} satisfies TextTable;

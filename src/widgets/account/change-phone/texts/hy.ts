/*
 * Provides the Armenian texts of the phone number form, among them a label template of its own
 * that ends labels with an Armenian mark.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text is the bare value here, so the resend template sets it off with brackets.
 */
export default {
  "pw-change-phone-title": "Փոխել հեռախոսահամարը",
  "pw-change-phone-old-number": "Ներկայիս համարը",
  "pw-change-phone-new-number": "Նոր համարը",
  "pw-change-phone-old-phone-code": "Ներկայիս համարին ուղարկված կոդը",
  "pw-change-phone-new-phone-code": "Նոր համարին ուղարկված կոդը",
  "pw-change-phone-country": "Երկիր",
  "pw-change-phone-label-template": "{0}՝",
  "pw-change-phone-resend-wait-time": "{0}",
  "pw-change-phone-resend-button-wait-template": "{0} ({1})",
  "pw-change-phone-request-failed": "Հարցումը չհաջողվեց",
  "pw-change-phone-send-codes": "Ուղարկել կոդերը",
  "pw-change-phone-resend-codes": "Կրկին ուղարկել",
  "pw-change-phone-confirm": "Հաստատել",
  "pw-change-phone-cancel-request": "Հետ",
  "pw-change-phone-cancel": "Չեղարկել",
} satisfies TextTable;

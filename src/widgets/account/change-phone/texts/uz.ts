/*
 * Keeps the Uzbek wording of the phone number form, written in Latin script with plain apostrophes
 * inside double-quoted strings.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The resend template brackets its second part, because the wait text is nothing but the value
 * itself.
 */
export default {
  "pw-change-phone-title": "Telefon raqamini o'zgartirish",
  "pw-change-phone-old-number": "Joriy raqam",
  "pw-change-phone-new-number": "Yangi raqam",
  "pw-change-phone-old-phone-code": "Joriy raqamga kelgan kod",
  "pw-change-phone-new-phone-code": "Yangi raqamga kelgan kod",
  "pw-change-phone-country": "Davlat",
  "pw-change-phone-resend-wait-time": "{0}",
  "pw-change-phone-resend-button-wait-template": "{0} ({1})",
  "pw-change-phone-request-failed": "So'rov bajarilmadi",
  "pw-change-phone-send-codes": "Kodlarni yuborish",
  "pw-change-phone-resend-codes": "Qayta yuborish",
  "pw-change-phone-confirm": "Tasdiqlash",
  "pw-change-phone-cancel-request": "Orqaga",
  "pw-change-phone-cancel": "Bekor qilish",
} satisfies TextTable;

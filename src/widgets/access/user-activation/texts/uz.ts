/*
 * Holds the Uzbek wording of the account activation form, for the mail with a link as well as for
 * the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Words such as "So'rov" and "ko'ring" contain an apostrophe, so these strings need their double
 * quotes. The wait is set in brackets by the button template: 30 gives "Qayta yuborish (30)".
 */
export default {
  "pw-user-act-title": "Hisobni faollashtirish",
  "pw-user-act-email-description":
    "Sizga xat yubordik. Hisobingizni faollashtirish uchun undagi havolani oching.\n\nXat kelmadimi? Spam jildini tekshiring yoki xatni qayta yuboring.",
  "pw-user-act-phone-description":
    "Telefoningizga kod yuboramiz. Hisobingizni faollashtirish uchun uni shu yerga kiriting.",
  "pw-user-act-field-phoneCode": "Kod",
  "pw-user-act-send": "Kodni yuborish",
  "pw-user-act-resend-code": "Qayta yuborish",
  "pw-user-act-resend-wait-time": "{0}",
  "pw-user-act-resend-button-wait-template": "{0} ({1})",
  "pw-user-act-resend-email": "Qayta yuborish",
  "pw-user-act-cancel-request": "Orqaga",
  "pw-user-act-close": "Yopish",
  "pw-user-act-confirm": "Tasdiqlash",
  "pw-user-act-send-email-success": "Xat qayta yuborildi.",
  "pw-user-act-request-failed": "So'rov bajarilmadi. Qayta urinib ko'ring.",
  "pw-user-act-answer-lost":
    "Server javobi kelmadi, lekin hisobingiz allaqachon faollashgan bo'lishi mumkin. Kirib ko'ring.",
} satisfies TextTable;

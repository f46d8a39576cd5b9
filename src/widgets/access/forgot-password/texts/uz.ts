/*
 * Supplies the Uzbek wording of the password reset form; the keys are fixed, and only the strings
 * differ from language to language.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The apostrophe is part of Uzbek spelling, as in "o'zgartirildi", and needs no escape between
 * double quotes. The satisfies clause at the end checks the table against TextTable while the
 * export keeps its own exact keys. Brackets around the wait come from the button template: "Qayta
 * yuborish (30)".
 */
export default {
  "pw-fp-title": "Parolni tiklash",
  "pw-fp-description-email": "E-pochta manzilingizni kiriting, yangi parol tanlash uchun havola yuboramiz.",
  "pw-fp-description-phone": "Telefon raqamingizni kiriting, kod yuboramiz.",
  "pw-fp-description-confirm-phone": "Telefoningizga yuborilgan kodni kiriting.",
  "pw-fp-description-change-password": "Yangi parol tanlang.",
  "pw-fp-description-need-change-password": "{0}, hisobingiz uchun yangi parol tanlang.",
  "pw-fp-field-email": "E-pochta",
  "pw-fp-field-country": "Davlat",
  "pw-fp-field-phone": "Telefon",
  "pw-fp-field-code": "Kod",
  "pw-fp-field-password": "Yangi parol",
  "pw-fp-field-confirm-password": "Parolni takrorlang",
  "pw-fp-send": "Yuborish",
  "pw-fp-resend": "Qayta yuborish",
  "pw-fp-resend-wait-time": "{0}",
  "pw-fp-resend-button-wait-template": "{0} ({1})",
  "pw-fp-confirm": "Tasdiqlash",
  "pw-fp-cancel-request": "Orqaga",
  "pw-fp-change-password": "Saqlash",
  "pw-fp-cancel": "Bekor qilish",
  "pw-fp-check-email": "Sizga xat yubordik. Yangi parol tanlash uchun undagi havolani oching.",
  "pw-fp-password-changed": "Parolingiz o'zgartirildi.",
  "pw-fp-request-failed": "So'rov bajarilmadi. Qayta urinib ko'ring.",
  "pw-fp-answer-lost":
    "Server javobi kelmadi, lekin parolingiz o'zgartirilgan bo'lishi mumkin. Yangi parol bilan kirib ko'ring.",
} satisfies TextTable;

/*
 * Uzbek texts for the form widget in Latin script, one string for each key, with numbered slots
 * for values filled in later.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Apostrophes are letters of the words here, as in "ko'rsatish", which is why the strings need
 * double quotes or escaping.
 */
export default {
  "w-form-confirm": "{0} (takroran)",
  "w-form-password-confirm": "Parolni takrorlang",
  "w-form-send": "Yuborish",
  "w-form-close": "Yopish",
  "w-form-resend-codes": "Kodni qayta yuborish",
  "w-form-resend-wait-time": "{0}",
  "w-form-resend-button-wait-template": "{0} \n({1})",
  "w-form-upload": "Tanlash",
  "w-form-empty-file": "Fayl tanlanmagan",
  "w-form-nothing-found": "Hech narsa topilmadi",
  "w-form-show-password": "Parolni ko'rsatish",
  "w-form-read-agreement": "Avval kelishuvni oxirigacha o'qing.",
  "pw-reg-request-failed": "Amalga oshmadi. Kiritgan ma'lumotlaringizni tekshirib, qayta urinib ko'ring.",
  "w-form-answer-lost":
    "Server javobi kelmadi, lekin hisobingiz yaratilgan bo'lishi mumkin. Qayta ro'yxatdan o'tishdan oldin kirib ko'ring.",
} satisfies TextTable;

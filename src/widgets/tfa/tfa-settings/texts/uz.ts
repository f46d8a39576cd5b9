/*
 * Carries the Uzbek text, in Latin script, for turning two-factor verification on and off and for
 * choosing what it protects. A user meets the strings in stages: first the choice between app, SMS
 * and email, then the pages of the chosen method, and for an active method its status, the
 * protected operations and the way to disable it. Errors are kept general: one covers a code that
 * is wrong or expired without saying which, one a failed request, and one asks the user to check
 * how the account is protected now. Importers receive the same object, so changing it at run time
 * would affect them all.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The letters o' and g' are typed with a plain apostrophe, as in "O'chirish" and "noto'g'ri", so
 * these strings need double quotes; single quotes would end the text early. "O'chirish" switches
 * codes off while "Yopish" closes, and the two must stay distinct. The title and the selection
 * text both speak of a step ("bosqich") rather than a factor, so change them together. The wait
 * text adds no word of its own: 30 stays "30", and "{0} ({1})" with "Qayta yuborish" gives "Qayta
 * yuborish (30)". The SMS and email `complete` texts for enabling are identical, but they are
 * separate entries, so an edit to one does not reach the other.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-pochta",
  "tfa-google-authenticator": "Autentifikator ilovasi",
  "tfa-one-time-password": "Bir martalik parol",

  "pw-ts-title": "Ikki bosqichli tasdiqlash",
  "pw-ts-enable-select-text":
    "Hisobingizni ikkinchi bosqich bilan himoyalang. Tasdiqlash kodlarini qanday olishni xohlaysiz?",
  "pw-ts-enable-tfa-authentication": "Davom etish",

  "pw-ts-disable-google-authentication": "Ilova kodlari yoqilgan",
  "pw-ts-disable-sms-authentication": "SMS kodlari yoqilgan",
  "pw-ts-disable-email-authentication": "E-pochta kodlari yoqilgan",
  "pw-ts-desc": "Tasdiqlash kodi bilan himoyalash:",
  "pw-ts-field-login": "Kirish",
  "pw-ts-field-withdrawal": "Pul yechish",
  "pw-ts-field-change-email": "E-pochta manzilini o'zgartirish",
  "pw-ts-field-transfer-p2p": "Boshqa o'yinchilarga o'tkazmalar",
  "pw-ts-field-change-password": "Parolni o'zgartirish",
  "pw-ts-field-login-back-office": "Bek-ofisga kirish",
  "pw-ts-field-login-affiliate": "Hamkorlik saytiga kirish",
  "pw-ts-note": "O'zgarishlar kod bilan tasdiqlanadi.",
  "pw-ts-save": "Saqlash",
  "pw-ts-verify": "Tasdiqlash",
  "pw-ts-operations-changed": "O'zgarishlar saqlandi.",

  "pw-ts-enable-google-title": "Ilovadan kod olish",
  "pw-ts-enable-sms-title": "SMS orqali kod olish",
  "pw-ts-enable-email-title": "E-pochta orqali kod olish",
  "pw-ts-disable-sms-title": "SMS kodlarini o'chirish",
  "pw-ts-disable-email-title": "E-pochta kodlarini o'chirish",

  "pw-ts-code-field": "Tasdiqlash kodi",
  "pw-ts-google-code-field": "Ilovadagi kod",
  "pw-ts-sms-code-field": "SMSdagi kod",
  "pw-ts-email-code-field": "Xatdagi kod",
  "pw-ts-code-field-placeholder": "Kodni kiriting",
  "pw-ts-sms-phone-number-field": "Telefon raqami",
  "pw-ts-email-address-field": "E-pochta manzili",

  "pw-ts-next-step": "Keyingi",
  "pw-ts-prev-step": "Orqaga",
  "pw-ts-close": "Yopish",
  "pw-ts-cancel": "Bekor qilish",
  "pw-ts-send-code": "Kodni yuborish",
  "pw-ts-resend-code": "Qayta yuborish",
  "pw-ts-resend-wait-time": "{0}",
  "pw-ts-resend-wait-template": "{0} ({1})",
  "pw-ts-sms-check-code-button": "Kodni tekshirish",
  "pw-ts-email-check-code-button": "Kodni tekshirish",
  "pw-ts-enable-google-authentication": "Yoqish",
  "pw-ts-enable-sms-authentication": "Yoqish",
  "pw-ts-enable-email-authentication": "Yoqish",
  "pw-ts-disable-google-auth-button": "O'chirish",
  "pw-ts-disable-sms-auth-button": "O'chirish",
  "pw-ts-disable-email-auth-button": "O'chirish",

  "pw-ts-code-invalid-error": "Kod noto'g'ri yoki muddati o'tgan.",
  "pw-ts-request-failed": "So'rov bajarilmadi. Qayta urinib ko'ring.",
  "pw-ts-code-change-type-error": "Xatolik yuz berdi. Hisobingiz hozir qanday himoyalanganini tekshiring.",

  "tfa-enable-google-download-app-page-step": "Ilova",
  "tfa-enable-google-download-app-page-desc":
    "Telefoningizdagi autentifikator ilovasi internetsiz ham kod yaratadi. Uni o'rnating yoki allaqachon bor bo'lsa, davom eting.",
  "tfa-enable-google-scan-qr-page-step": "Kalit",
  "tfa-enable-google-scan-qr-page-desc":
    "Bu rasmni ilova bilan skanerlang yoki quyidagi kalitni ilovaga nusxalang. Bu sahifa har safar ochilganda yangi kalit yaratiladi va faqat oxirgisi ishlaydi.",
  "pw-ts-enable-google-qr-note-text":
    "Kalitni yozib olib, ishonchli joyda saqlang: telefoningizni yo'qotsangiz, kodlaringizni shu kalit bilan tiklaysiz.",
  "tfa-enable-google-complete-page-step": "Yoqish",
  "tfa-enable-google-complete-page-desc": "Ilova hozir hisobingiz uchun ko'rsatayotgan kodni kiriting.",

  "tfa-enable-sms-enter-phone-page-step": "Telefon",
  "tfa-enable-sms-enter-phone-page-desc": "Tasdiqlash kodlarini shu raqamga yuboramiz.",
  "tfa-enable-sms-enter-phone-page-note": "Bu sizning raqamingiz bo'lmasa, avval uni hisobingizda o'zgartiring.",
  "tfa-enable-sms-enter-code-page-step": "Kod",
  "tfa-enable-sms-enter-code-page-desc": "Telefoningizga yuborilgan kodni kiriting.",
  "tfa-enable-sms-enter-code-page-note": "Kod kelmadimi? Bu bir daqiqa olishi mumkin.",
  "tfa-enable-sms-complete-page-step": "Yoqish",
  "tfa-enable-sms-complete-page-desc":
    "Hammasi tayyor. Hozir yoqing, shunda hisobingiz faqat parol bilan himoyalanib qolmaydi.",

  "tfa-enable-email-enter-address-page-step": "E-pochta",
  "tfa-enable-email-enter-address-page-desc": "Tasdiqlash kodlarini shu manzilga yuboramiz.",
  "tfa-enable-email-enter-address-page-note": "Bu sizning manzilingiz bo'lmasa, avval uni hisobingizda o'zgartiring.",
  "tfa-enable-email-enter-code-page-step": "Kod",
  "tfa-enable-email-enter-code-page-desc": "Sizga yuborilgan xatdagi kodni kiriting.",
  "tfa-enable-email-enter-code-page-note": "Xat kelmadimi? Spam jildini ham tekshiring.",
  "tfa-enable-email-complete-page-step": "Yoqish",
  "tfa-enable-email-complete-page-desc":
    "Hammasi tayyor. Hozir yoqing, shunda hisobingiz faqat parol bilan himoyalanib qolmaydi.",

  "tfa-disable-google-complete-page-desc":
    "Autentifikator ilovasi hozir ko'rsatayotgan kodni kiriting. Shundan so'ng hisobingizni faqat parol himoya qiladi.",
  "tfa-disable-sms-enter-phone-page-desc": "Bu siz ekaningizga ishonch hosil qilish uchun shu raqamga kod yuboramiz.",
  "tfa-disable-sms-complete-page-desc":
    "Telefoningizga yuborilgan kodni kiriting. Shundan so'ng hisobingizni faqat parol himoya qiladi.",
  "tfa-disable-sms-complete-page-note": "Kod kelmadimi? Bu bir daqiqa olishi mumkin.",
  "tfa-disable-email-enter-address-page-desc":
    "Bu siz ekaningizga ishonch hosil qilish uchun shu manzilga kod yuboramiz.",
  "tfa-disable-email-complete-page-desc":
    "Sizga yuborilgan xatdagi kodni kiriting. Shundan so'ng hisobingizni faqat parol himoya qiladi.",
  "tfa-disable-email-complete-page-note": "Xat kelmadimi? Spam jildini ham tekshiring.",
} satisfies TextTable;

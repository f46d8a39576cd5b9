/*
 * Azerbaijani wording for the forgot-password widget, a plain table from text key to sentence,
 * with numbered places for values that are filled in later.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The waiting time is a bare "{0}" here because the button template supplies the brackets: with
 * "Yenidən göndər" and 30 it reads "Yenidən göndər (30)". Adding words or brackets to the time
 * alone would show up inside those brackets. Keys must stay as they are, since they are what a
 * text is looked up by.
 */
export default {
  "pw-fp-title": "Şifrəni bərpa et",
  "pw-fp-description-email": "E-poçt ünvanınızı daxil edin, biz sizə yeni şifrə seçmək üçün link göndərəcəyik.",
  "pw-fp-description-phone": "Telefon nömrənizi daxil edin, biz sizə kod göndərəcəyik.",
  "pw-fp-description-confirm-phone": "Telefonunuza göndərdiyimiz kodu daxil edin.",
  "pw-fp-description-change-password": "Yeni şifrə seçin.",
  "pw-fp-description-need-change-password": "{0}, hesabınız üçün yeni şifrə seçin.",
  "pw-fp-field-email": "E-poçt",
  "pw-fp-field-country": "Ölkə",
  "pw-fp-field-phone": "Telefon",
  "pw-fp-field-code": "Kod",
  "pw-fp-field-password": "Yeni şifrə",
  "pw-fp-field-confirm-password": "Şifrənin təkrarı",
  "pw-fp-send": "Göndər",
  "pw-fp-resend": "Yenidən göndər",
  "pw-fp-resend-wait-time": "{0}",
  "pw-fp-resend-button-wait-template": "{0} ({1})",
  "pw-fp-confirm": "Təsdiqlə",
  "pw-fp-cancel-request": "Geri",
  "pw-fp-change-password": "Yadda saxla",
  "pw-fp-cancel": "Ləğv et",
  "pw-fp-check-email": "Sizə məktub göndərdik. Yeni şifrə seçmək üçün məktubdakı linki açın.",
  "pw-fp-password-changed": "Şifrəniz dəyişdirildi.",
  "pw-fp-request-failed": "Sorğu yerinə yetirilmədi. Yenidən cəhd edin.",
  "pw-fp-answer-lost":
    "Serverin cavabı gəlmədi, lakin şifrəniz dəyişdirilmiş ola bilər. Yeni şifrə ilə daxil olmağa çalışın.",
} satisfies TextTable;

/*
 * Gives the form its Azerbaijani labels, button captions and messages, as one plain object from
 * text key to text.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait time is a bare {0}, and the brackets stand in the button template: filled with A and B,
 * that one gives A, a line break and (B).
 */
export default {
  "w-form-confirm": "{0} (təkrar)",
  "w-form-password-confirm": "Şifrənin təkrarı",
  "w-form-send": "Göndər",
  "w-form-close": "Bağla",
  "w-form-resend-codes": "Kodu yenidən göndər",
  "w-form-resend-wait-time": "{0}",
  "w-form-resend-button-wait-template": "{0} \n({1})",
  "w-form-upload": "Seç",
  "w-form-empty-file": "Fayl seçilməyib",
  "w-form-nothing-found": "Heç nə tapılmadı",
  "w-form-show-password": "Şifrəni göstər",
  "w-form-read-agreement": "Əvvəlcə razılaşmanı sonuna qədər oxuyun.",
  "pw-reg-request-failed": "Alınmadı. Daxil etdiyiniz məlumatları yoxlayın və yenidən cəhd edin.",
  "w-form-answer-lost":
    "Serverin cavabı gəlmədi, lakin hesabınız yaradılmış ola bilər. Yenidən qeydiyyatdan keçməzdən əvvəl daxil olmağa çalışın.",
} satisfies TextTable;

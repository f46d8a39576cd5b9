/*
 * Holds the Turkish wording of the account activation form, for the mail with a link as well as
 * for the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait stands in brackets instead of in a phrase: "{0}" passes it on as it is, and "{0} ({1})"
 * makes "Tekrar gönder (30)" of a wait of 30. The two texts have to be changed together.
 */
export default {
  "pw-user-act-title": "Hesabı etkinleştir",
  "pw-user-act-email-description":
    "Size bir e-posta gönderdik. Hesabınızı etkinleştirmek için içindeki bağlantıyı açın.\n\nE-posta gelmedi mi? Spam klasörüne bakın veya tekrar gönderin.",
  "pw-user-act-phone-description":
    "Telefonunuza bir kod göndereceğiz. Hesabınızı etkinleştirmek için kodu buraya girin.",
  "pw-user-act-field-phoneCode": "Kod",
  "pw-user-act-send": "Kodu gönder",
  "pw-user-act-resend-code": "Tekrar gönder",
  "pw-user-act-resend-wait-time": "{0}",
  "pw-user-act-resend-button-wait-template": "{0} ({1})",
  "pw-user-act-resend-email": "Tekrar gönder",
  "pw-user-act-cancel-request": "Geri",
  "pw-user-act-close": "Kapat",
  "pw-user-act-confirm": "Onayla",
  "pw-user-act-send-email-success": "E-posta tekrar gönderildi.",
  "pw-user-act-request-failed": "İşlem tamamlanamadı. Lütfen tekrar deneyin.",
  "pw-user-act-answer-lost": "Sunucunun yanıtı ulaşmadı, ancak hesabınız etkinleşmiş olabilir. Giriş yapmayı deneyin.",
} satisfies TextTable;

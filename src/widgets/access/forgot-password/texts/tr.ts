/*
 * Supplies the Turkish wording of the password reset form, under the same keys as the tables of
 * the other languages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Here the wait text is the bare time and the brackets come from the button template, so a change
 * to one needs a look at the other: "Tekrar gönder" and 30 give "Tekrar gönder (30)". The
 * answer-lost text has to leave open whether the password was changed, unlike request-failed,
 * which asks for another try.
 */
export default {
  "pw-fp-title": "Şifreyi sıfırla",
  "pw-fp-description-email": "E-posta adresinizi girin, size yeni bir şifre seçmeniz için bağlantı gönderelim.",
  "pw-fp-description-phone": "Telefon numaranızı girin, size bir kod gönderelim.",
  "pw-fp-description-confirm-phone": "Telefonunuza gönderdiğimiz kodu girin.",
  "pw-fp-description-change-password": "Yeni bir şifre seçin.",
  "pw-fp-description-need-change-password": "{0}, lütfen hesabınız için yeni bir şifre seçin.",
  "pw-fp-field-email": "E-posta",
  "pw-fp-field-country": "Ülke",
  "pw-fp-field-phone": "Telefon",
  "pw-fp-field-code": "Kod",
  "pw-fp-field-password": "Yeni şifre",
  "pw-fp-field-confirm-password": "Şifre tekrarı",
  "pw-fp-send": "Gönder",
  "pw-fp-resend": "Tekrar gönder",
  "pw-fp-resend-wait-time": "{0}",
  "pw-fp-resend-button-wait-template": "{0} ({1})",
  "pw-fp-confirm": "Onayla",
  "pw-fp-cancel-request": "Geri",
  "pw-fp-change-password": "Kaydet",
  "pw-fp-cancel": "İptal",
  "pw-fp-check-email": "Size bir e-posta gönderdik. Yeni bir şifre seçmek için içindeki bağlantıyı açın.",
  "pw-fp-password-changed": "Şifreniz değiştirildi.",
  "pw-fp-request-failed": "İşlem tamamlanamadı. Lütfen tekrar deneyin.",
  "pw-fp-answer-lost":
    "Sunucunun yanıtı ulaşmadı, ancak şifreniz değiştirilmiş olabilir. Yeni şifrenizle giriş yapmayı deneyin.",
} satisfies TextTable;

/*
 * Turkish texts for the form widget, from button labels to the message for a server answer that
 * never arrived.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text carries no word of its own, only {0}; the parentheses in the resend template are
 * what set the time apart from the label.
 */
export default {
  "w-form-confirm": "{0} (tekrar)",
  "w-form-password-confirm": "Şifre tekrarı",
  "w-form-send": "Gönder",
  "w-form-close": "Kapat",
  "w-form-resend-codes": "Kodu tekrar gönder",
  "w-form-resend-wait-time": "{0}",
  "w-form-resend-button-wait-template": "{0} \n({1})",
  "w-form-upload": "Seç",
  "w-form-empty-file": "Dosya seçilmedi",
  "w-form-nothing-found": "Sonuç bulunamadı",
  "w-form-show-password": "Şifreyi göster",
  "w-form-read-agreement": "Lütfen önce sözleşmeyi sonuna kadar okuyun.",
  "pw-reg-request-failed": "İşlem tamamlanamadı. Lütfen girdiğiniz bilgileri kontrol edip tekrar deneyin.",
  "w-form-answer-lost":
    "Sunucunun yanıtı ulaşmadı, ancak hesabınız oluşturulmuş olabilir. Yeniden kaydolmadan önce giriş yapmayı deneyin.",
} satisfies TextTable;

/*
 * Supplies the Azerbaijani wording of the account activation form as a table of keys and strings.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The mail description holds two paragraphs parted by an empty line: what was sent, then what to
 * do if it hasn't come. The wait is the bare time, and the button template adds the brackets:
 * "Yenidən göndər (30)".
 */
export default {
  "pw-user-act-title": "Hesabı aktivləşdir",
  "pw-user-act-email-description":
    "Sizə məktub göndərdik. Hesabınızı aktivləşdirmək üçün məktubdakı linki açın.\n\nMəktub gəlməyib? Spam qovluğunu yoxlayın və ya məktubu yenidən göndərin.",
  "pw-user-act-phone-description":
    "Telefonunuza kod göndərəcəyik. Hesabınızı aktivləşdirmək üçün onu burada daxil edin.",
  "pw-user-act-field-phoneCode": "Kod",
  "pw-user-act-send": "Kodu göndər",
  "pw-user-act-resend-code": "Yenidən göndər",
  "pw-user-act-resend-wait-time": "{0}",
  "pw-user-act-resend-button-wait-template": "{0} ({1})",
  "pw-user-act-resend-email": "Yenidən göndər",
  "pw-user-act-cancel-request": "Geri",
  "pw-user-act-close": "Bağla",
  "pw-user-act-confirm": "Təsdiqlə",
  "pw-user-act-send-email-success": "Məktub yenidən göndərildi.",
  "pw-user-act-request-failed": "Sorğu yerinə yetirilmədi. Yenidən cəhd edin.",
  "pw-user-act-answer-lost": "Serverin cavabı gəlmədi, lakin hesabınız artıq aktiv ola bilər. Daxil olmağa çalışın.",
} satisfies TextTable;

/*
 * Azerbaijani wordings for the form that changes a phone number with codes sent to both numbers.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * While the player waits, the time stands in brackets after the button's label: with 5s left, "{0}
 * ({1})" gives "Yenidən göndər (5s)".
 */
export default {
  "pw-change-phone-title": "Telefon nömrəsini dəyiş",
  "pw-change-phone-old-number": "Cari nömrə",
  "pw-change-phone-new-number": "Yeni nömrə",
  "pw-change-phone-old-phone-code": "Cari nömrəyə gələn kod",
  "pw-change-phone-new-phone-code": "Yeni nömrəyə gələn kod",
  "pw-change-phone-country": "Ölkə",
  "pw-change-phone-resend-wait-time": "{0}",
  "pw-change-phone-resend-button-wait-template": "{0} ({1})",
  "pw-change-phone-request-failed": "Sorğu yerinə yetirilmədi",
  "pw-change-phone-send-codes": "Kodları göndər",
  "pw-change-phone-resend-codes": "Yenidən göndər",
  "pw-change-phone-confirm": "Təsdiqlə",
  "pw-change-phone-cancel-request": "Geri",
  "pw-change-phone-cancel": "Ləğv et",
} satisfies TextTable;

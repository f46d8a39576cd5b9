/*
 * Provides the Turkish texts of the phone number form, in the same key order as the tables of the
 * other languages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Here the wait is a bare value in brackets, so no preposition has to agree with it.
 */
export default {
  "pw-change-phone-title": "Telefon numarasını değiştir",
  "pw-change-phone-old-number": "Mevcut numara",
  "pw-change-phone-new-number": "Yeni numara",
  "pw-change-phone-old-phone-code": "Mevcut numaraya gelen kod",
  "pw-change-phone-new-phone-code": "Yeni numaraya gelen kod",
  "pw-change-phone-country": "Ülke",
  "pw-change-phone-resend-wait-time": "{0}",
  "pw-change-phone-resend-button-wait-template": "{0} ({1})",
  "pw-change-phone-request-failed": "İşlem tamamlanamadı",
  "pw-change-phone-send-codes": "Kodları gönder",
  "pw-change-phone-resend-codes": "Tekrar gönder",
  "pw-change-phone-confirm": "Onayla",
  "pw-change-phone-cancel-request": "Geri",
  "pw-change-phone-cancel": "İptal",
} satisfies TextTable;

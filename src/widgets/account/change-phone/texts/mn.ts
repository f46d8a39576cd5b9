/*
 * Lists the Mongolian texts of the phone number form, which are data only and are looked up by key
 * when it is drawn.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Brackets in the resend template part the wait from the label, as the wait text adds no word.
 */
export default {
  "pw-change-phone-title": "Утасны дугаар солих",
  "pw-change-phone-old-number": "Одоогийн дугаар",
  "pw-change-phone-new-number": "Шинэ дугаар",
  "pw-change-phone-old-phone-code": "Одоогийн дугаарт ирсэн код",
  "pw-change-phone-new-phone-code": "Шинэ дугаарт ирсэн код",
  "pw-change-phone-country": "Улс",
  "pw-change-phone-resend-wait-time": "{0}",
  "pw-change-phone-resend-button-wait-template": "{0} ({1})",
  "pw-change-phone-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй",
  "pw-change-phone-send-codes": "Код илгээх",
  "pw-change-phone-resend-codes": "Дахин илгээх",
  "pw-change-phone-confirm": "Баталгаажуулах",
  "pw-change-phone-cancel-request": "Буцах",
  "pw-change-phone-cancel": "Цуцлах",
} satisfies TextTable;

/*
 * Mongolian texts of the form widget, looked up by key: button labels, file and search hints, and
 * messages about agreements and failed requests.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text is the bare {0}, so the template itself puts the parentheses around {1}; adding
 * them in both would double them.
 */
export default {
  "w-form-confirm": "{0} (давтах)",
  "w-form-password-confirm": "Нууц үг давтах",
  "w-form-send": "Илгээх",
  "w-form-close": "Хаах",
  "w-form-resend-codes": "Код дахин илгээх",
  "w-form-resend-wait-time": "{0}",
  "w-form-resend-button-wait-template": "{0} \n({1})",
  "w-form-upload": "Сонгох",
  "w-form-empty-file": "Файл сонгоогүй",
  "w-form-nothing-found": "Юу ч олдсонгүй",
  "w-form-show-password": "Нууц үг харуулах",
  "w-form-read-agreement": "Эхлээд гэрээг эцэс хүртэл уншина уу.",
  "pw-reg-request-failed": "Амжилтгүй боллоо. Оруулсан мэдээллээ шалгаад дахин оролдоно уу.",
  "w-form-answer-lost":
    "Серверийн хариу ирсэнгүй, гэхдээ таны бүртгэл үүссэн байж магадгүй. Дахин бүртгүүлэхээсээ өмнө нэвтэрч үзнэ үү.",
} satisfies TextTable;

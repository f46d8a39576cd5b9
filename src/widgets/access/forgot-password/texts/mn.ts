/*
 * Mongolian wording for the forgot-password widget, in Cyrillic script, with polite requests that
 * end in "уу" or "үү".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * That particle follows the vowels of the verb before it, as in "оруулна уу" but "нээнэ үү", so
 * swapping a verb can mean changing the particle too. The wait text holds nothing but the time,
 * and the template puts it in brackets: "Дахин илгээх (30)". Words added to it would land inside
 * them.
 */
export default {
  "pw-fp-title": "Нууц үг сэргээх",
  "pw-fp-description-email": "И-мэйл хаягаа оруулна уу. Шинэ нууц үг сонгох холбоосыг танд илгээнэ.",
  "pw-fp-description-phone": "Утасны дугаараа оруулна уу. Танд код илгээнэ.",
  "pw-fp-description-confirm-phone": "Таны утсанд илгээсэн кодыг оруулна уу.",
  "pw-fp-description-change-password": "Шинэ нууц үг сонгоно уу.",
  "pw-fp-description-need-change-password": "{0}, бүртгэлдээ шинэ нууц үг сонгоно уу.",
  "pw-fp-field-email": "И-мэйл",
  "pw-fp-field-country": "Улс",
  "pw-fp-field-phone": "Утас",
  "pw-fp-field-code": "Код",
  "pw-fp-field-password": "Шинэ нууц үг",
  "pw-fp-field-confirm-password": "Нууц үг давтах",
  "pw-fp-send": "Илгээх",
  "pw-fp-resend": "Дахин илгээх",
  "pw-fp-resend-wait-time": "{0}",
  "pw-fp-resend-button-wait-template": "{0} ({1})",
  "pw-fp-confirm": "Баталгаажуулах",
  "pw-fp-cancel-request": "Буцах",
  "pw-fp-change-password": "Хадгалах",
  "pw-fp-cancel": "Цуцлах",
  "pw-fp-check-email": "Танд и-мэйл илгээлээ. Шинэ нууц үг сонгохын тулд доторх холбоосыг нээнэ үү.",
  "pw-fp-password-changed": "Таны нууц үг солигдлоо.",
  "pw-fp-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй. Дахин оролдоно уу.",
  "pw-fp-answer-lost":
    "Серверийн хариу ирсэнгүй, гэхдээ таны нууц үг солигдсон байж магадгүй. Шинэ нууц үгээрээ нэвтэрч үзнэ үү.",
} satisfies TextTable;

/*
 * Holds the Mongolian wording of the account activation form, for the mail with a link as well as
 * for the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The wait text is the bare "{0}", and the button template adds the brackets: with 30 as the wait
 * the button reads "Дахин илгээх (30)". A word added to the wait text would end up inside these
 * brackets.
 */
export default {
  "pw-user-act-title": "Бүртгэл идэвхжүүлэх",
  "pw-user-act-email-description":
    "Танд и-мэйл илгээлээ. Бүртгэлээ идэвхжүүлэхийн тулд доторх холбоосыг нээнэ үү.\n\nИ-мэйл ирээгүй юу? Спам хавтсаа шалгах эсвэл дахин илгээнэ үү.",
  "pw-user-act-phone-description": "Таны утсанд код илгээнэ. Бүртгэлээ идэвхжүүлэхийн тулд кодоо энд оруулна уу.",
  "pw-user-act-field-phoneCode": "Код",
  "pw-user-act-send": "Код илгээх",
  "pw-user-act-resend-code": "Дахин илгээх",
  "pw-user-act-resend-wait-time": "{0}",
  "pw-user-act-resend-button-wait-template": "{0} ({1})",
  "pw-user-act-resend-email": "Дахин илгээх",
  "pw-user-act-cancel-request": "Буцах",
  "pw-user-act-close": "Хаах",
  "pw-user-act-confirm": "Баталгаажуулах",
  "pw-user-act-send-email-success": "И-мэйлийг дахин илгээлээ.",
  "pw-user-act-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй. Дахин оролдоно уу.",
  "pw-user-act-answer-lost":
    "Серверийн хариу ирсэнгүй, гэхдээ таны бүртгэл аль хэдийн идэвхжсэн байж магадгүй. Нэвтэрч үзнэ үү.",
} satisfies TextTable;

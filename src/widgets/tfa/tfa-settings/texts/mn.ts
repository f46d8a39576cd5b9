/*
 * Gives the Mongolian text for each stage of the two-factor settings, including the names of the
 * operations a code can protect. The module only exports a constant object; choosing an entry,
 * filling {0} and {1} and moving between steps is left to the code that reads it. The texts still
 * describe behaviour that has to stay true: opening the key page creates a new key and only the
 * latest one works, and after disabling, the password alone protects the account. If that
 * behaviour changes, the matching sentences here must change with it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Case endings are written into each string, so "SMS-ээр", "SMS-ийн" and plain "SMS" are separate
 * texts and can't be assembled from tfa-sms. The pw-ts-disable-*-authentication entries report a
 * state ("асаалттай", on); the action "Унтраах" is under the -auth-button keys. The wait time is
 * "{0}" alone, with no preposition or ending, and the template brackets it: a time of 0:30 and the
 * resend label give "Дахин илгээх (0:30)". There is no pw-ts-label-format entry, unlike in the
 * Armenian and Japanese tables, so a lookup of that key finds nothing in this object.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "И-мэйл",
  "tfa-google-authenticator": "Баталгаажуулагч апп",
  "tfa-one-time-password": "Нэг удаагийн нууц үг",

  "pw-ts-title": "Хоёр шатлалт баталгаажуулалт",
  "pw-ts-enable-select-text": "Бүртгэлээ хоёр дахь шатлалаар хамгаална уу. Баталгаажуулах кодоо хэрхэн авах вэ?",
  "pw-ts-enable-tfa-authentication": "Үргэлжлүүлэх",

  "pw-ts-disable-google-authentication": "Аппын код асаалттай",
  "pw-ts-disable-sms-authentication": "SMS код асаалттай",
  "pw-ts-disable-email-authentication": "И-мэйл код асаалттай",
  "pw-ts-desc": "Баталгаажуулах кодоор хамгаалах:",
  "pw-ts-field-login": "Нэвтрэлт",
  "pw-ts-field-withdrawal": "Мөнгө таталт",
  "pw-ts-field-change-email": "И-мэйл хаяг солих",
  "pw-ts-field-transfer-p2p": "Бусад тоглогч руу шилжүүлэх",
  "pw-ts-field-change-password": "Нууц үг солих",
  "pw-ts-field-login-back-office": "Удирдлагын хэсэгт нэвтрэх",
  "pw-ts-field-login-affiliate": "Түншийн сайтад нэвтрэх",
  "pw-ts-note": "Өөрчлөлтийг кодоор баталгаажуулна.",
  "pw-ts-save": "Хадгалах",
  "pw-ts-verify": "Баталгаажуулах",
  "pw-ts-operations-changed": "Өөрчлөлтийг хадгаллаа.",

  "pw-ts-enable-google-title": "Аппаас код авах",
  "pw-ts-enable-sms-title": "SMS-ээр код авах",
  "pw-ts-enable-email-title": "И-мэйлээр код авах",
  "pw-ts-disable-sms-title": "SMS кодыг унтраах",
  "pw-ts-disable-email-title": "И-мэйл кодыг унтраах",

  "pw-ts-code-field": "Баталгаажуулах код",
  "pw-ts-google-code-field": "Аппын код",
  "pw-ts-sms-code-field": "SMS-ийн код",
  "pw-ts-email-code-field": "И-мэйлийн код",
  "pw-ts-code-field-placeholder": "Кодоо оруулна уу",
  "pw-ts-sms-phone-number-field": "Утасны дугаар",
  "pw-ts-email-address-field": "И-мэйл хаяг",

  "pw-ts-next-step": "Дараах",
  "pw-ts-prev-step": "Буцах",
  "pw-ts-close": "Хаах",
  "pw-ts-cancel": "Цуцлах",
  "pw-ts-send-code": "Код илгээх",
  "pw-ts-resend-code": "Дахин илгээх",
  "pw-ts-resend-wait-time": "{0}",
  "pw-ts-resend-wait-template": "{0} ({1})",
  "pw-ts-sms-check-code-button": "Код шалгах",
  "pw-ts-email-check-code-button": "Код шалгах",
  "pw-ts-enable-google-authentication": "Асаах",
  "pw-ts-enable-sms-authentication": "Асаах",
  "pw-ts-enable-email-authentication": "Асаах",
  "pw-ts-disable-google-auth-button": "Унтраах",
  "pw-ts-disable-sms-auth-button": "Унтраах",
  "pw-ts-disable-email-auth-button": "Унтраах",

  "pw-ts-code-invalid-error": "Код буруу эсвэл хугацаа нь дууссан байна.",
  "pw-ts-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй. Дахин оролдоно уу.",
  "pw-ts-code-change-type-error": "Алдаа гарлаа. Таны бүртгэл одоо хэрхэн хамгаалагдсаныг шалгана уу.",

  "tfa-enable-google-download-app-page-step": "Апп",
  "tfa-enable-google-download-app-page-desc":
    "Таны утсан дахь баталгаажуулагч апп интернэтгүй үед ч код үүсгэнэ. Нэгийг суулгах эсвэл аль хэдийн байгаа бол үргэлжлүүлнэ үү.",
  "tfa-enable-google-scan-qr-page-step": "Түлхүүр",
  "tfa-enable-google-scan-qr-page-desc":
    "Энэ зургийг аппаар уншуулах эсвэл доорх түлхүүрийг апп руу хуулна уу. Энэ хуудсыг нээх бүрд шинэ түлхүүр үүсэх бөгөөд зөвхөн сүүлийнх нь хүчинтэй.",
  "pw-ts-enable-google-qr-note-text":
    "Түлхүүрийг бичиж аваад найдвартай хадгална уу: утсаа гээвэл кодоо энэ түлхүүрээр сэргээнэ.",
  "tfa-enable-google-complete-page-step": "Асаах",
  "tfa-enable-google-complete-page-desc": "Апп дээр таны бүртгэлд одоо харагдаж буй кодыг оруулна уу.",

  "tfa-enable-sms-enter-phone-page-step": "Утас",
  "tfa-enable-sms-enter-phone-page-desc": "Баталгаажуулах кодыг энэ дугаарт илгээнэ.",
  "tfa-enable-sms-enter-phone-page-note": "Энэ таны дугаар биш бол эхлээд бүртгэлдээ солино уу.",
  "tfa-enable-sms-enter-code-page-step": "Код",
  "tfa-enable-sms-enter-code-page-desc": "Таны утсанд илгээсэн кодыг оруулна уу.",
  "tfa-enable-sms-enter-code-page-note": "Код ирээгүй юу? Нэг минут болж магадгүй.",
  "tfa-enable-sms-complete-page-step": "Асаах",
  "tfa-enable-sms-complete-page-desc":
    "Бүх зүйл бэлэн. Одоо асаавал таны бүртгэлийг зөвхөн нууц үг биш, код ч хамгаална.",

  "tfa-enable-email-enter-address-page-step": "И-мэйл",
  "tfa-enable-email-enter-address-page-desc": "Баталгаажуулах кодыг энэ хаяг руу илгээнэ.",
  "tfa-enable-email-enter-address-page-note": "Энэ таны хаяг биш бол эхлээд бүртгэлдээ солино уу.",
  "tfa-enable-email-enter-code-page-step": "Код",
  "tfa-enable-email-enter-code-page-desc": "Танд илгээсэн и-мэйл дэх кодыг оруулна уу.",
  "tfa-enable-email-enter-code-page-note": "И-мэйл ирээгүй юу? Спам хавтсаа бас шалгана уу.",
  "tfa-enable-email-complete-page-step": "Асаах",
  "tfa-enable-email-complete-page-desc":
    "Бүх зүйл бэлэн. Одоо асаавал таны бүртгэлийг зөвхөн нууц үг биш, код ч хамгаална.",

  "tfa-disable-google-complete-page-desc":
    "Баталгаажуулагч апп дээр одоо харагдаж буй кодыг оруулна уу. Үүний дараа таны бүртгэлийг зөвхөн нууц үг хамгаална.",
  "tfa-disable-sms-enter-phone-page-desc": "Энэ та мөн эсэхийг шалгахын тулд энэ дугаарт код илгээнэ.",
  "tfa-disable-sms-complete-page-desc":
    "Таны утсанд илгээсэн кодыг оруулна уу. Үүний дараа таны бүртгэлийг зөвхөн нууц үг хамгаална.",
  "tfa-disable-sms-complete-page-note": "Код ирээгүй юу? Нэг минут болж магадгүй.",
  "tfa-disable-email-enter-address-page-desc": "Энэ та мөн эсэхийг шалгахын тулд энэ хаяг руу код илгээнэ.",
  "tfa-disable-email-complete-page-desc":
    "Танд илгээсэн и-мэйл дэх кодыг оруулна уу. Үүний дараа таны бүртгэлийг зөвхөн нууц үг хамгаална.",
  "tfa-disable-email-complete-page-note": "И-мэйл ирээгүй юу? Спам хавтсаа бас шалгана уу.",
} satisfies TextTable;

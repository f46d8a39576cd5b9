/*
 * Mongolian wording for the change-avatar screen, written in Cyrillic, with the same set of keys
 * as the Russian table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The letters "ө" and "ү" are not in the Russian alphabet, so a font chosen for Russian alone may
 * lack them; "Өөрийн зураг" is a quick string to test with.
 */
export default {
  "pw-change-avatar-title": "Аватар солих",
  "pw-change-avatar-predefined-page": "Бэлэн",
  "pw-change-avatar-customize-page": "Өөрийн зураг",
  "pw-change-avatar-my-avatars-page": "Миний аватарууд",
  "pw-change-avatar-select": "Сонгох",
  "pw-change-avatar-apply": "Хэрэглэх",
  "pw-change-avatar-rotate-left": "Зүүн тийш эргүүлэх",
  "pw-change-avatar-rotate-right": "Баруун тийш эргүүлэх",
  "pw-change-avatar-remove": "Устгах",
  "pw-change-avatar-close": "Хаах",
  "pw-change-avatar-need-approve":
    "Та профайл зургаа солих хүсэлт илгээлээ. Хэрэглэгчид туслах төв хүсэлтийг 48 цагийн дотор шийдвэрлэнэ.",
  "pw-change-avatar-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй",
  "pw-change-avatar-confirm-remove": "Аватарыг устгахдаа итгэлтэй байна уу?",
} satisfies TextTable;

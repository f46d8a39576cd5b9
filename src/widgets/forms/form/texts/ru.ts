/*
 * Russian texts for the form widget, covering its buttons, password and file fields, the agreement
 * hint and two kinds of failure.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The two failure texts differ on purpose: one asks for corrected input, the other warns that an
 * account may exist, so logging in comes first.
 */
export default {
  "w-form-confirm": "{0} (повторно)",
  "w-form-password-confirm": "Повторите пароль",
  "w-form-send": "Отправить",
  "w-form-close": "Закрыть",
  "w-form-resend-codes": "Выслать код снова",
  "w-form-resend-wait-time": "через {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Выбрать",
  "w-form-empty-file": "Файл не выбран",
  "w-form-nothing-found": "Ничего не найдено",
  "w-form-show-password": "Показать пароль",
  "w-form-read-agreement": "Сначала прочитайте соглашение до конца.",
  "pw-reg-request-failed": "Не получилось. Проверьте введённые данные и попробуйте ещё раз.",
  "w-form-answer-lost":
    "Ответ сервера не получен, но ваш аккаунт мог быть создан. Попробуйте войти, прежде чем регистрироваться снова.",
} satisfies TextTable;

/*
 * Holds the Russian wording of the account activation form, for the mail with a link as well as
 * for the code sent to a phone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The blank line in the mail text, written as \n\n, parts the instruction from the advice for a
 * mail that has not come. That advice points to the resend button, so its wording should go with
 * "Выслать снова".
 */
export default {
  "pw-user-act-title": "Активировать аккаунт",
  "pw-user-act-email-description":
    "Мы отправили вам письмо. Перейдите по ссылке в нём, чтобы активировать аккаунт.\n\nПисьмо не пришло? Проверьте папку «Спам» или отправьте его снова.",
  "pw-user-act-phone-description": "Мы вышлем код на ваш телефон. Введите его здесь, чтобы активировать аккаунт.",
  "pw-user-act-field-phoneCode": "Код",
  "pw-user-act-send": "Выслать код",
  "pw-user-act-resend-code": "Выслать снова",
  "pw-user-act-resend-wait-time": "через {0}",
  "pw-user-act-resend-button-wait-template": "{0} {1}",
  "pw-user-act-resend-email": "Выслать снова",
  "pw-user-act-cancel-request": "Назад",
  "pw-user-act-close": "Закрыть",
  "pw-user-act-confirm": "Подтвердить",
  "pw-user-act-send-email-success": "Письмо отправлено снова.",
  "pw-user-act-request-failed": "Не удалось выполнить запрос. Попробуйте ещё раз.",
  "pw-user-act-answer-lost": "Ответ сервера не получен, но ваш аккаунт, возможно, уже активен. Попробуйте войти.",
} satisfies TextTable;

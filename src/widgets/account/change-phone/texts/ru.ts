/*
 * Holds the Russian texts of the phone number form, including separate labels for the code of the
 * current number and that of the new one.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * A wait of 30 gives "через 30", and the template sets it after the label.
 */
export default {
  "pw-change-phone-title": "Изменить номер телефона",
  "pw-change-phone-old-number": "Текущий номер",
  "pw-change-phone-new-number": "Новый номер",
  "pw-change-phone-old-phone-code": "Код, пришедший на текущий номер",
  "pw-change-phone-new-phone-code": "Код, пришедший на новый номер",
  "pw-change-phone-country": "Страна",
  "pw-change-phone-resend-wait-time": "через {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Не удалось выполнить запрос",
  "pw-change-phone-send-codes": "Выслать коды",
  "pw-change-phone-resend-codes": "Выслать снова",
  "pw-change-phone-confirm": "Подтвердить",
  "pw-change-phone-cancel-request": "Назад",
  "pw-change-phone-cancel": "Отмена",
} satisfies TextTable;

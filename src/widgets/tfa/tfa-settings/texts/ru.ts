/*
 * Gives the Russian text for protecting an account with a second factor: status labels, the list
 * of protected operations, form fields, buttons, errors and page-by-page instructions. Two key
 * families work together: `pw-ts-*` mostly names controls, statuses and messages used around the
 * flows, while `tfa-enable-*` and `tfa-disable-*` hold the text of single pages, with `-step` for
 * a short step name, `-desc` for the instruction and `-note` for a hint below it. Step names exist
 * for the enabling pages, not for the disabling ones. Strings are looked up by key, so the order
 * of entries serves the reader and does not affect the result.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "через {0}" governs the accusative, so a value that includes a unit must be in that case: "через
 * 1 минуту", not "через 1 минута". Joined by "{0} {1}" after "Выслать снова", it reads "Выслать
 * снова через 1 минуту". Email texts speak of the letter ("Код из письма", "Письмо не пришло?")
 * where the SMS texts speak of the code, so the two sets cannot be swapped by replacing one word.
 * `pw-ts-desc` ends in a colon because it asks what to protect and leads into the operation names,
 * which are nouns for that reason. The `pw-ts-disable-*-authentication` entries are statuses
 * ("включены"), not commands.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "Эл. почта",
  "tfa-google-authenticator": "Приложение-аутентификатор",
  "tfa-one-time-password": "Одноразовый пароль",

  "pw-ts-title": "Двухфакторная аутентификация",
  "pw-ts-enable-select-text": "Защитите аккаунт вторым фактором. Как вы хотите получать коды подтверждения?",
  "pw-ts-enable-tfa-authentication": "Продолжить",

  "pw-ts-disable-google-authentication": "Коды приложения включены",
  "pw-ts-disable-sms-authentication": "Коды по SMS включены",
  "pw-ts-disable-email-authentication": "Коды по эл. почте включены",
  "pw-ts-desc": "Что защищать кодом подтверждения:",
  "pw-ts-field-login": "Вход",
  "pw-ts-field-withdrawal": "Вывод средств",
  "pw-ts-field-change-email": "Смена адреса эл. почты",
  "pw-ts-field-transfer-p2p": "Переводы другим игрокам",
  "pw-ts-field-change-password": "Смена пароля",
  "pw-ts-field-login-back-office": "Вход в бэк-офис",
  "pw-ts-field-login-affiliate": "Вход на партнёрский сайт",
  "pw-ts-note": "Изменения нужно подтвердить кодом.",
  "pw-ts-save": "Сохранить",
  "pw-ts-verify": "Подтвердить",
  "pw-ts-operations-changed": "Изменения сохранены.",

  "pw-ts-enable-google-title": "Коды из приложения",
  "pw-ts-enable-sms-title": "Коды по SMS",
  "pw-ts-enable-email-title": "Коды по эл. почте",
  "pw-ts-disable-sms-title": "Отключить коды по SMS",
  "pw-ts-disable-email-title": "Отключить коды по эл. почте",

  "pw-ts-code-field": "Код подтверждения",
  "pw-ts-google-code-field": "Код из приложения",
  "pw-ts-sms-code-field": "Код из SMS",
  "pw-ts-email-code-field": "Код из письма",
  "pw-ts-code-field-placeholder": "Введите код",
  "pw-ts-sms-phone-number-field": "Номер телефона",
  "pw-ts-email-address-field": "Адрес эл. почты",

  "pw-ts-next-step": "Далее",
  "pw-ts-prev-step": "Назад",
  "pw-ts-close": "Закрыть",
  "pw-ts-cancel": "Отмена",
  "pw-ts-send-code": "Выслать код",
  "pw-ts-resend-code": "Выслать снова",
  "pw-ts-resend-wait-time": "через {0}",
  "pw-ts-resend-wait-template": "{0} {1}",
  "pw-ts-sms-check-code-button": "Проверить код",
  "pw-ts-email-check-code-button": "Проверить код",
  "pw-ts-enable-google-authentication": "Включить",
  "pw-ts-enable-sms-authentication": "Включить",
  "pw-ts-enable-email-authentication": "Включить",
  "pw-ts-disable-google-auth-button": "Отключить",
  "pw-ts-disable-sms-auth-button": "Отключить",
  "pw-ts-disable-email-auth-button": "Отключить",

  "pw-ts-code-invalid-error": "Код неверен или устарел.",
  "pw-ts-request-failed": "Не удалось выполнить запрос. Попробуйте ещё раз.",
  "pw-ts-code-change-type-error": "Что-то пошло не так. Проверьте, как сейчас защищён ваш аккаунт.",

  "tfa-enable-google-download-app-page-step": "Приложение",
  "tfa-enable-google-download-app-page-desc":
    "Приложение-аутентификатор на телефоне создаёт коды даже без интернета. Установите его или продолжайте, если оно уже есть.",
  "tfa-enable-google-scan-qr-page-step": "Ключ",
  "tfa-enable-google-scan-qr-page-desc":
    "Отсканируйте это изображение в приложении или скопируйте в него ключ, указанный ниже. При каждом открытии этой страницы создаётся новый ключ, и действует только последний.",
  "pw-ts-enable-google-qr-note-text":
    "Запишите ключ и храните его в надёжном месте: с ним вы восстановите коды, если потеряете телефон.",
  "tfa-enable-google-complete-page-step": "Включить",
  "tfa-enable-google-complete-page-desc": "Введите код, который приложение сейчас показывает для вашего аккаунта.",

  "tfa-enable-sms-enter-phone-page-step": "Телефон",
  "tfa-enable-sms-enter-phone-page-desc": "Мы будем присылать коды подтверждения на этот номер.",
  "tfa-enable-sms-enter-phone-page-note": "Если это не ваш номер, сначала измените его в своём аккаунте.",
  "tfa-enable-sms-enter-code-page-step": "Код",
  "tfa-enable-sms-enter-code-page-desc": "Введите код, отправленный на телефон.",
  "tfa-enable-sms-enter-code-page-note": "Код не пришёл? Это может занять минуту.",
  "tfa-enable-sms-complete-page-step": "Включить",
  "tfa-enable-sms-complete-page-desc": "Всё готово. Включите защиту, и ваш аккаунт будет защищён не только паролем.",

  "tfa-enable-email-enter-address-page-step": "Эл. почта",
  "tfa-enable-email-enter-address-page-desc": "Мы будем присылать коды подтверждения на этот адрес.",
  "tfa-enable-email-enter-address-page-note": "Если это не ваш адрес, сначала измените его в своём аккаунте.",
  "tfa-enable-email-enter-code-page-step": "Код",
  "tfa-enable-email-enter-code-page-desc": "Введите код из письма, которое мы вам отправили.",
  "tfa-enable-email-enter-code-page-note": "Письмо не пришло? Проверьте и папку «Спам».",
  "tfa-enable-email-complete-page-step": "Включить",
  "tfa-enable-email-complete-page-desc": "Всё готово. Включите защиту, и ваш аккаунт будет защищён не только паролем.",

  "tfa-disable-google-complete-page-desc":
    "Введите код, который сейчас показывает приложение-аутентификатор. После этого ваш аккаунт будет защищён только паролем.",
  "tfa-disable-sms-enter-phone-page-desc": "Чтобы убедиться, что это вы, мы вышлем код на этот номер.",
  "tfa-disable-sms-complete-page-desc":
    "Введите код, отправленный на телефон. После этого ваш аккаунт будет защищён только паролем.",
  "tfa-disable-sms-complete-page-note": "Код не пришёл? Это может занять минуту.",
  "tfa-disable-email-enter-address-page-desc": "Чтобы убедиться, что это вы, мы вышлем код на этот адрес.",
  "tfa-disable-email-complete-page-desc":
    "Введите код из письма, которое мы вам отправили. После этого ваш аккаунт будет защищён только паролем.",
  "tfa-disable-email-complete-page-note": "Письмо не пришло? Проверьте и папку «Спам».",
} satisfies TextTable;

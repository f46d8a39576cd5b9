/*
 * Holds the widget's Russian texts; the state field is labelled as a region, and the failure text
 * is a whole phrase, not a short title.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Изменить адрес",
  "pw-ca-field-phoneNumber": "Номер телефона",
  "pw-ca-field-firstName": "Имя",
  "pw-ca-field-familyName": "Фамилия",
  "pw-ca-field-address": "Адрес",
  "pw-ca-field-city": "Город",
  "pw-ca-field-state": "Регион",
  "pw-ca-field-zipCode": "Почтовый индекс",
  "pw-ca-field-countryId": "Страна",
  "pw-ca-save": "Сохранить",
  "pw-ca-cancel": "Отмена",
  "pw-ca-request-failed": "Не удалось выполнить запрос",
} satisfies TextTable;

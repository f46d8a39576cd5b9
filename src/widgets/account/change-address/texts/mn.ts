/*
 * Holds the widget's Mongolian texts in Cyrillic; the state field names both the Mongolian kind of
 * province and the kind found abroad.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Хаяг солих",
  "pw-ca-field-phoneNumber": "Утасны дугаар",
  "pw-ca-field-firstName": "Нэр",
  "pw-ca-field-familyName": "Овог",
  "pw-ca-field-address": "Хаяг",
  "pw-ca-field-city": "Хот",
  "pw-ca-field-state": "Аймаг/муж",
  "pw-ca-field-zipCode": "Шуудангийн код",
  "pw-ca-field-countryId": "Улс",
  "pw-ca-save": "Хадгалах",
  "pw-ca-cancel": "Цуцлах",
  "pw-ca-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй",
} satisfies TextTable;

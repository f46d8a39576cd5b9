/*
 * Holds the widget's Persian texts, which are written from right to left; the state field is
 * labelled with the word for a province.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "تغییر آدرس",
  "pw-ca-field-phoneNumber": "شماره تلفن",
  "pw-ca-field-firstName": "نام",
  "pw-ca-field-familyName": "نام خانوادگی",
  "pw-ca-field-address": "آدرس",
  "pw-ca-field-city": "شهر",
  "pw-ca-field-state": "استان",
  "pw-ca-field-zipCode": "کد پستی",
  "pw-ca-field-countryId": "کشور",
  "pw-ca-save": "ذخیره",
  "pw-ca-cancel": "لغو",
  "pw-ca-request-failed": "درخواست انجام نشد",
} satisfies TextTable;

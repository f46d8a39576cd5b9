/*
 * Holds the widget's Uzbek texts in Latin script; the apostrophe in words such as "So'rov" is part
 * of the spelling, not a quotation mark.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Manzilni o'zgartirish",
  "pw-ca-field-phoneNumber": "Telefon raqami",
  "pw-ca-field-firstName": "Ism",
  "pw-ca-field-familyName": "Familiya",
  "pw-ca-field-address": "Manzil",
  "pw-ca-field-city": "Shahar",
  "pw-ca-field-state": "Viloyat",
  "pw-ca-field-zipCode": "Pochta indeksi",
  "pw-ca-field-countryId": "Davlat",
  "pw-ca-save": "Saqlash",
  "pw-ca-cancel": "Bekor qilish",
  "pw-ca-request-failed": "So'rov bajarilmadi",
} satisfies TextTable;

/*
 * Holds the widget's Azerbaijani texts; the end of each field key is a field name from
 * AddressFields, so the two must be renamed together.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Ünvanı dəyiş",
  "pw-ca-field-phoneNumber": "Telefon nömrəsi",
  "pw-ca-field-firstName": "Ad",
  "pw-ca-field-familyName": "Soyad",
  "pw-ca-field-address": "Ünvan",
  "pw-ca-field-city": "Şəhər",
  "pw-ca-field-state": "Region",
  "pw-ca-field-zipCode": "Poçt indeksi",
  "pw-ca-field-countryId": "Ölkə",
  "pw-ca-save": "Yadda saxla",
  "pw-ca-cancel": "Ləğv et",
  "pw-ca-request-failed": "Sorğu yerinə yetirilmədi",
} satisfies TextTable;

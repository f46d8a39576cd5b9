/*
 * Holds the widget's Turkish texts; the state field names both a province and a state, and the
 * dotted capital "İ" must be kept.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Adresi değiştir",
  "pw-ca-field-phoneNumber": "Telefon numarası",
  "pw-ca-field-firstName": "Ad",
  "pw-ca-field-familyName": "Soyad",
  "pw-ca-field-address": "Adres",
  "pw-ca-field-city": "Şehir",
  "pw-ca-field-state": "İl/eyalet",
  "pw-ca-field-zipCode": "Posta kodu",
  "pw-ca-field-countryId": "Ülke",
  "pw-ca-save": "Kaydet",
  "pw-ca-cancel": "İptal",
  "pw-ca-request-failed": "İşlem tamamlanamadı",
} satisfies TextTable;

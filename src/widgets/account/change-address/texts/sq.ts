/*
 * Holds the widget's Albanian texts; "Shteti", literally "the state", labels the country, while
 * the state field is labelled with the word for a county.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Ndrysho adresën",
  "pw-ca-field-phoneNumber": "Numri i telefonit",
  "pw-ca-field-firstName": "Emri",
  "pw-ca-field-familyName": "Mbiemri",
  "pw-ca-field-address": "Adresa",
  "pw-ca-field-city": "Qyteti",
  "pw-ca-field-state": "Qarku",
  "pw-ca-field-zipCode": "Kodi postar",
  "pw-ca-field-countryId": "Shteti",
  "pw-ca-save": "Ruaj",
  "pw-ca-cancel": "Anulo",
  "pw-ca-request-failed": "Kërkesa dështoi",
} satisfies TextTable;

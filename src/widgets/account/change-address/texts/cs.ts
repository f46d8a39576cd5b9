/*
 * Holds the widget's Czech texts; the state field is labelled with the word for a region, and the
 * postal code with its usual abbreviation.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Změnit adresu",
  "pw-ca-field-phoneNumber": "Telefonní číslo",
  "pw-ca-field-firstName": "Jméno",
  "pw-ca-field-familyName": "Příjmení",
  "pw-ca-field-address": "Adresa",
  "pw-ca-field-city": "Město",
  "pw-ca-field-state": "Kraj",
  "pw-ca-field-zipCode": "PSČ",
  "pw-ca-field-countryId": "Země",
  "pw-ca-save": "Uložit",
  "pw-ca-cancel": "Zrušit",
  "pw-ca-request-failed": "Požadavek se nezdařil",
} satisfies TextTable;

/*
 * Holds the widget's Italian texts; the state field is labelled as a province, and the postal code
 * by its usual abbreviation, "CAP".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Cambia indirizzo",
  "pw-ca-field-phoneNumber": "Numero di telefono",
  "pw-ca-field-firstName": "Nome",
  "pw-ca-field-familyName": "Cognome",
  "pw-ca-field-address": "Indirizzo",
  "pw-ca-field-city": "Città",
  "pw-ca-field-state": "Provincia",
  "pw-ca-field-zipCode": "CAP",
  "pw-ca-field-countryId": "Paese",
  "pw-ca-save": "Salva",
  "pw-ca-cancel": "Annulla",
  "pw-ca-request-failed": "Richiesta non riuscita",
} satisfies TextTable;

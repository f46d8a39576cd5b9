/*
 * Holds the widget's Croatian texts; the country's label can also mean a state, while the state
 * field itself is labelled as a region.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Promjena adrese",
  "pw-ca-field-phoneNumber": "Telefonski broj",
  "pw-ca-field-firstName": "Ime",
  "pw-ca-field-familyName": "Prezime",
  "pw-ca-field-address": "Adresa",
  "pw-ca-field-city": "Grad",
  "pw-ca-field-state": "Regija",
  "pw-ca-field-zipCode": "Poštanski broj",
  "pw-ca-field-countryId": "Država",
  "pw-ca-save": "Spremi",
  "pw-ca-cancel": "Odustani",
  "pw-ca-request-failed": "Zahtjev nije uspio",
} satisfies TextTable;

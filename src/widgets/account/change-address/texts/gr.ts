/*
 * Holds the widget's Greek texts under the file name "gr", not the language code "el"; the label
 * for the postal code is abbreviated.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Αλλαγή διεύθυνσης",
  "pw-ca-field-phoneNumber": "Τηλέφωνο",
  "pw-ca-field-firstName": "Όνομα",
  "pw-ca-field-familyName": "Επώνυμο",
  "pw-ca-field-address": "Διεύθυνση",
  "pw-ca-field-city": "Πόλη",
  "pw-ca-field-state": "Νομός",
  "pw-ca-field-zipCode": "Ταχ. κώδικας",
  "pw-ca-field-countryId": "Χώρα",
  "pw-ca-save": "Αποθήκευση",
  "pw-ca-cancel": "Ακύρωση",
  "pw-ca-request-failed": "Το αίτημα απέτυχε",
} satisfies TextTable;

/*
 * Holds the widget's English texts, including the required mark, which stands between spaces, and
 * the label format, where {0} is the place for the label: "City" gives "City:".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Change Address",
  "pw-ca-field-label-format": "{0}:",
  "pw-ca-field-phoneNumber": "Phone Number",
  "pw-ca-field-firstName": "First Name",
  "pw-ca-field-familyName": "Last Name",
  "pw-ca-field-address": "Address",
  "pw-ca-field-city": "City",
  "pw-ca-field-state": "State",
  "pw-ca-field-zipCode": "Zip/Post Code",
  "pw-ca-field-countryId": "Country",
  "pw-ca-field-required": " * ",
  "pw-ca-save": "Save",
  "pw-ca-cancel": "Cancel",
  "pw-ca-request-failed": "Request Failed",
} satisfies TextTable;

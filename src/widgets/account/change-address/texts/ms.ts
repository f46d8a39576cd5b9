/*
 * Holds the widget's Malay texts; "Negeri" labels the state and "Negara" the country, two words
 * that are easily mixed up when editing.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Tukar alamat",
  "pw-ca-field-phoneNumber": "Nombor telefon",
  "pw-ca-field-firstName": "Nama pertama",
  "pw-ca-field-familyName": "Nama keluarga",
  "pw-ca-field-address": "Alamat",
  "pw-ca-field-city": "Bandar",
  "pw-ca-field-state": "Negeri",
  "pw-ca-field-zipCode": "Poskod",
  "pw-ca-field-countryId": "Negara",
  "pw-ca-save": "Simpan",
  "pw-ca-cancel": "Batal",
  "pw-ca-request-failed": "Permintaan gagal",
} satisfies TextTable;

/*
 * Holds the widget's Hebrew texts, written from right to left; the country's label can also mean
 * "state", so the state field says "district".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "שינוי כתובת",
  "pw-ca-field-phoneNumber": "מספר טלפון",
  "pw-ca-field-firstName": "שם פרטי",
  "pw-ca-field-familyName": "שם משפחה",
  "pw-ca-field-address": "כתובת",
  "pw-ca-field-city": "עיר",
  "pw-ca-field-state": "מחוז",
  "pw-ca-field-zipCode": "מיקוד",
  "pw-ca-field-countryId": "מדינה",
  "pw-ca-save": "שמירה",
  "pw-ca-cancel": "ביטול",
  "pw-ca-request-failed": "הבקשה נכשלה",
} satisfies TextTable;

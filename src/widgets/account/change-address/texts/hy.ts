/*
 * Holds the widget's Armenian texts, with a label format of its own: the Armenian mark ՝ follows
 * the label in place of the colon used in English.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "Փոխել հասցեն",
  "pw-ca-field-label-format": "{0}՝",
  "pw-ca-field-phoneNumber": "Հեռախոսահամար",
  "pw-ca-field-firstName": "Անուն",
  "pw-ca-field-familyName": "Ազգանուն",
  "pw-ca-field-address": "Հասցե",
  "pw-ca-field-city": "Քաղաք",
  "pw-ca-field-state": "Մարզ",
  "pw-ca-field-zipCode": "Փոստային ինդեքս",
  "pw-ca-field-countryId": "Երկիր",
  "pw-ca-save": "Պահպանել",
  "pw-ca-cancel": "Չեղարկել",
  "pw-ca-request-failed": "Հարցումը չհաջողվեց",
} satisfies TextTable;

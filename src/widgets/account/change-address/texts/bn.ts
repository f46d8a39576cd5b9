/*
 * Holds the widget's Bengali texts; the label for the state field reads "state or region", so that
 * it also suits countries that have no states.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-ca-title": "ঠিকানা পরিবর্তন",
  "pw-ca-field-phoneNumber": "ফোন নম্বর",
  "pw-ca-field-firstName": "নামের প্রথম অংশ",
  "pw-ca-field-familyName": "পদবি",
  "pw-ca-field-address": "ঠিকানা",
  "pw-ca-field-city": "শহর",
  "pw-ca-field-state": "রাজ্য বা অঞ্চল",
  "pw-ca-field-zipCode": "পোস্ট কোড",
  "pw-ca-field-countryId": "দেশ",
  "pw-ca-save": "সংরক্ষণ করুন",
  "pw-ca-cancel": "বাতিল করুন",
  "pw-ca-request-failed": "অনুরোধটি সম্পন্ন করা যায়নি",
} satisfies TextTable;

/*
 * Bengali wording for the change-avatar screen: captions, button labels and the messages about
 * uploading and deleting, each under a fixed key.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The 48 hours of the approval message are written in Bengali digits inside the sentence, so a
 * search for "48" does not find them when the period changes.
 */
export default {
  "pw-change-avatar-title": "অবতার পরিবর্তন",
  "pw-change-avatar-predefined-page": "তৈরি অবতার",
  "pw-change-avatar-customize-page": "নিজের ছবি",
  "pw-change-avatar-my-avatars-page": "আমার অবতার",
  "pw-change-avatar-select": "বেছে নিন",
  "pw-change-avatar-apply": "প্রয়োগ করুন",
  "pw-change-avatar-rotate-left": "বামে ঘোরান",
  "pw-change-avatar-rotate-right": "ডানে ঘোরান",
  "pw-change-avatar-remove": "মুছুন",
  "pw-change-avatar-close": "বন্ধ করুন",
  "pw-change-avatar-need-approve": "আপনি প্রোফাইল ছবি পরিবর্তনের অনুরোধ করেছেন। গ্রাহক সহায়তা ৪৮ ঘণ্টার মধ্যে অনুরোধটি দেখবে।",
  "pw-change-avatar-request-failed": "অনুরোধটি সম্পন্ন করা যায়নি",
  "pw-change-avatar-confirm-remove": "আপনি কি সত্যিই অবতারটি মুছে ফেলতে চান?",
} satisfies TextTable;

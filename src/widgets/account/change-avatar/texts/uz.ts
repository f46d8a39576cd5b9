/*
 * Uzbek wording for the change-avatar screen in the Latin script, where an apostrophe after "o"
 * makes a separate letter.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Words such as "Qo'llash" and "so'rov" lose a letter if the apostrophe is stripped, and the
 * double quotes around the strings let it stand unescaped.
 */
export default {
  "pw-change-avatar-title": "Avatarni almashtirish",
  "pw-change-avatar-predefined-page": "Tayyor",
  "pw-change-avatar-customize-page": "O'z rasmim",
  "pw-change-avatar-my-avatars-page": "Avatarlarim",
  "pw-change-avatar-select": "Tanlash",
  "pw-change-avatar-apply": "Qo'llash",
  "pw-change-avatar-rotate-left": "Chapga burish",
  "pw-change-avatar-rotate-right": "O'ngga burish",
  "pw-change-avatar-remove": "O'chirish",
  "pw-change-avatar-close": "Yopish",
  "pw-change-avatar-need-approve":
    "Siz profil rasmini almashtirish uchun so'rov yubordingiz. Mijozlarni qo'llab-quvvatlash xizmati uni 48 soat ichida ko'rib chiqadi.",
  "pw-change-avatar-request-failed": "So'rov bajarilmadi",
  "pw-change-avatar-confirm-remove": "Avatarni o'chirishni xohlaysizmi?",
} satisfies TextTable;

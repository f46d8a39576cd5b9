/*
 * Uzbek wording in Latin script for the two referral lists, given as fixed strings for the filter
 * switch, the columns, the statuses, the input placeholders and the resend messages.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The apostrophe is part of the spelling in words such as "Do'st" and "Qo'shilgan", and the double
 * quotes around the values spare it an escape. "Taklif qilingan" and "Qo'shilgan" each appear
 * twice, once as a date header and once as a status, so a change to one leaves the other as it
 * was.
 */
export default {
  "w-ref-toggle-filter-open-text": "Filtrlarni ko'rsatish",
  "w-ref-toggle-filter-close-text": "Filtrlarni yashirish",
  "w-ref-nothing-found": "Hech narsa topilmadi",

  // Invited friends
  "name-header-text": "Ism",
  "email-header-text": "E-pochta",
  "nickname-header-text": "Taxallus",
  "referralRegisteredDate-header-text": "Qo'shilgan",
  "inviteCreatedDate-header-text": "Taklif qilingan",
  "status-header-text": "Holati",
  "action-header-text": "Amallar",
  "st-all": "Barchasi",
  "st-invited": "Taklif qilingan",
  "st-registered": "Qo'shilgan",
  "st-declined": "Rad etgan",
  "invitedUsersFilter-placeholder": "Holati",
  "invitedPlayersSearchValue-placeholder": "Ism yoki e-pochta",
  "invitedPlayersDateStartValue-placeholder": "Boshlanishi",
  "invitedPlayersDateEndValue-placeholder": "Tugashi",
  "button-resend-invite": "Qayta yuborish",
  "w-ref-resend-invite-request-success": "Taklifingiz qayta yuborildi.",
  "w-ref-resend-invite-request-failed": "Taklif qayta yuborilmadi. Keyinroq urinib ko'ring.",
  "w-error-referral-invited-players": "Taklif",

  // Payouts
  "id-header-text": "№",
  "date-header-text": "Sana",
  "type-header-text": "Turi",
  "money-type-header-text": "Valyuta",
  "referral-header-text": "Do'st",
  "revenue-percent-header-text": "Ulush",
  "amount-header-text": "Summa",
  "payoutsSort-placeholder": "Saralash",
  "payoutsDateStartValue-placeholder": "Boshlanishi",
  "payoutsDateEndValue-placeholder": "Tugashi",
} satisfies TextTable;

/*
 * Malay wording for the referral lists, grouped into texts common to both, texts for the invited
 * friends and texts for the payouts, though all of them end up in a single flat object.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The date columns say "Tarikh sertai" and "Tarikh jemputan" in full, so they can't be mistaken
 * for the statuses "Telah sertai" and "Dijemput". "Isih ikut" means sort by and leads on to a
 * choice, so it is no complete phrase alone. "Status" serves as both column header and filter
 * placeholder, under two keys.
 */
export default {
  "w-ref-toggle-filter-open-text": "Tunjukkan penapis",
  "w-ref-toggle-filter-close-text": "Sembunyikan penapis",
  "w-ref-nothing-found": "Tiada hasil ditemui",

  // Invited friends
  "name-header-text": "Nama",
  "email-header-text": "E-mel",
  "nickname-header-text": "Nama samaran",
  "referralRegisteredDate-header-text": "Tarikh sertai",
  "inviteCreatedDate-header-text": "Tarikh jemputan",
  "status-header-text": "Status",
  "action-header-text": "Tindakan",
  "st-all": "Semua",
  "st-invited": "Dijemput",
  "st-registered": "Telah sertai",
  "st-declined": "Ditolak",
  "invitedUsersFilter-placeholder": "Status",
  "invitedPlayersSearchValue-placeholder": "Nama atau e-mel",
  "invitedPlayersDateStartValue-placeholder": "Dari",
  "invitedPlayersDateEndValue-placeholder": "Hingga",
  "button-resend-invite": "Hantar semula",
  "w-ref-resend-invite-request-success": "Jemputan anda telah dihantar semula.",
  "w-ref-resend-invite-request-failed": "Jemputan tidak dapat dihantar semula. Sila cuba lagi kemudian.",
  "w-error-referral-invited-players": "Jemputan",

  // Payouts
  "id-header-text": "No.",
  "date-header-text": "Tarikh",
  "type-header-text": "Jenis",
  "money-type-header-text": "Mata wang",
  "referral-header-text": "Rakan",
  "revenue-percent-header-text": "Bahagian",
  "amount-header-text": "Jumlah",
  "payoutsSort-placeholder": "Isih ikut",
  "payoutsDateStartValue-placeholder": "Dari",
  "payoutsDateEndValue-placeholder": "Hingga",
} satisfies TextTable;

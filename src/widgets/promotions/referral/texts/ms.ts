/*
 * Holds the Malay texts of the referral widget, for its pages, campaign links, form and request
 * messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The w-ref-toggle-programs keys are named after the state of the list, the values after the next
 * step: while it is closed the text offers to show the campaigns. A translator going by the key
 * alone would get them the wrong way round.
 */
export default {
  "invite-players-title": "Jemput rakan",
  "invited-players-title": "Jemputan",
  "payouts-title": "Bayaran",
  "w-ref-no-campaign-message": "Belum ada kempen untuk anda. Anda boleh mendapatkannya di sini:",
  "w-ref-fb-share": "Kongsi di Facebook",
  "w-ref-wa-share": "Kongsi di WhatsApp",
  "button-generation-link": "Dapatkan pautan",
  "w-ref-toggle-programs-close-text": "Tunjukkan kempen",
  "w-ref-toggle-programs-open-text": "Sembunyikan kempen",
  "nick-label": "Nama samaran",
  "nick-placeholder": "Nama samaran rakan anda",
  "email-label": "E-mel",
  "email-placeholder": "E-mel rakan anda",
  "promoId-label": "Kempen",
  "promoId-placeholder": "Pilih kempen",
  "form-invite-button-text": "Jemput",
  "w-ref-invite-request-success": "Jemputan anda telah dihantar.",
  "w-ref-invite-request-failed": "Jemputan tidak dapat dihantar. Sila cuba lagi kemudian.",
  "w-ref-generate-code-request-failed": "Pautan tidak dapat dicipta. Sila cuba lagi kemudian.",
  "w-ref-campaigns-request-failed": "Kempen tidak dapat dimuatkan. Sila cuba lagi kemudian.",
} satisfies TextTable;

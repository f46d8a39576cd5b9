/*
 * Holds the Mongolian texts of the referral widget, in Cyrillic letters, with the site names left
 * in Latin ones.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * None of these texts has a place for a value to be filled in, so each is shown as it stands. The
 * case ending after Facebook and WhatsApp is set off by a hyphen.
 */
export default {
  "invite-players-title": "Найзаа урих",
  "invited-players-title": "Урилга",
  "payouts-title": "Олголт",
  "w-ref-no-campaign-message": "Танд зориулсан аян одоогоор алга. Эндээс авах боломжтой:",
  "w-ref-fb-share": "Facebook-т хуваалцах",
  "w-ref-wa-share": "WhatsApp-т хуваалцах",
  "button-generation-link": "Холбоос авах",
  "w-ref-toggle-programs-close-text": "Аяныг харуулах",
  "w-ref-toggle-programs-open-text": "Аяныг нуух",
  "nick-label": "Хоч",
  "nick-placeholder": "Найзын тань хоч",
  "email-label": "И-мэйл",
  "email-placeholder": "Найзын тань и-мэйл",
  "promoId-label": "Аян",
  "promoId-placeholder": "Аян сонгох",
  "form-invite-button-text": "Урих",
  "w-ref-invite-request-success": "Таны урилгыг илгээлээ.",
  "w-ref-invite-request-failed": "Урилгыг илгээж чадсангүй. Дараа дахин оролдоно уу.",
  "w-ref-generate-code-request-failed": "Холбоос үүсгэж чадсангүй. Дараа дахин оролдоно уу.",
  "w-ref-campaigns-request-failed": "Аяны мэдээллийг ачаалж чадсангүй. Дараа дахин оролдоно уу.",
} satisfies TextTable;

/*
 * Uzbek texts of the referral widget in Latin script, under the same keys as the tables of the
 * other languages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The two toggle texts look swapped but are not: the key with "close" offers to show the
 * campaigns, the one with "open" to hide them. The text says what a press will do. Apostrophes
 * belong to the spelling, so the strings stand in double quotes.
 */
export default {
  "invite-players-title": "Do'st taklif qilish",
  "invited-players-title": "Takliflar",
  "payouts-title": "To'lovlar",
  "w-ref-no-campaign-message": "Siz uchun hali kampaniya yo'q. Uni bu yerda olishingiz mumkin:",
  "w-ref-fb-share": "Facebookda ulashish",
  "w-ref-wa-share": "WhatsAppda ulashish",
  "button-generation-link": "Havola olish",
  "w-ref-toggle-programs-close-text": "Kampaniyalarni ko'rsatish",
  "w-ref-toggle-programs-open-text": "Kampaniyalarni yashirish",
  "nick-label": "Taxallus",
  "nick-placeholder": "Do'stingizning taxallusi",
  "email-label": "E-pochta",
  "email-placeholder": "Do'stingizning e-pochtasi",
  "promoId-label": "Kampaniya",
  "promoId-placeholder": "Kampaniyani tanlang",
  "form-invite-button-text": "Taklif qilish",
  "w-ref-invite-request-success": "Taklifingiz yuborildi.",
  "w-ref-invite-request-failed": "Taklif yuborilmadi. Keyinroq qayta urinib ko'ring.",
  "w-ref-generate-code-request-failed": "Havola yaratilmadi. Keyinroq qayta urinib ko'ring.",
  "w-ref-campaigns-request-failed": "Kampaniyalar yuklanmadi. Keyinroq qayta urinib ko'ring.",
} satisfies TextTable;

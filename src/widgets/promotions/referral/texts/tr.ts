/*
 * Turkish texts of the referral widget, a plain table from text key to the words the player sees.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The keys must stay as they are, since code looks texts up by them: the view makes a tab's key
 * from its page name and "-title". `satisfies` checks the table against TextTable yet keeps its
 * own keys in the type.
 */
export default {
  "invite-players-title": "Arkadaş davet et",
  "invited-players-title": "Davetler",
  "payouts-title": "Ödemeler",
  "w-ref-no-campaign-message": "Sizin için henüz bir kampanya yok. Buradan alabilirsiniz:",
  "w-ref-fb-share": "Facebook'ta paylaş",
  "w-ref-wa-share": "WhatsApp'ta paylaş",
  "button-generation-link": "Bağlantı al",
  "w-ref-toggle-programs-close-text": "Kampanyaları göster",
  "w-ref-toggle-programs-open-text": "Kampanyaları gizle",
  "nick-label": "Takma ad",
  "nick-placeholder": "Arkadaşınızın takma adı",
  "email-label": "E-posta",
  "email-placeholder": "Arkadaşınızın e-postası",
  "promoId-label": "Kampanya",
  "promoId-placeholder": "Kampanya seçin",
  "form-invite-button-text": "Davet et",
  "w-ref-invite-request-success": "Davetiniz gönderildi.",
  "w-ref-invite-request-failed": "Davet gönderilemedi. Lütfen daha sonra tekrar deneyin.",
  "w-ref-generate-code-request-failed": "Bağlantı oluşturulamadı. Lütfen daha sonra tekrar deneyin.",
  "w-ref-campaigns-request-failed": "Kampanyalar yüklenemedi. Lütfen daha sonra tekrar deneyin.",
} satisfies TextTable;

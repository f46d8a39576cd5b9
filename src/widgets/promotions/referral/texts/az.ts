/*
 * Holds the Azerbaijani texts of the referral widget, from page titles and form labels to share
 * buttons and the messages after a request.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The keys are what the code looks up, so only the values may be translated. The share keys are
 * put together from a site's short name: fb gives w-ref-fb-share, and a renamed key would no
 * longer be found.
 */
export default {
  "invite-players-title": "Dost dəvət et",
  "invited-players-title": "Dəvətlər",
  "payouts-title": "Ödənişlər",
  "w-ref-no-campaign-message": "Sizin üçün hələ kampaniya yoxdur. Buradan əldə edə bilərsiniz:",
  "w-ref-fb-share": "Facebook-da paylaş",
  "w-ref-wa-share": "WhatsApp-da paylaş",
  "button-generation-link": "Link al",
  "w-ref-toggle-programs-close-text": "Kampaniyaları göstər",
  "w-ref-toggle-programs-open-text": "Kampaniyaları gizlət",
  "nick-label": "Ləqəb",
  "nick-placeholder": "Dostunuzun ləqəbi",
  "email-label": "E-poçt",
  "email-placeholder": "Dostunuzun e-poçtu",
  "promoId-label": "Kampaniya",
  "promoId-placeholder": "Kampaniya seçin",
  "form-invite-button-text": "Dəvət et",
  "w-ref-invite-request-success": "Dəvətiniz göndərildi.",
  "w-ref-invite-request-failed": "Dəvəti göndərmək mümkün olmadı. Daha sonra yenidən cəhd edin.",
  "w-ref-generate-code-request-failed": "Link yaratmaq mümkün olmadı. Daha sonra yenidən cəhd edin.",
  "w-ref-campaigns-request-failed": "Kampaniyaları yükləmək mümkün olmadı. Daha sonra yenidən cəhd edin.",
} satisfies TextTable;

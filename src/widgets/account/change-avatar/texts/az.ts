/*
 * Azerbaijani wording for the change-avatar screen, as one flat table from text key to the string
 * that the player sees.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Keys are looked up by their exact spelling, so only the right-hand side may be translated.
 * Capitals need Azerbaijani rules, where "i" becomes "İ" and "ı" becomes "I".
 */
export default {
  "pw-change-avatar-title": "Avatarı dəyiş",
  "pw-change-avatar-predefined-page": "Hazır",
  "pw-change-avatar-customize-page": "Öz şəklim",
  "pw-change-avatar-my-avatars-page": "Avatarlarım",
  "pw-change-avatar-select": "Seç",
  "pw-change-avatar-apply": "Tətbiq et",
  "pw-change-avatar-rotate-left": "Sola döndər",
  "pw-change-avatar-rotate-right": "Sağa döndər",
  "pw-change-avatar-remove": "Sil",
  "pw-change-avatar-close": "Bağla",
  "pw-change-avatar-need-approve":
    "Profil şəklini dəyişmək üçün sorğu göndərdiniz. Dəstək xidməti sorğuya 48 saat ərzində baxacaq.",
  "pw-change-avatar-request-failed": "Sorğu yerinə yetirilmədi",
  "pw-change-avatar-confirm-remove": "Avatarı silmək istədiyinizə əminsiniz?",
} satisfies TextTable;

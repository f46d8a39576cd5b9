/*
 * Turkish wording for the change-avatar screen, with short commands on the buttons and the polite
 * form in the messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Dotted and dotless "i" are different letters: "Avatarı değiştir" becomes "AVATARI DEĞİŞTİR" only
 * under Turkish case rules, while plain `toUpperCase()` gives "I" for both.
 */
export default {
  "pw-change-avatar-title": "Avatarı değiştir",
  "pw-change-avatar-predefined-page": "Hazır",
  "pw-change-avatar-customize-page": "Özelleştir",
  "pw-change-avatar-my-avatars-page": "Avatarlarım",
  "pw-change-avatar-select": "Seç",
  "pw-change-avatar-apply": "Uygula",
  "pw-change-avatar-rotate-left": "Sola döndür",
  "pw-change-avatar-rotate-right": "Sağa döndür",
  "pw-change-avatar-remove": "Sil",
  "pw-change-avatar-close": "Kapat",
  "pw-change-avatar-need-approve":
    "Profil resminizi değiştirmek için istekte bulundunuz. Müşteri hizmetleri isteğinizi 48 saat içinde değerlendirecek.",
  "pw-change-avatar-request-failed": "İşlem tamamlanamadı",
  "pw-change-avatar-confirm-remove": "Avatarı silmek istediğinizden emin misiniz?",
} satisfies TextTable;

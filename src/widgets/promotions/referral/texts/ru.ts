/*
 * Holds the Russian texts of the referral widget, for its pages, campaigns, form and request
 * messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The word for e-mail is shortened in both label and placeholder, and the two should be changed
 * together. A label names the field in its errors as well, so it has to read well inside quotation
 * marks, not only beside the field.
 */
export default {
  "invite-players-title": "Пригласить друзей",
  "invited-players-title": "Приглашения",
  "payouts-title": "Выплаты",
  "w-ref-no-campaign-message": "Для вас пока нет кампаний. Получить кампанию можно здесь:",
  "w-ref-fb-share": "Поделиться в Facebook",
  "w-ref-wa-share": "Поделиться в WhatsApp",
  "button-generation-link": "Получить ссылку",
  "w-ref-toggle-programs-close-text": "Показать кампании",
  "w-ref-toggle-programs-open-text": "Скрыть кампании",
  "nick-label": "Никнейм",
  "nick-placeholder": "Никнейм друга",
  "email-label": "Эл. почта",
  "email-placeholder": "Эл. почта друга",
  "promoId-label": "Кампания",
  "promoId-placeholder": "Выберите кампанию",
  "form-invite-button-text": "Пригласить",
  "w-ref-invite-request-success": "Приглашение отправлено.",
  "w-ref-invite-request-failed": "Не удалось отправить приглашение. Попробуйте позже.",
  "w-ref-generate-code-request-failed": "Не удалось создать ссылку. Попробуйте позже.",
  "w-ref-campaigns-request-failed": "Не удалось загрузить кампании. Попробуйте позже.",
} satisfies TextTable;

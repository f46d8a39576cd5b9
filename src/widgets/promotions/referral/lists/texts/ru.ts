/*
 * Russian wording for the referral lists, a table of finished strings that covers what the invited
 * friends and payouts lists show, including the answer to a repeated invitation.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * "Отправлено", "Принято" and "Отклонено" are neuter to agree with "приглашение", so a different
 * noun would call for different endings. The range labels "Дата с" and "Дата по" are a pair, and
 * "по" reads as including the last day. "Эл. почта" is shortened in the header and in the search
 * placeholder alike.
 */
export default {
  "w-ref-toggle-filter-open-text": "Показать фильтры",
  "w-ref-toggle-filter-close-text": "Скрыть фильтры",
  "w-ref-nothing-found": "Ничего не найдено",

  // Invited friends
  "name-header-text": "Имя",
  "email-header-text": "Эл. почта",
  "nickname-header-text": "Никнейм",
  "referralRegisteredDate-header-text": "Регистрация",
  "inviteCreatedDate-header-text": "Приглашение",
  "status-header-text": "Статус",
  "action-header-text": "Действия",
  "st-all": "Все",
  "st-invited": "Отправлено",
  "st-registered": "Принято",
  "st-declined": "Отклонено",
  "invitedUsersFilter-placeholder": "Статус",
  "invitedPlayersSearchValue-placeholder": "Имя или эл. почта",
  "invitedPlayersDateStartValue-placeholder": "Дата с",
  "invitedPlayersDateEndValue-placeholder": "Дата по",
  "button-resend-invite": "Выслать снова",
  "w-ref-resend-invite-request-success": "Приглашение отправлено ещё раз.",
  "w-ref-resend-invite-request-failed": "Не удалось отправить приглашение ещё раз. Попробуйте позже.",
  "w-error-referral-invited-players": "Приглашение",

  // Payouts
  "id-header-text": "№",
  "date-header-text": "Дата",
  "type-header-text": "Тип",
  "money-type-header-text": "Валюта",
  "referral-header-text": "Друг",
  "revenue-percent-header-text": "Доля",
  "amount-header-text": "Сумма",
  "payoutsSort-placeholder": "Сортировка",
  "payoutsDateStartValue-placeholder": "Дата с",
  "payoutsDateEndValue-placeholder": "Дата по",
} satisfies TextTable;

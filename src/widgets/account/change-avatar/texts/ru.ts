/*
 * Russian wording for the change-avatar screen, with infinitives on the buttons and the polite
 * "Вы" in the messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "Свой" is singular and agrees with "аватар", while "Готовые" and "Мои аватары" are plural;
 * another noun for the avatar would change all of these endings.
 */
export default {
  "pw-change-avatar-title": "Изменить аватар",
  "pw-change-avatar-predefined-page": "Готовые",
  "pw-change-avatar-customize-page": "Свой",
  "pw-change-avatar-my-avatars-page": "Мои аватары",
  "pw-change-avatar-select": "Выбрать",
  "pw-change-avatar-apply": "Применить",
  "pw-change-avatar-rotate-left": "Повернуть влево",
  "pw-change-avatar-rotate-right": "Повернуть вправо",
  "pw-change-avatar-remove": "Удалить",
  "pw-change-avatar-close": "Закрыть",
  "pw-change-avatar-need-approve":
    "Вы отправили запрос на изменение изображения профиля. Служба поддержки рассмотрит его в течение 48 часов.",
  "pw-change-avatar-request-failed": "Не удалось выполнить запрос",
  "pw-change-avatar-confirm-remove": "Вы действительно хотите удалить аватар?",
} satisfies TextTable;

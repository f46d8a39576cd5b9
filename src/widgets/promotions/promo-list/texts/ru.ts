/*
 * Russian wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The tab labels are plural adjectives without a noun and must agree with each other. The value
 * for {0} follows "за", so 5 gives "Участвовать за 5".
 */
export default {
  "plt-all": "Все",
  "plt-active": "Активные",
  "plt-completed": "Завершённые",
  "pw-promo-list-details-button": "Подробнее",
  "pw-promo-list-join-button": "Участвовать",
  "pw-promo-list-join-for-button": "Участвовать за {0}",
  "pw-promo-list-search": "Поиск",
  "pw-promo-list-nothing-found": "Ничего не найдено",
  "pw-promo-list-join-confirmation": "Вы уверены?",
  "pw-promo-list-price-changed": "Цена изменилась. Проверьте её и попробуйте ещё раз.",
  "pw-promo-list-join-code-confirmation": "Введите код участия",
  "pw-promo-list-join-code": "Код участия",
  "pw-promo-list-joined-promotions-mode-title": "Поздравляем! Теперь вы можете получить:",
} satisfies TextTable;

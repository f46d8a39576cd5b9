/*
 * Russian wordings for the nickname form, including the notice that the name cannot be changed
 * afterwards.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Изменить никнейм",
  "pw-cdn-display-name-label": "Никнейм",
  "pw-cdn-save": "ОК",
  "pw-cdn-cancel": "Отмена",
  "pw-cdn-request-failed": "Не удалось выполнить запрос",
  "pw-cdn-info": "Введите никнейм. Потом изменить его будет нельзя.",
} satisfies TextTable;

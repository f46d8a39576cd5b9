import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Отдаёте",
  "pw-exchange-to-header": "Получаете",
  "pw-exchange-from-value": "Сумма к обмену",
  "pw-exchange-to-value": "Сумма к получению",
  "pw-exchange-rate": "Курс: {0}",
  "pw-exchange-button": "Обменять",
  "pw-exchange-confirmation-content-text": "Обменять {valueFrom} на {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Обменять",
  "pw-exchange-success": "Обмен выполнен.",
} satisfies TextTable;

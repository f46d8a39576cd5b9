import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Та өгнө",
  "pw-exchange-to-header": "Та авна",
  "pw-exchange-from-value": "Өгөх дүн",
  "pw-exchange-to-value": "Авах дүн",
  "pw-exchange-rate": "Ханш: {0}",
  "pw-exchange-button": "Солих",
  "pw-exchange-confirmation-content-text": "{valueFrom} өгөөд {valueTo} авах уу?",
  "pw-exchange-confirmation-ok-text": "Солих",
  "pw-exchange-success": "Мөнгийг солилоо.",
} satisfies TextTable;

import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Jepni",
  "pw-exchange-to-header": "Merrni",
  "pw-exchange-from-value": "Shuma që jepni",
  "pw-exchange-to-value": "Shuma që merrni",
  "pw-exchange-rate": "Kursi i këmbimit: {0}",
  "pw-exchange-button": "Këmbe",
  "pw-exchange-confirmation-content-text": "Të këmbehen {valueFrom} me {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Këmbe",
  "pw-exchange-success": "Këmbimi u krye.",
} satisfies TextTable;

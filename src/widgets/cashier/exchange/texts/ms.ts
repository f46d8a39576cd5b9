import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Anda beri",
  "pw-exchange-to-header": "Anda terima",
  "pw-exchange-from-value": "Jumlah yang diberi",
  "pw-exchange-to-value": "Jumlah yang diterima",
  "pw-exchange-rate": "Kadar pertukaran: {0}",
  "pw-exchange-button": "Tukar",
  "pw-exchange-confirmation-content-text": "Tukar {valueFrom} kepada {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Tukar",
  "pw-exchange-success": "Wang telah ditukar.",
} satisfies TextTable;

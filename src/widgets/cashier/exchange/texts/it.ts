import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Cede",
  "pw-exchange-to-header": "Riceve",
  "pw-exchange-from-value": "Importo da cambiare",
  "pw-exchange-to-value": "Importo da ricevere",
  "pw-exchange-rate": "Tasso di cambio: {0}",
  "pw-exchange-button": "Cambia",
  "pw-exchange-confirmation-content-text": "Cambiare {valueFrom} in {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Cambia",
  "pw-exchange-success": "Il cambio è stato effettuato.",
} satisfies TextTable;

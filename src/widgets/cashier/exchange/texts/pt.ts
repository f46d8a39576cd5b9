import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Você entrega",
  "pw-exchange-to-header": "Você recebe",
  "pw-exchange-from-value": "Valor a trocar",
  "pw-exchange-to-value": "Valor a receber",
  "pw-exchange-rate": "Taxa de câmbio: {0}",
  "pw-exchange-button": "Trocar",
  "pw-exchange-confirmation-content-text": "Trocar {valueFrom} por {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Trocar",
  "pw-exchange-success": "A troca foi realizada.",
} satisfies TextTable;

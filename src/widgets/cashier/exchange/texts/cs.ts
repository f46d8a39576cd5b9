/*
 * Czech texts of the exchange page. The button and the yes of its question share one word, so a
 * change to one should be made to both.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Dáváte",
  "pw-exchange-to-header": "Dostanete",
  "pw-exchange-from-value": "Částka ke směně",
  "pw-exchange-to-value": "Částka, kterou dostanete",
  "pw-exchange-rate": "Směnný kurz: {0}",
  "pw-exchange-button": "Směnit",
  "pw-exchange-confirmation-content-text": "Směnit {valueFrom} za {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Směnit",
  "pw-exchange-success": "Směna proběhla.",
} satisfies TextTable;

/*
 * Armenian texts of the exchange page. The question mark stands inside the verb, as Armenian
 * writes it, so the sentence ends with a full stop all the same.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Տալիս եք",
  "pw-exchange-to-header": "Ստանում եք",
  "pw-exchange-from-value": "Տրվող գումար",
  "pw-exchange-to-value": "Ստացվող գումար",
  "pw-exchange-rate": "Փոխարժեք՝ {0}",
  "pw-exchange-button": "Փոխանակել",
  "pw-exchange-confirmation-content-text": "Փոխանակե՞լ {valueFrom}՝ {valueTo} ստանալու համար։",
  "pw-exchange-confirmation-ok-text": "Փոխանակել",
  "pw-exchange-success": "Փոխանակումը կատարված է։",
} satisfies TextTable;

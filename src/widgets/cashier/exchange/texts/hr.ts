/*
 * Croatian texts of the exchange page. The rate has a numbered placeholder, while the question
 * names its two amounts, so their order in the sentence is free.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Dajete",
  "pw-exchange-to-header": "Dobivate",
  "pw-exchange-from-value": "Iznos koji dajete",
  "pw-exchange-to-value": "Iznos koji dobivate",
  "pw-exchange-rate": "Tečaj: {0}",
  "pw-exchange-button": "Zamijeni",
  "pw-exchange-confirmation-content-text": "Zamijeniti {valueFrom} za {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Zamijeni",
  "pw-exchange-success": "Zamjena je izvršena.",
} satisfies TextTable;

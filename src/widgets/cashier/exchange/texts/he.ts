/*
 * Hebrew texts of the exchange page, written from right to left. In the question a hyphen joins
 * the preposition to the amount that follows it.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "מטבע המקור",
  "pw-exchange-to-header": "מטבע היעד",
  "pw-exchange-from-value": "סכום להמרה",
  "pw-exchange-to-value": "סכום לקבלה",
  "pw-exchange-rate": "שער המרה: {0}",
  "pw-exchange-button": "המרה",
  "pw-exchange-confirmation-content-text": "להמיר {valueFrom} ל־{valueTo}?",
  "pw-exchange-confirmation-ok-text": "המרה",
  "pw-exchange-success": "ההמרה בוצעה.",
} satisfies TextTable;

/*
 * Greek texts of the exchange page. The semicolon that ends the confirmation is the Greek question
 * mark, so it belongs to the text and has to stay.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Δίνετε",
  "pw-exchange-to-header": "Λαμβάνετε",
  "pw-exchange-from-value": "Ποσό που δίνετε",
  "pw-exchange-to-value": "Ποσό που λαμβάνετε",
  "pw-exchange-rate": "Ισοτιμία: {0}",
  "pw-exchange-button": "Μετατροπή",
  "pw-exchange-confirmation-content-text": "Μετατροπή {valueFrom} σε {valueTo};",
  "pw-exchange-confirmation-ok-text": "Μετατροπή",
  "pw-exchange-success": "Η μετατροπή ολοκληρώθηκε.",
} satisfies TextTable;

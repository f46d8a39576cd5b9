/*
 * Bengali texts of the exchange page. The keys are the same as in the other languages, and the
 * braces mark where the rate and the two amounts go.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "আপনি দেবেন",
  "pw-exchange-to-header": "আপনি পাবেন",
  "pw-exchange-from-value": "দেওয়ার পরিমাণ",
  "pw-exchange-to-value": "পাওয়ার পরিমাণ",
  "pw-exchange-rate": "বিনিময় হার: {0}",
  "pw-exchange-button": "বিনিময় করুন",
  "pw-exchange-confirmation-content-text": "{valueFrom} দিয়ে {valueTo} নেবেন?",
  "pw-exchange-confirmation-ok-text": "বিনিময় করুন",
  "pw-exchange-success": "বিনিময় সম্পন্ন হয়েছে।",
} satisfies TextTable;

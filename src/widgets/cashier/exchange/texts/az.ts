/*
 * Azerbaijani texts of the exchange page. The question puts both amounts before the verb, and its
 * named placeholders are filled with amounts that carry their currency sign.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Verirsiniz",
  "pw-exchange-to-header": "Alırsınız",
  "pw-exchange-from-value": "Veriləcək məbləğ",
  "pw-exchange-to-value": "Alınacaq məbləğ",
  "pw-exchange-rate": "Məzənnə: {0}",
  "pw-exchange-button": "Mübadilə et",
  "pw-exchange-confirmation-content-text": "{valueFrom} verib {valueTo} almaq istəyirsiniz?",
  "pw-exchange-confirmation-ok-text": "Mübadilə et",
  "pw-exchange-success": "Mübadilə tamamlandı.",
} satisfies TextTable;

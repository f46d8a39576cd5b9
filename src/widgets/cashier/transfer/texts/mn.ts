/*
 * Holds the Mongolian wording of the transfer page, in Cyrillic script and under the shared keys.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Each period stands before its amount, as in "өдөрт {0}", unlike in the English line. What counts
 * is the number in the braces, not the place.
 */
export default {
  "pw-transfer-header": "Тоглогч руу мөнгө илгээх",
  "pw-cashier-transfer-text": "Хочийг шалгана уу: шилжүүлгийг буцаах боломжгүй.",
  "pw-transfer-nick": "Тоглогчийн хоч",
  "pw-transfer-money-type": "Валют",
  "pw-transfer-amount": "Дүн",
  "pw-transfer-notes": "Тайлбар",
  "pw-transfer-min-amount": "Доод хэмжээ: {0}",
  "pw-transfer-autoLimits": "Хязгаар: өдөрт {0}, долоо хоногт {1}, сард {2}",
  "pw-transfer-max-amount": "Одоо илгээж болох дүн: {0}",
  "pw-transfer-processing-fee": "Шимтгэл: {0}",
  "pw-transfer-no-fee": "байхгүй",
  "pw-transfer-button": "Илгээх",
  "pw-transfer-not-allowed": "Таны ямар ч валютыг бусад тоглогч руу илгээх боломжгүй.",
  "pw-transfer-success": "Мөнгийг илгээлээ.",
} satisfies TextTable;

/*
 * Holds the Turkish wording of the transfer page, under the keys that the other languages share.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Periods carry their own ending and stand before the amounts, as in "günde {0}". So no suffix has
 * to be fitted to a number that is known only later.
 */
export default {
  "pw-transfer-header": "Oyuncuya para gönder",
  "pw-cashier-transfer-text": "Takma adı kontrol edin: transfer geri alınamaz.",
  "pw-transfer-nick": "Oyuncunun takma adı",
  "pw-transfer-money-type": "Para birimi",
  "pw-transfer-amount": "Tutar",
  "pw-transfer-notes": "Açıklama",
  "pw-transfer-min-amount": "En az: {0}",
  "pw-transfer-autoLimits": "Limitler: günde {0}, haftada {1}, ayda {2}",
  "pw-transfer-max-amount": "Gönderebileceğiniz kalan tutar: {0}",
  "pw-transfer-processing-fee": "Komisyon: {0}",
  "pw-transfer-no-fee": "yok",
  "pw-transfer-button": "Gönder",
  "pw-transfer-not-allowed": "Para birimlerinizden hiçbiri başka oyunculara gönderilemez.",
  "pw-transfer-success": "Para gönderildi.",
} satisfies TextTable;

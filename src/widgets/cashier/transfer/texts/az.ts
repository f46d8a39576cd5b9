/*
 * Holds the Azerbaijani wording of the transfer page, keyed by the same names as the tables of the
 * other languages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * In the limits line each period comes before its amount: "gündə {0}, həftədə {1}, ayda {2}". The
 * numbers must keep to day, week, month.
 */
export default {
  "pw-transfer-header": "Oyunçuya pul göndərin",
  "pw-cashier-transfer-text": "Ləqəbi yoxlayın: köçürməni geri qaytarmaq olmur.",
  "pw-transfer-nick": "Oyunçunun ləqəbi",
  "pw-transfer-money-type": "Valyuta",
  "pw-transfer-amount": "Məbləğ",
  "pw-transfer-notes": "Qeyd",
  "pw-transfer-min-amount": "Minimum: {0}",
  "pw-transfer-autoLimits": "Limitlər: gündə {0}, həftədə {1}, ayda {2}",
  "pw-transfer-max-amount": "Hələ göndərə bilərsiniz: {0}",
  "pw-transfer-processing-fee": "Komissiya: {0}",
  "pw-transfer-no-fee": "yoxdur",
  "pw-transfer-button": "Göndər",
  "pw-transfer-not-allowed": "Valyutalarınızın heç birini başqa oyunçulara göndərmək olmur.",
  "pw-transfer-success": "Pul göndərildi.",
} satisfies TextTable;

/*
 * Holds the Malay wording of the transfer page, under the same keys as the other tables.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * "satisfies" checks the object against the table type but keeps its own exact keys, which an
 * annotation with that type would widen. The limits read as "{0} sehari", amount first.
 */
export default {
  "pw-transfer-header": "Hantar wang kepada pemain",
  "pw-cashier-transfer-text": "Semak nama samaran: pindahan tidak boleh dibatalkan.",
  "pw-transfer-nick": "Nama samaran pemain",
  "pw-transfer-money-type": "Mata wang",
  "pw-transfer-amount": "Jumlah",
  "pw-transfer-notes": "Catatan",
  "pw-transfer-min-amount": "Minimum: {0}",
  "pw-transfer-autoLimits": "Had: {0} sehari, {1} seminggu, {2} sebulan",
  "pw-transfer-max-amount": "Anda masih boleh menghantar: {0}",
  "pw-transfer-processing-fee": "Caj: {0}",
  "pw-transfer-no-fee": "tiada",
  "pw-transfer-button": "Hantar",
  "pw-transfer-not-allowed": "Tiada mata wang anda yang boleh dihantar kepada pemain lain.",
  "pw-transfer-success": "Wang telah dihantar.",
} satisfies TextTable;

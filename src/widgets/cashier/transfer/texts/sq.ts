/*
 * Holds the Albanian wording of the transfer page, with the marks of the other tables.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The apostrophe in "t'u" needs no escape since the strings are in double quotes. The limits go by
 * day, week and month, as in "{0} në ditë".
 */
export default {
  "pw-transfer-header": "Dërgo para te një lojtar",
  "pw-cashier-transfer-text": "Kontrolloni nofkën: transferta nuk mund të zhbëhet.",
  "pw-transfer-nick": "Nofka e lojtarit",
  "pw-transfer-money-type": "Monedha",
  "pw-transfer-amount": "Shuma",
  "pw-transfer-notes": "Komenti",
  "pw-transfer-min-amount": "Minimumi: {0}",
  "pw-transfer-autoLimits": "Kufijtë: {0} në ditë, {1} në javë, {2} në muaj",
  "pw-transfer-max-amount": "Mund të dërgoni ende: {0}",
  "pw-transfer-processing-fee": "Komisioni: {0}",
  "pw-transfer-no-fee": "asnjë",
  "pw-transfer-button": "Dërgo",
  "pw-transfer-not-allowed": "Asnjë nga monedhat tuaja nuk mund t'u dërgohet lojtarëve të tjerë.",
  "pw-transfer-success": "Paratë u dërguan.",
} satisfies TextTable;

/*
 * Holds the Italian wording of the transfer page, which addresses the player formally, as in
 * "Controlli" and "Può".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The capital in "Sue valute" belongs to that polite form and is no slip. The fee word "nessuna"
 * agrees with the feminine "Commissione".
 */
export default {
  "pw-transfer-header": "Invia denaro a un giocatore",
  "pw-cashier-transfer-text": "Controlli il nickname: un trasferimento non si può annullare.",
  "pw-transfer-nick": "Nickname del giocatore",
  "pw-transfer-money-type": "Valuta",
  "pw-transfer-amount": "Importo",
  "pw-transfer-notes": "Commento",
  "pw-transfer-min-amount": "Minimo: {0}",
  "pw-transfer-autoLimits": "Limiti: {0} al giorno, {1} a settimana, {2} al mese",
  "pw-transfer-max-amount": "Può ancora inviare: {0}",
  "pw-transfer-processing-fee": "Commissione: {0}",
  "pw-transfer-no-fee": "nessuna",
  "pw-transfer-button": "Invia",
  "pw-transfer-not-allowed": "Nessuna delle Sue valute può essere inviata ad altri giocatori.",
  "pw-transfer-success": "Il denaro è stato inviato.",
} satisfies TextTable;

/*
 * Holds the Croatian wording of the transfer page, with the same keys and marks as its sister
 * tables.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The periods are adverbs behind the amounts, as in "{0} dnevno", so they need no change of ending
 * whatever number is put in.
 */
export default {
  "pw-transfer-header": "Pošaljite novac igraču",
  "pw-cashier-transfer-text": "Provjerite nadimak: prijenos se ne može poništiti.",
  "pw-transfer-nick": "Nadimak igrača",
  "pw-transfer-money-type": "Valuta",
  "pw-transfer-amount": "Iznos",
  "pw-transfer-notes": "Komentar",
  "pw-transfer-min-amount": "Najmanje: {0}",
  "pw-transfer-autoLimits": "Ograničenja: {0} dnevno, {1} tjedno, {2} mjesečno",
  "pw-transfer-max-amount": "Još možete poslati: {0}",
  "pw-transfer-processing-fee": "Naknada: {0}",
  "pw-transfer-no-fee": "nema",
  "pw-transfer-button": "Pošalji",
  "pw-transfer-not-allowed": "Nijednu od vaših valuta nije moguće slati drugim igračima.",
  "pw-transfer-success": "Novac je poslan.",
} satisfies TextTable;

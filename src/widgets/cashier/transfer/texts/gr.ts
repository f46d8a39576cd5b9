/*
 * Holds the Greek wording of the transfer page, in a module that goes by "gr".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The limits are written with a slash, as in "{0}/ημέρα", so no space parts an amount from its
 * period. The fee word "καμία" is feminine like "Προμήθεια".
 */
export default {
  "pw-transfer-header": "Αποστολή χρημάτων σε παίκτη",
  "pw-cashier-transfer-text": "Ελέγξτε το ψευδώνυμο: η μεταφορά δεν αναιρείται.",
  "pw-transfer-nick": "Ψευδώνυμο παίκτη",
  "pw-transfer-money-type": "Νόμισμα",
  "pw-transfer-amount": "Ποσό",
  "pw-transfer-notes": "Σχόλιο",
  "pw-transfer-min-amount": "Ελάχιστο: {0}",
  "pw-transfer-autoLimits": "Όρια: {0}/ημέρα, {1}/εβδομάδα, {2}/μήνα",
  "pw-transfer-max-amount": "Μπορείτε ακόμη να στείλετε: {0}",
  "pw-transfer-processing-fee": "Προμήθεια: {0}",
  "pw-transfer-no-fee": "καμία",
  "pw-transfer-button": "Αποστολή",
  "pw-transfer-not-allowed": "Κανένα από τα νομίσματά σας δεν μπορεί να σταλεί σε άλλους παίκτες.",
  "pw-transfer-success": "Τα χρήματα στάλθηκαν.",
} satisfies TextTable;

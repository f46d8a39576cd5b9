/*
 * Holds the English wording of the transfer page, which the browser tests of this page read on the
 * screen.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Some lines are compared word for word there: "Minimum: {0}" has to come out as "Minimum: 0,93
 * €". Reword them together with the tests.
 */
export default {
  "pw-transfer-header": "Send money to a player",
  "pw-cashier-transfer-text": "Check the nickname: a transfer cannot be undone.",
  "pw-transfer-nick": "Player's nickname",
  "pw-transfer-money-type": "Currency",
  "pw-transfer-amount": "Amount",
  "pw-transfer-notes": "Comment",
  "pw-transfer-min-amount": "Minimum: {0}",
  "pw-transfer-autoLimits": "Limits: {0} a day, {1} a week, {2} a month",
  "pw-transfer-max-amount": "You can still send: {0}",
  "pw-transfer-processing-fee": "Fee: {0}",
  "pw-transfer-no-fee": "none",
  "pw-transfer-button": "Send",
  "pw-transfer-not-allowed": "None of your currencies can be sent to other players.",
  "pw-transfer-success": "The money has been sent.",
} satisfies TextTable;

/*
 * Holds the English wording of the cashier, keyed by text name. The tab names are looked up as
 * `pw-cashier-tab-` followed by the page name, so a new page needs its key here; `{0}` and `{1}`
 * mark the places for values.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cashier-tab-status": "Status",
  "pw-cashier-tab-deposit": "Deposit",
  "pw-cashier-tab-deposit-iframe": "Deposit",
  "pw-cashier-tab-cashout": "Cash out",
  "pw-cashier-tab-cashout-iframe": "Cash out",
  "pw-cashier-tab-transfer": "Transfer",
  "pw-cashier-tab-exchange": "Exchange",
  "pw-cashier-tab-history": "History",
  "pw-cashier-tab-history-iframe": "History",
  "pw-cashier-tab-redeem-codes": "Codes",
  "pw-cashier-screen-name": "cashier/{0}",
  "pw-cashier-close-button": "Close",
  "pw-cashier-request-failed": "The request failed. Please try again later.",
  "pw-cashier-redeem-ticket-confirmation": "Redeem this ticket for {0} {1}?",
  "pw-transaction-cancel-transaction-failed": "The transaction could not be cancelled.",
} satisfies TextTable;

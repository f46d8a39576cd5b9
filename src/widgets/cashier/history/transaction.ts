import { MoneyTransactionType } from "../../../runtime/enums/money-transaction-type";
import { uncheckedTextKey } from "../../../runtime/names/texts";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { formatCash } from "../core/format-cash";

/** What can be seen of a transaction. */
export type CashierHistoryColumn =
  "id" | "date" | "type" | "status" | "value" | "comment" | "action" | "from-player" | "to-player";

export interface Transaction {
  id: string | number;
  /** A code of `MoneyTransactionType`. */
  type: number;
  /** A code of `MoneyTransactionPendedState`. */
  pended: number;
  /** In the smallest unit; negative when the player has given it. */
  value: number;
  /** An ISO code. */
  currency: string;
  /** In Greenwich. */
  stamp: Date | undefined;
  /** What somebody has written to it. */
  paramNotes?: string;
  /** Whose it is, and the other player of a transfer. */
  playerId?: number;
  paramPlayerId?: number;
  players: Record<string, { nick: string } | undefined>;
}

/** The nick of the player who has given the money; undefined when nobody knows. */
function getSender({ type, value, playerId, paramPlayerId, players }: Transaction): string | undefined {
  const isOwn = type === MoneyTransactionType.FROM_PLAYER || value < 0;
  return players[String(isOwn ? playerId : paramPlayerId)]?.nick;
}

function getReceiver({ type, value, playerId, paramPlayerId, players }: Transaction): string | undefined {
  const isOwn = type === MoneyTransactionType.TO_PLAYER || value > 0;
  return players[String(isOwn ? playerId : paramPlayerId)]?.nick;
}

function getStatus(page: ScopeAccess, { pended }: Transaction): string {
  const states = page.getParam("moneyTransactionPendedStateEnum");
  if (states.isPended(pended)) {
    return page.getLocalizedString("pw-history-status-pended");
  }
  if (states.isAccepted(pended)) {
    return page.getLocalizedString("pw-history-status-complete");
  }
  return states.isDeclined(pended) || states.isError(pended)
    ? page.getLocalizedString("pw-history-status-declined")
    : "";
}

const TEXTS: Record<CashierHistoryColumn, (page: ScopeAccess, transaction: Transaction) => string | undefined> = {
  id: (_page, { id }) => String(id),
  date: (page, { stamp }) => page.getParam("dataFormatter").formatServerDate(stamp),
  type: (page, { type }) =>
    page.getLocalizedString(uncheckedTextKey(page.getParam("transactionTypeEnum").byMoneyTransactionType(type))),
  "from-player": (_page, transaction) => getSender(transaction),
  "to-player": (_page, transaction) => getReceiver(transaction),
  status: getStatus,
  value: (page, { value, currency }) => (Number.isFinite(value) ? formatCash(page, value, currency) : ""),
  comment: (_page, { paramNotes }) => paramNotes,
  action: () => undefined,
};

/** What players read of a transaction, in the language of the page that shows it. A column that nobody knows is empty. */
export function describeTransaction(page: ScopeAccess, column: CashierHistoryColumn, transaction: Transaction): string {
  return TEXTS[column]?.(page, transaction) ?? "";
}

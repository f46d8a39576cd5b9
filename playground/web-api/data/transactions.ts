import { MoneyTransactionPendedState as State } from "../../../src/runtime/enums/money-transaction-pended-state";
import { MoneyTransactionType as Type } from "../../../src/runtime/enums/money-transaction-type";
import { inCurrency } from "./currencies";

/** A line of a player's history. */
export interface Transaction {
  id: number;
  /** A code of `MoneyTransactionType`. */
  type: number;
  /** A code of `MoneyTransactionPendedState`. */
  pended: number;
  /** In the smallest unit; negative when the player has given it. */
  value: number;
  currency: string;
  /** In Greenwich. */
  stamp: string;
  paramNotes: string;
  /** The other player of a transfer. */
  paramPlayerId?: number;
  /** The friend who has brought it, and the player's share in per cent. */
  nickname?: string;
  name?: string;
  email?: string;
  percent?: number;
}

const HOUR = 3_600_000;

/** A moment as the web API writes it, so many hours from now. */
export function stampIn(hours: number): string {
  return new Date(Date.now() + hours * HOUR).toISOString().slice(0, 19).replace("T", " ");
}

const LONG_NOTE =
  "For the hotel, the train and the dinner after the final table, less what you lent me in March. See you next week!";

/** What has happened, newest first: about how many dollars it was, and what became of it. */
const EVENTS: [type: number, dollars: number, pended?: number, paramNotes?: string][] = [
  [Type.WITHDRAWAL, -120, State.CANCELLABLE_PENDING, "Bank account •••• 1881"],
  [Type.DEPOSIT, 50, State.PENDED, "Bank transfer"],
  [Type.DEPOSIT, 25, State.ACCEPTED, "Card •••• 4242"],
  [Type.TO_PLAYER, 40, State.ACCEPTED, "Thanks for the lift"],
  [Type.RAKEBACK, 7],
  [Type.DEPOSIT_73, 100, State.DECLINED, "Card •••• 4242: declined by the bank"],
  [Type.FROM_PLAYER, -75, State.ACCEPTED, LONG_NOTE],
  [Type.WITHDRAWAL, -300],
  [Type.BUY_IN, -22, State.ACCEPTED, "Sunday Special"],
  [Type.PRIZE, 410, State.ACCEPTED, "Sunday Special: 3rd place"],
  [Type.DEPOSIT_605, 10, State.ERROR],
  [Type.DEPOSIT_74, 200, State.ACCEPTED_9, "Voucher"],
  [Type.WITHDRAWAL, -60, State.DECLINED, "Taken back"],
  [Type.FROM_PLAYER, -15, State.PENDED],
  [Type.BONUS_DEPOSIT, 20],
  [Type.DEPOSIT, 30, State.DRAFT],
  [Type.PROMO_REWARD, 5, State.ACCEPTED, "<b>Spring</b> race & more"],
  [Type.WITHDRAWAL, -80, State.ERROR_101],
  [Type.DEPOSIT, 1500],
  [Type.UNKNOWN, -1],
];

/** Amounts take turns in the currencies. Most of it has happened in the last days, the rest goes back for months. */
export function createTransactions(count: number, currencies: string[], partnerId: number): Transaction[] {
  return Array.from({ length: count }, (_, index) => {
    const [type, dollars, pended = State.ACCEPTED, paramNotes = ""] = EVENTS[index % EVENTS.length]!;
    const currency = currencies[index % currencies.length]!;
    const isTransfer = type === Type.TO_PLAYER || type === Type.FROM_PLAYER;
    return {
      id: 71_000 + count - index,
      type,
      pended,
      value: Math.sign(dollars) * inCurrency(Math.abs(dollars), currency),
      currency,
      stamp: stampIn(-5 * (index + 1) ** 1.5),
      paramNotes,
      ...(isTransfer && { paramPlayerId: partnerId }),
    };
  });
}

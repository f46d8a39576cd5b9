import { MoneyTransactionPendedState } from "../../src/runtime/enums/money-transaction-pended-state";
import type { Player } from "./data/players";
import { stampIn, type Transaction } from "./data/transactions";

export const TOO_MUCH = "You do not have that much.";

export const isAmount = (value: number) => Number.isSafeInteger(value) && value > 0;

export const available = ({ balance }: Player, currency: string) =>
  Object.hasOwn(balance, currency) ? balance[currency]!.available : 0;

type Booking = Pick<Transaction, "type" | "currency" | "value"> & Partial<Transaction>;

/** Moves money into an account, or out of it when the value is negative, and notes it down in the history. */
export function book(players: Record<number, Player>, player: Player, booking: Booking): Transaction {
  const ids = Object.values(players).flatMap(({ transactions }) => transactions.map(({ id }) => id));
  const transaction: Transaction = {
    id: Math.max(0, ...ids) + 1,
    pended: MoneyTransactionPendedState.ACCEPTED,
    stamp: stampIn(0),
    paramNotes: "",
    ...booking,
  };
  player.transactions.push(transaction);
  pay(player, transaction);
  return transaction;
}

/** Changes the balance alone. */
export function pay(player: Player, { currency, value }: Pick<Transaction, "currency" | "value">): void {
  player.balance[currency] ??= { available: 0, inPlay: 0, bonus: 0 };
  player.balance[currency].available += value;
}

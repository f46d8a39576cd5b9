import { createHash } from "node:crypto";
import { MoneyTransactionPendedState } from "../../src/runtime/enums/money-transaction-pended-state";
import { MoneyTransactionType } from "../../src/runtime/enums/money-transaction-type";
import type { currencies } from "./data/currencies";
import type { Player } from "./data/players";
import { stampIn, type Transaction } from "./data/transactions";

export const TOO_MUCH = "You do not have that much.";

export const isAmount = (value: number) => Number.isSafeInteger(value) && value > 0;

export const available = ({ balance }: Player, currency: string) =>
  Object.hasOwn(balance, currency) ? balance[currency]!.available : 0;

/** Under this name the gateway knows a player until their token is renewed. It tells nobody the token. */
export const getGatewaySession = ({ auth }: Player) => createHash("sha256").update(auth).digest("hex").slice(0, 12);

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

/** An amount as people write it, in the smallest unit; not a number when it is none. */
export function readAmount(text = "", currency: string, known: typeof currencies): number {
  const { precision = 0 } = known.find(({ isoCode }) => isoCode === currency) ?? {};
  return /^\d+(\.\d+)?$/.test(text) ? Number((Number(text) * 10 ** precision).toPrecision(12)) : Number.NaN;
}

/** Money from outside, or on its way there when the value is negative. */
export function bookPayment(
  players: Record<number, Player>,
  player: Player,
  booking: Omit<Booking, "type">,
): Transaction {
  const type = booking.value > 0 ? MoneyTransactionType.DEPOSIT : MoneyTransactionType.WITHDRAWAL;
  return book(players, player, { type, ...booking });
}

/** Changes the balance alone. */
export function pay(player: Player, { currency, value }: Pick<Transaction, "currency" | "value">): void {
  player.balance[currency] ??= { available: 0, inPlay: 0, bonus: 0 };
  player.balance[currency].available += value;
}

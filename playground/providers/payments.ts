/*
 * Keeps the payments of a world and carries them from open to confirmed or declined.
 * `receivePayment` records one, `decide` books its money where that is possible, and `settle`
 * changes the state without touching a balance. New payments and changes of state both go to the
 * world's `reportPayment`.
 */
import { available, bookPayment, isAmount, readAmount } from "../web-api/accounts";
import type { Order, ReceivedPayment, World } from "../web-api/world";

export function receivePayment(
  world: World,
  provider: string,
  fields: Record<string, unknown>,
  order: Order = fields,
): ReceivedPayment {
  // The id is the place in the list plus one, so it stays unique only while no payment is removed.
  const payment: ReceivedPayment = { id: world.payments.length + 1, provider, fields, order, state: "open", visits: 0 };
  world.payments.push(payment);
  world.reportPayment(payment);
  return payment;
}

/** Books the money of a payment that the player has confirmed. What was decided once stays so. */
export function decide(world: World, payment: ReceivedPayment, isConfirmed: boolean): void {
  if (payment.state !== "open") {
    return;
  }
  const { data } = world;
  const { player: id, direction, amount, currency = "", label: paramNotes = payment.provider } = payment.order;
  const player = data.players[Number(id)];
  const value = readAmount(amount, currency, data.currencies);
  const isPayable = direction !== "withdrawals" || (!!player && value <= available(player, currency));
  // An unreadable amount is NaN, which `isAmount` turns down. A withdrawal of "12.50" at precision
  // 2 is booked as -1250.
  if (isConfirmed && player && isAmount(value) && isPayable) {
    bookPayment(data.players, player, { currency, paramNotes, value: direction === "withdrawals" ? -value : value });
    settle(world, payment, "confirmed");
  } else {
    settle(world, payment, "declined");
  }
}

export function settle(world: World, payment: ReceivedPayment, state: ReceivedPayment["state"]): void {
  payment.state = state;
  world.reportPayment(payment);
}

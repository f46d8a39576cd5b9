/*
 * Describes what may be sent between players and carries out a transfer. POST checks the form,
 * then the remaining daily limit, then, for players with confirmsTransfers, a code from the phone;
 * after that two entries are booked, one for each side. The limit is worked out from the booked
 * transactions themselves, so there is no counter to keep in step.
 */
import { MoneyTransactionType as Type } from "../../../src/runtime/enums/money-transaction-type";
import { available, book, isAmount, TOO_MUCH } from "../accounts";
import { inCurrency } from "../data/currencies";
import type { Player } from "../data/players";
import { stampIn } from "../data/transactions";
import { refuseFields, resource, resources, result } from "../documents";
import { type Call, createCode, type Endpoints } from "./endpoint";

/** What the player may still send today. */
function getRemainingLimit({ player, data }: Call, currency: string): number {
  const yesterday = stampIn(-24);
  // Sent amounts are booked as negative values, so subtracting them adds them up: -120 and -80
  // give 200, and of a daily 500 that leaves 300. The rest object keeps a transaction's currency
  // from hiding the parameter of the same name.
  const sent = player.transactions
    .filter(
      ({ type, stamp, ...other }) => type === Type.FROM_PLAYER && other.currency === currency && stamp > yesterday,
    )
    .reduce((sum, { value }) => sum - value, 0);
  return Math.max(0, inCurrency(data.transfers.daily, currency) - sent);
}

/** Money from player to player. */
export const transfers: Endpoints = {
  "GET v2/money/transfer": (call) => {
    const { query, data } = call;
    const { minimum, maximum, feePercent, daily, weekly, monthly } = data.transfers;
    const currencies = data.currencies
      .filter(({ allowPointToPoint }) => allowPointToPoint)
      .map(({ isoCode }) => isoCode);
    const each = (read: (code: string) => number) => Object.fromEntries(currencies.map((code) => [code, read(code)]));
    const limits = currencies.map((currency) => ({
      currency,
      type: 1,
      limit: inCurrency(daily, currency),
      daily: inCurrency(daily, currency),
      weekly: inCurrency(weekly, currency),
      monthly: inCurrency(monthly, currency),
    }));
    return {
      data: resource(
        "transfer-info",
        {
          currencies,
          minAmount: each((code) => inCurrency(minimum, code)),
          maxAmount: each((code) => inCurrency(maximum, code)),
          remainingLimit: each((code) => getRemainingLimit(call, code)),
          fee: feePercent,
        },
        1,
      ),
      included: query.include === "transfer-auto-limits" ? resources("transfer-auto-limits", limits) : [],
    };
  },

  "POST v2/money/transfer": (call) => {
    const { player, fields, data } = call;
    const { currency = "", notes: paramNotes = "" } = fields;
    const { minimum, maximum, feePercent } = data.transfers;
    const amount = Number(fields.amount);
    const [recipient, another] = findRecipients(call);
    // In a chain of conditions the first message that applies is the one given. The code below
    // uses recipient without a check, which rests on the refusal here.
    refuseFields({
      nick:
        (!recipient && "There is no such player.") ||
        (another && "More than one player has this name.") ||
        (recipient === player && "This is you."),
      currency:
        !data.currencies.some(({ isoCode, allowPointToPoint }) => isoCode === currency && allowPointToPoint) &&
        "This currency cannot be sent.",
      amount:
        (!isAmount(amount) && "Please enter an amount.") ||
        (amount < inCurrency(minimum, currency) && "This is too little.") ||
        (amount > inCurrency(maximum, currency) && "This is more than can be sent at a time.") ||
        (amount > available(player, currency) && TOO_MUCH),
      notes: paramNotes.length > 200 && "A note has at most 200 characters.",
    });
    if (amount > getRemainingLimit(call, currency)) {
      return result("This is more than you may send today.");
    }
    // Asked last, so no code is sent for a transfer that the checks above turn down.
    if (player.confirmsTransfers) {
      checkTransferCode(call);
    }
    const { id: senderId } = player.details;
    // The sender pays the whole amount and the fee comes off what arrives: 250 at 3 percent gives
    // 7.5, rounded to 8, so 242 arrive.
    const arriving = amount - Math.round((amount * feePercent) / 100);
    const transfer = { currency, paramNotes };
    const paramPlayerId = recipient!.details.id;
    book(data.players, player, { ...transfer, type: Type.FROM_PLAYER, value: -amount, paramPlayerId });
    book(data.players, recipient!, { ...transfer, type: Type.TO_PLAYER, value: arriving, paramPlayerId: senderId });
    return result();
  },
};

/** Whoever sends money has read the name at the tables, or knows the login. */
function findRecipients({ data, fields }: Call): Player[] {
  // A missing nick stays undefined and equals no name, which gives an empty list.
  const wanted = fields.nick?.trim().toLowerCase();
  return Object.values(data.players).filter(({ details }) =>
    [details.nick, details.displayName].some((name) => name.toLowerCase() === wanted),
  );
}

/** Without a code, one is sent to the player's phone. */
function checkTransferCode(call: Call): void {
  const { player, fields } = call;
  // The first request comes without a code: one is made and sent, and the refusal below then asks
  // for it. The same form sent again with the code passes. Another request without a code replaces
  // the one before.
  if (!fields.tfaCode) {
    player.transferCode = createCode();
    call.sendTextMessage(player.details.phoneNumber, `Code for your transfer: ${player.transferCode}`);
  }
  refuseFields({
    tfaCode:
      fields.tfaCode !== player.transferCode &&
      (fields.tfaCode ? "This code is wrong." : "Please enter the code that we have sent to your phone."),
  });
  // Cleared on success, so the next transfer needs a new code.
  player.transferCode = undefined;
}

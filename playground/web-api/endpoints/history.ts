/*
 * Shows a player's money transactions page by page and cancels cash-outs that are still pending.
 * Lists go through findPage with the rules from getRules, and each transaction shown is then
 * linked to the players it runs between. Cancelling changes the stored transaction and pays its
 * value back, so the list shows the new state afterwards.
 */
import { MoneyTransactionPendedState as State } from "../../../src/runtime/enums/money-transaction-pended-state";
import type { Resource } from "../../../src/webapi/json-api";
import { pay } from "../accounts";
import type { Player } from "../data/players";
import type { Transaction } from "../data/transactions";
import { Refusal, resource, result } from "../documents";
import type { Call, Endpoints } from "./endpoint";
import { findPage } from "./lists";

/**
 * Makes a function that reads one field, the form in which findPage wants its columns and filters.
 */
const read =
  <N extends "id" | "type" | "pended" | "value" | "currency" | "stamp" | "paramNotes">(name: N) =>
  (transaction: Transaction) =>
    transaction[name];

/** The cashier and the referral programme have names of their own for what they sort and filter by. */
function getRules({ data }: Call) {
  // A currency that is not in the data counts as type 0, so every transaction can be compared.
  const moneyType = ({ currency }: Transaction) =>
    data.currencies.find(({ isoCode }) => isoCode === currency)?.moneyType ?? 0;
  // A missing text becomes "". As undefined it would be searched as the word "undefined" and be
  // found by a filter such as "def".
  const referral = (name: "email" | "nickname" | "name") => (transaction: Transaction) => transaction[name] ?? "";
  // A name works only where it is listed: "money-type" sorts while moneyType filters, "amount"
  // sorts by the value, and the referral names can only be filtered by.
  return {
    sort: "-stamp",
    columns: {
      id: read("id"),
      type: read("type"),
      pended: read("pended"),
      value: read("value"),
      amount: read("value"),
      currency: read("currency"),
      "money-type": moneyType,
      stamp: read("stamp"),
      paramNotes: read("paramNotes"),
    },
    filters: {
      type: read("type"),
      currency: read("currency"),
      moneyType,
      stamp: read("stamp"),
      email: referral("email"),
      nickname: referral("nickname"),
      name: referral("name"),
    },
  };
}

function describeTransaction(player: Player, transaction: Transaction): Resource {
  const { id: playerId } = player.details;
  const { paramPlayerId } = transaction;
  // Without another player the link is an empty list. Otherwise the owner of the history stands
  // first.
  const between = paramPlayerId ? [playerId, paramPlayerId] : [];
  return {
    ...resource("money-transaction", { ...transaction, playerId }),
    relationships: { player: { data: between.map((id) => ({ type: "player", id: String(id) })) } },
  };
}

function describePartners({ player, data }: Call, transactions: Transaction[]): Resource[] {
  // Each partner is collected once, however many transactions they share with the player.
  const ids = new Set(transactions.flatMap(({ paramPlayerId }) => paramPlayerId ?? []));
  // Partners who are not in the data are left out. Only the id and nick of a player are passed on.
  return [player, ...[...ids].flatMap((id) => data.players[id] ?? [])].map(({ details: { id, nick } }) =>
    resource("player", { id, nick }),
  );
}

export const history: Endpoints = {
  "GET v2/money/transactions": (call) => {
    const { player, query } = call;
    const { shown, meta } = findPage(call, player.transactions, getRules(call));
    // Partners come from the page shown, not from the whole history.
    return {
      data: shown.map((transaction) => describeTransaction(player, transaction)),
      included: query.include === "player" ? describePartners(call, shown) : [],
      meta,
    };
  },

  "POST v2/money/transactions/:id/cancel": ({ player, query, ids }) => {
    // Only the player's own transactions are searched, so the id of somebody else's is not found.
    const transaction = player.transactions.find(({ id }) => String(id) === ids[0]);
    if (!transaction) {
      throw new Refusal({ status: 404, title: "Not found", detail: "There is no such transaction." });
    }
    if (transaction.pended !== State.CANCELLABLE_PENDING) {
      return result("This cash-out can no longer be cancelled.");
    }
    // Must be set, or the same cash-out could be cancelled and paid back again. The answer below
    // also describes this new state.
    transaction.pended = State.DECLINED;
    // A cash-out is stored with a negative value, so -2500 is paid back as 2500.
    pay(player, { ...transaction, value: -transaction.value });
    return {
      ...result(),
      included: query.include === "money-transaction" ? [describeTransaction(player, transaction)] : [],
    };
  },
};

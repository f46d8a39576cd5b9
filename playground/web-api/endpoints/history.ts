import { MoneyTransactionPendedState as State } from "../../../src/runtime/enums/money-transaction-pended-state";
import type { Resource } from "../../../src/webapi/json-api";
import { pay } from "../accounts";
import type { Player } from "../data/players";
import type { Transaction } from "../data/transactions";
import { Refusal, resource, result } from "../documents";
import { type Call, type Endpoints, getPage } from "./endpoint";

interface Filter {
  type?: number[];
  currency?: string[];
  stamp?: { operator: string; value: string }[];
}

const COLUMNS = ["id", "type", "pended", "value", "currency", "stamp", "paramNotes"] as const;

/** Moments are written so that their texts are in the order of time. */
const COMPARISONS: Record<string, (stamp: string, limit: string) => boolean> = {
  ">=": (stamp, limit) => stamp >= limit,
  "<=": (stamp, limit) => stamp <= limit,
};

const STAMP = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/;

const refuse = (detail: string) => new Refusal({ status: 400, title: "Bad request", detail });

function readFilter(text = "{}"): (transaction: Transaction) => boolean {
  const { type, currency, stamp = [], ...unknown }: Filter = JSON.parse(text);
  const isWrong = stamp.some(({ operator, value }) => !COMPARISONS[operator] || !STAMP.test(value));
  if (isWrong || Object.keys(unknown).length > 0) {
    throw refuse(`There is no such filter: ${text}`);
  }
  return (transaction) =>
    (type?.includes(transaction.type) ?? true) &&
    (currency?.includes(transaction.currency) ?? true) &&
    stamp.every(({ operator, value }) => COMPARISONS[operator]?.(transaction.stamp, value));
}

/** By a column, or backwards with a "-" before it. What is equal there comes newest first. */
function readSort(text = "-stamp"): (a: Transaction, b: Transaction) => number {
  const column = COLUMNS.find((name) => name === text.replace(/^-/, ""));
  if (!column) {
    throw refuse(`Transactions cannot be sorted by ${text}`);
  }
  const direction = text.startsWith("-") ? -1 : 1;
  return (a, b) => (a[column] === b[column] ? b.id - a.id : a[column] > b[column] ? direction : -direction);
}

function describeTransaction(player: Player, transaction: Transaction): Resource {
  const { id: playerId } = player.details;
  const { paramPlayerId } = transaction;
  const between = paramPlayerId ? [playerId, paramPlayerId] : [];
  return {
    ...resource("money-transaction", { ...transaction, playerId }),
    relationships: { player: { data: between.map((id) => ({ type: "player", id: String(id) })) } },
  };
}

function describePartners({ player, data }: Call, transactions: Transaction[]): Resource[] {
  const ids = new Set(transactions.flatMap(({ paramPlayerId }) => paramPlayerId ?? []));
  return [player, ...[...ids].flatMap((id) => data.players[id] ?? [])].map(({ details: { id, nick } }) =>
    resource("player", { id, nick }),
  );
}

export const history: Endpoints = {
  "GET v2/money/transactions": (call) => {
    const { player, query } = call;
    const chosen = player.transactions.filter(readFilter(query.filter)).sort(readSort(query.sort));
    const { shown, meta } = getPage(call, chosen);
    return {
      data: shown.map((transaction) => describeTransaction(player, transaction)),
      included: query.include === "player" ? describePartners(call, shown) : [],
      meta,
    };
  },

  "POST v2/money/transactions/:id/cancel": ({ player, query, ids }) => {
    const transaction = player.transactions.find(({ id }) => String(id) === ids[0]);
    if (!transaction) {
      throw new Refusal({ status: 404, title: "Not found", detail: "There is no such transaction." });
    }
    if (transaction.pended !== State.CANCELLABLE_PENDING) {
      return result("This cash-out can no longer be cancelled.");
    }
    transaction.pended = State.DECLINED;
    pay(player, { ...transaction, value: -transaction.value });
    return {
      ...result(),
      included: query.include === "money-transaction" ? [describeTransaction(player, transaction)] : [],
    };
  },
};

import { MoneyTransactionType } from "../../src/runtime/enums/money-transaction-type";
import { book } from "./accounts";
import { countries } from "./data/countries";
import { currencies, exchangeRates } from "./data/currencies";
import { payments } from "./data/payments";
import { type Player, players } from "./data/players";
import { bonusCodes, joinCodes, levels, lobbyOptions, transfers } from "./data/site";
import { ACTIVE, USED } from "./data/tickets";
import type { Trouble } from "./troubles";

/** What arrives on a player's phone. */
export interface TextMessage {
  phoneNumber: string;
  text: string;
}

export interface ReceivedRequest {
  id: number;
  method: string;
  /** Below the web API's address, such as "users/me". */
  path: string;
  query: Record<string, string>;
  /** The body. A file is a data URL. */
  fields: Record<string, string>;
  /** What the site has sent to phones because of it. */
  textMessages: TextMessage[];
  /** The status and the milliseconds of the answer, once it has gone out; 0 for one that never arrived whole. */
  status?: number;
  time?: number;
}

const data = {
  players,
  countries,
  currencies,
  exchangeRates,
  levels,
  lobbyOptions,
  bonusCodes,
  transfers,
  payments,
  joinCodes,
};

export type Data = typeof data;

/** Some of the members of a record, at any depth. Lists are replaced whole. */
export type Changes<T> = {
  [Name in keyof T]?: T[Name] extends readonly unknown[]
    ? T[Name]
    : T[Name] extends object
      ? Changes<T[Name]>
      : T[Name];
};

/** What tests and the playground may do to a world from outside. */
export const OPERATIONS = [
  "getData",
  "change",
  "addPlayer",
  "renewToken",
  "renewRates",
  "spendTicket",
  "setTroubles",
  "getRequests",
  "release",
] as const;

export type Operation = (typeof OPERATIONS)[number];

/** One operator's site. Nothing that happens in it is known in any other. */
export class World {
  readonly data = structuredClone(data);
  readonly requests: ReceivedRequest[] = [];
  /** Answers that wait until they are let go, by their request's id. */
  readonly held = new Map<number, () => void>();
  /** Where the page has found the web API last, and where it finds the payment providers. */
  addresses = { api: "", providers: "" };
  private troubles: Trouble[] = [];
  private renewals = 0;

  getData(): Data {
    return this.data;
  }

  change(changes: Changes<Data>): void {
    merge(this.data, changes);
  }

  /** Player 1 once more, apart from the changes. */
  addPlayer(changes: Changes<Player> = {}): Player {
    const id = Math.max(...Object.keys(this.data.players).map(Number)) + 1;
    const player: Player = { ...structuredClone(players[1] as Player), auth: `session-${id}` };
    player.details.id = id;
    merge(player, changes);
    this.data.players[player.details.id] = player;
    return player;
  }

  /** The former token is refused from now on. */
  renewToken(playerId: number): string {
    const player = this.data.players[playerId] as Player;
    player.auth = `session-${playerId}-renewed-${++this.renewals}`;
    return player.auth;
  }

  /** The former exchange rates can no longer be paid with. */
  renewRates(): void {
    const last = Math.max(...this.data.exchangeRates.map(({ id }) => id));
    this.data.exchangeRates = this.data.exchangeRates.map((rate, index) => ({ ...rate, id: last + index + 1 }));
  }

  /** What happens at the tables: a ticket is used there, or redeemed for its amount. */
  spendTicket(playerId: number, ticketId: number, isRedeemed: boolean): void {
    const player = this.data.players[playerId];
    const ticket = player?.tickets.find(({ id, status }) => id === ticketId && status === ACTIVE);
    if (!player || !ticket || (isRedeemed && !ticket.isConvertible)) {
      return;
    }
    ticket.status = USED;
    if (isRedeemed) {
      const { name, amount, currency } = ticket;
      const type = MoneyTransactionType.BUY_IN;
      book(this.data.players, player, { type, currency, value: amount, paramNotes: `Ticket: ${name}` });
    }
  }

  /** In place of all former troubles. The first one that meets a request counts. */
  setTroubles(...troubles: Trouble[]): void {
    this.troubles = troubles;
  }

  takeTrouble(request: ReceivedRequest): Trouble | undefined {
    const trouble = this.troubles.find(({ times = 1, request: pattern }) => times > 0 && meets(request, pattern));
    if (trouble?.times) {
      trouble.times--;
    }
    return trouble;
  }

  getRequests(pattern?: string): ReceivedRequest[] {
    return this.requests.filter((request) => meets(request, pattern));
  }

  /** Lets the held answer of one request go, or all in the order of their requests. */
  release(id?: number): void {
    for (const key of id === undefined ? [...this.held.keys()] : [id]) {
      this.held.get(key)?.();
      this.held.delete(key);
    }
  }
}

const worlds = new Map<string, World>();

export function getWorld(name: string): World {
  const world = worlds.get(name) ?? new World();
  worlds.set(name, world);
  return world;
}

function meets({ method, path }: ReceivedRequest, pattern?: string): boolean {
  return [undefined, path, `${method} ${path}`].includes(pattern);
}

function merge(target: object, changes: object): void {
  const members = target as Record<string, unknown>;
  for (const [name, value] of Object.entries(changes)) {
    const member = Object.hasOwn(members, name) ? members[name] : undefined;
    if (isRecord(member) && isRecord(value)) {
      merge(member, value);
    } else {
      members[name] = value;
    }
  }
}

function isRecord(value: unknown): value is object {
  return typeof value === "object" && value !== null && !Array.isArray(value);
}

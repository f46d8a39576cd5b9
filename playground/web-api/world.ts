import { MoneyTransactionType } from "../../src/runtime/enums/money-transaction-type";
import { book } from "./accounts";
import { clubs, createPresets, defaultAvatar } from "./data/avatars";
import { bannerPlaces } from "./data/banners";
import { casino } from "./data/casino";
import { countries } from "./data/countries";
import { currencies, exchangeRates } from "./data/currencies";
import { payments } from "./data/payments";
import { type Player, players } from "./data/players";
import { promotions } from "./data/promotions";
import { registration } from "./data/registration";
import { bonusCodes, joinCodes, levels, lobbyOptions, transfers } from "./data/site";
import { ACTIVE, USED } from "./data/tickets";
import type { Trouble } from "./troubles";

/** What arrives on a player's phone, or in their mails. */
export interface TextMessage {
  /** A phone number or an e-mail address. */
  to: string;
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

/** What a provider is told of the money, in whole units as people write them. */
export interface Order {
  /** The player's id. */
  player?: string;
  direction?: string;
  amount?: string;
  /** An ISO code. */
  currency?: string;
  /** What the history calls it. */
  label?: string;
}

export interface ReceivedPayment {
  id: number;
  /** Where it has arrived: "page", "creditcard". */
  provider: string;
  /** All that was sent there. */
  fields: Record<string, unknown>;
  order: Order;
  state: "open" | "confirmed" | "declined";
  /** How often its page was opened. */
  visits: number;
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
  promotions,
  bannerPlaces,
  casino,
  avatarPresets: createPresets(24),
  defaultAvatar,
  clubs,
  /** Whether who has sent their papers gets a code that confirms it. */
  verifiesByCode: false,
  registration,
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
  "getPayments",
  "release",
] as const;

export type Operation = (typeof OPERATIONS)[number];

/** One operator's site. Nothing that happens in it is known in any other. */
export class World {
  readonly data = structuredClone(data);
  readonly requests: ReceivedRequest[] = [];
  /** What has reached the payment providers. */
  readonly payments: ReceivedPayment[] = [];
  /** Tells those who watch that a payment has come in, or that something has become of it. */
  reportPayment: (payment: ReceivedPayment) => void = () => undefined;
  /** Answers that wait until they are let go, by their request's id; those of payment providers have none. */
  readonly held = new Map<unknown, () => void>();
  /** Where the page has found the web API last, and where it finds the payment providers and the site's own pages. */
  addresses = { api: "", providers: "", site: "" };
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

  /** Whose session a token is. */
  findPlayer(auth?: string): Player | undefined {
    return Object.values(this.data.players).find((player) => auth && player.auth === auth);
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

  /** What goes wrong with a request, by the names under which a trouble may mean it. */
  takeTrouble(names: (string | undefined)[]): Trouble | undefined {
    const trouble = this.troubles.find(({ times = 1, request }) => times > 0 && names.includes(request));
    if (trouble?.times) {
      trouble.times--;
    }
    return trouble;
  }

  getRequests(pattern?: string): ReceivedRequest[] {
    return this.requests.filter((request) => getNames(request).includes(pattern));
  }

  getPayments(): ReceivedPayment[] {
    return this.payments;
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

/** Without a name everything is meant. */
export const getNames = ({ method, path }: ReceivedRequest) => [undefined, path, `${method} ${path}`];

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

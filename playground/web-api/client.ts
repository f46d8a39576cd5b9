import type { Player } from "./data/players";
import type { Trouble } from "./troubles";
import type { Changes, Data, Operation, ReceivedPayment, ReceivedRequest, World } from "./world";

/** How long to wait for requests that somebody counts on, in milliseconds. */
const PATIENCE = 10_000;

/**
 * A web API of one's own, seen from outside. A new one has the players 1 and 2, whose tokens are "session-1" and
 * "session-2".
 */
export class WebApiWorld {
  /** What the native client tells the page as its web API's address. */
  readonly url: string;

  /** `address` is the server's. A name that is already known there leads back to the same world. */
  constructor(
    address: string,
    readonly name = Math.random().toString(36).slice(2),
  ) {
    this.url = `${address}/${name}`;
  }

  getData(): Promise<Data> {
    return this.operate("getData");
  }

  /** Changes the named members of the data, at any depth. Lists are replaced whole. */
  change(changes: Changes<Data>): Promise<void> {
    return this.operate("change", changes);
  }

  /** Like player 1, apart from the changes. */
  addPlayer(changes?: Changes<Player>): Promise<Player> {
    return this.operate("addPlayer", changes);
  }

  /** Gives the new token. The former one is refused from now on. */
  renewToken(playerId: number): Promise<string> {
    return this.operate("renewToken", playerId);
  }

  /** The former exchange rates can no longer be paid with. */
  renewRates(): Promise<void> {
    return this.operate("renewRates");
  }

  /** As happens at the tables: the ticket is used there, or redeemed for its amount. */
  spendTicket(playerId: number, ticketId: number, isRedeemed: boolean): Promise<void> {
    return this.operate("spendTicket", playerId, ticketId, isRedeemed);
  }

  /** In place of all former ones. The first one that meets a request counts; without any, all is fine. */
  setTroubles(...troubles: Trouble[]): Promise<void> {
    return this.operate("setTroubles", ...troubles);
  }

  /** Lets the held answer of one request go, or all in the order of their requests. */
  release(requestId?: number): Promise<void> {
    return this.operate("release", requestId);
  }

  /**
   * What has come in, as soon as there are so many. `request` is an address such as "users/me" or, for one method alone,
   * "GET users/me".
   */
  getRequests(request?: string, count = 0): Promise<ReceivedRequest[]> {
    return waitFor(count, () => this.operate("getRequests", request), `requests have come in: ${request ?? "any"}`);
  }

  /** What has reached the payment providers, as soon as there is so much. */
  getPayments(count = 0): Promise<ReceivedPayment[]> {
    return waitFor(count, () => this.operate("getPayments"), "payments have come in");
  }

  private async operate<N extends Operation>(name: N, ...args: Parameters<World[N]>): Promise<ReturnType<World[N]>> {
    // What is left out at the end would arrive as null.
    const operation = [name, ...args].filter((part) => part !== undefined);
    // A browser opens no more than six connections to a server, and held answers may need them all. It keeps requests
    // with and without credentials apart, so here is the kind that the page does not use.
    const isOwnOrigin = this.url.startsWith(`${globalThis.location?.origin}/`);
    const response = await fetch(this.url, {
      method: "POST",
      body: JSON.stringify(operation),
      credentials: isOwnOrigin ? "omit" : "include",
    });
    if (!response.ok) {
      throw new Error(await response.text());
    }
    return response.json();
  }
}

async function waitFor<T>(count: number, ask: () => Promise<T[]>, what: string): Promise<T[]> {
  for (const start = Date.now(); ; ) {
    const received = await ask();
    if (received.length >= count) {
      return received;
    }
    if (Date.now() - start > PATIENCE) {
      throw new Error(`${received.length} of ${count} ${what}`);
    }
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

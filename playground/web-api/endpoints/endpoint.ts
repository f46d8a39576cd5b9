import { randomInt } from "node:crypto";
import type { ApiDocument } from "../../../src/webapi/json-api";
import type { Player } from "../data/players";
import { Refusal } from "../documents";
import type { Changes, ReceivedRequest, World } from "../world";

/** What an endpoint knows of a request. */
export class Call {
  constructor(
    private readonly world: World,
    private readonly request: ReceivedRequest,
    /** What stands in the places of the address that its endpoint marks with a ":". */
    readonly ids: string[],
  ) {}

  get data() {
    return this.world.data;
  }

  get query() {
    return this.request.query;
  }

  /** There are texts for "es" alone, which players in "es-MX" read, too. */
  get language(): string {
    return (this.query.locale ?? "").replace(/[-_].*/, "");
  }

  get fields() {
    return this.request.fields;
  }

  get addresses() {
    return this.world.addresses;
  }

  renewRates(): void {
    this.world.renewRates();
  }

  addPlayer(changes: Changes<Player>): Player {
    return this.world.addPlayer(changes);
  }

  findByNick(nick = ""): Player | undefined {
    const wanted = nick.trim().toLowerCase();
    return Object.values(this.data.players).find(({ details }) => details.nick.toLowerCase() === wanted);
  }

  /** To a phone number or an e-mail address. */
  sendTextMessage(to: string, text: string): void {
    this.request.textMessages.push({ to, text });
  }

  /**
   * Who asks. An endpoint that wants to know is for players alone: guests and ended sessions are refused. Forms that the
   * page sends on have the token among their fields.
   */
  get player(): Player {
    const player = this.world.findPlayer(this.query.auth || this.fields.auth);
    if (!player) {
      throw new Refusal({ status: 401, title: "Unauthorized", detail: "There is no such session." });
    }
    return player;
  }
}

/** By method and address, such as "GET users/me" or "GET promotions/:id". */
export type Endpoints = Record<string, (call: Call) => ApiDocument>;

/** For a text message. */
export const createCode = () => String(randomInt(100_000, 1_000_000));

/** Puts values in the places that texts of a document have for them, such as "{api}". */
export const fillIn = (document: ApiDocument, values: Record<string, string>): ApiDocument =>
  JSON.parse(JSON.stringify(document).replace(/\{(\w+)\}/g, (place, name) => values[name] ?? place));

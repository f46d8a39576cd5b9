/*
 * Lists games, categories and providers by GET, and opens games for real or demo play. Whatever
 * opens a game goes through `openGame`, which puts `v2/casino/` before the path and drops fields
 * without a value, so callers may pass optional ones unchecked.
 */
import { BaseWebService, type Id, type RequestOptions } from "../base-web-service";
import type { ApiDocument } from "../json-api";

/** How a game is to be opened. */
export interface GameSession {
  locale: string;
  deviceType: string;
  currency?: string | number;
}

/** Casino and sportsbook games. */
export class CasinoWebService extends BaseWebService {
  /**
   * The filter goes out as `urlData` with null as the data, while the other lists here pass theirs
   * as the data.
   */
  getCasinoGames(query: object): Promise<ApiDocument> {
    return this.send("v2/casino/games", null, { method: "GET", urlData: query });
  }

  openRealGame(gameId: Id, { locale, deviceType, currency }: GameSession): Promise<ApiDocument> {
    return this.openGame(`games/${encodeURIComponent(gameId)}/session`, { locale, deviceType, currency });
  }

  /**
   * Takes the same `GameSession` as a real game, but leaves `currency` out of what is sent.
   */
  openDemoGame(gameId: Id, { locale, deviceType }: GameSession): Promise<ApiDocument> {
    const action = `games/${encodeURIComponent(gameId)}/session-demo`;
    return this.openGame(action, { locale, deviceType }, { useAuth: false });
  }

  /**
   * The path holds no id: without a `gameId` the field is dropped and the request names no game.
   */
  openSportsbookGame(gameId: Id | undefined, { locale, deviceType, currency }: GameSession): Promise<ApiDocument> {
    return this.openGame("games/sportsbook/session", { locale, deviceType, currency, gameId });
  }

  openDemoSportsbookGame(gameId: Id | undefined, { locale, deviceType }: GameSession): Promise<ApiDocument> {
    return this.openGame("games/sportsbook/session-demo", { locale, deviceType, gameId });
  }

  categoryList(query?: object): Promise<ApiDocument> {
    return this.send("v2/casino/categories", query, { method: "GET" });
  }

  providersList(query?: object): Promise<ApiDocument> {
    return this.send("v2/casino/providers", query, { method: "GET" });
  }

  getSportsbookGames(query?: object): Promise<ApiDocument> {
    return this.send("v2/casino/sportsbook-games", query, { method: "GET" });
  }

  private openGame(action: string, fields: object, options?: RequestOptions): Promise<ApiDocument> {
    // Drops undefined, null and "" but keeps 0 and false: `{ locale: "en", currency: 0, gameId:
    // undefined }` becomes `{ locale: "en", currency: 0 }`.
    const given = Object.fromEntries(Object.entries(fields).filter(([, value]) => (value ?? "") !== ""));
    return this.send(`v2/casino/${action}`, given, { camelizeKeys: false, ...options });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    casinoWebService: CasinoWebService;
  }
}

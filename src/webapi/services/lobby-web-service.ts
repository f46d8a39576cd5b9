/*
 * Reads the lobby's options by GET; `query` is handed to `send` as it is and may be left out.
 */
import { BaseWebService } from "../base-web-service";
import type { ApiDocument } from "../json-api";

export class LobbyWebService extends BaseWebService {
  getOptions(query?: object): Promise<ApiDocument> {
    return this.send("lobby/options", query, { method: "GET" });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    lobbyWebService: LobbyWebService;
  }
}

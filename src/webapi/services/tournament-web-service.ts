/*
 * Fetches the top winners of the spin tournaments with a GET that goes without the player's
 * authorization, so guests can ask too.
 */
import { BaseWebService } from "../base-web-service";
import type { ApiDocument } from "../json-api";

export class TournamentWebService extends BaseWebService {
  getSpinTopWinners(query?: object): Promise<ApiDocument> {
    return this.send("tournaments/spin/winners", query, { method: "GET", useAuth: false });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    tournamentWebService: TournamentWebService;
  }
}

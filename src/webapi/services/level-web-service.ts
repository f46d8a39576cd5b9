/*
 * Reads levels by GET with an optional `query`. `Params` has the service under the plural
 * `levelsWebService`.
 */
import { BaseWebService } from "../base-web-service";
import type { ApiDocument } from "../json-api";

export class LevelWebService extends BaseWebService {
  getLevels(query?: object): Promise<ApiDocument> {
    return this.send("levels", query, { method: "GET" });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    levelsWebService: LevelWebService;
  }
}

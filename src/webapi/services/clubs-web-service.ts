/*
 * Changes a club's preset, and reads and uploads its logo. The club's id is encoded, so that one
 * such as "a/b" stays a single path segment, "a%2Fb".
 */
import { BaseWebService, type Id, type RequestOptions } from "../base-web-service";
import type { ApiDocument } from "../json-api";

/** The look of the player's clubs. */
export class ClubsWebService extends BaseWebService {
  changeClubPreset(clubId: Id, data: object, options?: RequestOptions): Promise<ApiDocument> {
    return this.send(`clubs/${encodeURIComponent(clubId)}/preset`, data, options);
  }

  getClubLogo(clubId: Id, query?: object, options?: RequestOptions): Promise<ApiDocument> {
    return this.send(`clubs/${encodeURIComponent(clubId)}/logo`, query, { method: "GET", ...options });
  }

  /**
   * Has the same path as `getClubLogo`, which sets GET. A `urlData` in `options` replaces this one
   * whole, `include` too.
   */
  uploadClubLogo(clubId: Id, data: object, options?: RequestOptions): Promise<ApiDocument> {
    const urlData = { include: "logo-status" };
    return this.send(`clubs/${encodeURIComponent(clubId)}/logo`, data, { urlData, ...options });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    clubsWebService: ClubsWebService;
  }
}

/*
 * Reads bonus codes with a GET that opts out of `useAuth`, and declares the service in `Params` as
 * `affiliatesWebService`.
 */
import { BaseWebService } from "../base-web-service";
import type { ApiDocument } from "../json-api";

export class AffiliatesWebService extends BaseWebService {
  getBonusCodes(query?: object): Promise<ApiDocument> {
    return this.send("affiliates/bonus-codes", query, { method: "GET", useAuth: false });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    affiliatesWebService: AffiliatesWebService;
  }
}

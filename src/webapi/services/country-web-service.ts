/*
 * Reads the countries by GET. The path comes from the operator's configuration, so another
 * operator may have them elsewhere.
 */
import { operator } from "#operator";
import { BaseWebService } from "../base-web-service";
import type { ApiDocument } from "../json-api";

export class CountryWebService extends BaseWebService {
  getCountries(): Promise<ApiDocument> {
    return this.send(operator.addresses.countries, null, { method: "GET" });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    countryWebService: CountryWebService;
  }
}

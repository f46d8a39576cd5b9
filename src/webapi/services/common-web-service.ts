/*
 * Reads a scheme by its name, encoded as one path segment, by GET with `useAuth` off and empty
 * `headers`.
 */
import { BaseWebService } from "../base-web-service";
import type { ApiDocument } from "../json-api";

export class CommonWebService extends BaseWebService {
  scheme(name: string): Promise<ApiDocument> {
    return this.send(`scheme/${encodeURIComponent(name)}`, null, { method: "GET", useAuth: false, headers: {} });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    commonWebService: CommonWebService;
  }
}

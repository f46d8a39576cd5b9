/*
 * Sends and checks codes of the second factor, and reads and changes its settings. The type and
 * the operations each have one address for both reading and writing, where GET marks the read.
 */
import { BaseWebService } from "../base-web-service";
import type { ApiDocument } from "../json-api";

/** The second factor and what it protects. */
export class TfaWebService extends BaseWebService {
  sendTfaCode(data: { type: number }): Promise<ApiDocument> {
    return this.send("tfa/code/send", data);
  }

  checkTfaCode(data: { code: string; type: number }): Promise<ApiDocument> {
    return this.send("tfa/code/check", data);
  }

  getTfaType(query?: object): Promise<ApiDocument> {
    return this.send("tfa/type", query, { method: "GET" });
  }

  setTfaType(data: { type: number }): Promise<ApiDocument> {
    return this.send("tfa/type", data);
  }

  getTfaOperations(): Promise<ApiDocument> {
    // The keys stay as the server spells them, here and in `setTfaOperations`, so what was read
    // can be sent back under the same names.
    return this.send("tfa/operations", null, { method: "GET", camelizeKeys: false });
  }

  setTfaOperations(data: object): Promise<ApiDocument> {
    return this.send("tfa/operations", data, { camelizeKeys: false });
  }

  getTfaGoogleInfo(query?: object): Promise<ApiDocument> {
    return this.send("tfa/google/url", query, { method: "GET" });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    tfaWebService: TfaWebService;
  }
}

import type { ApiErrorObject } from "../../../../runtime/errors";
import { PROVIDER_PATIENCE } from "../../../../runtime/timing";
import { BaseWebService, type RequestOptions } from "../../../../webapi/base-web-service";
import type { ApiDocument } from "../../../../webapi/json-api";
import type { PaymentType } from "../direction";

/** What the gateway makes of a payment. All of it may be missing. */
export interface GatewayReply extends ApiDocument {
  success?: boolean;
  errors?: GatewayError[];
  /** The payment goes on at this page. */
  redirectOutput?: GatewayRedirect;
  messages?: { keys?: string[]; label?: string; value?: string }[];
}

export interface GatewayError extends ApiErrorObject {
  /** In the gateway's words. */
  field?: string;
  msg?: string;
}

export interface GatewayRedirect {
  /** "window" and "redirect" want one of their own, all others a frame. */
  container?: string;
  url?: string;
  method?: string;
  /** The fields of the form, by name. */
  parameters?: Record<string, unknown>;
}

/** Speaks to the gateway, which learns nothing of the player's session here. Each method names the gateway's address. */
export class BamboraWebService extends BaseWebService {
  override getPostHeaders(): Record<string, string> {
    return { "Content-Type": "application/json" };
  }

  /** `path` is the provider's. What is sent may hold card data: it is never written down. */
  async processPayments(
    endpoint: string,
    path: string,
    direction: PaymentType,
    action: string,
    body: object,
  ): Promise<GatewayReply> {
    const options = { camelizeKeys: false, patience: PROVIDER_PATIENCE };
    return this.nameFields(await this.post(endpoint, `api/${path}/${direction}/${action}`, body, options));
  }

  getBanksByCountry(endpoint: string, body: { merchantId: string; countryCode: string }): Promise<ApiDocument> {
    return this.post(endpoint, "api/directa24/getBanksByCountry", body);
  }

  /** That the gateway refuses somebody does not end the player's session. */
  private post(endpoint: string, action: string, body: object, options?: RequestOptions): Promise<ApiDocument> {
    const session = {
      useAuth: false,
      useClientId: false,
      useLocale: false,
      useSkinName: false,
      sendUnauthorized: false,
    };
    return this.send(action, body, { ...session, endpoint, ...options });
  }

  /** The fields of a form for somebody else's page keep the names that they have there. */
  private nameFields(document: GatewayReply & { redirect_output?: GatewayRedirect }): GatewayReply {
    const { redirectOutput, redirect_output = redirectOutput, ...others } = document;
    const { parameters, ...redirect } = redirect_output ?? {};
    const helper = this.getParam("helperModel");
    return {
      ...helper.camelCaseKeysDeep(others),
      ...(redirect_output && { redirectOutput: { ...helper.camelCaseKeysDeep(redirect), parameters } }),
    };
  }
}

declare module "../../../../runtime/names/params" {
  interface Params {
    bamboraWebService: BamboraWebService;
  }
}

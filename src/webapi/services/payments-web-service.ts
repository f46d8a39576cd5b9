/*
 * Turns calls about deposits and withdrawals into requests under the base address plus
 * `/payments`. Reading goes through two private helpers, one for a list and one for a single
 * entry. Sending uses the same address as the single read, and the HTTP method tells them apart.
 * The address data is built in layers: the channel first, then a mark for the native client when
 * something is sent, then what the caller adds.
 */
import { BaseWebService, type Id, type RequestOptions } from "../base-web-service";
import type { ApiDocument } from "../json-api";

/** Further fields of a payment method's address: what a preset fills in, for one. */
interface PaymentOptions extends RequestOptions {
  extraUrlParams?: object;
}

/** Deposits and withdrawals. The names in their answers are the server's own, since forms are sent with them. */
export class PaymentsWebService extends BaseWebService {
  override getChannel(): string {
    return "clients";
  }

  override getWebApiUrl(): string {
    return `${super.getWebApiUrl()}/payments`;
  }

  getDeposits(options?: RequestOptions): Promise<ApiDocument> {
    return this.getMethods("deposits", options);
  }

  getDeposit(id: Id, options?: PaymentOptions): Promise<ApiDocument> {
    return this.getMethod("deposits", id, options);
  }

  doDeposit(id: Id, data: object, { extraUrlParams }: PaymentOptions = {}): Promise<ApiDocument> {
    // Later spreads win, so a `channel` among the extra parameters would replace "clients".
    const urlData = { ...this.getDoDepositUrlData(), ...extraUrlParams };
    return this.send(`deposits/${encodeURIComponent(id)}`, data, { camelizeKeys: false, urlData });
  }

  getWithdrawals(options?: RequestOptions): Promise<ApiDocument> {
    return this.getMethods("withdrawals", options);
  }

  getWithdrawal(id: Id, options?: PaymentOptions): Promise<ApiDocument> {
    return this.getMethod("withdrawals", id, options);
  }

  doWithdrawal(id: Id, data: object, { extraUrlParams, ...options }: PaymentOptions = {}): Promise<ApiDocument> {
    const urlData = { ...this.getDoWithdrawalUrlData(), ...extraUrlParams };
    return this.send(`withdrawals/${encodeURIComponent(id)}`, data, { camelizeKeys: false, urlData, ...options });
  }

  getUrlData(): object {
    return { channel: this.getChannel() };
  }

  getDoDepositUrlData(): object {
    // Spreading `false` adds nothing, so outside the native client the key is absent rather than
    // false: `{ channel: "clients" }` there, `{ channel: "clients", webview: true }` inside.
    return { ...this.getUrlData(), ...(this.isQT() && { webview: true }) };
  }

  getDoWithdrawalUrlData(): object {
    return this.getDoDepositUrlData();
  }

  /** Payment pages look different inside the native client. */
  isQT(): boolean {
    return this.getWidgetsScopeParam("wrapper") === "qt";
  }

  private getMethods(action: string, { urlData }: RequestOptions = {}): Promise<ApiDocument> {
    return this.send(action, null, {
      method: "GET",
      camelizeKeys: false,
      urlData: { ...this.getUrlData(), ...urlData },
    });
  }

  private getMethod(action: string, id: Id, { extraUrlParams, ...options }: PaymentOptions = {}): Promise<ApiDocument> {
    // Extra parameters are added to the channel, but a `urlData` among the options replaces the
    // whole, because `options` is spread last.
    const urlData = { ...this.getUrlData(), ...extraUrlParams };
    return this.send(`${action}/${encodeURIComponent(id)}`, null, {
      method: "GET",
      camelizeKeys: false,
      urlData,
      ...options,
    });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    paymentsWebService: PaymentsWebService;
  }
}

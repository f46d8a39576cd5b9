/*
 * Reads currencies, rates, transfer details and past transactions by GET, and sends what moves
 * money or cancels a transaction. Each call makes one `send`; nothing here holds back a second
 * one, so that is up to the caller.
 */
import { BaseWebService, type Id, type RequestOptions } from "../base-web-service";
import type { ApiDocument } from "../json-api";

/** Currencies, transfers and the player's transactions. */
export class MoneyWebService extends BaseWebService {
  getCurrencies(query?: object): Promise<ApiDocument> {
    return this.send("v2/money/currencies", query, { method: "GET", useAuth: false });
  }

  addPlayMoney(): Promise<ApiDocument> {
    return this.send("v2/money/add/play");
  }

  transferMoney(data: object): Promise<ApiDocument> {
    return this.send("v2/money/transfer", data);
  }

  /**
   * Shares its path with `transferMoney`: the explicit GET is what makes this one a read.
   */
  getTransferInfo(query?: object): Promise<ApiDocument> {
    return this.send("v2/money/transfer", query, { method: "GET" });
  }

  exchangeMoney(data: object): Promise<ApiDocument> {
    return this.send("v2/money/exchange", data);
  }

  getExchangeRates(): Promise<ApiDocument> {
    return this.send("v2/money/exchange/rates", null, { method: "GET" });
  }

  getHistory(query?: object): Promise<ApiDocument> {
    return this.send("v2/money/transactions", query, { method: "GET" });
  }

  /**
   * The id goes into the path alone, so the data is null.
   */
  cancelTransaction(transactionId: Id): Promise<ApiDocument> {
    return this.send(`v2/money/transactions/${encodeURIComponent(transactionId)}/cancel`, null, {
      urlData: { include: "money-transaction" },
    });
  }

  /**
   * Payments have a path of their own, and here the caller decides on data and options; no
   * `include` is set.
   */
  cancelPaymentTransaction(transactionId: Id, data?: object, options?: RequestOptions): Promise<ApiDocument> {
    return this.send(`v2/money/payments/transactions/${encodeURIComponent(transactionId)}/cancel`, data, options);
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    moneyWebService: MoneyWebService;
  }
}

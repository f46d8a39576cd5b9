/*
 * Reads currencies, their exchange rates and what a player may transfer in each. Currencies are
 * laid over a full set of usual values; rates without a value are left out. Transfer limits are
 * gathered in two passes, first by the currencies that can be sent, then from included resources
 * that add to those entries.
 */
import { fillIn } from "../../runtime/records/attributes";
import type { ExchangeRate } from "../../runtime/records/currency-exchange-rate-info-data";
import { type CurrencyInfoData, createCurrencyInfoData } from "../../runtime/records/currency-info-data";
import {
  type ApiDocument,
  type Resource,
  type ResourceAttributes,
  toList,
  withId,
  withNumbers,
  withOwnId,
} from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** What a player may send to others in one currency. */
export interface TransferInfo {
  /** Undefined where there is no such limit. */
  minAmount?: number;
  maxAmount?: number;
  remainingLimit?: number;
  fee: unknown;
  autoLimits?: ResourceAttributes;
}

export class CurrenciesDataParser extends BaseDataParser {
  parseCurrenciesData({ data }: ApiDocument): CurrencyInfoData[] {
    return toList(data).map((resource) => this.parseCurrencyInfo(resource));
  }

  parseCurrencyInfo(resource: Resource): CurrencyInfoData {
    const { allowPointToPoint, useForCasino, ...attributes } = withId(resource);
    // A field sent under its name in the record wins over the renamed one, as it is spread later.
    const told = { allowP2P: allowPointToPoint, useCasino: useForCasino, ...attributes };
    return { ...fillIn(createCurrencyInfoData(), told), activateDate: attributes.activateDate ?? false };
  }

  parseExchangeRatesData(document: ApiDocument): ExchangeRate[] {
    this.parseAndThrowErrors(document);
    // Numbers come before the filter: the text "0" would pass it, the number 0 does not.
    return toList(document.data)
      .map((rate) => withNumbers(withOwnId(rate), "id", "exchangeRate", "precision"))
      .filter(({ exchangeRate }) => exchangeRate)
      .map((rate) => ({ precision: 0, ...rate }) as ExchangeRate);
  }

  /** By ISO code. */
  parseTransferInfoData(document: ApiDocument): Record<string, TransferInfo> {
    const { currencies, minAmount, maxAmount, remainingLimit, fee } = this.parseData(document);
    const info: Record<string, TransferInfo> = {};
    // A single currency may also come as a bare text.
    for (const currency of toList<string>(currencies)) {
      const limits = {
        minAmount: minAmount?.[currency],
        maxAmount: maxAmount?.[currency],
        remainingLimit: remainingLimit?.[currency],
      };
      // A limit that is null or not given leaves no field behind.
      info[currency] = { ...withNumbers(limits, ...Object.keys(limits)), fee };
    }
    for (const { type, attributes = {} } of document.included ?? []) {
      const { currency, daily, limit, monthly, type: kind, weekly } = attributes;
      // Only own entries count: a currency named "__proto__" would otherwise reach
      // Object.prototype and put autoLimits on other objects, too.
      if (type === "transfer-auto-limits" && Object.hasOwn(info, currency)) {
        const limits = { daily, limit, monthly, type: kind, weekly };
        info[currency]!.autoLimits = withNumbers(limits, ...Object.keys(limits));
      }
    }
    return info;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    currenciesDataParser: CurrenciesDataParser;
  }
}

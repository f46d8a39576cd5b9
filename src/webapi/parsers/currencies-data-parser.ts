import type { ExchangeRate } from "../../runtime/records/currency-exchange-rate-info-data";
import { type CurrencyInfoData, createCurrencyInfoData } from "../../runtime/records/currency-info-data";
import { type ApiDocument, type Resource, type ResourceAttributes, toInteger, toList, withNumbers } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** What a player may send to others in one currency. */
export interface TransferInfo {
  minAmount: number;
  maxAmount: number;
  remainingLimit: number;
  fee: unknown;
  autoLimits?: ResourceAttributes;
}

const CURRENCY_NUMBERS = Object.entries(createCurrencyInfoData()).flatMap(([name, value]) =>
  typeof value === "number" ? name : [],
);

export class CurrenciesDataParser extends BaseDataParser {
  parseCurrenciesData({ data }: ApiDocument): CurrencyInfoData[] {
    return toList(data).map((resource) => this.parseCurrencyInfo(resource));
  }

  parseCurrencyInfo({ id, attributes = {} }: Resource): CurrencyInfoData {
    const values: ResourceAttributes = {
      id: toInteger(id),
      allowP2P: attributes.allowPointToPoint,
      useCasino: attributes.useForCasino,
      ...withNumbers(attributes, ...CURRENCY_NUMBERS),
    };
    const fields = Object.entries(createCurrencyInfoData()).map(([name, value]) => [name, values[name] ?? value]);
    return Object.fromEntries(fields);
  }

  parseExchangeRatesData(document: ApiDocument): ExchangeRate[] {
    this.parseAndThrowErrors(document);
    return toList(document.data).map(({ id, attributes }) => ({
      ...(withNumbers(attributes, "exchangeRate", "precision") as ExchangeRate),
      id: toInteger(id),
    }));
  }

  /** By ISO code. */
  parseTransferInfoData(document: ApiDocument): Record<string, TransferInfo> {
    const { currencies = [], minAmount, maxAmount, remainingLimit, fee } = this.parseData(document);
    const info: Record<string, TransferInfo> = {};
    for (const currency of currencies) {
      info[currency] = {
        minAmount: minAmount?.[currency] ?? 0,
        maxAmount: maxAmount?.[currency] ?? 0,
        remainingLimit: remainingLimit?.[currency] ?? 0,
        fee,
      };
    }
    for (const { type, attributes = {} } of document.included ?? []) {
      const { currency, daily, limit, monthly, type: kind, weekly } = attributes;
      if (type === "transfer-auto-limits" && Object.hasOwn(info, currency)) {
        info[currency]!.autoLimits = { daily, limit, monthly, type: kind, weekly };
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

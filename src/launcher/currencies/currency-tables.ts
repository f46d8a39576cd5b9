/*
 * Builds plain look-up tables from the two raw lists in one pass over each. Currencies go first,
 * because a rate names its currencies by ISO code and is resolved through the tables just filled.
 * The rates themselves are kept once, in a list; the three pair tables hold only positions in it.
 * Nothing is shared between calls, so each change means a full rebuild.
 */
import type {
  CurrencyExchangeRateInfoData,
  ExchangeRate,
} from "../../runtime/records/currency-exchange-rate-info-data";
import type { CurrencyInfoData } from "../../runtime/records/currency-info-data";
import type { CurrenciesData } from "./currencies-model";

type CurrencyTables = Pick<
  CurrenciesData,
  | "currenciesById"
  | "currencyIds"
  | "moneyTypesById"
  | "isoCodesById"
  | "idsByMoneyType"
  | "idsByIsoCode"
  | "rateIndexByIds"
  | "rateIndexByMoneyTypes"
  | "rateIndexByIsoCodes"
  | "defaultCurrencyIsoCode"
> & { currencyExchangeRates: CurrencyExchangeRateInfoData[] };

/** The name of a rate in the tables. */
export function makePairKey(from: number | string, to: number | string): string {
  // The order matters: "1-2" and "2-1" are different rates, and neither is derived from the other.
  return `${from}-${to}`;
}

/** The look-up tables of the currencies and of the rates between them. Rates of unknown currencies are left out. */
export function buildCurrencyTables(
  currencies: readonly CurrencyInfoData[],
  exchangeRates: readonly ExchangeRate[],
): CurrencyTables {
  const tables: CurrencyTables = {
    currenciesById: {},
    currencyIds: [],
    moneyTypesById: {},
    isoCodesById: {},
    idsByMoneyType: {},
    idsByIsoCode: {},
    currencyExchangeRates: [],
    rateIndexByIds: {},
    rateIndexByMoneyTypes: {},
    rateIndexByIsoCodes: {},
    defaultCurrencyIsoCode: currencies.find(({ useAsDefault }) => useAsDefault)?.isoCode ?? null,
  };
  for (const currency of currencies) {
    const { id, moneyType, isoCode } = currency;
    // If an id comes twice, the later currency replaces the earlier one here, but currencyIds
    // lists the id twice.
    tables.currenciesById[id] = currency;
    tables.currencyIds.push(id);
    tables.moneyTypesById[id] = moneyType;
    tables.isoCodesById[id] = isoCode;
    tables.idsByMoneyType[moneyType] = id;
    tables.idsByIsoCode[isoCode] = id;
  }
  const find = (isoCode: string) => tables.currenciesById[tables.idsByIsoCode[isoCode] ?? -1];
  for (const { id, currencyFrom, currencyTo, exchangeRate, createDate = "", precision } of exchangeRates) {
    const from = find(currencyFrom);
    const to = find(currencyTo);
    if (from && to) {
      // Taken before the push, so it is the position that the rate is about to get. If a pair
      // comes twice, both rates stay in the list and the tables point to the later one.
      const index = tables.currencyExchangeRates.length;
      tables.rateIndexByIds[makePairKey(from.id, to.id)] = index;
      tables.rateIndexByMoneyTypes[makePairKey(from.moneyType, to.moneyType)] = index;
      tables.rateIndexByIsoCodes[makePairKey(from.isoCode, to.isoCode)] = index;
      tables.currencyExchangeRates.push({
        id,
        currencyFromId: from.id,
        currencyToId: to.id,
        exchangeRate,
        createDate,
        precision,
      });
    }
  }
  return tables;
}

import { dataModel } from "../../runtime/models/data-model";
import type {
  CurrencyExchangeRateInfoData,
  ExchangeRate,
} from "../../runtime/records/currency-exchange-rate-info-data";
import type { CurrencyInfoData } from "../../runtime/records/currency-info-data";
import { buildCurrencyTables, makePairKey } from "./currency-tables";

export interface CurrenciesData {
  /** The currencies in the operator's order; null until they have arrived. */
  currencyList: CurrencyInfoData[] | null;
  currenciesById: Record<number, CurrencyInfoData>;
  currencyIds: number[];
  moneyTypesById: Record<number, number>;
  isoCodesById: Record<number, string>;
  idsByMoneyType: Record<number, number>;
  idsByIsoCode: Record<string, number>;
  /** The rates as they last arrived. Those of unknown currencies wait here until the currencies are known. */
  currencyExchangeRatesApiResult: ExchangeRate[] | null;
  currencyExchangeRates: CurrencyExchangeRateInfoData[] | null;
  /** Positions in the list of rates by pair: "<from>-<to>". */
  rateIndexByIds: Record<string, number>;
  rateIndexByMoneyTypes: Record<string, number>;
  rateIndexByIsoCodes: Record<string, number>;
  defaultCurrencyIsoCode: string | null;
  /** The currency that the player wants to see amounts in; empty for each amount's own. */
  currencyForShow: string;
  currenciesRequested: boolean;
  exchangeRatesRequested: boolean;
}

type Key = number | string;

const CurrenciesFields = dataModel(
  "POKER_WIDGET_CURRENCIES_MODEL",
  (): CurrenciesData => ({
    ...buildCurrencyTables([], []),
    currencyList: null,
    currencyExchangeRatesApiResult: null,
    currencyExchangeRates: null,
    currencyForShow: "",
    currenciesRequested: false,
    exchangeRatesRequested: false,
  }),
);

/** The operator's currencies and the rates between them. Whoever asks for something unknown gets null. */
export class PokerWidgetCurrenciesModel extends CurrenciesFields {
  getCurrencyById(id: number | null): CurrencyInfoData | null {
    return lookUp(this.getCurrenciesById(), id);
  }

  getCurrencyByIsoCode(isoCode: string): CurrencyInfoData | null {
    return this.getCurrencyById(this.getCurrencyIdByIsoCode(isoCode));
  }

  getCurrencyByMoneyType(moneyType: number): CurrencyInfoData | null {
    return this.getCurrencyById(this.getCurrencyIdByMoneyType(moneyType));
  }

  getCurrencyIdByIsoCode(isoCode: string): number | null {
    return lookUp(this.getIdsByIsoCode(), isoCode);
  }

  getCurrencyIdByMoneyType(moneyType: number): number | null {
    return lookUp(this.getIdsByMoneyType(), moneyType);
  }

  getMoneyTypeById(id: number | null): number | null {
    return lookUp(this.getMoneyTypesById(), id);
  }

  getMoneyTypeByIsoCode(isoCode: string): number | null {
    return this.getMoneyTypeById(this.getCurrencyIdByIsoCode(isoCode));
  }

  getIsoCodeByMoneyType(moneyType: number): string | null {
    return lookUp(this.getIsoCodesById(), this.getCurrencyIdByMoneyType(moneyType));
  }

  getExchangeRateByIds(from: number, to: number): CurrencyExchangeRateInfoData | null {
    return this.getExchangeRateByIndex(this.getRateIndexByIds()[this.makePairKey(from, to)]);
  }

  getExchangeRateByMoneyTypes(from: number, to: number): CurrencyExchangeRateInfoData | null {
    return this.getExchangeRateByIndex(this.getRateIndexByMoneyTypes()[this.makePairKey(from, to)]);
  }

  getExchangeRateByIsoCodes(from: string, to: string): CurrencyExchangeRateInfoData | null {
    return this.getExchangeRateByIndex(this.getRateIndexByIsoCodes()[this.makePairKey(from, to)]);
  }

  getExchangeRateByIndex(index = -1): CurrencyExchangeRateInfoData | null {
    return this.getCurrencyExchangeRates()?.[index] ?? null;
  }

  makePairKey(from: Key, to: Key): string {
    return makePairKey(from, to);
  }
}

/** Codes come from answers and from the native client, "constructor" among them. */
function lookUp<T>(table: Record<Key, T>, key: Key | null): T | null {
  return (key !== null && Object.hasOwn(table, key) && table[key]) || null;
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CURRENCIES_MODEL: PokerWidgetCurrenciesModel;
  }
}

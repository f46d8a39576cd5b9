import type { CurrenciesData } from "../../../launcher/currencies/currencies-model";
import { makePairKey } from "../../../launcher/currencies/currency-tables";

/** The fields of the currencies' model that say what can be exchanged. */
export const RATE_FIELDS = ["currencyExchangeRates", "currenciesById", "rateIndexByMoneyTypes"] as const;

export type Rates = Pick<CurrenciesData, (typeof RATE_FIELDS)[number]>;

export type RateSide = "currencyFromId" | "currencyToId";

/** Those of the `offered` money types that can be given ("currencyFromId") or got ("currencyToId") for some other one. */
export function getTradedMoneyTypes(
  { currencyExchangeRates, currenciesById }: Rates,
  offered: readonly number[],
  side: RateSide,
): number[] {
  const traded = new Set<number>();
  for (const rate of currencyExchangeRates ?? []) {
    const currency = currenciesById[rate[side]];
    if (currency && !currency.onlyForExchange) {
      traded.add(currency.moneyType);
    }
  }
  return offered.filter((moneyType) => traded.has(moneyType));
}

export const hasRate = ({ rateIndexByMoneyTypes }: Rates, from: number, to: number): boolean =>
  makePairKey(from, to) in rateIndexByMoneyTypes;

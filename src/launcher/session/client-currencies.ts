/*
 * Works out which currencies a player is offered and in what order, from their details, the loaded
 * list and the operator's settings. The list becomes a map by ISO code, against which the
 * preferred, default, configured and other codes are then checked. Nothing is kept between calls.
 */
import type { CurrencyInfoData } from "../../runtime/records/currency-info-data";
import type { UserDetails } from "../../webapi/parsers/users-data-parser";
import type { ClientData } from "./client-model";

/** The currencies that a player is offered. */
export type ClientCurrencies = Pick<
  ClientData,
  | "clientMoneyTypeList"
  | "clientCurrencyList"
  | "preferredCurrencyId"
  | "preferredMoneyType"
  | "preferredCurrencyIsoCode"
>;

export interface CurrencyChoice {
  userDetails: UserDetails | null;
  currencyList: CurrencyInfoData[] | null;
  defaultIsoCode: string | null;
  /** The codes that the operator wants, in this order. */
  configured: readonly string[];
  /** Whether all others are offered, too. They always are when there is no other one to offer. */
  showOthers: boolean;
  isOffered(currency: CurrencyInfoData): boolean;
}

export function computeClientCurrencies(choice: CurrencyChoice): ClientCurrencies {
  const { userDetails, currencyList, defaultIsoCode, configured, showOthers, isOffered } = choice;
  // While either the details or the list is null the map is empty, and so is the offer.
  const currencies = new Map((userDetails && currencyList)?.map((currency) => [currency.isoCode, currency]));
  const preferred = [...currencies.values()].find(({ id }) => id === userDetails?.preferedCurrencyId);
  const preferredIsoCode = preferred?.isoCode ?? null;
  const isKept = !showOthers && [preferredIsoCode, ...configured].some((code) => currencies.has(code ?? ""));
  const others = isKept ? [preferredIsoCode] : [...currencies.values()].filter(isOffered).map(({ isoCode }) => isoCode);
  // The default code only decides a place: with EUR preferred, USD as default, GBP configured and
  // just EUR among the others, the offer is EUR, GBP.
  const wanted = [preferredIsoCode, defaultIsoCode, ...configured, ...others];
  const offered = new Set([...configured, ...others]);
  const codes = [...new Set(wanted)].filter((code): code is string => offered.has(code) && currencies.has(code ?? ""));
  return {
    clientMoneyTypeList: codes.map((code) => (currencies.get(code) as CurrencyInfoData).moneyType),
    clientCurrencyList: codes,
    preferredCurrencyId: preferred?.id ?? null,
    preferredMoneyType: preferred?.moneyType ?? null,
    preferredCurrencyIsoCode: preferredIsoCode,
  };
}

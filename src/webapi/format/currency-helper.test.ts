/*
 * Checks conversions between currencies, the choice of a currency for show and the way back from
 * it. Before each test the services are registered anew, and `showIn` sets the currency in the
 * model that the helper reads. There is a rate from euros to pounds but none from pounds to euros,
 * so results depend on the direction that is asked for.
 */
import { beforeEach, expect, test } from "vitest";
import { BTC, EUR, GBP, JPY, PGK, registerFormatters } from "../../../tests/formatters";
import { Facade } from "../../runtime/facade/facade";
import type { CurrencyHelper } from "./currency-helper";

let helper: CurrencyHelper;
let showIn: (currency: string) => void;

beforeEach(() => {
  const { currencyHelper, currenciesModel } = registerFormatters();
  helper = currencyHelper;
  showIn = (currency) => currenciesModel.setCurrencyForShow(currency);
});

// 1001 cents at a rate of 0.5 are 500.5 pence and become 501, while -500.5 goes up to -500. The
// last row has no rate.
test.each<[cash: number, from: number, to: number, result: number]>([
  [1001, EUR, GBP, 501],
  [-1001, EUR, GBP, -500],
  // 10.00 euros are 1605 yen, which have no smaller unit.
  [1000, EUR, JPY, 1605],
  // A pound is a thousand of the smallest units of a bitcoin.
  [250, GBP, BTC, 2500],
  [1000, GBP, EUR, 0],
])("%i converted from %i to %i is %i", (cash, from, to, result) => {
  expect(helper.getCashUseConversionByFromAmount(cash, from, to)).toBe(result);
});

test("the same rate leads back", () => {
  expect([helper.convertCashByToAmount(501, GBP, EUR), helper.convertCashByToAmount(1605, JPY, EUR)]).toEqual([
    1002, 1000,
  ]);
  expect(helper.convertCashByToAmount(501, EUR, GBP)).toBe(0);
  // Dividing by a rate of 0 gives Infinity, which becomes 0 too.
  expect(helper.currencyConversionByToAmount(501, 0, 1)).toBe(0);
});

test("amounts are shown in the chosen currency only if there is a rate into it", () => {
  const show = () => [EUR, GBP, PGK].map((moneyType) => helper.convertCashToMoneyTypeForShow(1000, moneyType));
  const unchanged = [EUR, GBP, PGK].map((moneyType) => ({ cash: 1000, moneyType }));
  expect(show()).toEqual(unchanged);
  showIn("XXX");
  expect(show()).toEqual(unchanged);
  showIn("GBP");
  expect(show()).toEqual([{ cash: 500, moneyType: GBP }, ...unchanged.slice(1)]);
  // By the rate from pounds to euros, which does not exist.
  expect(helper.convertCashToMoneyTypeForShow(1000, EUR, { byTo: true })).toEqual({ cash: 0, moneyType: GBP });
});

test("a preset amount survives being shown in another currency", () => {
  const goBack = (...fixedValues: number[]) =>
    helper.convertCashFromMoneyTypeForShowWithCorrection(501, EUR, fixedValues).cash;
  expect(goBack(501)).toBe(501);
  showIn("GBP");
  // 501 pence lead back to 1002 cents, but 1001 cents also show as 501 pence, so the first fixed
  // value that matches is taken. 5000 shows as 2500 and matches nothing.
  expect([goBack(), goBack(5000, 1001, 1002), goBack(5000)]).toEqual([1002, 1001, 1002]);
});

test("the first wish that can be had wins", () => {
  // 0 and null do not count as wishes, and PGK is not available.
  expect(helper.computePriorityMoneyType([0, PGK, null, EUR], [GBP, EUR])).toBe(EUR);
  expect(helper.computePriorityCurrency(["PGK"], ["GBP", "EUR"])).toBe("GBP");
  expect(helper.computePriorityCurrency(["PGK"], [])).toBeUndefined();
});

test("a preferred currency counts once somebody keeps one", () => {
  const ask = () => [
    helper.getPreferredCurrencyMoneyTypeForShow(),
    helper.convertPreferredAmountTo(GBP),
    [EUR, GBP, BTC].map((moneyType) => helper.useConversion(moneyType)),
  ];
  Facade.instance().registerParam("useCurrencyConversion", true);
  expect(ask()).toEqual([undefined, 0, [false, false, false]]);
  const model = { getPreferredMoneyType: () => EUR, getPreferredAmount: () => 300 };
  Facade.instance().modelsByName.set("PREFERRED_CURRENCY_MODEL", model as never);
  // 300 cents are 150 pence. Euros need no conversion from themselves, and bitcoins have no rate
  // from euros.
  expect(ask()).toEqual([EUR, 150, [false, true, false]]);
});

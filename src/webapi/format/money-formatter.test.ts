/*
 * Runs the money operations on amounts in five currencies and in tournament money and compares the
 * finished texts and numbers. Amounts go in as whole smallest units, are divided by the currency's
 * ratio, rounded twice, written as a number and put into the currency's template. Before each test
 * the formatters are registered anew, and a test that needs another setting adds it afterwards,
 * since settings are read at the time of the call.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { BTC, EUR, GBP, JPY, PGK, registerFormatters } from "../../../tests/formatters";
import { MoneyType } from "../../runtime/enums/money-type";
import { Facade } from "../../runtime/facade/facade";
import type { MoneyFormatter, MoneyOptions } from "./money-formatter";

const { TOURNAMENT } = MoneyType;
let formatters: ReturnType<typeof registerFormatters>;
let money: MoneyFormatter;

beforeEach(() => {
  formatters = registerFormatters();
  money = formatters.moneyFormatter;
});

// For 123456789 the ratio of 100 gives 1234567.89, which the short form divides by a million and
// rounds to 1.23M. Tournament money has a ratio of 1, so 1500 stays 1500.
test.each<[cash: number, moneyType: number, options: MoneyOptions, digits: string, short: string]>([
  [123456789, EUR, {}, "1.234.567,89 €", "1,23M €"],
  [-123450, GBP, {}, "-£1,234.5", "-£1.23K"],
  [-5, GBP, { trailingZeros: true }, "-£0.05", "-£0.05"],
  [1500, JPY, {}, "¥1,500", "¥1.5K"],
  // The sign of the kina is not that of a thousand.
  [150000, PGK, {}, "K1,500", "K1.5K"],
  // Neither a small number's exponent nor a template without a place for the amount gets in its way.
  [10, BTC, {}, "0.0000001", "0.0000001"],
  [1500, TOURNAMENT, {}, "1500", "1.5K"],
  [1500, GBP, { format: "{0} in chips" }, "15 in chips", "15 in chips"],
])("%i of money type %i with %j is %s, or %s", (cash, moneyType, options, digits, short) => {
  expect([money.formatMoneyDigit(cash, moneyType, options), money.formatMoneyShort(cash, moneyType, options)]).toEqual([
    digits,
    short,
  ]);
});

test("settings of the operator and of the native client change how amounts look", () => {
  // Tournament money reads a setting of its own for trailing zeros, so this one turns £15 into
  // £15.00 but leaves 1,500 without decimals.
  Facade.instance().registerParam("trailingZerosForMoney", true);
  vi.spyOn(formatters.commonModel, "getClientSetting").mockImplementation(
    (name) => name === "useTournamentDigitGroupSeparator",
  );
  expect([money.formatMoneyDigit(1500, GBP), money.formatMoneyDigit(1500, TOURNAMENT)]).toEqual(["£15.00", "1,500"]);
  // The plain form passes `trailingZeros: false` itself, and an explicit false wins over the
  // setting.
  expect(money.formatMoney(150000, GBP)).toBe("£1500");
});

// In "£-12.5" the minus comes to light only after the sign is cut off, and the template step then
// moves it to the front. The K of "1.5K" stays because the kina's sign is looked for only at the
// start.
test.each<[text: string | number | null, moneyType: number, result: string]>([
  ["12.5", GBP, "£12.5"],
  ["£12.5", GBP, "£12.5"],
  ["-£12.5", GBP, "-£12.5"],
  ["£-12.5", GBP, "-£12.5"],
  ["12,5 €", EUR, "12,5 €"],
  ["12,5€", EUR, "12,5 €"],
  ["1.5K", PGK, "K1.5K"],
  [0, EUR, "0 €"],
  [null, EUR, " €"],
])("the text %s of money type %i becomes %s", (text, moneyType, result) => {
  expect(money.formatTextCash(text, moneyType)).toBe(result);
});

test("a typed value becomes an amount, and a text that is no number becomes nothing", () => {
  // In binary, 1.005 * 100 falls just short of 100.5; keeping 15 significant digits restores it.
  expect([1.005, "12.34", "1.2,3"].map((value) => money.convertValueToFunds(value, GBP))).toEqual([100.5, 1234, 0]);
  expect(money.convertValueToFunds(12_345_678_901.23, GBP)).toBe(1_234_567_890_123);
  expect(money.convertValueToFunds(7, TOURNAMENT)).toBe(7);
  // Group separators go first, then the comma becomes a point: "1.2,3" is read as 12.3, while
  // "1,2,3" turns into 1.2.3 and counts as 0.
  expect(["1.234,5", "1.2,3", "1,2,3", ""].map((text) => money.parseFunds(text, EUR))).toEqual([1234.5, 12.3, 0, 0]);
  expect([money.formatFunds("12.50", EUR), money.formatFunds("x", TOURNAMENT)]).toEqual(["12,50", "0"]);
});

test("a value is rounded to the currency's digits, then to those that are shown", () => {
  const options = { precision: 1, precisionForShow: 0 };
  expect([money.convertFundsToValue(1245, GBP), money.convertFundsToValue(1245, GBP, options)]).toEqual([12.45, 12.5]);
  // The second rounding starts from the first one's result: 12.45 becomes 12.5 and then 13, where
  // a single rounding would give 12.
  expect([money.convertFundsToShowValue(14, BTC), money.convertFundsToShowValue(1245, GBP, options)]).toEqual([
    0.0000001, 13,
  ]);
});

test("a rate keeps the digits that tell something", () => {
  // The kina's rate would be cut to a bare 1 at the usual digits, so it is written again with all
  // of them. The pair without a rate gets a dash.
  const rates = [
    [EUR, JPY],
    [GBP, PGK],
    [GBP, BTC],
    [GBP, EUR],
  ] as const;
  expect(rates.map(([from, to]) => money.formatCurrencyExchangeRate(from, to))).toEqual([
    "1 EUR = 160.5 JPY",
    "1 GBP = 1.00004 PGK",
    "1 GBP = 0.00001 BTC",
    "1 GBP = - EUR",
  ]);
  expect(money.formatCurrencyExchangeRate(EUR, GBP, "{fromName}/{toName}: {to}")).toBe("Euro/Pound: 0.5");
});

test("a money type has up to three names", () => {
  // When both flags are set, the ISO code wins.
  const names = [{}, { fullName: true }, { fullName: true, isoCode: true }];
  expect(names.map((options) => money.formatMoneyType(EUR, options))).toEqual([
    "mt-money-01",
    "mt-money-01.fullName",
    "mt-money-01.isoCode",
  ]);
});

/*
 * Checks the texts and amounts that the formatter produces together with real currency, money and
 * number services. Each test starts from newly registered services, so a chosen currency, a locale
 * or a cached text does not carry over into the next one. Tests change the models first and then
 * ask the formatter, because some of its texts are cached.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EUR, GBP, registerFormatters } from "../../../tests/formatters";
import { Facade } from "../../runtime/facade/facade";
import type { DataFormatter } from "./data-formatter";

let formatters: ReturnType<typeof registerFormatters>;
let format: DataFormatter;

beforeEach(() => {
  formatters = registerFormatters();
  format = formatters.dataFormatter;
});

test("amounts are shown in the chosen currency unless the caller wants their own", () => {
  formatters.currenciesModel.setCurrencyForShow("GBP");
  const own = { useCurrencyForShow: false };
  // 300000 cents are 150000 pence at the rate of 0.5, hence £1,500; the caller's own currency
  // keeps 3000 euros.
  expect([format.formatMoneyDigit(300000, EUR), format.formatMoneyDigit(300000, EUR, own)]).toEqual([
    "£1,500",
    "3.000 €",
  ]);
  expect([format.formatMoneyShort(300000, EUR), format.formatMoneyShort(300000, EUR, own)]).toEqual(["£1.5K", "3K €"]);
  expect([format.formatMoney(300000, EUR), format.formatTextCash(300000, EUR)]).toEqual(["£1500", "£150000"]);
  expect([format.convertFundsToValue(300, EUR), format.convertFundsToShowValue(300, EUR, own)]).toEqual([1.5, 3]);
  // Unlike the amounts, a money type is switched to the chosen currency only on request.
  expect([format.formatMoneyType(EUR), format.formatMoneyType(EUR, { useCurrencyForShow: true })]).toEqual([
    "mt-money-01",
    "mt-money-02",
  ]);
  const { convertFundsToValue } = formatters.moneyFormatter;
  // The way back: 150 pence are 300 cents, so the operation returns 3.
  expect(format.convertAndFormatMoneyByFunc(convertFundsToValue, 150, EUR, false)).toBe(3);
});

test("a value typed in the chosen currency becomes an amount of the money type", () => {
  const convert = (options?: object) => format.convertValueToFunds("5.01", EUR, options);
  expect(convert()).toBe(501);
  formatters.currenciesModel.setCurrencyForShow("GBP");
  // 5.01 is read as 501 pence, which are 1002 cents. The fixed 1001 also shows as 501 pence and is
  // therefore returned itself. Without the chosen currency the value is simply 501 cents.
  expect([convert(), convert({ fixedValues: [1001] }), convert({ useCurrencyForShow: false })]).toEqual([
    1002, 1001, 501,
  ]);
});

test("texts are kept until somebody clears them", () => {
  const { cacheHelper, currenciesModel, moneyFormatter } = formatters;
  const write = vi.spyOn(moneyFormatter, "formatMoneyDigit");
  // The options are a new object on each call, so the cache has to match them by content for the
  // second call to be a hit.
  const show = () => format.formatMoneyDigit(200, EUR, { trailingZeros: true });
  expect([show(), show()]).toEqual(["2,00 €", "2,00 €"]);
  currenciesModel.setCurrencyForShow("GBP");
  // The old text stays although the currency has changed, because the currency is not among the
  // arguments.
  expect(show()).toBe("2,00 €");
  expect(write).toHaveBeenCalledTimes(1);
  cacheHelper.clearCacheByTypes(["MONEY_FORMAT"]);
  expect(show()).toBe("£1.00");
});

test("numbers stay together in a language that is written from right to left", () => {
  // Frozen, so that a formatter writing its direction into the caller's options would throw.
  const options = Object.freeze({ precisionForShow: 1 });
  expect(format.formatNumberDigit(1.5, options)).toBe("1.5");
  formatters.localizationModel.setCurrentLocale("he");
  expect(format.formatNumberDigit(1.5, options)).toBe("\u200e1.5\u200f");
  expect([format.formatMoneyDigit(150, GBP), format.formatMoneyDigit(150, GBP, { wrapToRlm: false })]).toEqual([
    "£\u200e1.5\u200f",
    "£1.5",
  ]);
  // This operation is not given the direction, so no marks appear.
  expect(format.formatMoney(150, GBP)).toBe("£1.5");
});

test("sizes and places", () => {
  // 1023 is still below the first step of 1024, and 1024 ** 5 is exactly the start of PB.
  expect([0, 1, 1023, 1536, 1024 ** 5].map((bytes) => format.formatBytes(bytes))).toEqual([
    "0 Bytes",
    "1 Bytes",
    "1023 Bytes",
    "1.5 KB",
    "1 PB",
  ]);
  // 1600 / 1024 is 1.5625, which becomes 2 without decimals.
  expect([format.formatBytes(1600, 0), format.formatBites(4)]).toEqual(["2 KB", "0.5 Bytes"]);
  expect([1, 2, 3, 4, 11, 21, 103, 112].map((place) => format.ordinalSuffix(place)).join(" ")).toBe(
    "1st 2nd 3rd 4th 11th 21st 103rd 112th",
  );
});

test("a name is shielded but for its first letters", () => {
  const name = () => format.formatShieldingDisplayName("player", "Пётр");
  // With no number registered, no letter stays visible.
  expect(name()).toBe("******");
  Facade.instance().registerParam("numberVisibleLettersInPlayerNameWhenShielding", 2);
  expect(name()).toBe("pl****");
  vi.spyOn(formatters.commonModel, "getClientSetting").mockReturnValue(true);
  // The display name replaces the nick once the setting is on, but an empty one falls back to the
  // nick.
  expect([name(), format.formatDisplayName("player", "")]).toEqual(["Пё**", "player"]);
});

test("games and pots have names only where their tables are", () => {
  expect([format.formatPotType(1), format.formatGameType(1)]).toEqual(["", ""]);
  Facade.instance().registerParam("potTypeEnum", { toString: () => "pt-main" });
  Facade.instance().registerParam("gameTypeEnum", { toString: () => "gt-holdem" });
  // No texts exist for these keys, so the keys themselves come back and show which form was asked
  // for.
  expect([format.formatPotType(1), format.formatPotType(1, true), format.formatGameType(1)]).toEqual([
    "pt-main.long",
    "pt-main.short",
    "gt-holdem",
  ]);
});

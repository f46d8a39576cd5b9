/*
 * Runs the currencies through a session opened by the test helpers: formatting, a locale change
 * during a request, and the caching of rates. Notifications and host messages go in; written
 * amounts, the model and the counted requests are what is checked. The last test needs no session
 * and calls computeClientCurrencies directly with plain data.
 */
import { expect, test, vi } from "vitest";
import { getModel, notify, openSession } from "../../../tests/open-session";
import { MoneyType } from "../../runtime/enums/money-type";
import { Facade } from "../../runtime/facade/facade";
import { registerControls } from "../../ui/controls/control-set";
import { formatters } from "../../ui/controls/formatters";
import type { DataFormatter } from "../../webapi/format/data-formatter";
import { computeClientCurrencies } from "../session/client-currencies";

const { MONEY_01: USD, MONEY_02: EUR, MONEY_03: INR } = MoneyType;
/**
 * Amounts are whole numbers of the smallest unit: 1080 in dollars is $10.8. The formatter is
 * fetched at each call, since every session may bring another.
 */
const write = (cash: number, moneyType: number) =>
  (Facade.instance().getParam("dataFormatter") as DataFormatter).formatMoneyDigit(cash, moneyType);

test("amounts are written as their currencies want it, in the player's language and currency", async () => {
  const { send, told } = await openSession("&locale=en");
  registerControls(formatters);
  const model = getModel("POKER_WIDGET_CURRENCIES_MODEL");
  notify("WA_GET_CURRENCIES");
  notify("WA_GET_CURRENCIES");
  await vi.waitFor(() => expect(told).toContain("WA_GET_CURRENCIES_SUCCESS"));
  // Covers the place of the minus and the sign, swapped separators, and Indian grouping. The last
  // zero of the rupees' 678.90 is dropped.
  expect([write(-123456789, USD), write(123456789, EUR), write(1234567890, INR)]).toEqual([
    "-$1,234,567.89",
    "1.234.567,89 €",
    "₹1,23,45,678.9",
  ]);
  expect(model.getDefaultCurrencyIsoCode()).toBe("USD");

  send("change-currency-for-show", { data: { currency: "EUR" } });
  // 1080 is 10.80 dollars, which gives 10 euros at 1.08. It has to be waited for, because the
  // rates are requested only now.
  await vi.waitFor(() => expect(write(1080, USD)).toBe("10 €"));
  // There is no way from bitcoins to rupees: such an amount stays as it is.
  send("change-currency-for-show", { data: { currency: "INR" } });
  expect(write(12000000, MoneyType.MONEY_05)).toBe("₿0.12");
  send("change-currency-for-show", { data: { currency: "" } });
  expect(write(1080, USD)).toBe("$10.8");

  send("change-locale", { locale: "es" });
  await vi.waitFor(() => expect(write(1080, USD)).toBe("10.8 $"));
});

test("a language chosen while the currencies are on their way is the one that they arrive in", async () => {
  const { send, world, told } = await openSession("&locale=en");
  await world.setTroubles({ kind: "held", request: "v2/money/currencies", times: 1 });
  notify("WA_GET_CURRENCIES");
  // The request must be on its way before the language changes, and the change must be complete
  // before the answer is released; otherwise the test would not meet the case it is about.
  await world.getRequests("v2/money/currencies", 1);
  send("change-locale", { locale: "es" });
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_LOCALIZATION_MODEL").getLocale()).toBe("es"));
  await world.release();
  await vi.waitFor(() => expect(told).toContain("WA_GET_CURRENCIES_SUCCESS"));
  expect(write(1080, USD)).toBe("10.8 $");
});

test("rates are asked for again only when they are old or wrong", async () => {
  const { world } = await openSession();
  const getRates = (options?: object) =>
    Facade.instance().executeCommand("PokerWidgets--GET_EXCHANGE_RATES", options) as Promise<unknown[]>;
  const [first, second] = await Promise.all([getRates(), getRates()]);
  // `toBe` asks for the very same array, so both callers shared one answer.
  expect(second).toBe(first);
  // Without currencies they cannot be used yet.
  const model = getModel("POKER_WIDGET_CURRENCIES_MODEL");
  // An empty list, not null: the tables were built, but every rate belonged to a currency still
  // unknown.
  expect(model.getCurrencyExchangeRates()).toEqual([]);
  expect(await getRates()).toBe(first);
  // Three calls so far, one request: two shared it and the third was served from the model.
  expect(await world.getRequests("v2/money/exchange/rates")).toHaveLength(1);
  await getRates({ useCache: false });
  expect(await world.getRequests("v2/money/exchange/rates")).toHaveLength(2);
  await world.setTroubles({ kind: "error" });
  await expect(getRates({ useCache: false })).rejects.toThrow("Internal server error");
  // A failed refresh leaves the earlier rates in place.
  expect(model.getCurrencyExchangeRatesApiResult()).toHaveLength(first.length);
});

test("the player is offered their own currency first, then the site's", () => {
  const currencyList = ["USD", "EUR", "GBP"].map((isoCode, index) => ({
    id: index + 1,
    isoCode,
    moneyType: 90 + index,
  }));
  const compute = (changes: object) =>
    computeClientCurrencies({
      userDetails: { preferedCurrencyId: 3 },
      currencyList: currencyList as never,
      defaultIsoCode: "USD",
      configured: ["EUR", "XXX"],
      showOthers: true,
      isOffered: () => true,
      ...changes,
    });
  // GBP has id 3, the player's preference; USD is the default and EUR is configured. XXX is in no
  // list of currencies and drops out.
  expect(compute({})).toEqual({
    clientCurrencyList: ["GBP", "USD", "EUR"],
    clientMoneyTypeList: [92, 90, 91],
    preferredCurrencyId: 3,
    preferredMoneyType: 92,
    preferredCurrencyIsoCode: "GBP",
  });
  // Each case changes the base above. With showOthers off even the default USD is missing, while a
  // configured EUR stays though isOffered refuses it.
  const cases: [changes: object, codes: string[]][] = [
    [{ showOthers: false }, ["GBP", "EUR"]],
    [{ showOthers: false, userDetails: {} }, ["EUR"]],
    // There is nothing to keep the player to.
    [{ showOthers: false, userDetails: { preferedCurrencyId: 9 }, configured: ["XXX"] }, ["USD", "EUR", "GBP"]],
    [{ userDetails: {} }, ["USD", "EUR", "GBP"]],
    [{ isOffered: ({ isoCode }: { isoCode: string }) => isoCode === "GBP" }, ["GBP", "EUR"]],
    [{ userDetails: null }, []],
    [{ currencyList: null }, []],
  ];
  for (const [changes, codes] of cases) {
    // The changes stand on both sides so that a failure shows its case.
    expect([changes, compute(changes).clientCurrencyList]).toEqual([changes, codes]);
  }
});

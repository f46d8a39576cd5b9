/*
 * Plays the exchange page through in a browser against the playground's world, from typing an
 * amount to the request that reaches the server. The tests share openExchange, except the one
 * where the rates fail, as that helper waits for a page that opens. Control runs in a fixed order:
 * fill and choose set the form, exchange brings up a confirmation question, and sayYes answers it
 * by its id. What was sent is then read from the requests that the world has recorded, and what
 * the player sees from the fields, alerts and chosen currencies.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { currencies } from "../../../../playground/web-api/data/currencies";
import type { Changes, Data } from "../../../../playground/web-api/world";
import { openCashier } from "../../../../tests/open-cashier";
import { pause } from "../../../../tests/open-form";
import { notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";

/**
 * These names serve both to count the requests and to make them fail, so they have to match the
 * method and path exactly.
 */
const EXCHANGE = "POST v2/money/exchange";
const RATES = "GET v2/money/exchange/rates";
const OK = { widgetType: "cashier" };

/** The player has euros, and has chosen to buy dollars at 1.08. */
async function openExchange(data?: Changes<Data>) {
  const form = await openCashier({ page: "exchange", tabs: ["status", "exchange"], data });
  const { whenOpen, find, control, texts, heard, send, press, world } = form;
  Facade.instance().registerParam("PokerWidgets--exchangeRatesCacheLifeTime", 0, 5);
  await whenOpen("exchange");
  // Reads everything heard so far anew at each call, so an index counts the questions from the
  // opening of the page, answered ones included.
  const getQuestions = () => heard().filter((command) => command.includes("show-confirm"));
  const opened = {
    ...form,
    choose: async (side: "from" | "to", name: string) => {
      const items = [...find(`.${side}-block`).querySelectorAll(".currency-item")];
      // The whole text has to match. Clicking a currency that is already chosen takes the choice
      // back.
      await userEvent.click(items.find(({ textContent }) => textContent === name)!);
      await pause();
    },
    // Follows the order of the page, "from" before "to". A side without a choice leaves no gap, so
    // one name alone does not tell its side.
    chosen: () => texts(".currency-item.select"),
    amounts: () => [control("value-from").value, control("value-to").value],
    /** Presses the button, as ever in a hurry. */
    exchange: async () => {
      await press(".exchange-button");
      await pause();
    },
    // The text ends at the first "&" after "content=", so a question with an "&" of its own would
    // come out cut.
    questions: () => getQuestions().map((command) => /content=(.*?)&/.exec(command)?.[1]),
    // Without an index the latest question is answered. The reply carries the id found in that
    // question, which is how a test can answer an older one while a newer one is there.
    sayYes: (question = getQuestions().length - 1) =>
      send("confirm", { id: Number(/id=(\d+)/.exec(getQuestions()[question]!)?.[1]), value: 1 }),
    received: async () => (await world.getRequests(EXCHANGE)).map(({ fields }) => fields),
    /** What happens every ten minutes. */
    renewRates: async () => {
      // Counted before the notification, so that waiting for one more request can't be satisfied
      // by an earlier one.
      const { length } = await world.getRequests(RATES);
      notify("WA_GET_EXCHANGE_RATES_REQUEST");
      await world.getRequests(RATES, length + 1);
      await pause();
    },
  };
  // The euros are chosen by the page itself once its rates are there. Choosing the dollars sooner
  // could click on a list that is not filled yet.
  await vi.waitFor(() => expect(opened.chosen()).toEqual(["Euro"]));
  await opened.choose("to", "Dollar");
  return opened;
}

test("a yes exchanges what its question has named, and only if nothing has been exchanged since", async () => {
  const { fill, exchange, questions, sayYes, send, choose, received, alerts, amounts, chosen } = await openExchange();
  await fill("value-from", "12,5");
  await exchange();
  // The first question is still unanswered while the form changes under it. Its yes must send the
  // 12,5 € it has named, not these 100.
  await fill("value-from", "100");
  await choose("to", "Yen");
  send("ok", OK);
  // The second "ok" in a row brings no further question: the list below holds two, one from the
  // button and one from here.
  send("ok", OK);
  expect(questions()).toEqual(["Exchange 12,5 € for $13.5?", "Exchange 100 € for ¥16,119?"]);
  sayYes(0);
  // The same question is answered twice, yet one request goes out: 1250 cents at 108000 with
  // precision 5, which is 1.08.
  sayYes(0);
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("has been exchanged")]));
  await pause();
  // This question was asked before the exchange went through, so its yes sends nothing.
  sayYes(1);
  await pause();
  expect(await received()).toEqual([
    {
      currencyFrom: "EUR",
      currencyTo: "USD",
      exchangeAmount: "1250",
      acceptExchangeRate: "108000",
      acceptPrecision: "5",
    },
  ]);
  expect([amounts(), chosen()]).toEqual([
    ["", ""],
    ["Euro", "Yen"],
  ]);
});

test("a yes counts although the player looks at another page by then", async () => {
  const { fill, exchange, sayYes, send, alerts, whenOpen, received } = await openExchange();
  await fill("value-from", "100");
  await exchange();
  send("change-page", { ...OK, data: { page: "status" } });
  // The yes has to come after the other page is open, or the test would not show that the exchange
  // outlives its own page.
  await whenOpen("status");
  sayYes();
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("has been exchanged")]));
  expect((await received()).map(({ exchangeAmount }) => exchangeAmount)).toEqual(["10000"]);
});

test("after an exchange at an old rate was refused, the page shows what there is to get now", async () => {
  const { fill, exchange, questions, sayYes, amounts, alerts, world, received } = await openExchange();
  await fill("value-from", "100");
  const { exchangeRates } = await world.getData();
  // Changes the rates on the server alone, from 1.08 to 1.10 for dollars. The page still holds the
  // old ones, so its first question says $108 and its request is refused.
  await world.change({
    exchangeRates: exchangeRates.map((rate) => ({ ...rate, exchangeRate: rate.exchangeRate + 2000 })),
  });
  await exchange();
  sayYes();
  await vi.waitFor(() => expect(amounts()).toEqual(["100", "110"]));
  expect(alerts()).toEqual([expect.stringContaining("rate has changed")]);
  await pause();
  await exchange();
  sayYes();
  await vi.waitFor(() => expect(amounts()).toEqual(["", ""]));
  expect(questions()).toEqual(["Exchange 100 € for $108?", "Exchange 100 € for $110?"]);
  // The refused request is recorded too, hence two rates. The second one is the rate that the page
  // has taken over after the refusal.
  expect((await received()).map(({ acceptExchangeRate }) => acceptExchangeRate)).toEqual(["108000", "110000"]);
});

test.each(["broken", "empty"] as const)("money whose answer is %s is not sent again", async (kind) => {
  const { fill, exchange, sayYes, press, find, alerts, whenOpen, amounts, send, world, received } =
    await openExchange();
  await fill("value-from", "100");
  await exchange();
  // Set after the question is up, so that it is the answer to the exchange itself that can't be
  // read. The money may have moved by then.
  await world.setTroubles({ kind, request: EXCHANGE });
  sayYes();
  await vi.waitFor(() => expect(find(".poker-widget-screen-error")).toBeTruthy());
  expect(alerts()).toEqual([expect.stringContaining("look at your balance")]);
  await pause();
  send("ok", OK);
  await press(".refresh-widget-button");
  await whenOpen("exchange");
  // Neither the "ok" on the error screen nor the refresh repeats the request, and the fields come
  // back empty.
  expect([amounts(), (await received()).length]).toEqual([["", ""], 1]);
});

test("amounts stand as they are typed until the player leaves the field", async () => {
  const { control, amounts } = await openExchange();
  // Gives four texts: both fields while the player is still typing, then both after the field has
  // lost the focus.
  const type = async (field: string, text: string) => {
    await userEvent.clear(control(field));
    await userEvent.type(control(field), text);
    const typed = amounts();
    control(field).blur();
    // Lets the work that follows the blur finish before the fields are read again.
    await new Promise((resolve) => setTimeout(resolve));
    return [...typed, ...amounts()];
  };
  // The other side is rounded to the nearest cent: 5 cents × 1.08 = 5.4, so 5, and 105 × 1.08 =
  // 113.4, so 113.
  expect(await type("value-from", "0.05")).toEqual(["0.05", "0.05", "0.05", "0.05"]);
  expect(await type("value-from", "1.05")).toEqual(["1.05", "1.13", "1.05", "1.13"]);
  // Typed on the "to" side, the amount is divided: 105 / 1.08 = 97.2, so 97 cents, and 97 × 1.08 =
  // 104.8 gives the 1.05 again.
  expect(await type("value-to", "1.05")).toEqual(["0.97", "1.05", "0.97", "1.05"]);
  // What can be bought for whole cents.
  expect(await type("value-to", "0,06")).toEqual(["0.06", "0,06", "0.06", "0.06"]);
  expect(await type("value-from", "1,5")).toEqual(["1,5", "1.62", "1.5", "1.62"]);
  expect(await type("value-from", "1 000")).toEqual(["1 000", "1080", "1000", "1080"]);
  // The second point ends the number: 1.2 × 1.08 = 1.296, shown as 1.3. The text with both a comma
  // and a point below is no amount at all, so it stays and the other side is empty.
  expect(await type("value-from", "1.2.3")).toEqual(["1.2.3", "1.3", "1.2", "1.3"]);
  expect(await type("value-from", "2,500.75")).toEqual(["2,500.75", "", "2,500.75", ""]);
  // An amount above 1000000000 is brought down to it already during typing. The other side may
  // exceed that: it shows 1080000000.
  expect(await type("value-from", "12345678901")).toEqual(["1000000000", "1080000000", "1000000000", "1080000000"]);
});

test("who types their balance as it stands there exchanges all of it, and nobody half a cent", async () => {
  const { fill, choose, amounts, texts, exchange, questions, sayYes, received, find } = await openExchange({
    currencies: currencies.map((currency) => (currency.isoCode === "EUR" ? { ...currency, precision: 6 } : currency)),
    players: { 1: { balance: { EUR: { available: 12_345_678 } } } },
  });
  // Who types before they choose the currency has done nothing wrong.
  await choose("to", "Dollar");
  // openExchange has chosen the dollars already, so the click above takes them back and this
  // amount has no currency yet.
  await fill("value-to", "10.5");
  expect(texts(".error")).toEqual([]);
  await choose("to", "Dollar");
  expect(amounts()).toEqual(["9.72", "10.5"]);
  // Seven decimals where the euros here have six, so the text is refused and the button is off.
  await fill("value-from", "5.0000005");
  expect(texts(".error")).toEqual(["“5.0000005” is incomplete or incorrect"]);
  expect(find(".exchange-button").matches(".disable")).toBe(true);
  // The balance of 12.345678 reads 12.35 when rounded to cents. Typing that means the whole
  // balance, although it is slightly more than there is.
  await fill("value-from", "12.35");
  await exchange();
  expect([amounts(), texts(".error")]).toEqual([["12.345678", "13.33"], []]);
  expect(questions()).toEqual(["Exchange 12,345678 € for $13.33?"]);
  sayYes();
  await vi.waitFor(async () => expect((await received())[0]).toMatchObject({ exchangeAmount: "12345678" }));
});

test("new rates leave what was typed, and take only what is not offered any more", async () => {
  const { control, choose, chosen, amounts, renewRates, world, isBusy, texts } = await openExchange();
  // Typed without leaving the field, so the unfinished "12." has to survive both renewals, the
  // failed one and the one without yen.
  await userEvent.type(control("value-from"), "12.");
  await world.setTroubles({ kind: "error", request: RATES });
  await renewRates();
  await world.setTroubles();
  const { exchangeRates } = await world.getData();
  await world.change({ exchangeRates: exchangeRates.filter(({ currencyFrom }) => currencyFrom !== "JPY") });
  await renewRates();
  expect([isBusy(), amounts(), chosen()]).toEqual([false, ["12.", "12.96"], ["Euro", "Dollar"]]);

  await choose("from", "Rupee");
  // Filters the list read before the yen were taken out. No rate starts from rupees any more, so
  // that choice falls back to the euros while the dollars stay.
  await world.change({ exchangeRates: exchangeRates.filter(({ currencyFrom }) => currencyFrom === "EUR") });
  await renewRates();
  expect([chosen(), texts(".from-block .currency-item")]).toEqual([["Euro", "Dollar"], ["Euro"]]);
});

test("without rates there is nothing to exchange: the page can be asked for again", async () => {
  // The rates fail from the start, so the helper above would wait in vain for the page to open.
  const { find, press, whenOpen, texts, world } = await openCashier({
    page: "exchange",
    tabs: ["exchange"],
    trouble: { kind: "error", request: RATES },
  });
  await vi.waitFor(() => expect(find(".tab-holder .poker-widget-screen-error")).toBeTruthy());
  await world.setTroubles();
  await press(".refresh-widget-button");
  await whenOpen("exchange");
  expect(texts(".currency-item.select")).toEqual(["Euro"]);
});

test("an amount stays the same when its currency changes", async () => {
  const { fill, choose, amounts, chosen, find } = await openExchange();
  await fill("value-from", "12");
  await choose("from", "Yen");
  // The number 12 is kept, not its worth: 12 € become 12 ¥, and only the other side is worked out
  // anew.
  expect(amounts()).toEqual(["12", "0.08"]);
  // There is no rate from dollars to dollars: what does not go together is taken back.
  await choose("from", "Dollar");
  expect([chosen(), amounts()]).toEqual([["Dollar"], ["12", "0"]]);
  expect(find(".exchange-button").matches(".disable")).toBe(true);
});

test("keys that choose a currency ask for nothing, however often they are pressed", async () => {
  const { fill, find, questions, chosen } = await openExchange();
  await fill("value-from", "20");
  // Takes a currency that is neither chosen nor inactive, so the first Enter replaces the dollars.
  find<HTMLElement>(".to-block .currency-item:not(.select, .inactive)").focus();
  await userEvent.keyboard("{Enter}");
  expect(chosen()).not.toContain("Dollar");
  // Two more presses with no wait between them. The amount is filled in, so a key that also
  // counted as "ok" could bring up a question here.
  await userEvent.keyboard("{Enter}{Enter}");
  await pause();
  expect(questions()).toEqual([]);
});

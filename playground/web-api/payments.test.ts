/*
 * Makes payments over HTTP and checks both the answers, as PaymentsDataParser reads them, and the
 * player's money. open gives a test its own world and the shortcuts to ask, pay and read the
 * balance; a refused payment comes back from pay as a map from field to message. Balances are in
 * hundredths, so the amount of 20 that pay sends by default is 20_00 in the account.
 */
import { beforeEach, expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import type { ApiDocument, ResourceAttributes } from "../../src/webapi/json-api";
import { PaymentsDataParser } from "../../src/webapi/parsers/payments-data-parser";
import { WebApiWorld } from "./client";

beforeEach(() => Facade.instance().registerParamDefault("helperModel", new HelperModel()));

function open(auth = "session-1") {
  const world = new WebApiWorld(inject("webApiUrl"));
  const parser = new PaymentsDataParser();
  const ask = async (address: string, fields?: Record<string, string>): Promise<ApiDocument> => {
    // Without fields the options stay undefined, and fetch sends a GET.
    const options = fields && { method: "POST", body: new URLSearchParams(fields) };
    // auth is appended as it is, so an address has to end in ? or &.
    return (await fetch(`${world.url}/payments/${address}auth=${auth}`, options)).json();
  };
  return {
    world,
    ask,
    get: async (address: string) => parser.parsePaymentsData(await ask(address)).paymentMethods,
    // The fields given override the default amount and currency, so a case names just what is
    // special to it.
    pay: async (id: string, fields: Record<string, string> = {}) => {
      const document = await ask(`deposits/${id}?`, { amount: "20", moneyType: "EUR", ...fields });
      return document.errors ? complaints(document) : parser.parseDoPaymentData(document);
    },
    getEuros: async () => (await world.getData()).players[1]?.balance.EUR?.available,
  };
}

/** What a player is told, by the fields' places. */
const complaints = ({ errors = [] }: ApiDocument) =>
  Object.fromEntries(
    errors.map(({ source, detail }) => [
      (source as { pointer: string }).pointer.replace(/^\/?data\/attributes\//, ""),
      detail,
    ]),
  );

const fields = { owner: "M. Byrne", country: "29", reference: "RF18 5390 0754 7034" };
const wrong = "This is not right. Please look at it again.";
const empty = "Please fill this in.";
const page = expect.stringMatching(/^http:\/\/pay\.localhost:\d+\/providers\/\w+\/page\?player=1&.*amount=20/);

// A row gives a method, the fields added to the default ones, the part of the answer that matters
// and whether money must arrive; toMatchObject lets the rest of the answer differ. Some rows are
// about how input is read: 2e1 is refused as an amount though Number would make it 20, and a
// country of -1 counts as not filled in.
test.each<[method: string, fields: Record<string, string>, answer: object, isPaid?: boolean]>([
  ["thanks", {}, { resultType: "status-result", success: true, description: [expect.any(String), "Bye."] }, true],
  ["refused", {}, { success: false, description: ["Your bank has refused the payment."] }],
  ["speechless", {}, { success: false, description: [] }],
  ["wallet", {}, { resultType: "redirect", location: page }],
  ["online-bank", {}, { resultType: "iframe", src: page }],
  [
    "form",
    {},
    { resultType: "form", target: "_self", elements: { speed: { type: "select" }, amount: { value: "20" } } },
  ],
  ["sent-window-form", {}, { autosubmit: true, target: "_blank", action: expect.stringMatching(/\/page$/) }],
  ["terminals", {}, { paymentGateway: { paymentMethodsList: ["terminal"] } }],
  ["no-code", {}, { tfaCode: "Please confirm by phone." }],
  ["card", { amount: "2e1" }, { "card/number": empty, "card/holder": empty, amount: "Please enter an amount." }],
  ["every-field", fields, { success: true }, true],
  [
    "every-field",
    { ...fields, country: "-1", birthday: "1990-02-31x", sortCode: "12-34", phone: "1", terminal: "8" },
    {
      "fields/country": empty,
      "fields/birthday": wrong,
      "fields/sortCode": wrong,
      "fields/phone": wrong,
      "fields/terminal": "This cannot be changed.",
    },
  ],
  ["dependent", { speed: "3", iban: "1", branch: "dublin", city: "Dublin", zipCode: "D02" }, { success: true }, true],
  ["dependent", { speed: "1", branch: "dublin", city: "Dublin", zipCode: "D02" }, { "transfer/reason": empty }],
  ["unverified", {}, { amount: "You cannot pay in this way now." }],
])("%s with %o is answered as it should be", async (method, fields, answer, isPaid = false) => {
  const { pay, getEuros } = open();
  expect(await pay(method, fields)).toMatchObject(answer);
  // Checked for refused and unfinished payments too: they must leave 1_234_56, while a paid one
  // makes it 1_254_56.
  expect(await getEuros()).toBe(1_234_56 + (isPaid ? 20_00 : 0));
});

test("a payment at an old rate, or without the code from the phone, is refused once", async () => {
  const { pay, ask, world } = open();
  const { exchangeRates } = await world.getData();
  const rate = exchangeRates.find(({ currencyFrom, currencyTo }) => `${currencyFrom}-${currencyTo}` === "USD-EUR")!;
  const bill = { billCurrency: "USD", exchangeRateId: String(rate.id) };
  expect(await pay("exchange", bill)).toMatchObject({ success: true });
  await world.renewRates();
  // This uses ask instead of pay, because complaints keeps the messages alone and the error code
  // is wanted here.
  const refused = await ask("deposits/exchange?", { amount: "20", moneyType: "EUR", ...bill });
  expect(refused.errors).toMatchObject([{ code: "notValid", source: { pointer: "data/attributes/exchangeRateId" } }]);
  // The renewed rates are expected to be numbered on after the old ones: with 4 rates, the one
  // with id 2 comes back as 6.
  const renewed = { ...bill, exchangeRateId: String(rate.id + exchangeRates.length) };
  expect(await pay("exchange", renewed)).toMatchObject({ success: true });

  // The empty code is refused with a message, and the same request sends the text from which the
  // code is read below.
  expect(await pay("code", { tfaCode: "" })).toEqual({ tfaCode: expect.any(String) });
  const [request] = await world.getRequests("POST payments/deposits/code");
  const tfaCode = request?.textMessages[0]?.text.slice(-6) ?? "";
  expect(await pay("code", { tfaCode })).toMatchObject({ success: true });
});

test("a form that comes back with its token is a payment by then", async () => {
  const { pay, getEuros } = open();
  const { action, elements } = (await pay("form")) as ResourceAttributes;
  const values = Object.entries<{ value: string }>(elements).map(([name, { value }]) => [name, value]);
  const confirm = async (changes: Record<string, string>): Promise<ApiDocument> => {
    // changes comes last so that it can replace a value of the form. The auth goes into the body,
    // since action is used as it is, without the query that ask adds.
    const body = new URLSearchParams({ ...Object.fromEntries(values), auth: "session-1", ...changes });
    return (await fetch(action, { method: "POST", body })).json();
  };
  expect(complaints(await confirm({ speed: "closed" }))).toEqual({ speed: "The bank is closed at night." });
  expect(await confirm({ speed: "page" })).toMatchObject({
    data: { type: "redirect", attributes: { location: page } },
  });
  // Neither the refusal nor the redirect may have moved money; the plain confirmation below adds
  // the 20_00.
  expect(await getEuros()).toBe(1_234_56);
  expect(await confirm({})).toMatchObject({ data: { type: "status-result" } });
  expect(await getEuros()).toBe(1_254_56);
});

test("a method of the gateway is described as its choice needs it, and for its own player", async () => {
  const { get, world } = open();
  const { bambora: plain } = await get("deposits/bambora?");
  expect(plain).toMatchObject({ presets: {}, parameters: { billCurrency: { multiOptions: { EUR: "EUR" } } } });
  expect(plain).toMatchObject({ userId: "1", endpoint: expect.stringMatching(/^http:\/\/pay\.localhost.*\/gateway$/) });
  const coins = (await get("deposits/bambora?method=coinspaid&")).bambora;
  expect(coins?.parameters?.billCurrency?.multiOptions).toEqual({ BTC: "BTC" });
  // Player 1 gives up session-1 before player 2 gets it, so that two players do not hold it at
  // once. get goes on asking with session-1 and must now be told of player 2.
  await world.change({ players: { 1: { auth: "renewed" } } });
  await world.change({ players: { 2: { auth: "session-1" } } });
  expect((await get("deposits/bambora?")).bambora).toMatchObject({ userId: "2" });
});

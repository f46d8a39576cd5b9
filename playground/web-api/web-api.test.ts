/*
 * Exercises the playground's web API as a whole over HTTP: sessions, profile changes, phone codes,
 * money, payments, tickets, codes, pictures and the troubles that can be put in the way of
 * answers. Requests go out through ask as the page would send them, while WebApiWorld changes the
 * world behind the API's back and looks at its data and at the requests received. Where the page
 * has a parser, the answer is read with it, so a change of format shows up here. Each open()
 * starts a separate world; openAccount builds on it and adds one player's token to every call.
 * Amounts are in cents unless a payment form is filled in.
 */
import { beforeEach, expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import type { ApiDocument } from "../../src/webapi/json-api";
import { CountriesDataParser } from "../../src/webapi/parsers/countries-data-parser";
import { CurrenciesDataParser } from "../../src/webapi/parsers/currencies-data-parser";
import { PaymentsDataParser } from "../../src/webapi/parsers/payments-data-parser";
import { UsersDataParser } from "../../src/webapi/parsers/users-data-parser";
import { WebApiWorld } from "./client";
import type { Trouble } from "./troubles";

const helper = new HelperModel();
beforeEach(() => Facade.instance().registerParamDefault("helperModel", helper));

function open() {
  const world = new WebApiWorld(inject("webApiUrl"));
  const ask = async (address: string, init?: RequestInit): Promise<ApiDocument> =>
    // A browser that may keep answers sends no question twice at the same time.
    helper.camelCaseKeysDeep(await (await fetch(`${world.url}/${address}`, { cache: "no-store", ...init })).json());
  return { world, ask };
}

const whoAmI = async (ask: ReturnType<typeof open>["ask"], auth: string) => {
  const { errors, data } = await ask(`users/me?auth=${auth}`);
  // Gives the number of the error's status or, when there is none, the name of the player, so one
  // comparison covers both outcomes.
  return errors?.[0]?.status ?? [data].flat()[0]?.attributes?.displayName;
};

test("knows players by their tokens", async () => {
  const { world, ask } = open();
  expect(await whoAmI(ask, "session-1")).toBe("River");
  expect(await whoAmI(ask, "session-2")).toBe("Monsoon");
  // The old token stops working with this, which the loop below checks for "session-1".
  const renewed = await world.renewToken(1);
  expect(await whoAmI(ask, renewed)).toBe("River");
  const { auth } = await world.addPlayer({ details: { displayName: "Delta" } });
  expect(await whoAmI(ask, auth)).toBe("Delta");
  // Player 2 now has an empty token. A request with an empty token must still be refused and not
  // be taken for this player, which is why "" is in the list below.
  await world.change({ players: { 2: { auth: "" } } });
  for (const refused of ["session-1", "session-2", "unknown", ""]) {
    expect(await whoAmI(ask, refused)).toBe(401);
  }
  // Levels are open to everybody, even without a token.
  expect((await ask("levels")).data).toHaveLength(3);
  expect((await ask("unknown?auth=session-1")).errors?.[0]?.status).toBe(404);
});

test("remembers what a player changes, in one world alone", async () => {
  const { world, ask } = open();
  // Sent as multipart, while the second change below is url-encoded, so both ways of reading a
  // form are used.
  const form = new FormData();
  form.append("phoneNumber", "+91 98765 43210");
  form.append("file", new File(["abc"], "a b.txt", { type: "text/plain" }));
  // The id is recorded with the request but does not change the player, who stays number 2.
  // Country 1 is read back by its name, Argentina.
  const city = new URLSearchParams({ city: "Pune & more", countryId: "1", id: "7" });
  await ask("users/me?auth=session-2", { method: "PUT", body: form });
  // Sends no phone number, and the one from the first change has to survive this.
  await ask("users/me?auth=session-2", { method: "PUT", body: city });
  const { data } = await ask("users/me?auth=session-2");
  const changed = { id: 2, phoneNumber: "+91 98765 43210", city: "Pune & more", country: "Argentina" };
  expect(data).toMatchObject({ attributes: changed });
  // The same player in a fresh world still has an empty city.
  expect(await open().ask("users/me?auth=session-2")).toMatchObject({ data: { attributes: { city: "" } } });
  // The file is kept as a data URL: "abc" is "YWJj" in base64, and the blank in its name is
  // encoded.
  expect((await world.getRequests("PUT users/me")).map(({ fields }) => fields)).toEqual([
    { phoneNumber: "+91 98765 43210", file: "data:text/plain;name=a%20b.txt;base64,YWJj" },
    { city: "Pune & more", countryId: "1", id: "7" },
  ]);
});

/** What a player is told about each field; nothing when all went well. */
const complaints = ({ errors = [] }: ApiDocument) =>
  Object.fromEntries(errors.map(({ source, detail }) => [(source as { pointer: string }).pointer, detail]));

test("refuses all wrong fields at once, and changes nothing then", async () => {
  const { world, ask } = open();
  const change = async (fields: Record<string, string>) =>
    complaints(await ask("users/me?auth=session-1", { method: "PUT", body: new URLSearchParams(fields) }));
  const before = await world.getData();
  // The city is right and the other three fields are wrong. Each of them is named.
  expect(await change({ city: "Cork", countryId: "999", zipCode: "?", phoneNumber: "+353 85" })).toEqual({
    "/data/attributes/country-id": "There is no such country.",
    "/data/attributes/zip-code": "This is not a postal code.",
    "/data/attributes/phone-number": "This is not a whole phone number.",
  });
  // Compares the whole world, so the valid city must not have been stored along with the refusal.
  expect(await world.getData()).toEqual(before);
  expect(await change({ city: "Cork", zipCode: "T12 W8XA", phoneNumber: "+353861234567" })).toEqual({});
  // Emptying a field is no mistake, although "?" as a postal code is one.
  expect(await change({ zipCode: "", phoneNumber: "" })).toEqual({});
});

// An undefined complaint means that the name is accepted. Names are compared without blanks at the
// ends and without case: "monsoon " is taken, but "RIVER" is the player's own. "A name without any
// end" has 22 characters, two more than allowed.
test.each([
  ["Lady & Lord", undefined],
  ["  Žofie 7 ", undefined],
  ["RIVER", undefined],
  ["monsoon ", "Another player has this name."],
  ["   ", "A name has at least 3 characters."],
  ["A name without any end", "A name has at most 20 characters."],
  ["<b>River</b>", "Please use letters, digits, blanks and & ' . _ - only."],
])('lets a player be called "%s" or says why not', async (displayName, complaint) => {
  const { ask } = open();
  const body = new URLSearchParams({ displayName });
  const answer = await ask("users/me/display-name?auth=session-1", { method: "PUT", body });
  expect(complaints(answer)).toEqual(complaint ? { "/data/attributes/display-name": complaint } : {});
  // An accepted name is stored without the blanks around it; a refused one leaves "River" in
  // place.
  expect(await whoAmI(ask, "session-1")).toBe(complaint ? "River" : displayName.trim());
});

test("changes a phone number with a code from each phone", async () => {
  const { world, ask } = open();
  const send = (method: string, fields: Record<string, string>, auth = "session-1") =>
    ask(`users/me/phone-change?auth=${auth}`, { method, body: new URLSearchParams(fields) });
  // Looks at the latest POST alone, so the texts of an earlier attempt do not count.
  const getTexts = async () => (await world.getRequests("POST users/me/phone-change")).at(-1)?.textMessages ?? [];
  const getCodes = async () => {
    // Relies on the order of the messages: the first goes to the old phone and the second to the
    // new one. A code that was not sent becomes an empty text.
    const [oldPhoneCode = "", newPhoneCode = ""] = (await getTexts()).map(({ text }) => /\d{6}$/.exec(text)?.[0]);
    return { oldPhoneCode, newPhoneCode };
  };
  const phoneNumber = "+353861234567";
  const nothingToConfirm = { data: { attributes: { message: expect.stringContaining("no change") } } };

  // Nobody has asked for a change yet, so there is nothing to confirm. This is an ordinary answer
  // with a message, not an error.
  expect(await send("PUT", { oldPhoneCode: "", newPhoneCode: "" })).toMatchObject(nothingToConfirm);
  // Needed for the third case of the loop. The number is stored with blanks and sent without them,
  // and still has to be recognized.
  await world.change({ players: { 2: { details: { phoneNumber: "+91 98765 43210" } } } });
  for (const [refused, complaint] of [
    ["+35386", "This is not a whole phone number."],
    ["+353850123456", "This is your current number."],
    ["+919876543210", "Another player has this number."],
  ] as const) {
    expect(complaints(await send("POST", { phoneNumber: refused }))).toEqual({
      "/data/attributes/phone-number": complaint,
    });
    // A refused number must not cause any message, not even to the old phone.
    expect(await getTexts()).toEqual([]);
  }

  await send("POST", { phoneNumber: "+353867654321" });
  // Keeps the codes of the first request. The second one below replaces them, after which both are
  // wrong.
  const outdated = await getCodes();
  await send("POST", { phoneNumber });
  // The old phone is written as it is stored, with blanks, and the new one as it was sent.
  expect((await getTexts()).map((message) => message.to)).toEqual(["+353 85 012 3456", phoneNumber]);
  const codes = await getCodes();
  const wrong = "This code is wrong.";
  expect(complaints(await send("PUT", outdated))).toEqual({
    "/data/attributes/old-phone-code": wrong,
    "/data/attributes/new-phone-code": wrong,
  });
  // One right code is not enough. The failure does not spend it either, since both codes are
  // accepted in the next call.
  expect(complaints(await send("PUT", { ...codes, newPhoneCode: "1" }))).toEqual({
    "/data/attributes/new-phone-code": wrong,
  });
  expect(await send("PUT", codes)).toMatchObject({ data: { attributes: { phoneNumber } } });
  // Success has used up the codes, so sending them again finds no change to confirm.
  expect(await send("PUT", codes)).toMatchObject(nothingToConfirm);

  // Without an old number there is no second phone, and both messages go to the new one.
  await world.change({ players: { 2: { details: { phoneNumber: "" } } } });
  await send("POST", { phoneNumber: "+919876543210" }, "session-2");
  expect((await getTexts()).map((message) => message.to)).toEqual(["+919876543210", "+919876543210"]);
});

/** Asks and does what a player may with money. */
function openAccount(auth = "session-1") {
  const { world, ask } = open();
  // Every request carries the player's token. The query comes after it and could replace it.
  const read = (address: string, query = {}) => ask(`${address}?${new URLSearchParams({ auth, ...query })}`);
  const users = new UsersDataParser();
  const payments = new PaymentsDataParser();
  return {
    world,
    read,
    // "do" may name a property but not a variable, so the tests take it out as act.
    do: (address: string, fields: Record<string, string> = {}, query = {}) =>
      ask(`${address}?${new URLSearchParams({ auth, ...query })}`, {
        method: "POST",
        body: new URLSearchParams(fields),
      }),
    getBalance: async () => users.parseBalanceData(await read("v2/users/me/balance")).info,
    // Asks for the players as well, so that transfers can be shown with names. A query with its
    // own include replaces this.
    getHistory: async (query = {}) =>
      payments.parseHistoryResultData(await read("v2/money/transactions", { include: "player", ...query })),
  };
}

const done = { data: { attributes: { success: true } } };
/**
 * Some refusals are ordinary answers with success set to false, without errors. Those about a
 * single field are read with complaints instead.
 */
const notDone = (message: string) => ({ data: { attributes: { success: false, message } } });

test("shows a player's transactions as asked, and takes a pending cash-out back once", async () => {
  const { getHistory, getBalance, do: act } = openAccount();
  // A page size above the 65 transactions brings them all at once, as the yardstick for the
  // narrower requests below.
  const all = await getHistory({ "per-page": 100 });
  expect(all.list).toHaveLength(65);
  expect(all.pageInfo).toMatchObject({ currentPage: 1, pageCount: 1 });
  const transfer = all.list.find(({ type }) => type === 79);
  // Money that leaves the player has a negative value. Both sides of the transfer are listed by
  // id.
  expect(transfer).toMatchObject({
    value: -69_00,
    playerId: 1,
    players: { 1: { nick: "river" }, 2: { nick: "monsoon" } },
  });

  const newest = await getHistory({ page: 4, "per-page": 12 });
  // Page 4 at 12 a page begins after 3 * 12 = 36 entries, hence the slice from 36 to 48. 65
  // entries fill 5 pages and begin a sixth.
  expect(newest).toEqual({
    list: all.list.slice(36, 48),
    pageInfo: { currentPage: 4, perPage: 12, pageCount: 6, totalCount: 65 },
  });
  // The list runs from new to old, so entry 50 gives the earlier date and entry 5 the later one.
  const [from, to] = [all.list[50]?.stamp, all.list[5]?.stamp].map((date) => helper.convertDateToString(date));
  // The upper bound is the first moment of its day, so that day is left out. The expectation below
  // therefore compares with "<" for the end but ">=" for the start.
  const filter = {
    type: [68, 87],
    currency: ["USD"],
    stamp: [
      { operator: ">=", value: `${from} 00:00:00` },
      { operator: "<=", value: `${to} 00:00:00` },
    ],
  };
  const found = (await getHistory({ filter: JSON.stringify(filter), sort: "value" })).list;
  // Guards against a filter that finds nothing, or so little that its order proves nothing.
  expect(found.length).toBeGreaterThan(1);
  expect(found).toEqual(
    all.list
      .filter(({ type, currency }) => filter.type.includes(type) && currency === "USD")
      .filter(({ stamp }) => helper.convertDateToString(stamp) >= from! && helper.convertDateToString(stamp) < to!)
      .sort((a, b) => a.value - b.value),
  );

  // Only a transaction with pended 4 is still waiting; cancelling turns it into 2.
  const { id, value } = all.list.find(({ pended }) => pended === 4)!;
  const before = (await getBalance()).EUR!.available;
  const cancel = () => act(`v2/money/transactions/${id}/cancel`, {}, { include: "money-transaction" });
  expect(await cancel()).toMatchObject({ ...done, included: [{ attributes: { id, pended: 2 } }] });
  expect(await cancel()).toMatchObject(notDone("This cash-out can no longer be cancelled."));
  // The value of a cash-out is negative, so subtracting it raises the balance. It comes back once,
  // although cancel was called twice.
  expect((await getBalance()).EUR?.available).toBe(before - value);
});

test("sends money to other players within the limits, to some with a code only", async () => {
  const { do: act, read, getBalance, getHistory, world } = openAccount("session-5");
  // A valid transfer of 100.00 in which only the code is missing. The cases below each spoil it in
  // some way.
  const transfer = { nick: "Monsoon", currency: "EUR", amount: "10000", notes: "For you", tfaCode: "" };
  const send = async (changes = {}) => act("v2/money/transfer", { ...transfer, ...changes });
  // The cases sit right at the limits: 46001 is one cent above the maximum of 460.00. The last two
  // belong together and come at the end: the empty code makes the API send one, and "1" is then
  // compared with it.
  for (const [changes, complaint] of [
    [{ nick: "nobody" }, { nick: "There is no such player." }],
    [
      { nick: "vault", amount: "0" },
      { nick: "This is you.", amount: "Please enter an amount." },
    ],
    [{ amount: "50" }, { amount: "This is too little." }],
    [{ amount: "46001" }, { amount: "This is more than can be sent at a time." }],
    [{ currency: "USD", amount: "7501" }, { amount: "You do not have that much." }],
    [{ currency: "PLAY" }, { currency: "This currency cannot be sent." }],
    [{}, { "tfa-code": "Please enter the code that we have sent to your phone." }],
    [{ tfaCode: "1" }, { "tfa-code": "This code is wrong." }],
  ] as const) {
    const pointers = Object.entries(complaint).map(([name, text]) => [`/data/attributes/${name}`, text]);
    expect(complaints(await send(changes))).toEqual(Object.fromEntries(pointers));
  }
  const texts = (await world.getRequests()).flatMap(({ textMessages }) => textMessages);
  // One message in all: transfers with a wrong field send no code, and neither does a wrong code.
  expect(texts).toEqual([{ to: "+44 7700 900125", text: expect.stringMatching(/\d{6}$/) }]);
  // The code is still good after the wrong attempt.
  expect(await send({ tfaCode: texts[0]?.text.slice(-6) })).toMatchObject(done);

  expect((await getBalance()).EUR?.available).toBe(1_134_56);
  expect((await getHistory()).list[0]).toMatchObject({
    type: 79,
    value: -100_00,
    paramNotes: "For you",
    paramPlayerId: 2,
  });
  const { players } = await world.getData();
  // Of the 100.00 sent, 98.00 arrive. The fee of 2 percent is borne by the receiver, while the
  // sender pays 100.00 and no more.
  expect(players[2]?.balance.EUR?.available).toBe(98_00);
  const limits = new CurrenciesDataParser().parseTransferInfoData(
    await read("v2/money/transfer", { include: "transfer-auto-limits" }),
  );
  // The daily limit of 740.00 less the 100.00 just sent leaves 640.00.
  expect(limits.EUR).toMatchObject({
    minAmount: 93,
    maxAmount: 460_00,
    remainingLimit: 640_00,
    fee: 2,
    autoLimits: { daily: 740_00 },
  });
  await world.change({ transfers: { daily: 1 } });
  // The limit of the day is checked before the code: this transfer has none, yet the answer is
  // about the limit.
  expect(await send()).toMatchObject(notDone("This is more than you may send today."));
});

test("exchanges money at the present rate, and gives play money to those who have little", async () => {
  const { do: act, getBalance, getHistory } = openAccount();
  // The player names the rate that was shown: 108000 with precision 5 means 1.08000. 1000 cents at
  // that rate become 1080.
  const exchange = {
    currencyFrom: "EUR",
    currencyTo: "USD",
    exchangeAmount: "1000",
    acceptExchangeRate: "108000",
    acceptPrecision: "5",
  };
  const trade = (changes = {}) => act("v2/money/exchange", { ...exchange, ...changes });
  // 108000 with precision 4 would be 10.8, which is not the present rate, so nothing is exchanged.
  expect(await trade({ acceptPrecision: "4" })).toMatchObject(notDone(expect.stringContaining("has changed")));
  // One cent more than the 1,234.56 that the player has.
  expect(complaints(await trade({ exchangeAmount: "123457" }))).toEqual({
    "/data/attributes/exchange-amount": "You do not have that much.",
  });
  expect(complaints(await trade({ currencyTo: "PLAY" }))).toHaveProperty("/data/attributes/currency-to");
  expect(await trade()).toMatchObject(done);
  // 1,234.56 - 10.00 = 1,224.56 in euros. The dollars have grown by 10.80 to 85.80.
  expect(await getBalance()).toMatchObject({ EUR: { available: 1_224_56 }, USD: { available: 85_80 } });
  // An exchange leaves two transactions. The incoming one counts as the newer and stands first.
  expect((await getHistory()).list.slice(0, 2).map(({ value }) => value)).toEqual([10_80, -10_00]);

  const messages = [];
  // The calls run one after another because each depends on the balance left by the one before.
  // The fourth is refused once there is enough.
  for (let times = 0; times < 4; times++) {
    messages.push((await act("v2/money/add/play")).data);
  }
  expect(messages).toMatchObject(
    [done, done, done, notDone("You have enough play money for now.")].map(({ data }) => data),
  );
  expect((await getBalance()).PLAY?.available).toBe(55_000_00);
});

test("takes money in and pays it out, in the payment system's own names", async () => {
  const { do: act, getBalance, getHistory, world } = openAccount();
  const parser = new PaymentsDataParser();
  // The token is simply appended, so each address has to end in "?" or "&".
  const ask = async (address: string) => (await fetch(`${world.url}/payments/${address}auth=session-1`)).json();
  const methods = parser.parsePaymentsData(await ask("deposits?include=payment-strings&"));
  expect(methods.paymentMethodsList.slice(0, 4)).toEqual(["card", "bank", "kiosk", "post"]);
  expect(methods.paymentText.text).toBeTruthy();
  expect(methods.paymentMethods["bambora-skrill"]).toMatchObject({ originalId: "bambora", gateway: "bambora" });
  expect(methods.paymentMethods.card).toMatchObject({
    limits: { EUR: { type: 0, daily: 1_900_00 } },
    moneyTypes: ["EUR", "USD"],
  });
  // The parser needs the preset from the first answer to turn the answer about vouchers into a
  // full payment method.
  const chosen = methods.paymentMethods.kiosk?.presets.kiosk;
  const voucher = parser.parsePaymentsData(await ask("deposits/vouchers?shop=kiosk&"), chosen).paymentMethods.kiosk;
  // The key follows the payment system, "voucher/code", while the name is what the form has to
  // send, "voucherCode".
  expect(voucher?.parameters).toMatchObject({
    moneyType: { multiOptions: { EUR: "EUR" } },
    "voucher/shop": { type: "hidden", value: "kiosk" },
    "voucher/code": { type: "text", name: "voucherCode" },
  });

  // Pointers of payments begin without a slash and split the field's name: cardNumber is blamed as
  // "card/number".
  expect(
    complaints(await act("payments/deposits/card", { amount: "5", moneyType: "EUR", cardHolder: "M. Byrne" })),
  ).toEqual({
    "data/attributes/card/number": "Please fill this in.",
    "data/attributes/amount": "This is too little.",
  });
  // Payment forms take whole units, not cents: "12.5" is booked as 12_50.
  const card = { amount: "12.5", moneyType: "EUR", cardHolder: "M. Byrne", cardNumber: "4242" };
  const isDone = { data: { type: "status-result", attributes: { success: true } } };
  expect(await act("payments/deposits/card", card)).toMatchObject(isDone);
  expect(await act("payments/withdrawals/bank", { amount: "100", moneyType: "EUR", account: "1" })).toMatchObject(
    isDone,
  );
  // The cash-out leaves the balance at once, although it is still pending: 1,234.56 + 12.50 -
  // 100.00 = 1,147.06.
  expect((await getBalance()).EUR?.available).toBe(1_234_56 + 12_50 - 100_00);
  // The newest comes first. The 18 empty objects match anything and fill the page up to its usual
  // 20 entries.
  expect((await getHistory()).list).toMatchObject([
    { type: 87, value: -100_00, pended: 4 },
    { type: 68, value: 12_50, pended: 0 },
    ...Array(18).fill({}),
  ]);
});

test("lets tickets go once, and pays what they are worth only where that is allowed", async () => {
  const { world, getBalance } = openAccount();
  const states = async () => (await world.getData()).players[1]?.tickets.map(({ status }) => status);
  expect(await states()).toEqual([65, 65, 65, 67, 65]);
  // Ticket 501 is tried twice to show that it pays once. 502 may not be turned into money and
  // stays as it was, 503 is let go without pay, and 504 was gone from the start.
  for (const [id, isRedeemed] of [
    [501, true],
    [501, true],
    [502, true],
    [503, false],
    [504, false],
  ] as const) {
    await world.spendTicket(1, id, isRedeemed);
  }
  expect(await states()).toEqual([67, 65, 67, 67, 65]);
  // The 4.60 come from a single ticket, paid a single time.
  expect((await getBalance()).EUR?.available).toBe(1_234_56 + 4_60);
});

test("takes each code once", async () => {
  const { do: act } = openAccount();
  const redeem = (joinCode: string) => act("promotions/confirm-membership", { joinCode }, { include: "promotion" });
  // One code can open several promotions. Blanks around it and small letters do not matter.
  expect(await redeem(" double")).toMatchObject({
    data: [{ attributes: { id: 12 } }, { attributes: { id: 13 } }],
    included: [{ attributes: { name: "Double points" } }, {}],
  });
  const [used, unknown] = ["This code has already been used.", "There is no such code."];
  // DOUBLE was used up just above, and WINTER is already used when the world begins. "constructor"
  // is a name that every plain object inherits, so a simple lookup by key would take it for a
  // code.
  for (const [code, complaint] of Object.entries({ DOUBLE: used, WINTER: used, "": unknown, constructor: unknown })) {
    expect(complaints(await redeem(code))).toEqual({ "/data/attributes/join-code": complaint });
  }
});

test("answers so that the page can read it", async () => {
  const { ask } = open();
  const include = "rakeback-info,affiliate-profit-unpaid";
  const users = new UsersDataParser();
  const details = users.parseUserDetailsData(await ask(`users/me?auth=session-1&include=${include}`));
  expect(details).toMatchObject({
    country: "Ireland",
    rakebackInfo: { EUR: { rakebackUnpaid: 1250 } },
    affiliateProfitUnpaid: { EUR: { totalUnpaidProfit: 4275 } },
  });
  // What the include does not name must not come along.
  expect(details).not.toHaveProperty("promotions");
  expect(users.parseBalanceData(await ask("v2/users/me/balance?auth=session-2")).list).toEqual(["INR", "BTC"]);
  expect(users.parsePermissionsData(await ask("v2/users/permissions?auth=session-2")).permissions).toContain(115);

  const currencies = new CurrenciesDataParser();
  const [dollar] = currencies.parseCurrenciesData(await ask("v2/money/currencies?locale=es"));
  // With a Spanish locale the sign stands behind the amount. The marks for transfers and casino
  // arrive as real booleans after parsing.
  expect(dollar).toMatchObject({ id: 1, isoCode: "USD", format: "%1 $", allowP2P: true, useCasino: true });
  const rates = currencies.parseExchangeRatesData(await ask("v2/money/exchange/rates"));
  const find = (from: string, to: string) =>
    rates.find(({ currencyFrom, currencyTo }) => currencyFrom === from && currencyTo === to);
  expect(find("EUR", "USD")).toMatchObject({ exchangeRate: 108000, precision: 5 });
  // Rates have a direction: INR to BTC exists, but the way back is not offered and must not be
  // made up from it.
  expect(find("INR", "BTC")).toBeDefined();
  expect(find("BTC", "INR")).toBeUndefined();

  for (const { phoneFormat, dialCode } of new CountriesDataParser().parseCountriesData(await ask("countries"))) {
    // Every mask has to start with the country's dial code and a blank, and keep at least one
    // place to fill in.
    expect(helper.getPhoneMask(phoneFormat, dialCode, "_")).toMatch(new RegExp(`^\\+${dialCode} .*_`));
  }
});

/**
 * Reads the body as text, because some troubles answer with HTML, with half a JSON document or
 * with nothing, and parsing those would throw.
 */
const get = async (url: string) => {
  const response = await fetch(url);
  return { status: response.status, body: await response.text() };
};

// Each row pairs a trouble with the exact answer it causes. "cut" and "empty" keep the status 200,
// so a page cannot notice them by the status alone.
test.each<[Trouble, object]>([
  [{ kind: "error" }, { status: 500, body: expect.stringContaining('"status":500') }],
  [
    { kind: "error", errors: [{ status: 422, title: "No" }] },
    { status: 422, body: expect.stringContaining('"No"') },
  ],
  [{ kind: "unauthorized" }, { status: 401, body: expect.stringContaining('"status":401') }],
  [{ kind: "html" }, { status: 502, body: expect.stringContaining("<h1>") }],
  [{ kind: "cut" }, { status: 200, body: expect.stringMatching(/^{"data":.*[^}]$/) }],
  [{ kind: "empty" }, { status: 200, body: "" }],
])("%o meets the requests that it is meant for", async (trouble, answer) => {
  const { world } = open();
  // Limited to one address and one request. The call for countries neither meets the trouble nor
  // uses it up; the first call for levels does, and the second is answered as usual.
  await world.setTroubles({ ...trouble, request: "GET levels", times: 1 });
  expect(await get(`${world.url}/countries`)).toMatchObject({ status: 200 });
  expect(await get(`${world.url}/levels`)).toEqual(answer);
  expect(await get(`${world.url}/levels`)).toMatchObject({ status: 200, body: expect.stringMatching(/}$/) });
});

test("breaks the connection, having done what it was asked to", async () => {
  const { world, ask } = open();
  await world.setTroubles({ kind: "broken" });
  const body = new URLSearchParams({ city: "Pune" });
  await expect(ask("users/me?auth=session-1", { method: "PUT", body })).rejects.toThrow();
  // Called without arguments, this takes all troubles back, which the next request needs to be
  // answered.
  await world.setTroubles();
  // The change was made although its answer never arrived.
  expect(await ask("users/me?auth=session-1")).toMatchObject({ data: { attributes: { city: "Pune" } } });
  // A request whose answer could not be finished is recorded with status 0.
  expect((await world.getRequests()).map(({ method, status }) => `${method} ${status}`)).toEqual(["PUT 0", "GET 200"]);
});

test("holds answers back and lets them go in any order", async () => {
  const { world, ask } = open();
  await world.setTroubles({ kind: "held", request: "users/me" });
  const arrived: string[] = [];
  // Not awaited, since the answer is held back and the test would stand still here.
  const first = whoAmI(ask, "session-1").then((name) => arrived.push(name));
  // Makes sure that the first request has come in before the name changes. Its answer is made on
  // arrival and goes on saying "River".
  await world.getRequests("users/me", 1);
  // Too late for the first answer.
  await world.change({ players: { 1: { details: { displayName: "Delta" } } } });
  const second = whoAmI(ask, "session-1").then((name) => arrived.push(name));
  // Skips the first request and takes the id of the second. The default is there for the types
  // alone.
  const [, { id } = { id: 0 }] = await world.getRequests("users/me", 2);
  // Lets one answer go, so the second overtakes the first. Awaiting it before releasing the rest
  // fixes the order.
  await world.release(id);
  await second;
  await world.release();
  await first;
  expect(arrived).toEqual(["Delta", "River"]);
});

test("can be reached while more answers are held back than a browser waits for", async () => {
  const { world, ask } = open();
  await world.setTroubles({ kind: "held" });
  const asked = Promise.all(Array.from({ length: 8 }, () => ask("levels")));
  // Waits for 6 of the 8, since a browser opens about that many connections to a host and sends
  // the others only when one is free.
  await world.getRequests("levels", 6);
  // Has to come before the release. Requests that arrive later would otherwise be held as well,
  // and Promise.all would never finish.
  await world.setTroubles();
  await world.release();
  expect(await asked).toHaveLength(8);
});

test("pictures of players and clubs are taken within limits", async () => {
  const { world, ask } = open();
  // The number of the player is put into the token, so one world serves several players.
  const send = async (address: string, fields: Record<string, string>, method = "POST", player = 1) => {
    const body = new URLSearchParams(fields);
    const { errors } = await ask(`${address}?auth=session-${player}`, { method, body });
    return errors?.[0]?.title;
  };
  const picture = "data:image/png;base64,AAAA";
  const none = "There is no such avatar.";
  // What counts is the type that the data URL states.
  expect(await send("v2/users/me/avatars", { avatar: "data:text/plain;base64,AAAA" })).toBe("This file is no picture.");
  // Player 3 has no room for another picture, while player 5 in the next line still has.
  expect(await send("v2/users/me/avatars", { avatar: picture }, "POST", 3)).toMatch("delete one first");
  expect(await send("v2/users/me/avatars", { avatar: picture }, "POST", 5)).toBe(undefined);
  expect(await send("users/me", { avatarId: "1004" }, "PUT", 5)).toBe(none);
  expect(await send("users/me", { avatarId: "99" }, "PUT")).toBe(none);
  expect(await send("v2/users/me/avatars/99", {}, "DELETE")).toBe(none);
  expect(await send("clubs/9/logo", { logo: picture })).toBe("There is no such club.");
  const { players } = await world.getData();
  // The new picture is kept but waits for approval, and the refused choice has left the player
  // with avatar 1002.
  expect([players[5]?.avatarId, players[5]?.avatars.at(-1)?.isApproved]).toEqual([1002, false]);
});

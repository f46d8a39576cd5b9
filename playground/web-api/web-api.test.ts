import { expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import type { ApiDocument } from "../../src/webapi/json-api";
import { CountriesDataParser } from "../../src/webapi/parsers/countries-data-parser";
import { CurrenciesDataParser } from "../../src/webapi/parsers/currencies-data-parser";
import { UsersDataParser } from "../../src/webapi/parsers/users-data-parser";
import { WebApiWorld } from "./client";
import type { Trouble } from "./troubles";

const helper = new HelperModel();

function open() {
  const world = new WebApiWorld(inject("webApiUrl"));
  const ask = async (address: string, init?: RequestInit): Promise<ApiDocument> =>
    // A browser that may keep answers sends no question twice at the same time.
    helper.camelCaseKeysDeep(await (await fetch(`${world.url}/${address}`, { cache: "no-store", ...init })).json());
  return { world, ask };
}

const whoAmI = async (ask: ReturnType<typeof open>["ask"], auth: string) => {
  const { errors, data } = await ask(`users/me?auth=${auth}`);
  return errors?.[0]?.status ?? [data].flat()[0]?.attributes?.displayName;
};

test("knows players by their tokens", async () => {
  const { world, ask } = open();
  expect(await whoAmI(ask, "session-1")).toBe("River");
  expect(await whoAmI(ask, "session-2")).toBe("Monsoon");
  const renewed = await world.renewToken(1);
  expect(await whoAmI(ask, renewed)).toBe("River");
  const { auth } = await world.addPlayer({ details: { displayName: "Delta" } });
  expect(await whoAmI(ask, auth)).toBe("Delta");
  await world.change({ players: { 2: { auth: "" } } });
  for (const refused of ["session-1", "session-2", "unknown", ""]) {
    expect(await whoAmI(ask, refused)).toBe(401);
  }
  expect((await ask("levels")).data).toHaveLength(3);
  expect((await ask("unknown?auth=session-1")).errors?.[0]?.status).toBe(404);
});

test("remembers what a player changes, in one world alone", async () => {
  const { world, ask } = open();
  const form = new FormData();
  form.append("phoneNumber", "+91 98765 43210");
  form.append("file", new File(["abc"], "a b.txt", { type: "text/plain" }));
  const city = new URLSearchParams({ city: "Pune & more", countryId: "1", id: "7" });
  await ask("users/me?auth=session-2", { method: "PUT", body: form });
  await ask("users/me?auth=session-2", { method: "PUT", body: city });
  const { data } = await ask("users/me?auth=session-2");
  const changed = { id: 2, phoneNumber: "+91 98765 43210", city: "Pune & more", country: "Argentina" };
  expect(data).toMatchObject({ attributes: changed });
  expect(await open().ask("users/me?auth=session-2")).toMatchObject({ data: { attributes: { city: "" } } });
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
  expect(await change({ city: "Cork", countryId: "999", zipCode: "?", phoneNumber: "+353 85" })).toEqual({
    "/data/attributes/country-id": "There is no such country.",
    "/data/attributes/zip-code": "This is not a postal code.",
    "/data/attributes/phone-number": "This is not a whole phone number.",
  });
  expect(await world.getData()).toEqual(before);
  expect(await change({ city: "Cork", zipCode: "T12 W8XA", phoneNumber: "+353861234567" })).toEqual({});
  expect(await change({ zipCode: "", phoneNumber: "" })).toEqual({});
});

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
  expect(await whoAmI(ask, "session-1")).toBe(complaint ? "River" : displayName.trim());
});

test("changes a phone number with a code from each phone", async () => {
  const { world, ask } = open();
  const send = (method: string, fields: Record<string, string>, auth = "session-1") =>
    ask(`users/me/phone-change?auth=${auth}`, { method, body: new URLSearchParams(fields) });
  const getTexts = async () => (await world.getRequests("POST users/me/phone-change")).at(-1)?.textMessages ?? [];
  const getCodes = async () => {
    const [oldPhoneCode = "", newPhoneCode = ""] = (await getTexts()).map(({ text }) => /\d{6}$/.exec(text)?.[0]);
    return { oldPhoneCode, newPhoneCode };
  };
  const phoneNumber = "+353861234567";
  const nothingToConfirm = { data: { attributes: { message: expect.stringContaining("no change") } } };

  expect(await send("PUT", { oldPhoneCode: "", newPhoneCode: "" })).toMatchObject(nothingToConfirm);
  await world.change({ players: { 2: { details: { phoneNumber: "+91 98765 43210" } } } });
  for (const [refused, complaint] of [
    ["+35386", "This is not a whole phone number."],
    ["+353850123456", "This is your current number."],
    ["+919876543210", "Another player has this number."],
  ] as const) {
    expect(complaints(await send("POST", { phoneNumber: refused }))).toEqual({
      "/data/attributes/phone-number": complaint,
    });
    expect(await getTexts()).toEqual([]);
  }

  await send("POST", { phoneNumber: "+353867654321" });
  const outdated = await getCodes();
  await send("POST", { phoneNumber });
  expect((await getTexts()).map((message) => message.phoneNumber)).toEqual(["+353 85 012 3456", phoneNumber]);
  const codes = await getCodes();
  const wrong = "This code is wrong.";
  expect(complaints(await send("PUT", outdated))).toEqual({
    "/data/attributes/old-phone-code": wrong,
    "/data/attributes/new-phone-code": wrong,
  });
  expect(complaints(await send("PUT", { ...codes, newPhoneCode: "1" }))).toEqual({
    "/data/attributes/new-phone-code": wrong,
  });
  expect(await send("PUT", codes)).toMatchObject({ data: { attributes: { phoneNumber } } });
  expect(await send("PUT", codes)).toMatchObject(nothingToConfirm);

  await world.change({ players: { 2: { details: { phoneNumber: "" } } } });
  await send("POST", { phoneNumber: "+919876543210" }, "session-2");
  expect((await getTexts()).map((message) => message.phoneNumber)).toEqual(["+919876543210", "+919876543210"]);
});

test("answers so that the page can read it", async () => {
  Facade.instance().registerParamDefault("helperModel", helper);
  const { ask } = open();
  const include = "rakeback-info,affiliate-profit-unpaid";
  const users = new UsersDataParser();
  const details = users.parseUserDetailsData(await ask(`users/me?auth=session-1&include=${include}`));
  expect(details).toMatchObject({
    country: "Ireland",
    rakebackInfo: { EUR: { rakebackUnpaid: 1250 } },
    affiliateProfitUnpaid: { EUR: { totalUnpaidProfit: 4275 } },
  });
  expect(details).not.toHaveProperty("promotions");
  expect(users.parseBalanceData(await ask("v2/users/me/balance?auth=session-2")).list).toEqual(["INR", "BTC"]);
  expect(users.parsePermissionsData(await ask("v2/users/permissions?auth=session-2")).permissions).toContain(115);

  const currencies = new CurrenciesDataParser();
  const [dollar] = currencies.parseCurrenciesData(await ask("v2/money/currencies?locale=es"));
  expect(dollar).toMatchObject({ id: 1, isoCode: "USD", format: "%1 $", allowP2P: true, useCasino: true });
  const rates = currencies.parseExchangeRatesData(await ask("v2/money/exchange/rates"));
  const find = (from: string, to: string) =>
    rates.find(({ currencyFrom, currencyTo }) => currencyFrom === from && currencyTo === to);
  expect(find("EUR", "USD")).toMatchObject({ exchangeRate: 108000, precision: 5 });
  expect(find("INR", "BTC")).toBeDefined();
  expect(find("BTC", "INR")).toBeUndefined();

  for (const { phoneFormat, dialCode } of new CountriesDataParser().parseCountriesData(await ask("countries"))) {
    expect(helper.getPhoneMask(phoneFormat, dialCode, "_")).toMatch(new RegExp(`^\\+${dialCode} .*_`));
  }
});

const get = async (url: string) => {
  const response = await fetch(url);
  return { status: response.status, body: await response.text() };
};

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
  await world.setTroubles();
  expect(await ask("users/me?auth=session-1")).toMatchObject({ data: { attributes: { city: "Pune" } } });
  expect((await world.getRequests()).map(({ method, status }) => `${method} ${status}`)).toEqual(["PUT 0", "GET 200"]);
});

test("holds answers back and lets them go in any order", async () => {
  const { world, ask } = open();
  await world.setTroubles({ kind: "held", request: "users/me" });
  const arrived: string[] = [];
  const first = whoAmI(ask, "session-1").then((name) => arrived.push(name));
  await world.getRequests("users/me", 1);
  // Too late for the first answer.
  await world.change({ players: { 1: { details: { displayName: "Delta" } } } });
  const second = whoAmI(ask, "session-1").then((name) => arrived.push(name));
  const [, { id } = { id: 0 }] = await world.getRequests("users/me", 2);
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
  await world.getRequests("levels", 6);
  await world.setTroubles();
  await world.release();
  expect(await asked).toHaveLength(8);
});

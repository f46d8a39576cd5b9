/*
 * Plays a shop page that embeds payment pages, card fields, checkouts and games, and compares what
 * the page hears with what the account and the payments hold afterwards. The tests share one
 * Chromium, while open gives each a world and a shop page of its own, which collects messages in
 * heard. showFrame puts a provider into an iframe and hear waits for its messages; the gateway is
 * asked by fetch from the shop's page instead.
 */
import { type Browser, chromium, type Page } from "playwright";
import { afterAll, beforeAll, expect, inject, onTestFinished, test } from "vitest";
import { WebApiWorld } from "../playground/web-api/client";

let browser: Browser;
beforeAll(async () => {
  browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
});
// This runs even when the launch has failed, and then there is no browser to close.
afterAll(() => browser?.close());

declare global {
  /** What other windows have said to the page. */
  var heard: string[];
}

/** A page that pays, in a world of its own. */
async function open() {
  const world = new WebApiWorld(inject("webApiUrl"));
  const shop = await browser.newPage();
  onTestFinished(() => shop.close());
  await shop.goto(`${world.url}/levels`);
  await shop.evaluate(() => {
    // Set only after the page has loaded, since a navigation would bring a fresh global object
    // without the list and its listener.
    globalThis.heard = [];
    addEventListener("message", ({ data }) => globalThis.heard.push(data));
  });
  // The providers get the world's port under another host name, which makes them a different
  // origin from a page at 127.0.0.1.
  const { port } = new URL(world.url);
  return {
    world,
    shop,
    address: `http://pay.localhost:${port}/providers/${world.name}`,
    // Asks the world anew at each call. The balance counts cents, so 1_234_56 stands for 1234.56
    // euros.
    getEuros: async () => (await world.getData()).players[1]?.balance.EUR?.available,
  };
}

async function showFrame(shop: Page, src: string) {
  await shop.evaluate((src) => {
    const frame = document.createElement("iframe");
    // Object.assign runs before append, so the frame enters the page with its src already set. Its
    // load event comes later, in time for the listener below.
    document.body.append(Object.assign(frame, { src, id: "frame", width: "400", height: "500" }));
    return new Promise((resolve) => frame.addEventListener("load", resolve));
  }, src);
  return shop.frameLocator("#frame");
}

/**
 * Waits for at least count messages, then gives all heard so far and clears none: a second message
 * is found at index 1. Each must be JSON text.
 */
const hear = async (shop: Page, count = 1): Promise<Record<string, never>[]> => {
  // A page that lies behind a window is not drawn: without a time it would be looked at never again.
  await shop.waitForFunction((count) => globalThis.heard.length >= count, count, { polling: 20 });
  return (await shop.evaluate(() => globalThis.heard)).map((text) => JSON.parse(text));
};

/**
 * The amount is in whole euros, while balances are in cents: 20 here adds 20_00 there.
 */
const order = "player=1&direction=deposits&amount=20&currency=EUR&label=Test";

test.each([
  ["frame", "Confirm", "PAYMENT_CONFIRMED", 20_00],
  ["frame", "Decline", "PAYMENT_DECLINED", 0],
  ["window", "Confirm", "PAYMENT_CONFIRMED", 20_00],
])("the payment page in a %s asks the bank, where %s ends in %s", async (place, button, eventName, paid) => {
  const { shop, address, world, getEuros } = await open();
  const page = `${address}/page?${order}`;
  if (place === "frame") {
    const bank = (await showFrame(shop, page)).frameLocator("iframe");
    // Opening the page alone must not move money; only the button may.
    expect(await getEuros()).toBe(1_234_56);
    await bank.getByRole("button", { name: button }).click();
  } else {
    // The wait for the popup starts before the window opens, or its event could be missed.
    const [opened] = await Promise.all([
      shop.waitForEvent("popup"),
      shop.evaluate((url) => void window.open(url), page),
    ]);
    await opened.getByRole("button", { name: button }).click();
  }
  // hear returns once the page has told the outcome, so the balance below is read after it.
  expect(await hear(shop)).toEqual([{ eventName }]);
  expect(await getEuros()).toBe(1_234_56 + paid);
  const state = paid ? "confirmed" : "declined";
  expect(await world.getPayments()).toMatchObject([{ provider: "page", fields: { amount: "20" }, state, visits: 1 }]);
});

test("the card fields look and check as they are told, and give nothing away", async () => {
  const { shop, address, world } = await open();
  const card = await showFrame(shop, `${address}/card-fields?mid=100`);
  // Names the frame's origin as the target: the browser drops the message if another origin is
  // loaded there.
  const say = (message: object) =>
    shop.evaluate(([text, origin]) => frames[0]!.postMessage(text, origin), [
      JSON.stringify(message),
      new URL(address).origin,
    ] as const);
  const names = ["encCreditcardNumber", "customExpiryDate", "encCvv", "ccname"];
  const fields = Object.fromEntries(names.map((name) => [name, { helpKey: name, error: `${name}!`, required: true }]));
  await say({ type: "setup", styles: ".error { color: rgb(255, 0, 0) }", fields, service: "", autoFocus: true });
  // Twenty digits typed one by one: the first sixteen are the card number, and the last four,
  // 1240, end up as the expiry date, 12 and 2040, which nothing else fills in.
  await card.getByLabel("encCreditcardNumber").pressSequentially("42424242424242421240");
  await card.getByLabel("encCvv").fill("12");
  await say({ type: "collect", id: 1 });
  const errors = { encCvv: "encCvv!", ccname: "ccname!" };
  const number = "encrypted-4242";
  expect((await hear(shop))[0]).toMatchObject({ type: "data", id: 1, data: { encCreditcardNumber: number, errors } });
  await expect
    .poll(() => card.getByLabel("encCvv").evaluate((input) => getComputedStyle(input).color))
    .toBe("rgb(255, 0, 0)");

  // Holds the encryption back until release. After 100 ms there is still just the first answer, so
  // the second one waits for the encrypted values.
  await world.setTroubles({ kind: "held", request: "providers/card-fields/encrypt" });
  await card.getByLabel("encCvv").fill("123");
  await card.getByLabel("ccname").fill("M. Byrne");
  await say({ type: "collect", id: 2 });
  await shop.waitForTimeout(100);
  expect(await hear(shop)).toHaveLength(1);
  await world.release();
  expect((await hear(shop, 2))[1]?.data).toEqual({
    encCreditcardNumber: number,
    encCvv: "encrypted",
    expiryMonth: "12",
    expiryYear: "2040",
    ccname: "M. Byrne",
  });
});

// The last column is what the account gains in cents, 0 if left out. A payment of 20 in USD gains
// 18.52 EUR, thus 18_52, and a redirect gains nothing yet.
test.each<[method: string, changes: Record<string, string>, reply: object, paid?: number]>([
  ["creditcard", {}, { redirectOutput: { container: "iframe", method: "POST", parameters: { payment: "1" } } }],
  ["skrill", {}, { redirectOutput: { container: "window", url: expect.stringMatching(/page\?payment=1$/) } }],
  ["muchbetter", {}, { success: true, messages: [{ value: "20 EUR" }, {}] }, 20_00],
  ["muchbetter", { paidIn: "USD" }, { success: true, messages: [{ value: "18.52 EUR" }, {}] }, 18_52],
  ["muchbetter", { amount: "11" }, { success: false, errors: [{ msg: "The provider is closed for today." }] }],
  ["muchbetter", { amount: "13" }, { success: true }, 13_00],
  ["creditcard", { encCreditcardNumber: "encrypted-0002" }, { errors: [{ field: "encCreditcardNumber" }] }],
  ["creditcard", { amount: "1" }, { errors: [{ field: "amount" }] }],
])(
  "the gateway answers %s with %o as it should, but not in an old session",
  async (method, changes, reply, paid = 0) => {
    const { shop, world, getEuros } = await open();
    // paidIn is no field of the request: it travels as the ending of the session's id, such as
    // "_USD".
    const { paidIn = "EUR", ...fields } = changes;
    const { data } = await (await fetch(`${world.url}/payments/deposits/bambora?auth=session-1`)).json();
    const { endpoint, userId, sessionId } = data[0].attributes;
    const body = { amount: "20", ...fields, userId, attributes: { mt: "EUR", psp: method } };
    const process = () =>
      // As the page does it, from another origin.
      shop.evaluate(
        async ([url, body]) => {
          const headers = { "Content-Type": "application/json" };
          return (await fetch(url, { method: "POST", headers, body })).json();
        },
        [
          `${endpoint}/api/${method}/deposit/process`,
          JSON.stringify({ ...body, sessionId: `${sessionId}_${paidIn}` }),
        ] as const,
      );
    expect(await process()).toMatchObject(reply);
    expect(await getEuros()).toBe(1_234_56 + paid);
    // process still sends the id fetched before the renewal, so the same request is now turned
    // down.
    await world.renewToken(1);
    expect(await process()).toMatchObject({
      success: false,
      errors: [{ msg: expect.stringContaining("session is over") }],
    });
  },
);

test.each([
  ["rbk-money", "RbkmoneyCheckout.configure({ ...calls, invoiceID: order }).open()", ["finished", "closed"]],
  ["razorpay", "new Razorpay({ ...calls, order_id: order }).open()", ["handler pay_1"]],
  ["instamojo", "Instamojo.open(page)", ["PAYMENT_CONFIRMED"]],
])("the checkout of %s asks in the page", async (name, start, told) => {
  const { shop, address, world } = await open();
  await shop.addScriptTag({ url: `${address}/scripts/${name}.js` });
  // The start text is pasted in as code and uses order, page and calls from this block. tell adds
  // the payment's id only when the callback gets data, as in "handler pay_1".
  await shop.evaluate(`{
    const order = ${JSON.stringify(order)};
    const page = ${JSON.stringify(`${address}/page?${order}`)};
    const tell = (name) => (data) => heard.push(data ? name + " " + data.razorpay_payment_id : name);
    const calls = { finished: tell("finished"), closed: tell("closed"), handler: tell("handler") };
    ${start};
  }`);
  await shop.getByRole("button", { name: "Pay" }).click();
  // Here the payment page itself opens in a frame, with the bank in another one inside it, so a
  // second button has to be pressed.
  if (name === "instamojo") {
    await shop.frameLocator("iframe").frameLocator("iframe").getByRole("button", { name: "Confirm" }).click();
  }
  // Reads heard directly, because the callbacks push plain text that hear could not parse. The
  // number and order of entries must match told.
  await expect
    .poll(() => shop.evaluate(() => globalThis.heard))
    .toEqual(told.map((text) => expect.stringContaining(text)));
  expect(await world.getPayments()).toMatchObject([{ fields: { amount: "20" }, state: "confirmed" }]);
});

test("a game tells the page around it when the player leaves, and when it needs another session", async () => {
  const { shop, address } = await open();
  // %26 keeps the ampersand within the title; a bare one would begin the next parameter.
  const frame = await showFrame(shop, `${address}/shell?session=3&title=Wolves %26 Co&currency=EUR`);
  const game = frame.frameLocator("iframe");
  expect(await game.locator("h1, #session, #currency").allTextContents()).toEqual(["Wolves & Co", "3", "EUR"]);
  await game.getByRole("button", { name: "Back" }).click();
  await game.getByRole("button", { name: "New session" }).click();
  expect(await hear(shop, 2)).toEqual([
    { msg: "close_game", msg_type: "game" },
    { casinoGame: true, type: "onSessionRefresh" },
  ]);
});

test("the casino has a picture for each game, but for one that names none", async () => {
  const { address } = await open();
  // This fetch runs in Node, whose resolver may not know names under localhost as Chromium does,
  // so it goes to the numeric address.
  const ask = async (picture: string) =>
    (await fetch(`${address.replace("pay.localhost", "127.0.0.1")}/site/${picture}`)).status;
  expect(await Promise.all(["games/101.svg", "sports/1.svg", "providers/odds.svg", "games/none.svg"].map(ask))).toEqual(
    [...[200, 200, 200, 404]],
  );
});

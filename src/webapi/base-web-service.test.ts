/*
 * Drives the web services against a replaced `fetch` and compares the addresses, headers and
 * bodies that go out with the document or failure that comes back. Before each test the fake is
 * reset and the params and models are registered again in the one shared `Facade`, so a token
 * renewed in one test does not reach the next. Tests then swap `getAuth` or the fake answer to
 * play a session that changes midway, a redirect or a slow line.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Facade } from "../runtime/facade/facade";
import { HelperModel } from "../runtime/helper/helper-model";
import { BaseModel } from "../runtime/models/base-model";
import { BaseWebService, NoAnswerError, type RequestOptions } from "./base-web-service";
import type { ApiDocument } from "./json-api";
import { CasinoWebService } from "./services/casino-web-service";
import { PaymentsWebService } from "./services/payments-web-service";

const service = new BaseWebService("PokerWidgets");
const fetched = vi.spyOn(window, "fetch");
/**
 * A body can be read only once, so each call builds a new `Response`; one shared object would fail
 * at the second request.
 */
const answer = (document: unknown) => fetched.mockImplementation(async () => Response.json(document));

beforeEach(() => {
  fetched.mockReset();
  answer({ data: [] });
  const facade = Facade.instance();
  const params = { helperModel: new HelperModel(), clientId: "op1", skin: "blue", logAPIErrors: true };
  for (const [name, value] of Object.entries(params)) {
    facade.registerParam(name, value);
  }
  facade.registerParam("PokerWidgets--wrapper", "qt");
  const register = (name: string, operations: object) =>
    facade.registerModel(`PokerWidgets--${name}`, Object.assign(new BaseModel(name), operations));
  // Tests that renew the token replace `getAuth` alone. Player 1 and epoch 0 stay, so
  // `isRefusedForOldToken` still sees the same player.
  register("POKER_WIDGET_CLIENT_MODEL", {
    getAuth: () => "secret",
    getPlayerId: () => 1,
    getWebApiEpoch: () => 0,
    getWebApiUrl: () => "https://api",
    getChannel: () => "",
  });
  register("POKER_WIDGET_LOCALIZATION_MODEL", { getLocale: () => "es" });
});

const SESSION = "clientId=op1&auth=secret&skinKey=blue&locale=es";
const URL_ENCODED = {
  "Content-type": "application/x-www-form-urlencoded; charset=UTF-8",
  Accept: "application/vnd.api+json",
};

// Later fields overwrite earlier ones but keep their place: `locale: "ru"` in `urlData` stands
// where `es` stood, and `b: 1` is not sent because `urlData` takes the place of a GET's data.
test.each<[action: string, data: object | undefined, options: RequestOptions, url: string, sent: object]>([
  ["a", undefined, { method: "GET" }, `https://api/a?${SESSION}`, {}],
  ["a", { b: "x y" }, { method: "GET" }, `https://api/a?${SESSION}&b=x%20y`, { headers: URL_ENCODED }],
  [
    "a",
    { b: 1 },
    { method: "GET", urlData: { locale: "ru", c: 2 } },
    "https://api/a?clientId=op1&auth=secret&skinKey=blue&locale=ru&c=2",
    { headers: URL_ENCODED },
  ],
  ["a", { b: "1&2" }, { method: "PUT" }, `https://api/a?${SESSION}`, { headers: URL_ENCODED, body: "b=1%262" }],
  ["a", undefined, { method: "DELETE" }, `https://api/a?${SESSION}`, {}],
  ["a", { b: true }, {}, `https://api/a?${SESSION}`, { body: { b: "true" } }],
  ["a", { b: true }, { useFormData: false }, `https://api/a?${SESSION}`, { body: "b=true" }],
  ["", undefined, { url: "https://x/?a=1", useAuth: false }, "https://x/?a=1&clientId=op1&skinKey=blue&locale=es", {}],
  [
    "a",
    undefined,
    { auth: "own", endpoint: "https://x", useClientId: false, useSkinName: false, useLocale: false, body: "text" },
    "https://x/a?auth=own",
    { body: "text" },
  ],
])("%s %j %j", async (action, data, options, url, sent) => {
  await service.send(action, data, options);
  const [address, { method, headers, body } = {}] = fetched.mock.calls[0] ?? [];
  expect(address).toBe(url);
  // A form cannot be compared field by field, so it becomes a plain object, whose values are text
  // by then: `true` is `"true"`. `sent` names just what differs from a bare request.
  expect({ method, headers, body: body instanceof FormData ? Object.fromEntries(body) : body }).toEqual({
    method: options.method ?? "POST",
    headers: undefined,
    body: undefined,
    ...sent,
  });
});

test("answers are read whatever their status; secrets are not written down", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const heard: unknown[] = [];
  for (const name of ["POKER_WIDGET_UNAUTHORIZED_ERROR", "POKER_WIDGET_ANALYTICS_SEND_TIMING"]) {
    // The notification of a lost session carries no data, so its name is noted instead.
    Facade.instance().addNotificationListener(`PokerWidgets--${name}`, (data) => heard.push(data ?? name));
  }
  const errors = [{ status: 401, title: "No", "some-detail": 1 }];
  fetched.mockImplementation(async () => Response.json({ errors }, { status: 500 }));
  // A GET puts these fields into the address. In the logged address below, three of them and
  // `auth` are gone, and `page=2` is left.
  const query = { password: "p", accessToken: "t", formToken: "f", page: 2 };
  const document: ApiDocument = await service.send("users/me", query, { method: "GET" });
  expect(document.errors).toEqual([{ status: 401, title: "No", someDetail: 1 }]);
  expect(heard).toEqual([
    {
      timingVar: "api-request",
      timingCategory: "web-api",
      timingLabel: "users/me:GET",
      timingValue: expect.any(Number),
    },
    "POKER_WIDGET_UNAUTHORIZED_ERROR",
  ]);
  // `reportErrors` looks at the first error alone and compares with the number 401. The text
  // `"401"` does not match, so just the timing is added: 2 + 1 = 3.
  answer({ errors: [{ status: "401" }, { status: 401 }] });
  await service.send("users/me", null, { camelizeKeys: false });
  expect(heard).toHaveLength(3);
  // Whoever refuses a question without a token says nothing of the session.
  answer({ errors: [{ status: 401 }] });
  await service.send("", null, { url: "https://partner.test", useAuth: false });
  expect(heard).toHaveLength(4);
  expect(log.mock.calls[0]).toEqual([
    "https://api/users/me?clientId=op1&skinKey=blue&locale=es&page=2",
    "No",
    undefined,
    401,
  ]);
  log.mockRestore();
});

test("a server that takes no such large photo says so with a page of its own", async () => {
  // This page does not parse as JSON. For a 413 `write` turns that failure into null, and `send`
  // then makes up the error itself.
  fetched.mockImplementation(async () => new Response("<h1>413</h1>", { status: 413 }));
  expect(await service.send("users/me/avatars", {})).toMatchObject({ errors: [{ status: 413 }] });
});

test("errors are read in every shape that the web API has for them", async () => {
  Facade.instance().registerParam("logAPIErrors", false, 2);
  const errorsOf = async (errors: unknown) => {
    answer({ errors });
    return (await service.send("a")).errors;
  };
  const at = (pointer: string) => ({ source: { pointer } });
  // Plain text becomes the detail, an inner list counts with its first entry, and empty text drops
  // out.
  expect(await errorsOf(["No", "", ["Never", "ever"], { title: "Off" }, { message: "Gone" }])).toEqual([
    { detail: "No" },
    { detail: "Never" },
    { title: "Off" },
    { message: "Gone", detail: "Gone" },
  ]);
  // The field's name becomes the pointer. It is a value by then, so camel case leaves `phone-code`
  // as it is.
  expect(await errorsOf({ "phone-code": ["Wrong", "Old"], nick: "Taken", city: [], zip: { detail: "Short" } })).toEqual(
    [
      { detail: "Wrong", ...at("phone-code") },
      { detail: "Taken", ...at("nick") },
      { detail: "Short", ...at("zip") },
    ],
  );
  expect([await errorsOf("No"), await errorsOf({}), await errorsOf("")]).toEqual([[{ detail: "No" }], [], []]);
  expect([await errorsOf(null), await errorsOf(false), await errorsOf(0)]).toEqual([undefined, undefined, undefined]);
  // From 429 upwards the response's status fills in where an error has none: `Off` gets 503, while
  // 403 stays.
  fetched.mockImplementation(async () => Response.json({ errors: ["Off", { status: 403 }] }, { status: 503 }));
  expect((await service.send("a")).errors).toEqual([{ detail: "Off", status: 503 }, { status: 403 }]);
  // Nothing has been refused where there is what was asked for.
  answer({ errors: [], data: [], included: null });
  expect(await service.send("a")).toEqual({ data: [] });
});

test("what a player does is not waited for without end, and a refusal that comes later does not send it again", async () => {
  Facade.instance().registerParam("logAPIErrors", false, 2);
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  // The second case is 60,000 ms plus 1,000,000 bytes at 10 a millisecond, which makes 160
  // seconds. The third brings its own patience.
  const cases: Array<[seconds: number, data: object, options?: RequestOptions]> = [
    [60, { amount: 5 }],
    [160, { photo: new File(["x".repeat(1_000_000)], "me.png") }],
    [600, {}, { patience: 600_000 }],
  ];
  for (const [seconds, data, options] of cases) {
    // The promise below puts its `resolve` in here, so the test decides when the answer arrives.
    let refuse = (_answer: Response) => {};
    fetched.mockReset().mockReturnValue(new Promise((resolve) => (refuse = resolve)));
    const end = vi.fn();
    service.send("a", data, options).catch(end);
    await vi.advanceTimersByTimeAsync(seconds * 1000 - 100);
    expect(end).not.toHaveBeenCalled();
    // This passes the deadline by 1900 ms, more than the 500 ms that `write` adds for a phone
    // waking up.
    await vi.advanceTimersByTimeAsync(2000);
    expect(end).toHaveBeenCalledWith(expect.any(NoAnswerError));
    // In the first round the token now differs from the one sent, so a 401 that was still read
    // would make `send` go again.
    Object.assign(Facade.instance().getModel("PokerWidgets--POKER_WIDGET_CLIENT_MODEL")!, { getAuth: () => "renewed" });
    refuse(Response.json({ errors: [{ status: 401 }] }));
    // A repeat would wait `SESSION_CHANGE_TIME`, 1000 ms, before going out; 2000 ms would bring it
    // to light.
    await vi.advanceTimersByTimeAsync(2000);
    expect(fetched).toHaveBeenCalledTimes(1);
  }
  vi.useRealTimers();
});

test("what is refused for its old token goes out again, but not after the web API has led it on to a stranger", async () => {
  const session = Facade.instance().getModel("PokerWidgets--POKER_WIDGET_CLIENT_MODEL")!;
  // A redirected POST may have been carried out already, so it goes once. A question can be asked
  // again without harm.
  for (const [method, redirected, times] of [
    ["POST", false, 2],
    ["POST", true, 1],
    ["GET", true, 2],
  ] as const) {
    Object.assign(session, { getAuth: () => "secret" });
    fetched.mockReset().mockImplementation(async () => {
      // The running call is already counted, so the first one sees a length of 1.
      const isFirst = fetched.mock.calls.length === 1;
      Object.assign(session, { getAuth: () => "renewed" });
      const response = Response.json(isFirst ? { errors: [{ status: 401 }] } : { data: [] });
      // Both are read-only on a `Response` and cannot be given to its constructor, so own
      // properties cover them.
      return Object.defineProperties(response, { redirected: { value: redirected }, url: { value: "https://x/" } });
    });
    await service.send("a", {}, { method });
    expect(fetched).toHaveBeenCalledTimes(times);
  }
});

test("a question waits as long as its answer is still arriving", async () => {
  Facade.instance().registerParam("logAPIErrors", false, 2);
  // Kept from before the spy: calling `window.setTimeout` inside it would call the spy itself
  // without end.
  const { setTimeout } = window;
  // The patience of 30 seconds shrinks to 350 ms; other delays stay as they are.
  vi.spyOn(window, "setTimeout").mockImplementation(((run: () => void, delay = 0) =>
    setTimeout(run, delay === 30_000 ? 350 : delay)) as typeof setTimeout);
  // These are 16 bytes, sent in four parts 100 ms apart. The whole takes about 400 ms, longer than
  // the patience, though no gap is. The two bytes of `é` fall into different parts, so decoding
  // part by part would spoil it.
  const content = new TextEncoder().encode('{ "data": "é" }');
  const arrive = (end: number) =>
    fetched.mockImplementation(async (_url, { signal } = {}) => {
      let sent = 0;
      const start = (stream: ReadableStreamDefaultController) => {
        // A real `fetch` breaks off the body on abort. This stream has to do it itself, or the
        // stalled read would never end.
        signal?.addEventListener("abort", () => stream.error(signal.reason));
        const timer = setInterval(() => {
          stream.enqueue(content.slice(sent, sent + 4));
          sent += 4;
          if (sent >= end) {
            clearInterval(timer);
          }
          if (sent >= content.length) {
            stream.close();
          }
        }, 100);
      };
      return new Response(new ReadableStream({ start }));
    });
  arrive(content.length);
  expect(await service.send("a", null, { method: "GET" })).toEqual({ data: "é" });
  // After two parts the stream falls silent without closing, so the patience runs out.
  arrive(8);
  await expect(service.send("a", null, { method: "GET" })).rejects.toThrow(NoAnswerError);
  vi.mocked(window.setTimeout).mockRestore();
});

test("payments and games speak in their own ways", async () => {
  answer({ "payment-limits": 1 });
  const payments = new PaymentsWebService("PokerWidgets");
  expect(await payments.getDeposits({ urlData: { include: "payment-strings" } })).toEqual({ "payment-limits": 1 });
  await payments.doDeposit("a/../b", { amount: 5 }, { extraUrlParams: { bank: 7 } });
  const casino = new CasinoWebService("PokerWidgets");
  await casino.openDemoGame(5, { locale: "es", deviceType: "phone", currency: "EUR" });
  await casino.openSportsbookGame(0, { locale: "es", deviceType: "phone" });
  // The id `a/../b` stays one encoded piece of the path and cannot lead to another address. The
  // demo game goes out without `auth`.
  expect(fetched.mock.calls.map(([address]) => String(address).replace(SESSION, "SESSION"))).toEqual([
    "https://api/payments/deposits?SESSION&channel=clients&include=payment-strings",
    "https://api/payments/deposits/a%2F..%2Fb?SESSION&channel=clients&webview=true&bank=7",
    "https://api/v2/casino/games/5/session-demo?clientId=op1&skinKey=blue&locale=es",
    "https://api/v2/casino/games/sportsbook/session?SESSION",
  ]);
  const fields = { locale: "es", deviceType: "phone" };
  // Skips the two payment calls. A game id of 0 is still sent, as `"0"`, and the demo's currency
  // is not part of its form.
  expect(fetched.mock.calls.slice(2).map(([, init]) => Object.fromEntries(init?.body as FormData))).toEqual([
    fields,
    { ...fields, gameId: "0" },
  ]);
});

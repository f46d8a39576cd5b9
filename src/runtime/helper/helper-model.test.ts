/*
 * Runs the helper model in a real browser, from addresses and loose text to selections, scripts
 * and files. The helper looks up params and models in the facade by name, so a test first
 * registers what the helper is to find there and then compares the answers. Many tests are tables
 * of inputs with their expected results, run through one loop. Markup under test goes into the
 * body, and what is spied on is restored before the next test.
 */
import { beforeEach, expect, inject, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { operator } from "#operator";
import { TextEnum } from "../enums/base-enum";
import { Facade } from "../facade/facade";
import { BaseModel } from "../models/base-model";
import { HelperModel } from "./helper-model";

const helper = new HelperModel();

/**
 * Replaces the whole body, so nothing of an earlier case is left for a selection or a listener to
 * find.
 */
function add<T extends Element>(markup: string): T {
  document.body.innerHTML = markup;
  return document.body.firstElementChild as T;
}

/**
 * Offsets count characters when the node is a text, but children when it is an element. Without an
 * end it sets a caret.
 */
function select(node: Node, start: number, end = start): void {
  getSelection()?.setBaseAndExtent(node, start, node, end);
}

beforeEach(() => {
  vi.restoreAllMocks();
});

test("the page's address is read in two ways", () => {
  const heard: unknown[] = [];
  // Splitting "=x" gives an empty name, which is skipped, as is the empty search. "d" has no "=",
  // so its value is undefined, and "e" ends at its second "=" with %20 left as written.
  for (const search of ["", "?a=true&b=false&c=5&=x&d&e=x%20y==z"]) {
    helper.parseGetParams(search, (...pair) => heard.push(pair));
  }
  expect(heard).toEqual([
    ["a", true, 15],
    ["b", false, 15],
    ["c", "5", 15],
    ["d", undefined, 15],
    ["e", "x%20y", 15],
  ]);

  // Here the same kind of text is decoded, and "=" may stand inside a value. Index 3 still makes a
  // list, with its gaps closed, while index 4 makes a record, unless `arrayLimit` is raised to 4
  // as below.
  expect(helper.parseQuery("?auth=ab%2Bc==&w[a][b]=1&l[0]=x&l[3]=y&far[4]=z&n=x%20y")).toEqual({
    auth: "ab+c==",
    w: { a: { b: "1" } },
    l: ["x", "y"],
    far: { 4: "z" },
    n: "x y",
  });
  expect(helper.parseQuery("l[4]=x", { arrayLimit: 4 })).toEqual({ l: ["x"] });
});

test("an address cannot reach what all objects share, nor keep the page busy", () => {
  // The ways to the shared prototype: directly, below a record, through the constructor, and
  // behind more levels of brackets than ordinary names have. The encoded form is tried after them,
  // since brackets may also arrive as %5B and %5D.
  const names = ["__proto__[x]", "a[__proto__][x]", "a[constructor][prototype][x]", "a[b][c][d][e][f][__proto__][x]"];
  helper.parseQuery(names.map((name) => `${name}=1`).join("&"));
  helper.parseQuery(encodeURI(`__proto__[x]=1`));
  // `in` also looks along the prototype chain, so a single write to Object.prototype would make
  // this true for an empty object.
  expect("x" in {}).toBe(false);

  const start = performance.now();
  // Three shapes with 50,000 repeats each: deep nesting, brackets that are never closed, and one
  // list that keeps growing. Work that grows much faster than the text would break the limit of
  // two seconds.
  helper.parseQuery(`a${"[a]".repeat(5e4)}=1&${"[".repeat(5e4)}&${"a[b][]=1&".repeat(5e4)}`);
  expect(performance.now() - start).toBeLessThan(2000);
});

test("queries and forms are written", () => {
  const params = { a: "x y", "b[c]": "1&2", d: 3 };
  // Brackets in names stay, since they have a meaning, but the "&" of a value must become %26.
  // Unencoded, as in the next check, "1&2" reads like the start of another pair.
  expect(helper.buildQueryString(params)).toBe("a=x%20y&b[c]=1%262&d=3");
  expect(helper.buildQueryString(params, { encodeValues: false })).toBe("a=x y&b[c]=1&2&d=3");
  expect(helper.buildQueryString({})).toBe("");
  const file = new File(["picture"], "me.png");
  const form = helper.createFormDataFromObject({ ...params, file });
  // The form turns the number 3 into the text "3" but keeps a file as a file, with its name.
  expect([...form.keys()]).toEqual(["a", "b[c]", "d", "file"]);
  expect([form.get("d"), (form.get("file") as File).name]).toEqual(["3", "me.png"]);
});

test("only trusted hosts are told who the player is", () => {
  const params = { auth: "secret", lang: "de" };
  const all = "auth=secret&lang=de";
  // "lang" passes in all cases; "auth" needs both a host and a way that count as trusted. The
  // parsed host has no port and is in lower case, so CASINO.com:81 matches "casino.com", while an
  // entry "Casino.com" matches nothing. What stands before "@" is no host. A listed host does not
  // help over plain http or an unknown protocol, and a backslash is refused because programs
  // disagree on where the host ends there.
  const cases: Array<[address: string, trustedHosts: string[] | undefined, expected: string]> = [
    ["https://casino.com/x", undefined, `https://casino.com/x?${all}`],
    ["https://CASINO.com:81/?a=1", ["casino.com"], `https://CASINO.com:81/?a=1&${all}`],
    ["https://casino.com/news?a=1#bonus", undefined, `https://casino.com/news?a=1&${all}#bonus`],
    ["https://casino.com/#/news", undefined, `https://casino.com/#/news?${all}`],
    ["http://localhost/", ["casino.com"], `http://localhost/?${all}`],
    ["http://127.0.0.1/", ["casino.com"], `http://127.0.0.1/?${all}`],
    ["https://casino.com", ["Casino.com"], "https://casino.com?lang=de"],
    ["https://www.casino.com", ["casino.com"], "https://www.casino.com?lang=de"],
    ["https://casino.com@evil.com/", ["casino.com"], "https://casino.com@evil.com/?lang=de"],
    ["//evil.com/casino.com", ["casino.com"], `${location.protocol}//evil.com/casino.com?lang=de`],
    ["http://casino.com/", ["casino.com"], "http://casino.com/?lang=de"],
    ["evilapp://casino.com/", ["casino.com"], "evilapp://casino.com/?lang=de"],
    ["evilapp://localhost/", undefined, "evilapp://localhost/?lang=de"],
    ["https://casino.com\\@evil.com/", ["casino.com"], "https://casino.com\\@evil.com/?lang=de"],
    ["javascript://casino.com/%0Aattack()", undefined, "javascript://casino.com/%0Aattack()?lang=de"],
  ];
  for (const [address, trustedHosts, expected] of cases) {
    expect(helper.buildTrustedURL(address, params, { trustedHosts })).toBe(expected);
  }
  // A list given here takes the place of the default one: "lang" is now held back from the
  // unlisted host and "auth" is not.
  const options = { trustedHosts: ["casino.com"], protectedParameterKeys: ["lang"] };
  expect(helper.buildTrustedURL("https://a.com", params, options)).toBe("https://a.com?auth=secret");
  expect(helper.buildTrustedURL("//a.com")).toBe(`${location.protocol}//a.com`);

  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  // Without a host the address cannot be parsed. The error is logged, and the address comes back
  // without any params, even harmless ones.
  expect(helper.buildTrustedURL("/relative", params)).toBe("/relative");
  expect(log).toHaveBeenCalledOnce();
});

function registerWebApi(webApiUrl: string): void {
  const name = "PokerWidgets--POKER_WIDGET_CLIENT_MODEL";
  // The facade refuses a name that is taken, so an earlier model has to go first; removing one
  // that is not there does nothing.
  Facade.instance().removeModel(name);
  Facade.instance().registerModel(name, Object.assign(new BaseModel(name), { getWebApiUrl: () => webApiUrl }));
}

test("without https the token travels only where the whole client does without it", () => {
  // No hosts are passed, so the operator's setting accepts any host and the answer depends on the
  // protocol alone.
  const isTold = (address: string) => helper.buildTrustedURL(address, { auth: "secret" }).includes("secret");
  const addresses = ["https://casino.com", "http://casino.com", "ftp://casino.com", "http://localhost"];
  // Plain http to casino.com is allowed only in the last row, where the web API itself goes over
  // open http. An API on localhost does not count as open, since nothing leaves the device. No row
  // lets ftp through.
  for (const [webApiUrl, told] of [
    ["https://api.com", [true, false, false, true]],
    ["http://localhost:3000/api", [true, false, false, true]],
    ["http://api.com", [true, true, false, true]],
  ] as const) {
    registerWebApi(webApiUrl);
    expect(addresses.map(isTold), webApiUrl).toEqual(told);
  }
});

test("an operator may trust no host that nobody has named", () => {
  const isTrusted = (host: string) => helper.isHostTrusted(host);
  const hosts = ["api.com", "evil.com", location.hostname, "127.0.0.1", ""];
  operator.trustsAllHosts = false;
  // The operator object is shared by all tests here. The setting is put back even when an
  // expectation fails, or later tests would see stricter answers.
  onTestFinished(() => {
    operator.trustsAllHosts = true;
  });
  expect(hosts.map(isTrusted)).toEqual([false, false, true, true, false]);
  registerWebApi("");
  expect(hosts.map(isTrusted)).toEqual([false, false, true, true, false]);
  registerWebApi("https://API.com:81/v2");
  expect(hosts.map(isTrusted)).toEqual([true, false, true, true, false]);
  // A list of hosts decides alone: the web API's own host is refused when it is not on it.
  expect(helper.isHostTrusted("api.com", ["casino.com"])).toBe(false);
  // The only param is held back, so the query is empty and no "?" is added.
  expect(helper.buildTrustedURL("https://evil.com", { token: "secret" })).toBe("https://evil.com");
});

test("an address gets the player's language unless it has one", () => {
  const register = (name: string, operations: object) =>
    Facade.instance().registerModel(name, Object.assign(new BaseModel(name), operations));
  // With neither model registered there is no locale to add and no list of hosts, so the
  // operator's setting lets "auth" through.
  expect(helper.buildURL("https://a.com", { auth: 1 })).toBe("https://a.com?auth=1");
  register("POKER_WIDGET_LOCALIZATION_PROXY_MODEL", { getLocale: () => "de" });
  register("POKER_WIDGET_COMMON_PROXY_MODEL", {
    getClientSetting: (name: string) => (name === "clientTrustedHosts" ? ["b.com"] : undefined),
  });
  // The client's setting now names b.com alone, so a.com loses "auth" but still gets the other
  // param and the locale.
  expect(helper.buildURL("https://a.com", { auth: 1, x: 2 })).toBe("https://a.com?x=2&locale=de");
  expect(helper.buildURL("https://b.com", { locale: "fr", auth: 1 })).toBe("https://b.com?locale=fr&auth=1");
  expect(helper.buildURL("https://a.com", {}, { addLocaleParam: false })).toBe("https://a.com");
});

test("files have names and versions", () => {
  // The slashes in the query must not be taken for the path's.
  expect(helper.getFileNameFromUrl("https://a.com/img/a.png?from=/b/c")).toBe("a.png");
  Facade.instance().registerParam("buildHash", "h1");
  const list = ["a.png", "b.png?x=1"];
  // The list is changed in place and handed back, so callers that hold it see the versions too.
  expect(helper.version(list)).toBe(list);
  expect(list).toEqual(["a.png?h1", "b.png?x=1?h1"]);
  expect(helper.version(null)).toBe(null);
});

test("values are read from loose text", () => {
  // The comma is read as the decimal sign: "1,234" is 1 as an integer and "2,500.75" is 2.5.
  // Exponents are not understood, so "1e5" gives 15. For colours, #80FF0000 has its alpha moved to
  // the end, and 80 of FF shows as 0.5; on the way back 0.5 * 255 = 127.5 is rounded to 128, again
  // 80. An alpha of 0 must survive as well, hence #00010203.
  const cases: Array<[read: (value: string) => unknown, results: Record<string, unknown>]> = [
    [(v) => helper.parseInteger(v), { "1 000": 1000, "12.7": 12, "1,234": 1, "-5 €": -5, abc: Number.NaN }],
    [(v) => helper.parseFloat(v), { "1 000,50": 1000.5, "2,500.75": 2.5, "1e5": 15, "1,,5": 1.5, "": Number.NaN }],
    [(v) => helper.parseBoolean(v), { true: true, TRUE: false, 1: false }],
    [
      (v) => helper.parseColor(v),
      {
        "#80FF0000": "rgba(255, 0, 0, 0.5)",
        red: "#ff0000",
        "#000": "#000000",
        white: "#ffffff",
        "": undefined,
        no: undefined,
      },
    ],
    [
      (v) => helper.stringifyColor(v),
      { red: "#FFFF0000", "#ff000080": "#80FF0000", "rgb(1 2 3 / 0)": "#00010203", no: undefined },
    ],
  ];
  for (const [read, results] of cases) {
    // Keys of an object are texts, so the readers get "1" and "true" here; a real boolean is
    // checked separately below.
    expect(Object.fromEntries(Object.keys(results).map((text) => [text, read(text)]))).toEqual(results);
  }
  expect(helper.parseBoolean(true)).toBe(true);
  expect(() => helper.parseJSON("{")).toThrow(SyntaxError);
});

test("codes are found by the beginning of their text forms", () => {
  class MoneyType extends TextEnum {
    protected readonly texts = { 7: "mt-play-money" };
  }
  const table = new MoneyType();
  Facade.instance().registerParam("moneyTypeEnum", table);
  // Taken off the helper on purpose: `parseEnum` is an arrow function in a field and keeps its
  // `this` when passed to `map`.
  const { parseEnum } = helper;
  // Dots become hyphens first, so both spellings find 7. A known beginning with an unknown rest
  // gives the table's 0, while "gt" has no table registered here. "constructor" finds nothing
  // because the tables are kept in a Map, not in a plain object.
  expect(["mt.play-money", "mt-play.money", "mt-none", "gt-holdem", "constructor-x", ""].map(parseEnum)).toEqual([
    7,
    7,
    0,
    undefined,
    undefined,
    undefined,
  ]);
  // Only the first hyphen turns into a dot, so the one inside "play-money" stays.
  expect(helper.enumToString(7, table)).toBe("mt.play-money");
  expect(helper.enumToString(7)).toBe("");
});

test("stakes have levels", () => {
  const levels = (options?: object) =>
    [20, 19.99, 1, 0, -1].map((stake) => helper.getStakesTypeByBaseStake(stake, options));
  // Without thresholds only the level from 0 is left, and -1 lies below even that.
  expect(levels()).toEqual(["micro", "micro", "micro", "micro", undefined]);
  Facade.instance().registerParam("tableStakesLow", 1);
  // The low threshold comes from the param, the others from the argument. A stake equal to a
  // threshold belongs to its level: 20 is high, 19.99 still medium.
  expect(levels({ medium: 5, high: 20 })).toEqual(["high", "medium", "low", "micro", undefined]);
});

test("markup takes the place of the selection", () => {
  const block = add("<div contenteditable>hello</div>");
  // Characters 1 to 4 are "ell". The caret ends up behind what was pasted, so the next paste puts
  // 3 after 2.
  select(block.firstChild as Text, 1, 4);
  helper.pasteHtmlAtCaret("<b>1</b>2");
  helper.pasteHtmlAtCaret("3");
  expect(block.innerHTML).toBe("h<b>1</b>23o");
  // Now the offsets count children: child 1 is the bold element. Pasting nothing just deletes it
  // and leaves a caret.
  select(block, 1, 2);
  helper.pasteHtmlAtCaret("");
  expect([block.innerHTML, getSelection()?.isCollapsed]).toEqual(["h23o", true]);
  // Without a selection there is no place to write to, and both calls leave the text as it is.
  getSelection()?.removeAllRanges();
  helper.pasteHtmlAtCaret("x");
  helper.removeSelectedData();
  expect(block.textContent).toBe("h23o");
});

test("a text is typed over the selection of a field", () => {
  const type = (markup: string, text?: string, start?: number, end?: number) => {
    const field = add<HTMLInputElement>(markup);
    const heard = vi.fn();
    // Listens on the body, so the event has to bubble. With `once` the count stops at 1, and a
    // listener left over from a case without an event reports to its own mock.
    document.body.addEventListener("input", heard, { once: true });
    if (start !== undefined && end !== undefined) {
      field.setSelectionRange(start, end);
    } else if (field.type === "email") {
      // An email field does not support `setSelectionRange`, but it can still be selected whole.
      field.select();
    }
    const done = helper.replaceSelectedText(field, text);
    return [done, field.value, heard.mock.calls.length];
  };
  expect(type('<input value="123456">', "x", 2, 4)).toEqual([true, "12x56", 1]);
  // The caret stands behind the inserted text: start 2 plus one character.
  expect(document.querySelector("input")?.selectionStart).toBe(3);
  expect(type('<input value="123456">', undefined, 2, 4)).toEqual([true, "1256", 1]);
  expect(type("<textarea>123456</textarea>", "a\nb", 2, 4)).toEqual([true, "12a\nb56", 1]);
  expect(type('<input type="email" value="me@a.com">', "you@b.com")).toEqual([true, "you@b.com", 1]);
  expect(type('<input type="number">', "3 €")).toEqual([true, "3", 1]);
  // Fields that the player could not type into are refused: no change, no event, and false as the
  // answer.
  expect(type('<input readonly value="address">', "x", 0, 7)).toEqual([false, "address", 0]);
  expect(type('<input type="checkbox" value="v">', "x")).toEqual([false, "v", 0]);
  expect(type("<div>text</div>", "x")).toEqual([false, undefined, 0]);
  expect(helper.replaceSelectedText(null, "x")).toBe(false);
});

test("rich text is measured and cut from its end", () => {
  // A line break counts as one, so the whole is 5 + 1 + 5 = 11, and a maximum of 7 keeps one
  // letter after the break. The emoji takes two units; with room for only one of them it goes
  // entirely. A negative maximum works like 0.
  const cases: Array<[markup: string, maximum: number, expected: string]> = [
    ["hello<br>world", 11, "hello<br>world"],
    ["hello<br>world", 7, "hello<br>w"],
    ["hello<br>world", 6, "hello<br>"],
    ["hello<br>world", 0, ""],
    ["hello<br>world", -3, ""],
    ["ab😀", 3, "ab"],
  ];
  for (const [markup, maximum, expected] of cases) {
    const block = add(`<div>${markup}</div>`);
    // An empty text node in front, which must not be left behind as the first child, even when
    // nothing had to be cut.
    block.prepend("");
    expect(helper.trimHTML(block, maximum)).toBe(markup !== expected);
    expect(block.innerHTML).toBe(expected);
    expect(block.firstChild?.nodeValue).not.toBe("");
  }
  // Each child element counts as one, whatever it holds: 1 for the image, 2 for "ab" and 1 for the
  // bold text make 4.
  expect(helper.getHTMLLength(add("<div><img>ab<b>long</b></div>"))).toBe(4);
});

test("a field's text is selected, copied and left", async () => {
  const input = add<HTMLInputElement>('<input value="code"><button>Copy</button>');
  const copied: boolean[] = [];
  // A browser copies only while it answers the player.
  document.querySelector("button")?.addEventListener("click", () => {
    input.focus();
    helper.selectAllText(input);
    copied.push(helper.getSelectionText() === "code" && helper.copyToClipboard());
    helper.blurAll();
    copied.push(helper.getSelectionText() === "" && document.activeElement === document.body);
  });
  // One click for each value of the param, with two results each, makes the four entries expected
  // below.
  for (const isIOS of [false, true]) {
    Facade.instance().registerParam("isIOS", isIOS);
    await userEvent.click(document.querySelector("button") as Element);
  }
  expect(copied).toEqual([true, true, true, true]);

  // The browser may throw instead of answering false; callers get false either way.
  vi.spyOn(document, "execCommand").mockImplementation(() => {
    throw new Error("refused");
  });
  expect([helper.copyToClipboard(), helper.pasteFromClipboard()]).toEqual([false, false]);
});

test("a pointer has a place, also when it has left", () => {
  // On "touchend" the finger is no longer among `touches`, only among `changedTouches`.
  const touch = new Touch({ identifier: 1, target: document.body, pageX: 3, pageY: 4 });
  expect(helper.getEventPoint(new TouchEvent("touchend", { changedTouches: [touch] }))).toEqual({ x: 3, y: 4 });
  expect(helper.getEventPoint(new MouseEvent("click", { clientX: 5, clientY: 6 }))).toEqual({ x: 5, y: 6 });
});

test("scripts and files are loaded from outside", async () => {
  const nowhere = "http://127.0.0.1:1/";
  const script = await helper.loadScriptPromise("data:text/javascript,document.title='loaded'", { id: "outside" });
  expect([document.title, script.id, script.async, script.onload]).toEqual(["loaded", "outside", true, null]);
  // The rejection is the browser's event, not an Error; `loadForeignScript` reads the script
  // element from its `target`.
  await expect(helper.loadScriptPromise(nowhere)).rejects.toBeInstanceOf(Event);

  expect(await helper.checkAccessUrl(location.href)).toBe(true);
  // Its script runs in any page, but none may read it.
  expect(await helper.checkAccessUrl(`${inject("webApiUrl")}/providers/any/chats/facebook.js`)).toBe(true);
  expect(await helper.checkAccessUrl(nowhere)).toBe(false);
  expect(await helper.loadAppJSONFile('data:application/json,{"a":1}')).toEqual({ a: 1 });
  await expect(helper.loadAppJSONFile("data:application/json,{")).rejects.toThrow(SyntaxError);
  // `fetch` resolves on a 404 as well, so the status has to be looked at: even a body that is
  // valid JSON must not pass for the file.
  vi.spyOn(window, "fetch").mockImplementation(async () => new Response("{}", { status: 404 }));
  expect(await helper.checkAccessUrl(location.href)).toBe(false);
  await expect(helper.loadAppJSONFile("texts.json")).rejects.toThrow("texts.json: 404");
});

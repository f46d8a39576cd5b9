/*
 * Pins down the small helpers of the runtime: rounding, text filling and search, style addresses,
 * cached bindings, timing, deep comparison, device detection and script loading. Each test stands
 * alone and calls the real helper. Those that depend on time switch to fake timers and advance
 * them by hand, so the expected moments are exact, and they switch back at the end. Device
 * detection and script loading replace browser properties or a global, which the same test
 * restores.
 */
import { createElement } from "preact";
import { expect, test, vi } from "vitest";
import { bindCache } from "./bind-cache";
import { cssUrl } from "./components/css-url";
import { copyShared, deepEqual } from "./deep-equal";
import { HelperModel } from "./helper/helper-model";
import { MobileDetect, OSType } from "./mobile-detect";
import { loadForeignScript } from "./outside-service";
import { ceil10, floor10, round10, trunc10 } from "./rounding";
import { removeTrailingZeros } from "./text/digits";
import { fill } from "./text/fill";
import { toSearchText } from "./text/search";
import { debounce, retry, throttle, wait } from "./timing";

test("numbers are rounded by their decimal form", () => {
  // In binary, 1.005 * 100 is a little under 100.5, so plain multiplying and rounding would give 1
  // and not 1.01. A half goes up, towards positive infinity: -2.5 becomes -2. The second argument
  // is a power of ten, so 21 rounds 1.5e21 to 2e21, and both notations with an exponent are
  // accepted.
  expect([round10(1.005, -2), round10(55.55, -1), round10(-2.5), round10(1e-7, -7), round10(1.5e21, 21)]).toEqual([
    1.01, 55.6, -2, 1e-7, 2e21,
  ]);
  expect([floor10(-55.51, -1), ceil10(59, 1), trunc10(-55.59, -1)]).toEqual([-55.6, 60, -55.5]);
  // A fractional power or a value that is no number gives NaN instead of an exception.
  expect([round10(1, 0.5), round10("x" as never, -2), round10("x" as never)]).toEqual([NaN, NaN, NaN]);
});

test("texts are filled and shortened", () => {
  const text = "{name} has {0}";
  // A filled-in value is not searched for placeholders again, so the "{0}" that comes from name
  // stays. The other {0} stays because the values have no key 0.
  expect(fill(text, { name: "{0}", 1: "x" })).toBe("{0} has {0}");
  expect(fill(text, [0])).toBe("{name} has 0");
  // Inherited properties such as toString do not count as values, and braces around a text with a
  // space are no placeholder even if such a key exists.
  expect(fill("{toString} {na me}", { "na me": 1 })).toBe("{toString} {na me}");
  // U+202E would turn the direction of all that follows it, so it is dropped from the value and
  // the amount stays readable.
  expect(fill("{0}: {1} €?", ["Bob\u202e", "12.50"])).toBe("Bob: 12.50 €?");
  expect([fill(text), fill(text, null)]).toEqual([text, text]);
  expect(["12.3400", "12.000", "12.", "0.10", "100", "1.200.50"].map((digits) => removeTrailingZeros(digits))).toEqual([
    "12.34",
    "12",
    "12",
    "0.1",
    "100",
    "1.200.5",
  ]);
  // With a comma as the decimal separator the dot merely groups digits, so the zeros of "1.200"
  // must survive.
  expect(removeTrailingZeros("1.200,00", ",")).toBe("1.200");
});

test("a search finds what reads alike", () => {
  const found = (text: string, search: string) => toSearchText(text).includes(toSearchText(search));
  // The pairs cover the dotted and the dotless Turkish i in both cases, and a search with a space
  // at its end.
  expect([found("İş Bankası", "iş"), found("Işık", "ışık "), found("Diyarbakır", "DIYARBAKIR")]).toEqual([
    true,
    true,
    true,
  ]);
});

test("an address stays one value of a style", () => {
  const { style } = document.createElement("div");
  const show = (address: string) => {
    // The length counts the declarations that the browser has parsed: 2 would mean that the
    // address broke out and added a color. The slice takes off "url(" and ")" and leaves the
    // quoted address.
    style.cssText = `background-image: ${cssUrl(address)}`;
    return [style.length, style.backgroundImage.slice(4, -1)];
  };
  for (const address of ['https://a.com/"); color: red; ("', "https://a.com/a b(1)'\\"]) {
    expect(show(address)).toEqual([1, JSON.stringify(address)]);
  }
  // A raw line break ends a quoted string in CSS, so here it matters only that no second
  // declaration appears.
  expect(show("https://a.com/\n); color: red")[0]).toBe(1);
});

test("a bound method is the same for the same key", () => {
  class Form {
    readonly heard: unknown[] = [];
    change(...args: unknown[]) {
      this.heard.push(args);
    }
  }
  const form = new Form();
  const change = bindCache(form, form.change, "name", 1);
  change("value");
  expect(form.heard).toEqual([["name", 1, "value"]]);
  // The key alone decides, not the further arguments: this call passes 2 but gets the first
  // function, which still hands over 1. Whatever changes the behaviour must therefore be part of
  // the key.
  expect(bindCache(form, form.change, "name", 2)).toBe(change);
  expect(bindCache(form, form.change, "other")).not.toBe(change);
  expect(bindCache(new Form(), form.change, "name")).not.toBe(change);
  // The cache is bounded. After 999 other keys the first function has been dropped, and the same
  // key yields a new one.
  for (let key = 0; key < 999; key++) {
    bindCache(form, form.change, key);
  }
  expect(bindCache(form, form.change, "name")).not.toBe(change);

  expect(() => bindCache(form, form.change, {} as never)).toThrow("key must be of simple type");
  expect(() => bindCache(form, undefined as never)).toThrow("method must be of function type");
  // An arrow function passed directly has an empty name.
  expect(() => bindCache(form, () => {})).toThrow("funcName should not be empty");
});

test("bursts of calls are thinned out, and the last one counts", () => {
  vi.useFakeTimers();
  const calls = { throttled: 0, debounced: 0 };
  const throttled = throttle(50, () => calls.throttled++);
  const debounced = debounce(50, () => calls.debounced++);
  const states: number[][] = [];
  // Twelve calls come at 0, 10, ... 110 ms. The throttled function has run three times by the last
  // of them, and a fourth run follows for the calls since then. The debounced one waits for 50 ms
  // of silence, which begin after the call at 110, so it runs once.
  for (let time = 0; time < 120; time += 10) {
    throttled();
    debounced();
    states.push([calls.throttled, calls.debounced]);
    vi.advanceTimersByTime(10);
  }
  expect(states.at(0)).toEqual([1, 0]);
  expect(states.at(4)).toEqual([1, 0]);
  expect(states.at(-1)).toEqual([3, 0]);
  vi.advanceTimersByTime(1000);
  expect(calls).toEqual({ throttled: 4, debounced: 1 });
  vi.useRealTimers();
});

test("a failing call is tried again", async () => {
  vi.useFakeTimers();
  const times: number[] = [];
  const start = Date.now();
  const fail = () => {
    times.push(Date.now() - start);
    throw new Error(`${times.length}`);
  };
  const onAttempt = vi.fn();
  // The expectation is attached before the timers run; otherwise the promise would reject with
  // nobody listening. Even the first attempt does not run synchronously, as the empty list below
  // shows.
  const failed = expect(retry(fail, 3, 100, { onAttempt })).rejects.toThrow("3");
  expect(times).toEqual([]);
  await vi.runAllTimersAsync();
  await failed;
  expect(times).toEqual([0, 100, 200]);
  expect(onAttempt.mock.calls).toEqual([1, 2, 3].map((count) => [count, new Error(`${count}`)]));

  // Without a count there is a single attempt. Three errors are already recorded, so its message
  // is "4"; a second attempt would end with "5".
  const once = expect(retry(fail)).rejects.toThrow("4");
  // A count of 0 still makes one attempt.
  const result = retry(async () => "done", 0);
  const cancelled = vi.fn();
  // Cancelling through clearTimeout leaves the promise pending, so the handler never runs.
  void wait(10, clearTimeout).then(cancelled);
  await vi.runAllTimersAsync();
  await once;
  expect(await result).toBe("done");
  expect(cancelled).not.toHaveBeenCalled();
  vi.useRealTimers();
});

test("content is compared, and copied as far as it has changed", () => {
  const element = (text: string) => createElement("p", { title: text }, [text]);
  // Key names count even when the values are undefined, NaN equals itself, and dates compare by
  // their time. Maps are never taken as equal here, not even two empty ones.
  const cases: Array<[a: unknown, b: unknown, equal: boolean]> = [
    [{ a: [1, { b: 2 }] }, { a: [1, { b: 2 }] }, true],
    [{ a: undefined }, { b: undefined }, false],
    [[1, 2], [2, 1], false],
    [[], {}, false],
    [null, {}, false],
    ["1", 1, false],
    [Number.NaN, Number.NaN, true],
    [new Date(5), new Date(5), true],
    [new Date(5), new Date(6), false],
    [new Map(), new Map(), false],
    [element("a"), element("a"), true],
    [element("a"), element("b"), false],
  ];
  for (const [a, b, equal] of cases) {
    // Both values stand in the comparison so that a failure shows which case it was.
    expect([a, b, deepEqual(a, b)]).toEqual([a, b, equal]);
  }

  const rows = [{ id: 1 }, { id: 2 }];
  const copy = copyShared(rows);
  expect(copy).toEqual(rows);
  expect(copy[0]).not.toBe(rows[0]);
  expect(copyShared(rows, copy)).toBe(copy);
  // The source is changed in place. The next copy reuses the first row of the previous copy and
  // makes a new second one, while the previous copy keeps id 2.
  (rows[1] as { id: number }).id = 3;
  const next = copyShared(rows, copy);
  expect([next[0] === copy[0], next[1], copy[1]]).toEqual([true, { id: 3 }, { id: 2 }]);
});

test("phones, tablets and their systems are told apart", () => {
  const platform = vi.spyOn(navigator, "platform", "get").mockReturnValue("Linux armv8l");
  const touchPoints = vi.spyOn(navigator, "maxTouchPoints", "get").mockReturnValue(5);
  const detect = (userAgent: string) => {
    const detector = new MobileDetect(userAgent);
    return [detector.os(), !!detector.phone(), !!detector.tablet(), !!detector.mobile()];
  };
  const android = "Mozilla/5.0 (Linux; Android 13; wv) AppleWebKit/537.36 Version/4.0 Chrome/120.0";
  const desktop = "Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 Chrome/120.0 Safari/537.36";
  const mac = "Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 Version/17.0 Safari/605.1.15";
  // The two Android texts differ just by the word Mobile, which tells a phone from a tablet.
  expect(detect(`${android} Mobile Safari/537.36`)).toEqual([OSType.ANDROID, true, false, true]);
  expect(detect(`${android} Safari/537.36`)).toEqual([OSType.ANDROID, false, true, true]);
  expect(detect("Mozilla/5.0 (iPhone; CPU iPhone OS 17_0) Mobile/15E148")).toEqual([OSType.IOS, true, false, true]);
  expect(detect("Mozilla/5.0 (iPad; CPU OS 12_2) Mobile/15E148")).toEqual([OSType.IOS, false, true, true]);
  expect(detect(desktop)).toEqual([undefined, false, false, false]);

  platform.mockReturnValue("MacIntel");
  // An iPad can present itself as a Mac, so the touch points decide: 5 make it a tablet, 0 a
  // computer.
  expect(detect(mac)).toEqual([OSType.MAC_INTEL, false, true, true]);
  touchPoints.mockReturnValue(0);
  expect(detect(mac)).toEqual([OSType.MAC_INTEL, false, false, false]);
  vi.restoreAllMocks();
});

test("a script that arrives empty is fetched again", async () => {
  // The empty script loads without an error but does not bring the global sg, and that counts as a
  // failure which names the address.
  const address = URL.createObjectURL(new Blob([""]));
  const load = () => loadForeignScript(new HelperModel(), address, { brings: "sg" });
  await expect(load()).rejects.toThrow(address);
  // An empty script cannot set the global, so the test does. The same address then succeeds: the
  // failure before is not held against it.
  globalThis.sg = { launch: () => undefined };
  await load();
  globalThis.sg = undefined;
});

import { expect, test, vi } from "vitest";
import { HelperModel } from "./helper-model";

const helper = new HelperModel();

test("names change their case", () => {
  const names = ["first_name", "first-name", "a.b", "name_", "a__b", "a-é", "aB"];
  expect(names.map((name) => helper.camelCase(name))).toEqual([
    "firstName",
    "firstName",
    "aB",
    "name",
    "a_b",
    "a-é",
    "aB",
  ]);
  const dashed = ["promotionTask", "ABC", "a1B"];
  expect(dashed.map((name) => helper.camelCaseToDash(name))).toEqual(["promotion-task", "a-b-c", "a1b"]);

  const date = new Date();
  const data = {
    "player-id": 1,
    list: [{ last_name: "a-b" }, null, 0],
    date,
    "to-string": { "a-b": "", "USDT-TRC20": "" },
  };
  expect(helper.camelCaseKeysDeep(data)).toEqual({
    playerId: 1,
    list: [{ lastName: "a-b" }, null, 0],
    date,
    toString: { aB: "", "USDT-TRC20": "" },
  });
  expect(() => helper.camelCaseKeysDeep([{ "a-b": 1, aB: 2 }])).toThrow(
    "Camelcased key `aB` would overwrite existing key of the given JSON object",
  );
  for (const name of ["____proto____", "__proto__"]) {
    const answer = helper.camelCaseKeysDeep(JSON.parse(`{"${name}": {"x": 1}}`));
    expect([Object.getPrototypeOf(answer), "x" in answer]).toEqual([Object.prototype, false]);
  }
});

test("the server's formats and texts are converted", () => {
  expect(helper.convertServerLocaleString("%1 of %10, 5%, %d")).toBe("{0} of {9}, 5%, %d");
  const read = (xml: string) => {
    const heard = vi.fn();
    helper.parseConvertersConfig(xml, heard);
    return heard.mock.calls;
  };
  const items = `<item key="mt.usd" text="Dollar" format="%1 $"/><item text="x"/><item key="a" text="" format=""/>`;
  const document = `<text-convertes><converter>${items}</converter><converter><item key="mt.usd" text="USD"/></converter>`;
  expect(read(`${document}</text-convertes>`)).toEqual([[{ "mt-usd": "USD", "mt-usd.format": "{0} $" }]]);
  expect([document, "", `<other><converter>${items}</converter></other>`].flatMap(read)).toEqual([]);
});

test("texts are cleaned, decoded and made up", () => {
  expect(helper.escapeXML(`<a b="c">&'`)).toBe("&lt;a b=&quot;c&quot;&gt;&amp;&#39;");
  expect(helper.escapeXML("<", "@")).toBe("@lt;");
  expect(helper.removeDiacritics("Crème")).toBe("Creme");
  expect(helper.removeDiacritics("a\u0301\u0302b\u0301", 1)).toBe("a\u0301b\u0301");
  expect(helper.removeExtraSpaces("a  b\nc\td \r\n e")).toBe("a b c\td e");
  expect(helper.base64ToUTF8("data:text/plain;base64,w6kg4oKs")).toBe("é €");
  expect(helper.generateRandomString()).toBe("");
  expect(helper.generateRandomString(50, "ab")).toMatch(/^[ab]{50}$/);
  expect(new Set(Array.from({ length: 200 }, () => helper.randRange(-1, 1)))).toEqual(new Set([-1, 0, 1]));
});

test("telephone numbers have masks", () => {
  const format = "+. (...) ...-..-..";
  expect(helper.getPhoneMask(format, 7, "_")).toBe("+7 (___) ___-__-__");
  expect(helper.getPhoneMask("+.. .", "12345", "_")).toBe("+12 3");
  const isEmpty = (phone: string, phoneFormat: string) => helper.phoneNumberEqualMask(phone, phoneFormat, 7, "_");
  expect([isEmpty("+7 (___) ___-__-__", format), isEmpty("+7 (1__) ___-__-__", format)]).toEqual([true, false]);
  expect([isEmpty("+", ""), isEmpty("", "")]).toEqual([true, false]);
});

/*
 * Loads the language tables through a glob and holds each against the English one, then holds the
 * file names against the locale codes. A new language is thus covered without being listed here.
 */
import { expect, test } from "vitest";
import { textFrame } from "../../../tests/text-frame";
import { LocaleCode } from "../../runtime/enums/locale-code";
import type { TextTable } from "../../runtime/text/module-texts";
import en from "./texts/en";

const english: TextTable = en;
const files = import.meta.glob<TextTable>("./texts/*.ts", { import: "default", eager: true });

test("every language has every text, with the same placeholders", () => {
  const keys = Object.keys(english).sort();
  const locales = Object.entries(files).map(([path, texts]) => {
    // The path stands on both sides so that a failure names the file.
    expect([path, Object.keys(texts).sort()]).toEqual([path, keys]);
    for (const key of keys) {
      // What stands between the parts of a span is mostly a blank, and nothing in Chinese.
      if (key !== "Time.template.divider") {
        const [actual, wanted] = [texts[key], english[key]].map(textFrame);
        expect([path, key, actual]).toEqual([path, key, wanted]);
      }
    }
    // "./texts/ja.ts" becomes "ja".
    return path.slice("./texts/".length, -".ts".length);
  });
  expect(locales.sort()).toEqual(Object.values(LocaleCode).sort());
});

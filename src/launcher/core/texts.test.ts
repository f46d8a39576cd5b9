import { expect, test } from "vitest";
import { LocaleCode } from "../../runtime/enums/locale-code";
import type { TextTable } from "../../runtime/text/module-texts";
import en from "./texts/en";

const english: TextTable = en;
const files = import.meta.glob<TextTable>("./texts/*.ts", { import: "default", eager: true });
const placeholders = (text = "") => (text.match(/\{\w+\}/g) ?? []).sort().join();

test("every language has every text, with the same placeholders", () => {
  const keys = Object.keys(english).filter((key) => !key.startsWith("LOCALE."));
  const locales = Object.entries(files).map(([path, texts]) => {
    const expected = path.endsWith("/en.ts") ? Object.keys(english) : keys;
    expect([path, Object.keys(texts).sort()]).toEqual([path, [...expected].sort()]);
    for (const key of keys) {
      expect([path, key, placeholders(texts[key])]).toEqual([path, key, placeholders(english[key])]);
      expect(texts[key], `${path} ${key}`).toMatch(/^\S(.*\S)?$/);
    }
    return path.slice("./texts/".length, -".ts".length);
  });
  expect(locales.sort()).toEqual(Object.values(LocaleCode).sort());
  expect(Object.keys(english).filter((key) => key.startsWith("LOCALE."))).toHaveLength(locales.length);
});

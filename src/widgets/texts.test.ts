/*
 * Compares each widget text table with the English one in its folder, key by key and by text
 * frame, and checks that widgets with English texts have a file for each locale code. The template
 * is exempt from the second demand.
 */
import { expect, test } from "vitest";
import { textFrame } from "../../tests/text-frame";
import { LocaleCode } from "../runtime/enums/locale-code";
import type { TextTable } from "../runtime/text/module-texts";

const files = import.meta.glob<TextTable>("./**/texts/*.ts", { import: "default", eager: true });

/**
 * Placeholders go first, so that their names do not count as words: "{0}: {1}" has none, "{0}
 * left" has one.
 */
const hasWords = (text = "") => /\p{L}/u.test(text.replace(/\{\w+\}/g, ""));
const frames = (texts: TextTable, keys: string[]) =>
  Object.fromEntries(keys.map((key) => [key, textFrame(texts[key])]));

test.each(Object.entries(files))("%s says all that the English texts say", (path, texts) => {
  // "./tfa/texts/en.ts" gives the folder "./tfa/texts/" and the locale "en".
  const [, folder, locale] = path.match(/^(.*\/)(\w+)\.ts$/)!;
  const english = files[`${folder}en.ts`]!;
  // A format without words may stay English.
  const expected = Object.keys(english).filter((key) => key in texts || hasWords(english[key]));
  expect(Object.values(LocaleCode)).toContain(locale);
  expect(frames(texts, Object.keys(texts))).toEqual(frames(english, expected));
});

test("widgets speak every language", () => {
  const english = Object.keys(files).filter((path) => path.endsWith("/en.ts") && !path.startsWith("./template/"));
  const expected = english.flatMap((path) =>
    Object.values(LocaleCode).map((locale) => path.replace("/en.ts", `/${locale}.ts`)),
  );
  expect(expected.filter((path) => !(path in files))).toEqual([]);
});

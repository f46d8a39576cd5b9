/*
 * Checks how masks shape a given text, tell whether digits suffice, and answer an edit with a new
 * text and caret. Each test walks a table of cases; the first and last share the masks declared at
 * the top, the middle one builds its own. Edits are written as they look in the field, and a
 * helper turns their bars into a caret or selection.
 */
import { expect, test } from "vitest";
import { TelephoneMask } from "./telephone-mask";
import type { TextState } from "./text-input";
import { TextMask } from "./text-mask";

const phone = new TelephoneMask("+44 ____ ______", "_", { _: "[0-9]" });
/**
 * With an empty mask character no blanks are drawn: the text ends where the next digit would go.
 */
const anyPhone = new TelephoneMask(`+${"_".repeat(20)}`, "", { _: "[0-9]" });
const passport = new TextMask("aa-999", "_");
/**
 * The fixed 2 and 0 are digits that a place would take, too; of 2024 only 24 counts as typed.
 */
const year = new TextMask("20__", "_", { _: "[0-9]" });

test("any text in the shape of a mask", () => {
  // The number of places decides about the country code: 447911123456 has twelve digits for ten
  // places and loses its 44, while 4479 would fit and keeps it.
  const cases: Array<[mask: TextMask, text: string, shown: string]> = [
    [phone, "", "+44 ____ ______"],
    [phone, "+44 7911 12____", "+44 7911 12____"],
    [phone, "+44 (7911) 123-456", "+44 7911 123456"],
    [phone, "447911123456", "+44 7911 123456"],
    [phone, "0044 7911 123456", "+44 7911 123456"],
    [phone, "4479", "+44 4479 ______"],
    [phone, "07911 123456", "+44 7911 123456"],
    [phone, "+353 85 012 3456", "+44 ____ ______"],
    [anyPhone, "", "+"],
    [anyPhone, "+44 7911 ______", "+447911"],
    [passport, "AB12", "AB-12_"],
    [passport, "B_-12_", "B_-12_"],
    [year, "2024", "2024"],
  ];
  for (const [mask, text, shown] of cases) {
    expect(mask.format(text), text).toBe(shown);
  }
});

test("only digits bring a telephone's keys", () => {
  // An undefined map selects the mask's default one, where 9 is a digit and a is a letter. Fixed
  // characters such as the hyphen don't count.
  const masks: Array<[mask: string, formatChars: Record<string, string> | undefined, isTrue: boolean]> = [
    ["9999 9999", undefined, true],
    ["aa-999", undefined, false],
    ["##-x", { "#": "\\d", x: "[1-9]" }, true],
    // The check digit of some papers is a K.
    ["##-x", { "#": "\\d", x: "[0-9K]" }, false],
  ];
  for (const [mask, formatChars, isTrue] of masks) {
    expect(new TextMask(mask, "_", formatChars).takesOnlyDigits, mask).toBe(isTrue);
  }
});

/** A text with its selection: "12|34", "1|23|4". */
function state(text: string): TextState {
  const [left = "", selected = "", right] = text.split("|");
  // A missing third part means a caret, an empty one a selection up to the end: "1|23|4" gives 1
  // to 3, "12|34" just 2.
  const end = right === undefined ? left.length : left.length + selected.length;
  return { value: text.replaceAll("|", ""), start: left.length, end };
}

test("what becomes of an edit", () => {
  // Now is what the browser made of before. Deleting the space in "+44 7911 |12____" removes
  // nothing typed, so the digit ahead of it goes: 791 and 12 remain, with the caret between them.
  const cases: Array<[what: string, mask: TextMask, before: string, now: string, after: string]> = [
    ["the first digit", phone, "+44 |____ ______", "+44 7|____ ______", "+44 7|___ ______"],
    ["a digit far behind", phone, "+44 7___ ____|__", "+44 7___ ____9|__", "+44 79|__ ______"],
    ["before the mask's own space", phone, "+44 791|_ ______", "+44 7911|_ ______", "+44 7911 |______"],
    ["one forgotten", phone, "+44 79|12 3_____", "+44 791|12 3_____", "+44 791|1 23____"],
    ["one too many", phone, "+44 79|11 123456", "+44 795|11 123456", "+44 79|11 123456"],
    ["a letter", phone, "+44 7|9|11 ______", "+44 7x|11 ______", "+44 7|9|11 ______"],
    ["backwards", phone, "+44 791|1 12____", "+44 79|1 12____", "+44 79|11 2_____"],
    ["backwards over a space", phone, "+44 7911 |12____", "+44 7911|12____", "+44 791|1 2_____"],
    ["backwards over free places", phone, "+44 79__ ____|__", "+44 79__ ___|__", "+44 7|___ ______"],
    ["backwards at the code", phone, "+44 |79__ ______", "+44|79__ ______", "+44 |79__ ______"],
    ["forwards over a space", phone, "+44 7911| 12____", "+44 7911|12____", "+44 7911 |2_____"],
    ["a selection", phone, "+44 7|911 1|23456", "+44 7|23456", "+44 7|234 56____"],
    ["all", phone, "|+44 7911 123456|", "|", "+44 |____ ______"],
    ["a pasted number", phone, "+44 |____ ______", "+44 +44 7911 123456|____ ______", "+44 7911 123456|"],
    ["a number over another", phone, "|+44 7911 ______|", "07911|", "+44 7911 |______"],
    ["a number of another country", phone, "+44 7|___ ______", "+4915112345678|", "+44 7|___ ______"],
    ["autofill", phone, "+44 7|___ ______", "+447911123456|", "+44 7911 123456|"],
    ["Persian digits", phone, "+44 |____ ______", "+44 ۰۷۷۰۰ ۹۰۰|____ ______", "+44 7700 900|___"],
    ["the first of any number", anyPhone, "+|", "+4|", "+4|"],
    ["back to the plus", anyPhone, "+4|", "+|", "+|"],
    ["the plus", anyPhone, "+|44", "|44", "+|44"],
    ["a digit for a letter", passport, "|__-___", "1|__-___", "__-1|__"],
    ["the letter before", passport, "|__-1__", "A|__-1__", "A|_-1__"],
    ["a digit that the mask has, too", year, "20|__", "202|__", "202|_"],
  ];
  for (const [what, mask, before, now, after] of cases) {
    // The new state goes in first, unlike in the table. Fields beyond value, start and end are
    // ignored.
    expect(mask.edit(state(now), state(before)), what).toMatchObject(state(after));
  }
});

import { expect, test } from "vitest";
import { readDialledNumber } from "./dialled-number";

test.each([
  // Dial code, digits that fit behind it, how the number is dialled at home, what follows the dial code from abroad.
  ["United Kingdom", "44", 10, "07700 900123", "7700900123"],
  ["Germany", "49", 11, "0170 1234567", "1701234567"],
  ["Germany, with all digits", "49", 11, "(0151) 1234-5678", "15112345678"],
  ["Italy", "39", 10, "333 123 4567", "3331234567"],
  ["Rome", "39", 10, "06 6982 1234", "0669821234"],
  ["Kazakhstan", "7", 10, "8 (701) 123-45-67", "7011234567"],
  ["Russia", "7", 10, "8 912 345 67 89", "9123456789"],
  ["Ireland", "353", 9, "085 012 3456", "850123456"],
  ["France", "33", 9, "06 12 34 56 78", "612345678"],
  ["Sweden", "46", 9, "070-123 45 67", "701234567"],
  ["Hungary", "36", 9, "06 30 123 4567", "301234567"],
  ["Budapest", "36", 9, "06 1 234 5678", "12345678"],
  ["United States", "1", 10, "1 (202) 555-0143", "2025550143"],
  ["Spain", "34", 9, "612 34 56 78", "612345678"],
  ["Belarus", "375", 9, "8 029 123-45-67", "291234567"],
  ["Ukraine", "380", 9, "8 050 123-45-67", "501234567"],
  ["Mexico", "52", 10, "044 55 1234 5678", "5512345678"],
  ["Argentina", "54", 10, "9 11 1234-5678", "1112345678"],
  ["Bahamas", "1242", 7, "(242) 359-1234", "3591234"],
])("%s", (_, dialCode, room, atHome, number) => {
  const ways = [
    atHome,
    number,
    `+${dialCode} ${number}`,
    `00${dialCode}${number}`,
    `${dialCode}${number}`,
    `+${dialCode} (0)${number}`,
    `011 ${dialCode} ${number}`,
  ];
  for (const text of ways) {
    expect(readDialledNumber(text, dialCode, room), text).toBe(number);
    // Typed key by key, no key is refused on the way.
    for (let length = 1; length < text.length; length++) {
      expect(readDialledNumber(text.slice(0, length), dialCode, room), text.slice(0, length)).toBeDefined();
    }
  }
});

test.each([
  ["44", "0", "0"],
  ["44", "00", "00"],
  ["44", "004", "004"],
  ["44", "0044", ""],
  ["44", "+", ""],
  // Of another country, whether or not it would fit.
  ["44", "0047", undefined],
  ["44", "+47 1234 5678", undefined],
  ["44", "+49 170 1234567", undefined],
  // One digit is missing.
  ["7", "8 912 345 67 8", "912345678"],
  // One digit too many.
  ["44", "07700 9001234", "77009001234"],
  ["7", "701 123 45 678", "70112345678"],
  ["", "07700 900123", "07700900123"],
  ["", "0044 7700 900123", "447700900123"],
])("behind +%s, %j is %j", (dialCode, text, number) => {
  expect(readDialledNumber(text, dialCode, 10 + (dialCode ? 0 : 10))).toBe(number);
});

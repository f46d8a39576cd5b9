/*
 * Checks how plain numbers are rounded, grouped, shortened and freed of binary noise, without
 * currencies or templates. Both ways of writing rely on the same rounding by type, so its table
 * comes first. One formatter serves all the tests, as it keeps no state and looks up the
 * operator's setting in each call.
 */
import { expect, test } from "vitest";
import { DigitGroupingType } from "../../runtime/enums/digit-grouping-type";
import { RoundingType } from "../../runtime/enums/rounding-type";
import { Facade } from "../../runtime/facade/facade";
import { type NumberDigitOptions, NumberFormatter, type NumberShortOptions } from "./number-formatter";

const { THOUSANDS, THREE_ONCE, THREE_THEN_TWO } = DigitGroupingType;
const { ROUND, DOWN, UP, TRUNCATE } = RoundingType;
const numbers = new NumberFormatter();

// A half goes towards positive infinity, so -2.5 becomes -2, while UP moves away from zero and
// DOWN towards it. The unknown type 9 returns the value untouched.
test.each<[value: number, type: number, digits: number, result: number]>([
  [1.005, ROUND, 2, 1.01],
  [-2.5, ROUND, 0, -2],
  [2.345, DOWN, 2, 2.34],
  [-2.345, DOWN, 2, -2.34],
  [2.341, UP, 2, 2.35],
  [-2.341, UP, 2, -2.35],
  [-2.7, TRUNCATE, 0, -2],
  [2.7, 9, 0, 2.7],
])("%d rounded by type %i to %i digits is %d", (value, type, digits, result) => {
  expect(numbers.roundNumber(value, type, digits)).toBe(result);
});

// -0.004 rounds to zero before its sign is chosen, so no "-0" appears.
test.each<[value: number, options: NumberDigitOptions, text: string]>([
  [1234567.891, {}, "1234567.89"],
  [1234567.891, { digitGroupingType: THOUSANDS }, "1,234,567.89"],
  [1234567.891, { digitGroupingType: THREE_ONCE }, "1234,567.89"],
  [1234567.891, { digitGroupingType: THREE_THEN_TWO }, "12,34,567.89"],
  [-123456, { digitGroupingType: THOUSANDS }, "-123,456"],
  [1234.5, { digitGroupingType: THOUSANDS, digitGroupSeparator: ".", decimalSeparator: "," }, "1.234,5"],
  // The zeros of a group are no decimals, whatever separates it.
  [12000, { digitGroupingType: THOUSANDS, digitGroupSeparator: "." }, "12.000"],
  [12, { trailingZeros: true }, "12.00"],
  [12.5, { trailingZerosForNullValue: true }, "12.5"],
  [0, { trailingZerosForNullValue: true }, "0.00"],
  [-0.004, {}, "0"],
  [-0.5, { wrapToRlm: true }, "\u200e-0.5\u200f"],
])("%d with %j is written %s", (value, options, text) => {
  // The options are spread last, so a row could replace the two decimals.
  expect(numbers.formatNumberDigit(value, { precisionForShow: 2, ...options })).toBe(text);
});

// The unit is chosen again after rounding: 999,999 is 999.999K, which rounds to 1000K and so
// becomes 1M. With "M" as the largest unit, 2.5 billion stays at 2500M.
test.each<[value: number, options: NumberShortOptions, text: string]>([
  [999, {}, "999"],
  [12.345, {}, "12.35"],
  [1000, {}, "1K"],
  [-1500, {}, "-1.5K"],
  [999_999, {}, "1M"],
  [-999_999, {}, "-1M"],
  [1_234_567, { decimalSeparator: ",", wrapToRlm: true }, "\u200e1,23M\u200f"],
  [1_500_000, { trailingZeros: true }, "1.50M"],
  [3e15, {}, "3Q"],
  [4e18, {}, "4P"],
  [2_500_000_000, { roundingSuffix: "M" }, "2500M"],
  [1_234_567, { roundingSuffix: "K" }, "1234.57K"],
])("%d with %j is %s for short", (value, options, text) => {
  expect(numbers.formatNumberShort(value, options)).toBe(text);
});

test("the operator may set the largest unit", () => {
  // The setting is only a default, so a `roundingSuffix` given in the options would still win.
  Facade.instance().registerParam("roundingSuffixForShortNumberFormat", "K");
  expect(numbers.formatNumberShort(5_000_000)).toBe("5000K");
});

test("sums lose their noise and large amounts keep their digits", () => {
  // Fifteen significant digits drop the tail of 0.30000000000000004, yet hold all 13 digits of the
  // large amount.
  expect([0.1 + 0.2, 12_345_678_901.23, "1.50", "1.2,3"].map((value) => numbers.strip(value))).toEqual([
    0.3, 12_345_678_901.23, 1.5, 0,
  ]);
});

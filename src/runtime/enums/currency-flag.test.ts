/*
 * Checks that the constants and the testers of the currency table match one to one.
 */
import { expect, test } from "vitest";
import { CurrencyFlag } from "./currency-flag";

test("each bit has one test of its own", () => {
  const table = new CurrencyFlag();
  // `has` takes two arguments, so it is left out of the testers.
  const { has, ...tests } = table;
  const flags = Object.values(CurrencyFlag).filter((flag) => typeof flag === "number");
  const answers = flags.map((flag) => Object.values(tests).filter((isSet) => isSet(flag)).length);
  expect(answers).toEqual(flags.map(() => 1));
  expect(Object.values(tests).every((isSet) => isSet(flags.reduce((all, flag) => all | flag)))).toBe(true);
  // 9 is 1 + 8: active and deposit, without 16.
  expect([table.active(9), table.allowDeposit(9), table.allowP2P(9), has(9, 9), has(1, 9)]).toEqual([
    true,
    true,
    false,
    true,
    false,
  ]);
});

/*
 * Checks how dates are read from text, written back and moved by days. The browser's time zone is
 * overridden through its debugging protocol, so that a date taken for midnight in Greenwich would
 * show up as the wrong local day.
 */
import { expect, onTestFinished, test } from "vitest";
import { cdp } from "vitest/browser";
import { registerFormatters } from "../../../tests/formatters";
import { HelperModel } from "./helper-model";

const helper = new HelperModel();

test("dates are read and written by the player's clock", async () => {
  // West of Greenwich, where midnight there is still the day before.
  const moveTo = async (timezoneId: string) => {
    await cdp().send("Emulation.setTimezoneOverride", { timezoneId });
  };
  onTestFinished(() => moveTo(""));
  await moveTo("America/New_York");
  const date = new Date(2024, 0, 5, 8, 3, 2);
  expect(helper.parseDate("since 2024-01-05 08:03:02.123")).toEqual(date);
  // Numbers out of range carry over: day 32 of December is 1 January, hour 24 makes it the 2nd,
  // and second 60 gives 00:01.
  expect(helper.parseDate("2024-12-32 24:00:60")).toEqual(new Date(2025, 0, 2, 0, 1));
  // The 400 nines become Infinity as a number, which makes an invalid date.
  for (const value of ["0000-00-00 00:00:00", "2024-01-05", `${"9".repeat(400)}-1-1 1:1:1`, "", null, date]) {
    expect(helper.parseDate(value)).toBe(undefined);
  }

  registerFormatters();
  const texts = [date, new Date(Number.NaN), "2024-01-05", null].map((value) => helper.stringifyDate(value));
  expect(texts).toEqual(["2024-01-05 08:03:02", "", "", ""]);

  const days = [date, "2024-01-05", "2024-01-05 23:59:59", new Date(2024, 0, 5).toISOString(), "0024-01-05"];
  expect(days.map((day) => helper.convertDateToString(day))).toEqual([...Array(4).fill("2024-01-05"), "0024-01-05"]);
  expect(["soon", "", undefined].map((day) => helper.convertDateToString(day))).toEqual(["", "", ""]);

  // Day 5 + 27 is 32, which in January is 1 February. The date handed in is left alone, as checked
  // below.
  expect(helper.addDays(date, 27)).toEqual(new Date(2024, 1, 1, 8, 3, 2));
  expect(helper.addDays(date, -5)).toEqual(new Date(2023, 11, 31, 8, 3, 2));
  expect(date.getDate()).toBe(5);
  expect(helper.daysEqual(date, new Date(2024, 0, 5, 23))).toBe(true);
  expect(helper.daysEqual(date, new Date(2024, 1, 5, 8))).toBe(false);
  expect(helper.daysToMilliseconds(2)).toBe(172_800_000);
});

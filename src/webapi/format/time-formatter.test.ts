/*
 * Checks clocks, spans and dates as players read them, and the conversions between UTC, local and
 * server time. Dates are built from local fields, because the formatter reads those fields and
 * shifts the whole date to change zones. The offsets come from mocked methods of the common model,
 * so the expected hours follow from the numbers in each test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { registerFormatters } from "../../../tests/formatters";
import { Facade } from "../../runtime/facade/facade";
import type { DataFormatter } from "./data-formatter";
import type { SpanOptions } from "./time-formatter";

const HOUR = 3600;
let formatters: ReturnType<typeof registerFormatters>;
let format: DataFormatter;

beforeEach(() => {
  formatters = registerFormatters();
  format = formatters.dataFormatter;
});

test("a clock counts hours, and days when asked", () => {
  // Fractions of a second are cut off, and a negative time is held at zero.
  expect([3725.9, 25 * HOUR, -1].map((seconds) => format.formatClock(seconds))).toEqual([
    "01:02:05",
    "25:00:00",
    "00:00:00",
  ]);
  // Whole "00:" groups go first and then one more zero, which leaves the last "0" of 00:00:00
  // standing.
  expect([3725, 65, 0].map((seconds) => format.formatClock(seconds, { noLeadingZeroes: true }))).toEqual([
    "1:02:05",
    "1:05",
    "0",
  ]);
  expect([23 * HOUR, 50 * HOUR + 5].map((seconds) => format.formatClockWithDay(seconds))).toEqual([
    "23:00:00",
    "2d 02:00:05",
  ]);
  expect([7.9, -5, -12].map((item) => format.formatTimeItem(item))).toEqual(["07", "-05", "-12"]);
  // The hour is taken modulo 24 for the half of the day, so 24 is 12 am again.
  expect([0, 11, 12, 13, 24].map((hour) => format.format12Hours(hour))).toEqual([
    "12 am",
    "11 am",
    "12 pm",
    "1 pm",
    "12 am",
  ]);
});

// A span with nothing to show down to `minUnit` falls back to the next smaller unit, even with a
// count of zero: 45 seconds are "45s" for minutes but "0m" for hours. Once a larger unit is shown,
// the rest is dropped, as in "1h".
test.each<[seconds: number, options: SpanOptions, text: string]>([
  [0, {}, "0s"],
  [-0.4, {}, "0s"],
  [59.6, {}, "59s"],
  [366 * 24 * HOUR, {}, "1y 1d"],
  [HOUR + 65, {}, "1h 1m 5s"],
  [HOUR + 30, { minUnit: "m" }, "1h"],
  [45, { minUnit: "m" }, "45s"],
  [45, { minUnit: "h" }, "0m"],
  [30 * HOUR, { minUnit: "y" }, "1d"],
  [HOUR + 120, { useDifferentEndings: true }, "one hour 2m"],
])("%d seconds with %j are %s", (seconds, options, text) => {
  formatters.localizationModel.addLocales({ en: { "Time.template.h-singular": "one hour" } });
  expect(format.formatTime(seconds, undefined, options)).toBe(text);
});

test("a date is written by its local fields", () => {
  // Months count from 0 here, so 4 is May.
  const date = new Date(2005, 4, 7, 0, 3, 9);
  expect(format.formatDate(date)).toBe("07 May 2005, 12:03 am");
  // `{yy}` is the year modulo 100 without padding, hence 5, and `{gmt}` stays empty unless
  // `useGMT` is set.
  expect(format.formatDate(date, "{D} {month} {M} {yy} {HH}:{ss}{gmt}")).toBe("Sat May 05 5 00:09");
  expect(format.formatDate(date, "{D}", { useShortWeekDay: false })).toBe("Saturday");
  formatters.localizationModel.addLocales({ en: { "Date.month.5": "m." } });
  expect(format.formatDate(date, "{m}{m}", { removeMonthDot: true })).toBe("mm");
  expect([null, undefined, new Date(Number.NaN)].map((none) => format.formatDate(none))).toEqual(["", "", ""]);
  expect([format.formatServerDate(null), format.formatLocalDate(undefined)]).toEqual(["", ""]);

  // The sign is written apart from the clock, which would turn a negative offset into zero.
  vi.spyOn(formatters.commonModel, "getTimezoneOffsetMs").mockReturnValue(-3.5 * HOUR * 1000);
  expect(format.formatDate(date, "{gmt}", { useGMT: true })).toBe("-03:30");
});

// Clocks go back or forward at noon UTC; every local time below is the one that a clock on the wall showed.
test.each([
  ["east, back", 2, 1],
  ["east, forward", 1, 2],
  ["west, back", -4, -5],
  ["west, forward", -5, -4],
])("a date takes the offset of its own time: %s", (_name, before, after) => {
  const change = Date.UTC(2024, 2, 10, 12);
  const offset = (time: number) => (time < change ? before : after) * HOUR * 1000;
  vi.spyOn(formatters.commonModel, "getTimezoneOffsetMs").mockImplementation((date = new Date()) =>
    offset(date.getTime()),
  );
  // Staying within 20 hours keeps the day before each tested time ahead of the change, which the
  // first guess of the way back depends on.
  for (let hours = -20; hours <= 20; hours += 0.5) {
    const moment = change + hours * HOUR * 1000;
    // The first date whose local fields show the moment's time in UTC, as a text of the web API is read.
    const read = [before, after]
      .map((zone) => moment - zone * HOUR * 1000)
      .find((time) => time + offset(time) === moment);
    // When clocks go forward, an hour of local time does not exist. From -5 to -4, for example,
    // the steps -5 and -4.5 find no date and are passed over.
    if (read !== undefined) {
      const local = format.convertUTCToLocalDate(new Date(read));
      expect([hours, local.getTime()]).toEqual([hours, moment]);
      // When clocks go back, two dates fit, and the earlier one, found with the offset before the
      // change, must return.
      expect([hours, format.convertLocalToUTCDate(local).getTime()]).toEqual([hours, read]);
    }
  }
});

test("dates are shown in the server's time when the operator wants it", () => {
  const utc = new Date(2024, 0, 5, 12);
  // UTC 12 plus two hours is 14 local; the server offset of minus one is subtracted, which gives
  // 15.
  vi.spyOn(formatters.commonModel, "getTimezoneOffsetMs").mockReturnValue(2 * HOUR * 1000);
  vi.spyOn(formatters.commonModel, "getServerTimeOffsetMs").mockReturnValue(-HOUR * 1000);
  const show = () => [format.formatServerDate(utc, "{HH}"), format.formatLocalDate(utc, "{HH}")];
  expect(show()).toEqual(["14", "12"]);
  Facade.instance().registerParam("showServerTime", true);
  expect(show()).toEqual(["15", "13"]);
  // This conversion goes to server time whatever the setting says, and the way back ends at the
  // local 14.
  expect(format.convertServerToLocalDate(format.convertUTCToServerDate(utc)).getHours()).toBe(14);
});

/*
 * Draws the date picker in a real browser and checks which days its owner hears, what the field
 * shows, and when the calendar opens and closes. The controls are registered before each test,
 * because show takes the picker from the facade's parameters. show plays the owner: a reported
 * date goes into heard and is drawn again as the new value. Redrawing can come later than the
 * event, so several checks wait for it.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import { FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import type { Components } from "../../../runtime/names/components";
import { registerControls } from "../control-set";
import { PortalComponent } from "../portal-component";
import { DOUBLE_TAP_TIME } from "../second-tap";
import { dates } from ".";
import type { DatePickerComponentProps } from "./date-picker-component";
import { readDay, writeDay } from "./days";

const page = document.createElement("div");
page.className = "poker-root";
page.innerHTML = '<div></div><div class="portals"></div>';
const owner = page.firstElementChild as HTMLElement;

/** What the owner hears, as days. */
let heard: string[];
const find = (selector: string) => page.querySelector<HTMLInputElement>(selector) as HTMLInputElement;
const field = () => find(".date-picker-input");
/**
 * Compares the whole text and skips cells outside the month. Without a match it returns undefined
 * in spite of the cast, and the check for a 30th of February relies on that.
 */
const cell = (text: string) =>
  [...page.querySelectorAll<HTMLElement>(".Calendar__cell:not(.outside)")].find(
    ({ textContent }) => textContent === text,
  ) as HTMLElement;
const calendar = () => vi.waitFor(() => expect(find(".Calendar")).not.toBe(null));

/** Draws a picker whose owner keeps the date. */
function show(value: Date | string | null, props: DatePickerComponentProps = {}): void {
  const DatePicker = Facade.instance().getParam("DatePickerComponent") as Components["DatePickerComponent"];
  // The hour is recorded too: 0 shows that the date is midnight in local time.
  const onChange = (date: Date | null) => {
    heard.push(date ? `${date.toDateString()} ${date.getHours()}` : "null");
    draw(date);
  };
  const draw = (held: Date | string | null) =>
    render(
      <FocusTrap>
        <DatePicker {...props} value={held} onChange={onChange} />
      </FocusTrap>,
      owner,
    );
  heard = [];
  draw(value);
}

beforeEach(() => {
  document.body.append(page);
  registerParams({ PortalComponent, helperModel: new HelperModel() });
  registerControls(dates);
});

afterEach(() => {
  render(null, owner);
  page.remove();
});

test("days are written and read as the format says", () => {
  // Gives back the key itself, so the expected text shows which name was asked for.
  const names = (key: string) => `<${key}>`;
  for (const [format, text] of Object.entries({
    "yyyy-MM-dd": "2024-05-09",
    "d.M.yy": "9.5.24",
    "dd MMM": "09 <Date.month.5>",
    "MMMM d": "<Date.full-month.5> 9",
  })) {
    expect(writeDay("2024-05-09", format, names)).toBe(text);
  }
  // Two-digit years depend on the clock. In 2026 the limit for a day is 2036, so 58 gives 2036 -
  // (1978 % 100) = 1958; for a card it is 2076, and 2076 - (2018 % 100) = 2058. Digits without
  // separators need full widths: "1229" splits into 12 and 29, while "241285" stays one number
  // where three fields are expected, so it names no day.
  const cases: Array<[text: string, format: string, day: string | undefined]> = [
    ["2024-05-09", "yyyy-MM-dd", "2024-05-09"],
    ["9 / 5 / 2024", "dd.MM.yyyy", "2024-05-09"],
    ["05/27", "MM/yy", "2027-05-01"],
    ["1.2.85", "d.M.yyyy", "1985-02-01"],
    // A birthday, and a card.
    ["1.2.58", "d.M.yyyy", "1958-02-01"],
    ["02/58", "MM/yy", "2058-02-01"],
    ["1229", "MM/yy", "2029-12-01"],
    ["122029", "MM/yy", "2029-12-01"],
    ["24121985", "d.M.yyyy", "1985-12-24"],
    ["241285", "dd.MM.yyyy", undefined],
    ["۱۲۲۹", "MM/yy", "2029-12-01"],
    ["129", "MM/yy", undefined],
    ["2023-02-29", "yyyy-MM-dd", undefined],
    ["2024-13-01", "yyyy-MM-dd", undefined],
    ["2024-05", "yyyy-MM-dd", undefined],
    ["05/01/12", "yyyy-MM-dd", undefined],
    ["05/01/2012", "yyyy-MM-dd", undefined],
    ["9.5.2024", "yyyy-MM-dd", "2024-05-09"],
    ["2024-5-9", "dd.MM.yyyy", "2024-05-09"],
    ["", "yyyy-MM-dd", undefined],
  ];
  for (const [text, format, day] of cases) {
    expect(readDay(text, format), text).toBe(day);
  }
});

test("a year that is being written in the system's own field is no date yet", async () => {
  show("2027-05-10", { useNative: true });
  // Stands for one step of typing: a year written digit by digit passes through values such as
  // 0002 and 0202 before it is 2026.
  const write = (text: string) => {
    field().value = text;
    field().dispatchEvent(new Event("input"));
  };
  write("0002-05-10");
  // Whatever else draws the page meanwhile leaves the field alone.
  await vi.waitFor(() => expect(field().value).toBe("0002-05-10"));
  write("2026-05-10");
  expect(heard).toEqual(["Sun May 10 2026 0"]);
  write("0202-05-10");
  // Leaving the field with an unfinished year brings back the date the owner holds, without
  // another report.
  field().dispatchEvent(new FocusEvent("blur"));
  await vi.waitFor(() => expect(field().value).toBe("2026-05-10"));
  expect(heard).toHaveLength(1);
});

test("a date is the same day everywhere", async () => {
  try {
    // One zone is ahead of UTC, the other behind it. A bare "2024-05-10" parsed as UTC would be
    // May 9 in Los Angeles.
    for (const timezoneId of ["Pacific/Auckland", "America/Los_Angeles"]) {
      await cdp().send("Emulation.setTimezoneOverride", { timezoneId });
      show("2024-05-10", { useNative: true });
      expect([field().type, field().value, field().defaultValue]).toEqual(["date", "2024-05-10", ""]);
      for (const text of ["2024-03-31", ""]) {
        field().value = text;
        field().dispatchEvent(new Event("input"));
      }
      expect(heard).toEqual(["Sun Mar 31 2024 0", "null"]);
      await vi.waitFor(() => expect(field().className).toBe("date-picker-input no-date"));
      render(null, owner);
    }
  } finally {
    // The override would outlast this test, so it is taken back even when an expectation fails.
    await cdp().send("Emulation.setTimezoneOverride", { timezoneId: "" });
  }
});

test("a disabled picker changes nothing, and an owner with a frame gets the field alone", () => {
  for (const useNative of [true, false]) {
    show("2024-05-10", { useNative, disabled: true, className: "own" });
    expect(owner.firstElementChild?.className).toBe("date-picker-component own disabled");
    // An event sent by script reaches even a disabled input, so the picker must not answer it.
    field().dispatchEvent(new Event("input"));
    expect([field().disabled, heard.length]).toEqual([true, 0]);
    show("2024-05-10", { useNative, onlyInput: true, inputClassName: "Input" });
    expect(owner.firstElementChild?.className).toBe("date-picker-input Input");
    render(null, owner);
  }
});

test("the calendar opens as soon as it is there and closes with the choice or a press elsewhere", async () => {
  show("2024-05-10", { useNative: false });
  await userEvent.click(field());
  await calendar();
  await userEvent.click(find("select"));
  await userEvent.selectOptions(find("select"), "2024-02-01");
  const height = find(".Calendar").clientHeight;
  // February 2024 has a 29th but no 30th, so the second cell is undefined.
  expect([cell("29").className, cell("30")]).toEqual(["Calendar__cell", undefined]);
  await userEvent.click(cell("29"));
  expect([heard, field().value, find(".Calendar")]).toEqual([["Thu Feb 29 2024 0"], "2024-02-29", null]);
  expect(document.activeElement).toBe(field());

  await userEvent.click(field());
  await userEvent.click(find(".Calendar__arrow:last-child"));
  // Turning to another month must leave the calendar as tall as it was for February.
  expect(find(".Calendar").clientHeight).toBe(height);
  await userEvent.click(document.body, { position: { x: 1, y: 500 } });
  expect(find(".Calendar")).toBe(null);

  const onKeyDown = vi.fn();
  // The owner encloses the field, as a dialog would. The Escape that closes the calendar must not
  // get this far, but the next one must.
  owner.addEventListener("keydown", onKeyDown);
  await userEvent.click(field());
  await userEvent.keyboard("{Escape}");
  expect([find(".Calendar"), onKeyDown.mock.calls.length]).toEqual([null, 0]);
  await userEvent.keyboard("{Escape}");
  expect(onKeyDown).toHaveBeenCalledTimes(1);

  // The first Enter is the calendar's, the second one sends the form.
  await userEvent.click(field());
  await userEvent.clear(field());
  await userEvent.keyboard("20240301");
  // The keys typed so far have reached the listener too, and only Enter is to be counted.
  onKeyDown.mockClear();
  await userEvent.keyboard("{Enter}");
  expect([heard.at(-1), find(".Calendar"), onKeyDown.mock.calls.length]).toEqual(["Fri Mar 01 2024 0", null, 0]);
  await userEvent.keyboard("{Enter}");
  expect(onKeyDown).toHaveBeenCalledTimes(1);
});

test("a double tap neither chooses a day nor opens what lies below the calendar", async () => {
  registerParams({ isTouchScreen: true });
  show("2024-05-10", { useNative: false, withPortal: true });
  // dispatchEvent returns false once a listener has called preventDefault, so the result tells
  // whether the tap was cancelled.
  const tap = (element: Element) =>
    element.dispatchEvent(new MouseEvent("click", { detail: 1, bubbles: true, cancelable: true }));
  tap(field());
  await calendar();
  // Follows the opening tap at once, so it counts as the second half of a double tap.
  tap(cell("20"));
  expect(heard).toEqual([]);
  await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_TIME));
  tap(cell("20"));
  expect([heard, tap(document.body)]).toEqual([["Mon May 20 2024 0"], false]);
});

test("what can be chosen, and the range", async () => {
  const range = { startDate: new Date(2024, 4, 8), endDate: new Date(2024, 4, 12) };
  // The earliest day carries a time, 15:00, which must not rule out May 9 itself. The calendar
  // stays open after a choice so that the marks can be read again.
  show("2024-05-10", {
    useNative: false,
    minDate: new Date(2024, 4, 9, 15),
    maxDate: new Date(2024, 5, 2),
    selectsStart: true,
    shouldCloseOnSelect: false,
    ...range,
  });
  field().click();
  await calendar();
  const marked = () => [...page.querySelectorAll(".in-range")].map(({ textContent }) => textContent).join(" ");
  // The held value, May 10, starts the range in place of startDate, May 8. Once May 9 is chosen
  // the marks begin there, though startDate is unchanged.
  expect(marked()).toBe("10 11 12");
  cell("8").click();
  cell("9").click();
  await vi.waitFor(() => expect(marked()).toBe("9 10 11 12"));
  expect(heard).toEqual(["Thu May 09 2024 0"]);
  expect([...page.querySelectorAll("select:first-of-type option")].map(({ textContent }) => textContent)).toEqual([
    "5",
    "6",
  ]);
  // May is the month of the earliest day, so there is no going back from it.
  expect(find(".Calendar__arrow").disabled).toBe(true);

  show("2024-05-10", { useNative: true, minDate: new Date(2024, 4, 9, 15) });
  expect([field().min, field().max]).toEqual(["2024-05-09", "2100-12-31"]);
});

test("a month is chosen as its first day", async () => {
  const minDate = new Date(2027, 4, 20);
  show(null, { useNative: false, showMonthYearPicker: true, dateFormat: "MM/yy", minDate });
  field().click();
  await calendar();
  expect(find(".Calendar").className).toContain("month-year");
  // April 2027 ends before minDate and is refused. May can be chosen although the day reported for
  // it, May 1, lies before May 20.
  cell("4").click();
  cell("5").click();
  await vi.waitFor(() => expect(field().value).toBe("05/27"));
  expect(heard).toEqual(["Sat May 01 2027 0"]);
});

test("a typed date is reported when it is complete and possible", async () => {
  show("2024-05-10", { useNative: false, maxDate: new Date(2025, 0, 1) });
  // Returns the text before and after the field is left, then what the owner heard. A leading
  // "null" comes from clearing a field that held a date.
  const type = async (text: string) => {
    heard = [];
    await userEvent.clear(field());
    await userEvent.type(field(), text);
    const typed = field().value;
    field().blur();
    await vi.waitFor(() => expect(field().matches(":focus")).toBe(false));
    await Promise.resolve();
    return [typed, field().value, ...heard];
  };
  // On the way, "2024-02-2" would already name a day, yet only the finished text is reported.
  expect(await type("2024-02-29")).toEqual(["2024-02-29", "2024-02-29", "null", "Thu Feb 29 2024 0"]);
  expect(await type("2024-2-3")).toEqual(["2024-2-3", "2024-02-03", "null", "Sat Feb 03 2024 0"]);
  expect(await type("20240204")).toEqual(["20240204", "2024-02-04", "null", "Sun Feb 04 2024 0"]);
  // There is no such day, so the field ends up empty. Clearing it in the next call therefore
  // reports nothing, and that call's date lies after maxDate.
  expect(await type("2024-02-31")).toEqual(["2024-02-31", "", "null"]);
  expect(await type("2026-01-01")).toEqual(["2026-01-01", ""]);
  expect(field().placeholder).toBe("yyyy-mm-dd");

  show("2024-05-10", { useNative: false, maxDate: new Date(2025, 0, 1), dateFormat: "dd.MM.yyyy" });
  expect(await type("1/5/60")).toEqual(["1/5/60", "01.05.1960", "null", "Sun May 01 1960 0"]);
});

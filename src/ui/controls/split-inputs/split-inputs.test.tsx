/*
 * Types, deletes, pastes and taps in the code field in a browser and compares the cells, the caret
 * and the reported values. A test draws with show, acts on the focused cell and reads the outcome
 * through shown or reported. Both callbacks are mocks shared by all tests and cleared after each
 * one. Keys and text go through the browser's own input where possible, because the field depends
 * on real carets, selections and input events.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import { registerControls } from "../control-set";
import { Icon } from "../icon";
import { Panel } from "../panel";
import { splitInputs } from ".";
import type { SplitInputs, SplitInputsProps } from "./split-inputs";

const page = createTestPage();
const onChange = vi.fn<(value: string) => void>();
const onEntryEnd = vi.fn();

const inputs = () => [...page.querySelectorAll("input")];
const reported = () => onChange.mock.calls.map(([value]) => value);

/** The cells, with a line where the caret is and brackets around what is selected. */
const shown = () =>
  inputs()
    .map((input) => {
      const { value, selectionStart, selectionEnd } = input;
      // Only the focused cell can show a caret, so "1 | _ _" means that the second cell is focused
      // and empty.
      if (input !== document.activeElement) {
        return value || "_";
      }
      const [start, end] = [selectionStart ?? 0, selectionEnd ?? 0];
      const selected = start === end ? "|" : `[${value.slice(start, end)}]`;
      return value.slice(0, start) + selected + value.slice(end);
    })
    .join(" ");

function show(props: SplitInputsProps = {}): void {
  const Code = Facade.instance().getParam("SPLIT_INPUTS") as typeof SplitInputs;
  render(
    <FocusTrap>
      <Code onChange={onChange} onEntryEnd={onEntryEnd} {...props} />
    </FocusTrap>,
    page,
  );
}

/** As an on-screen keyboard that does not say which key it is. */
async function press(text = ""): Promise<void> {
  // With this code the field cannot tell a deletion from typing when the key goes down. It decides
  // when the key comes up, by whether any text came in between; press without text is therefore a
  // deletion.
  const key = { windowsVirtualKeyCode: 229, key: "Unidentified" };
  await cdp().send("Input.dispatchKeyEvent", { type: "rawKeyDown", ...key });
  if (text) {
    await cdp().send("Input.insertText", { text });
  }
  await cdp().send("Input.dispatchKeyEvent", { type: "keyUp", ...key });
}

const tap = (index: number) => userEvent.click(inputs()[index] as Element);
const type = (keys: string) => userEvent.keyboard(keys);
/** Pasting, the phone's autofill and keyboards that suggest the code. */
const insert = (text: string) => cdp().send("Input.insertText", { text });

beforeEach(() => {
  registerParams({ Panel, ICON: Icon, helperModel: new HelperModel() });
  registerControls(splitInputs);
});

afterEach(() => {
  vi.clearAllMocks();
});

test("a code is typed through, and its end is told once", async () => {
  show();
  // The first cell takes the focus by itself, and typing before that would go nowhere.
  await vi.waitFor(() => expect(shown()).toBe("| _ _ _"));
  await type("1234");
  expect(shown()).toBe("1 2 3 4|");
  expect(reported()).toEqual(["1", "12", "123", "1234"]);
  // The caret stands behind the 4, so the cell briefly holds "45" and is cut back to "4". Nothing
  // changes, and with the caret beyond the cell's length the end is not told again.
  await type("5");
  expect(shown()).toBe("1 2 3 4|");
  expect(onEntryEnd).toHaveBeenCalledTimes(1);
});

test("what the player does and where he goes on", async () => {
  // A digit put before others moves them on while there is room: 9 before 1 and 2 gives 9, 1, 2.
  // In a full code it takes the place of the one behind it: 8 before 3 leaves 8, and the 4 stays.
  const cases: Array<[value: string, act: () => Promise<unknown>, result: string]> = [
    // Typing
    ["", () => press("1").then(() => press("2")), "1 2 | _"],
    ["", () => type("1-2 3"), "1 2 3 |"],
    ["", () => type("١২"), "1 2 | _"],
    ["1-2-_-_", () => type("{Home}9"), "9 |1 2 _"],
    // Correcting
    ["1-2-3-4", () => tap(1), "1 [2] 3 4"],
    ["1234", () => tap(1), "1 [2] 3 4"],
    ["1-2-3-4", () => tap(1).then(() => type("98")), "1 9 8 |4"],
    ["1-2-3-4", () => tap(1).then(() => type("{End}9")), "1 2 9 |4"],
    ["1-2-3-4", () => tap(1).then(() => type("9{Backspace}{Backspace}")), "1 | 3 4"],
    // Deleting
    ["1-2-3-4", () => tap(3).then(() => type("{Backspace}")), "1 2 3 |"],
    ["1-2-3-_", () => tap(3).then(() => type("{Backspace}")), "1 2 3| _"],
    ["1-2-3-_", () => tap(3).then(() => press()), "1 2 3| _"],
    ["1-2-3-_", () => tap(3).then(() => type("{Backspace}{Backspace}")), "1 2 | _"],
    ["", () => type("{Backspace}"), "| _ _ _"],
    // Pasting
    ["", () => insert("1234"), "1 2 3 4|"],
    ["", () => insert(" 12-34 "), "1 2 3 4|"],
    ["", () => insert("12"), "1 2 | _"],
    ["1-2-3-4", () => tap(2).then(() => insert("5678")), "5 6 7 8|"],
    ["1-2-3-4", () => tap(1).then(() => insert("56")), "1 5 6 |4"],
    // Tapping
    ["", () => tap(3), "| _ _ _"],
    ["1-_-_-_", () => tap(3), "1 | _ _"],
    ["1-_-_-4", () => tap(2), "1 _ | 4"],
  ];
  for (const [value, act, result] of cases) {
    show({ value });
    await act();
    expect(shown(), `${value} ${act}`).toBe(result);
    // The value is read only when the field is created, so without this the next case would keep
    // the old cells.
    render(null, page);
  }
});

test("a code that replaces another is never reported with a part of the old one", async () => {
  show({ value: "1-2-3-4" });
  await insert("5678");
  // Cells still to be replaced count as empty, so "5234" is never reported. The text went into the
  // first cell, not the last, so no end of entry is told.
  expect(reported()).toEqual(["5", "56", "567", "5678"]);
  expect(onEntryEnd).not.toHaveBeenCalled();
});

test("programs that fill in forms write into all cells at once", () => {
  // Some programs put one character into each cell, others the whole code into every cell.
  for (const texts of [["5", "6", "7", "8"], Array(4).fill("5678")]) {
    show();
    for (const [index, input] of inputs().entries()) {
      // Nothing is drawn between these writes, so each has to build on the cells as the previous
      // one left them. A plain event carries no data, and the cell's whole text is taken as typed.
      input.value = texts[index];
      input.dispatchEvent(new Event("input", { bubbles: true }));
    }
    expect(reported().at(-1)).toBe("5678");
    render(null, page);
  }
});

test("the end of an entry with a gap leads to the gap", async () => {
  show({ value: "1-_-3-_" });
  await tap(3);
  // The last cell is full now, but the second is still empty: the focus goes there and the owner
  // is not told.
  await type("4");
  expect(shown()).toBe("1 | 3 4");
  expect(onEntryEnd).not.toHaveBeenCalled();
});

test("the tab key skips no cell, and leaves the code at its end", async () => {
  // From an empty cell with nothing behind it the key does nothing. With a 2 further on it moves
  // there and selects it, and from the last cell it leaves the field, so no caret is shown.
  const cases: Array<[value: string, cell: number, result: string]> = [
    ["", 0, "| _ _ _"],
    ["_-2-_-_", 0, "_ [2] _ _"],
    ["1-2-3-4", 3, "1 2 3 4"],
  ];
  for (const [value, cell, result] of cases) {
    show({ value });
    inputs()[cell]?.focus();
    await type("{Tab}");
    expect(shown()).toBe(result);
    render(null, page);
  }
});

test("values in the shape of the mask, and cells of several characters", async () => {
  show({ mask: "+__ ___", value: "+12 3__", returnMask: true });
  expect(shown()).toBe("12| 3");
  await type("{Home}{Delete}");
  await type("4");
  await tap(1);
  await type("{End}56");
  // The mask makes a cell of two characters and one of three. Deleting the 1 leaves a gap at the
  // end of its own cell, "+2_", and the 3 does not move up.
  expect(reported()).toEqual(["+2_ 3__", "+42 3__", "+42 35_", "+42 356"]);
  expect(onEntryEnd).toHaveBeenCalledTimes(1);

  render(null, page);
  onChange.mockClear();
  show({ mask: "+7 (__) __", value: null, returnMask: true, componentType: "tel" });
  await type("1234");
  expect(reported().at(-1)).toBe("+7 (12) 34");

  render(null, page);
  onChange.mockClear();
  show({ mask: "_@_", unLimitLength: true, returnMask: true });
  // Cells without a limit keep the full stop and never pass the caret on, so the second one has to
  // be tapped.
  await type("a.b");
  await tap(1);
  await type("c");
  expect(reported()).toEqual(["a@_", "a.@_", "a.b@_", "a.b@c"]);
});

test("cells show what is missing, and what stands between them", async () => {
  const look = () =>
    [...page.querySelectorAll(".SplitInputs__content > *")].map((child) => {
      const input = child.querySelector("input");
      return input
        ? (input.className.match(/(in)?valid/)?.[0] ?? "")
        : child.textContent || (child.querySelector(".Icon_val_split-char") && "icon");
    });
  // The first cell is half full but has the focus, so it is not marked. The empty second one is
  // invalid because the 5 stands behind it; once it is tapped, the two change places.
  show({ mask: "+__-__-_", value: "+1_-__-5", showSplitChar: true, showSplitTextAsChar: true });
  await vi.waitFor(() => expect(look()).toEqual(["+", "", "-", "invalid", "-", "valid"]));
  await tap(1);
  await vi.waitFor(() => expect(look()).toEqual(["+", "invalid", "-", "", "-", "valid"]));
  render(null, page);
  show({ mask: "_-_", showSplitChar: true, disabled: true });
  // Icons do not depend on the mask's text, so one also stands before the first cell, where this
  // mask has none.
  expect(look()).toEqual(["icon", "", "icon", ""]);
  expect(page.firstElementChild?.className).toBe(
    "panel SplitInputs SplitInputs_v_default SplitInputs_c_dark SplitInputs_disabled SplitInputs_use_split_char",
  );
});

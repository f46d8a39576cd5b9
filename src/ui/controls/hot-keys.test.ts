/*
 * Sends made-up key presses to page elements and checks which handlers of HotKeys run. The tests
 * go from matching a combination, through what an answer of false does to the rest of the press,
 * to the keys that fields and links keep for themselves. They share one root element, which is
 * taken off the page after each test.
 */
import { afterEach, expect, test, vi } from "vitest";
import { HotKeys, type KeyCombinations } from "./hot-keys";

const root = document.createElement("div");

afterEach(() => root.remove());

/**
 * Hands back the event so that a test can read defaultPrevented, which would stay false if the
 * event were not cancelable. Bubbling carries a press on an inner element up to root.
 */
function press(key: string, init: KeyboardEventInit = {}, target: Element = root): KeyboardEvent {
  const event = new KeyboardEvent("keydown", { key, bubbles: true, cancelable: true, ...init });
  target.dispatchEvent(event);
  return event;
}

test("a combination is the key with exactly its modifiers", () => {
  // "ctrl++" is split only at its first plus, which gives ctrl and the key "+". Shift is ignored
  // for a single sign such as "+", but it counts for letters, so "A" answers to "shift+a" and not
  // to "a".
  const cases: Array<[keys: KeyCombinations, key: string, init: KeyboardEventInit, isBound: boolean]> = [
    ["enter", "Enter", {}, true],
    ["enter", "Enter", { ctrlKey: true }, false],
    ["enter", "Enter", { shiftKey: true }, false],
    ["enter", "Enter", { keyCode: 229 }, false],
    ["esc", "Escape", {}, true],
    ["space", " ", {}, true],
    [["left", "down", "-"], "ArrowDown", {}, true],
    [["left", "down", "-"], "-", {}, true],
    [["right", "bottom"], "ArrowDown", {}, true],
    [["left", "top"], "ArrowDown", {}, false],
    ["+", "+", { shiftKey: true }, true],
    ["ctrl++", "+", { ctrlKey: true }, true],
    ["ctrl+alt+pageup", "PageUp", { ctrlKey: true, altKey: true }, true],
    ["ctrl+alt+pageup", "PageUp", { altKey: true }, false],
    ["shift+a", "A", { shiftKey: true }, true],
    ["a", "A", { shiftKey: true }, false],
  ];
  for (const [keys, key, init, isBound] of cases) {
    const hotKeys = new HotKeys(root);
    const handler = vi.fn();
    hotKeys.bind(keys, handler);
    press(key, init);
    expect(handler.mock.calls.length, `${keys} for ${key} ${JSON.stringify(init)}`).toBe(isBound ? 1 : 0);
    hotKeys.destroy();
    // After destroy the same press must leave the count as it was.
    press(key, init);
    expect(handler).toHaveBeenCalledTimes(isBound ? 1 : 0);
  }
});

test("a handler that says false keeps the press from the page and from everybody above", () => {
  // Held keys are dropped by a listener on the window, which a press reaches only from an element
  // that is on the page.
  document.body.append(root);
  root.innerHTML = "<div></div>";
  const button = root.firstElementChild as HTMLElement;
  const inner = new HotKeys(button);
  const outer = new HotKeys(root);
  const ok = vi.fn();
  let result: unknown;
  const click = vi.fn(() => result);
  inner.bind("enter", click);
  outer.bind("enter", ok);
  expect(press("Enter", {}, button).defaultPrevented).toBe(false);
  expect(ok).toHaveBeenCalledTimes(1);
  // From here on click answers false, so the next press must stop before outer hears it.
  result = false;
  expect(press("Enter", {}, button).defaultPrevented).toBe(true);
  expect(ok).toHaveBeenCalledTimes(1);

  // Held down, the key must not press again, be it this button or another one.
  press("Enter", { repeat: true }, button);
  press("Enter", { repeat: true }, root);
  // Both held presses were dropped: click keeps its two calls from the fresh presses, and ok the
  // one that was let through.
  expect([click.mock.calls.length, ok.mock.calls.length]).toEqual([2, 1]);

  // Nor does it write in a field that has come meanwhile. Pressed there, it does.
  root.innerHTML = "<textarea></textarea>";
  const field = root.firstElementChild as HTMLElement;
  // The first press is still held and is dropped. The second is a new one, which ends the dropping
  // and is left to the textarea, so the third, held again, may write there too.
  const isLost = [true, false, true].map((repeat) => press("Enter", { repeat }, field).defaultPrevented);
  expect(isLost).toEqual([true, false, false]);
  outer.destroy();
});

test("what a field needs for typing is left to it", () => {
  document.body.append(root);
  const pressed: string[] = [];
  const hotKeys = new HotKeys(root);
  for (const key of ["enter", "space", "left", "esc", "ctrl+alt+pageup"]) {
    // The handler returns the new length, never false, so no press is stopped here and no later
    // one is dropped as held.
    hotKeys.bind(key, () => pressed.push(key));
  }
  const cases: Array<[markup: string, expected: string[]]> = [
    ["<input>", ["enter", "esc", "ctrl+alt+pageup"]],
    ["<textarea></textarea>", ["esc", "ctrl+alt+pageup"]],
    ["<div contenteditable></div>", ["esc", "ctrl+alt+pageup"]],
    ['<a href="#">terms</a>', ["space", "left", "esc", "ctrl+alt+pageup"]],
    ['<div tabindex="0"></div>', ["enter", "space", "left", "esc", "ctrl+alt+pageup"]],
  ];
  for (const [markup, expected] of cases) {
    root.innerHTML = markup;
    pressed.length = 0;
    const field = root.firstElementChild as HTMLElement;
    for (const key of ["Enter", " ", "ArrowLeft", "Escape"]) {
      press(key, {}, field);
    }
    press("PageUp", { ctrlKey: true, altKey: true }, field);
    expect(pressed, markup).toEqual(expected);
    // The browser's autofill.
    field.dispatchEvent(new Event("keydown", { bubbles: true }));
  }
  hotKeys.destroy();
});

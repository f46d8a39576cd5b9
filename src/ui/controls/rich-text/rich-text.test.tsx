/*
 * Tests the editable panel in a real browser, with typed keys, made-up paste events and editing
 * commands, and compares its markup, its caret and what its owner hears. `Owner` hands each
 * reported value back as a prop, while `reported` keeps the calls for the assertions. The smiley
 * helper and the panel's class are registered before each test, since both are looked up by name.
 * Tests that loop over cases unmount after each one, or the next would only update the same panel.
 */
import { Component, createRef, render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import { createTestPage } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import { registerControls } from "../control-set";
import { richText } from ".";
import type { EditablePanel, EditablePanelProps } from "./editable-panel";

/**
 * Written the way `innerHTML` gives it back, because the tests compare strings.
 */
const SMILEY = '<img alt=":)" src="data:,">';

const page = createTestPage();
const reported = vi.fn<(markup: string, text: string) => void>();

const content = () => page.querySelector(".editable-panel-content") as HTMLElement;
const placeholder = () => page.querySelector(".placeholder") as HTMLElement;

/** Gives back what it hears, as an owner does. */
class Owner extends Component<EditablePanelProps, EditablePanelProps> {
  readonly panelRef = createRef<EditablePanel>();

  override render() {
    const Panel = Facade.instance().getParam("EditablePanel") as typeof EditablePanel;
    const onChange = (value: string, text: string) => {
      reported(value, text);
      this.setState({ value });
    };
    // The order matters: a reported value in the state wins over the one first passed in, and a
    // `disabled` that is passed as undefined still replaces the false before it.
    return <Panel ref={this.panelRef} disabled={false} onChange={onChange} {...this.props} {...this.state} />;
  }
}

/**
 * A second call without unmounting updates the owner that is already there, and its state
 * survives.
 */
function show(props: EditablePanelProps = {}): Owner {
  const ref = createRef<Owner>();
  render(<Owner ref={ref} {...props} />, page);
  return ref.current as Owner;
}

/** Puts the caret at the end and, going to the left, selects. */
async function edit(selected = 0): Promise<void> {
  content().focus();
  getSelection()?.collapse(content(), content().childNodes.length);
  // For example, 2 selects "de" in "abcde"; 0 leaves just the caret at the end.
  await userEvent.keyboard(`{Shift>}${"{ArrowLeft}".repeat(selected)}{/Shift}`);
}

/**
 * The browser inserts nothing for an event made by a script, so whatever appears comes from the
 * panel's own handler. The heading is there to show that only the plain text is used.
 */
function paste(text: string): void {
  const clipboardData = new DataTransfer();
  clipboardData.setData("text/plain", text);
  clipboardData.setData("text/html", "<h1>Other</h1>");
  content().dispatchEvent(new ClipboardEvent("paste", { clipboardData, bubbles: true, cancelable: true }));
}

beforeEach(() => {
  Facade.instance().registerParam("helperModel", new HelperModel());
  // Allows text and pictures. Cleaning leaves nothing but the text, so pictures go as well.
  // Registered anew each time, as one test puts other helpers in its place.
  Facade.instance().registerParam("smilesHelper", {
    isValidNode: (node: Node) => node instanceof Text || node instanceof HTMLImageElement,
    parseHTML: (element: Element) => element.textContent,
    convertUnicodeSymbols: (text: string) => text.replaceAll(":)", SMILEY),
  });
  registerControls(richText);
});

afterEach(() => {
  reported.mockClear();
});

test("the text can be edited only when the owner says so", () => {
  // Left out is not the same as false: the text is then read-only, yet without the class
  // "disabled".
  const cases: Array<[disabled: boolean | undefined, editable: boolean, className: string]> = [
    [false, true, "editable-panel"],
    [undefined, false, "editable-panel"],
    [true, false, "editable-panel disabled"],
  ];
  for (const [disabled, editable, className] of cases) {
    const owner = show({ disabled, value: "a" });
    // Nobody has been in the text yet, so the remembered caret is infinite and "b" lands at the
    // end.
    owner.panelRef.current?.pasteHtml("b");
    expect(content().isContentEditable).toBe(editable);
    expect(content().innerHTML).toBe(editable ? "ab" : "a");
    expect(page.firstElementChild?.className).toBe(className);
    render(null, page);
  }
});

test("what the owner hears of typing, lines and deleting", async () => {
  show({ placeholder: "Write" });
  await edit();
  expect(placeholder().style.visibility).toBe("visible");
  await userEvent.keyboard("a{Enter}b");
  expect(placeholder().style.visibility).toBe("hidden");
  expect(reported.mock.calls.at(-1)).toEqual(["a<br>b", "a\nb"]);
  // Takes away "b", the line break and "a". A line break that the browser leaves in the empty
  // field does not count as content.
  await userEvent.keyboard("{Backspace}{Backspace}{Backspace}");
  expect(reported.mock.calls.at(-1)).toEqual(["", ""]);
  expect(placeholder().style.visibility).toBe("visible");
});

test("a placeholder that comes after the text does not lie over it", () => {
  show({ value: "a" });
  // The value is the same, so the content is not set again; the check after each update has to
  // hide the new placeholder.
  show({ value: "a", placeholder: "Write" });
  expect(placeholder().style.visibility).toBe("hidden");
});

test("a length limit stops what is too long and leaves the caret where it was", async () => {
  // The "X" marks the caret. Pasting "fghi" over two of five characters leaves room for two, hence
  // "abcfgX". A smiley counts as one, so "abc" and a smiley have room for "f" but not "g". Eight
  // characters may shrink to seven although the limit is five.
  const cases: Array<[value: string, selected: number, act: () => unknown, result: string]> = [
    ["abcde", 0, () => userEvent.keyboard("f"), "abcdeX"],
    ["abcde", 0, () => userEvent.keyboard("{Enter}"), "abcdeX"],
    ["abcde", 2, () => userEvent.keyboard("f"), "abcfX"],
    ["abcde", 2, () => paste("fghi"), "abcfgX"],
    ["abc", 0, () => paste("<b>"), "abc&lt;bX"],
    ["", 0, () => paste("fghijk"), "fghijX"],
    [`abc${SMILEY}`, 0, () => userEvent.keyboard("fg"), `abc${SMILEY}fX`],
    ["abcdefgh", 0, () => userEvent.keyboard("{Backspace}"), "abcdefgX"],
    [
      "abcde",
      0,
      async () => {
        await userEvent.keyboard("{ArrowLeft}{ArrowLeft}");
        // No key press announces this text, so the panel can only undo it afterwards: 7 characters
        // instead of 5 move the caret from 5 back to 3.
        document.execCommand("insertText", false, "fg");
      },
      "abcXde",
    ],
  ];
  for (const [value, selected, act, result] of cases) {
    show({ value, maxLength: 5 });
    await edit(selected);
    await act();
    // Shows where the caret is.
    getSelection()?.getRangeAt(0).insertNode(document.createTextNode("X"));
    expect(content().innerHTML.replace(/<br>$/, ""), value).toBe(result);
    render(null, page);
  }
});

test("a word that an on-screen keyboard composes is cut when it is finished", async () => {
  show({ value: "abc", maxLength: 5 });
  await edit();
  for (const text of ["d", "de", "def"]) {
    // Each call replaces the whole word being composed, as an on-screen keyboard does.
    await cdp().send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });
  }
  expect(content().textContent).toBe("abcdef");
  // Finishes the word. Six characters are now refused and the last accepted content, "abcde",
  // returns; the owner is not told again.
  await cdp().send("Input.insertText", { text: "def" });
  expect(content().textContent).toBe("abcde");
  expect(reported.mock.calls.map(([markup]) => markup)).toEqual(["abcd", "abcde"]);
});

test("what may not be in the text is gone before the owner hears of it", async () => {
  const cases: Array<[props: EditablePanelProps, result: string]> = [
    [{ disableHTML: true }, "ab"],
    [{ smiles: true }, "ab"],
    [{}, "a<b>b</b>"],
  ];
  for (const [props, result] of cases) {
    show({ value: "a", ...props });
    await edit();
    // Goes past the paste handler, so the markup is in the content before the panel can judge it.
    document.execCommand("insertHTML", false, "<b>b</b>");
    expect(reported.mock.calls).toEqual([[result, "ab"]]);
    reported.mockClear();
    render(null, page);
  }
});

test("plain text needs no helper, and one that cleans badly does no harm", async () => {
  // Without a helper the panel falls back to the bare text. The second helper returns an element
  // where none may be, which leads to the same fallback.
  for (const smilesHelper of [null, { isValidNode: () => false, parseHTML: () => "<i>b</i>" }]) {
    Facade.instance().registerParam("smilesHelper", smilesHelper);
    show({ disableHTML: true });
    await edit();
    document.execCommand("insertHTML", false, "<b>b</b>");
    expect(reported.mock.calls.at(-1)).toEqual(["b", "b"]);
    render(null, page);
  }
});

test("a smiley goes where the player left off", async () => {
  const owner = show({ value: "abcd", smiles: true });
  await edit();
  await userEvent.keyboard("{ArrowLeft}{ArrowLeft}");
  const picker = document.createElement("button");
  page.after(picker);
  // Leaving the text stores the caret, here 2, between "b" and "c".
  await userEvent.click(picker);
  // Focuses the text, inserts at 2 and leaves again, which stores 3. The next smiley therefore
  // follows this one.
  owner.panelRef.current?.pasteHtml(SMILEY, true);
  expect(document.activeElement).not.toBe(content());
  owner.panelRef.current?.pasteHtml(SMILEY);
  picker.remove();
  await userEvent.keyboard("e");
  expect(reported.mock.calls.at(-1)).toEqual([`ab${SMILEY}${SMILEY}ecd`, "ab:):)ecd"]);
  // The line break becomes an element and the sign a picture; the reported text turns them back
  // into "\n" and ":)".
  paste("\n:)");
  expect(reported.mock.calls.at(-1)?.[1]).toBe("ab:):)e\n:)cd");
});

test("an owner that answers late takes nothing back, a new text replaces the old one", async () => {
  const Panel = Facade.instance().getParam("EditablePanel") as typeof EditablePanel;
  render(<Panel disabled={false} value="a" />, page);
  await edit();
  await userEvent.keyboard("b");
  // The content is "ab" by now, but the value has not changed since the last render, so it is not
  // applied.
  render(<Panel disabled={false} value="a" className="other" />, page);
  expect(content().innerHTML).toBe("ab");
  await userEvent.keyboard("{ArrowLeft}");
  // A changed value does replace the content. The caret stays at 1, so "c" goes between the
  // letters.
  render(<Panel disabled={false} value="AB" />, page);
  await userEvent.keyboard("c");
  expect(content().innerHTML).toBe("AcB");
});

test("markup from outside runs nothing", () => {
  const owner = show({ value: `a<img src="x" onerror="fail()">${SMILEY}` });
  expect(content().innerHTML).toBe(`a<img src="x">${SMILEY}`);
  // Pasted markup is filtered like the value: the link stays without its address, the script goes
  // with its content.
  owner.panelRef.current?.pasteHtml('<a href="javascript:fail()">b</a><script>fail()</script>');
  expect(content().innerHTML).toBe(`a<img src="x">${SMILEY}<a>b</a>`);
  // False means that the default action was prevented.
  expect(content().dispatchEvent(new DragEvent("drop", { cancelable: true }))).toBe(false);
});

test("leaving the text reports a pending edit unless the owner listens itself", () => {
  for (const onBlur of [undefined, vi.fn()]) {
    show({ onBlur });
    content().focus();
    // Causes no input event, so the panel does not know of the edit until the focus leaves. An
    // `onBlur` of the owner's is called instead of that last reading.
    content().textContent = "a";
    content().blur();
    expect(reported).toHaveBeenCalledTimes(onBlur ? 0 : 1);
    reported.mockClear();
    render(null, page);
  }
});

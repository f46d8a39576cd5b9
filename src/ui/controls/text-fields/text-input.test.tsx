/*
 * Checks in a real browser that TextInput keeps text and caret right while its owner answers edits
 * with a text of its own, and that codes and numbers reach the owner in the form wanted. Keys and
 * insertions go through the browser, so its own input events fire as they do for a player. Two
 * owners, one with component state and one with a model, run the same cases. Bars in a string mark
 * caret or selection, both for setting up a field and for reading it back.
 */
import { Component, type ComponentChildren, render } from "preact";
import { afterEach, beforeEach, expect, test } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import { BaseContainer } from "../../../runtime/components/base-container";
import { Facade } from "../../../runtime/facade/facade";
import { BaseModel } from "../../../runtime/models/base-model";
import { type TextChangeEvent, TextInput } from "./text-input";

const page = document.createElement("div");

function show(child: ComponentChildren): HTMLInputElement {
  // Drawing the same component again without a new key updates the old element and keeps its
  // state. Loops therefore pass a key or draw null in between.
  render(child, page);
  return page.querySelector("input, textarea") as HTMLInputElement;
}

beforeEach(() => document.body.append(page));

afterEach(() => {
  // Unmounting also takes TextInput's pageshow listener off the window, which outlives the test.
  render(null, page);
  page.remove();
});

type Text = string | number;

interface OwnerProps {
  text: Text;
  autoComplete?: string;
  maxLength?: number;
  latinDigits?: boolean;
  answer: (text: string, old: Text) => Text;
}

/** Holds the text and answers each change with a text of its own. */
class Owner extends Component<OwnerProps, { text: Text }> {
  override state = { text: this.props.text };

  override render() {
    // The updater form hands over the text held at that moment, so an answer that refuses the edit
    // can return it unchanged.
    const change = ({ target }: TextChangeEvent) =>
      this.setState(({ text }) => ({ text: this.props.answer(target.value, text) }));
    const { text, answer, ...props } = this.props;
    return <TextInput {...props} value={this.state.text} onChange={change} />;
  }
}

/** The same through a model, as widgets do it. */
class ModelOwner extends BaseContainer<OwnerProps, { form: { text: Text } }> {
  override models() {
    return { form: { model: "FORM" as never } };
  }

  private readonly change = ({ target }: TextChangeEvent) => {
    const model = Facade.instance().getModel("FORM");
    model?.setParam("text", this.props.answer(target.value, model.getParam("text")));
  };

  override render() {
    return <TextInput value={this.state.form.text} onChange={this.change} />;
  }
}

/** "ab|cd" and "a|bc|d" with the caret and the selection of the field. */
function read({ value, selectionStart, selectionEnd }: HTMLInputElement): string {
  const [start, end] = [selectionStart ?? 0, selectionEnd ?? 0];
  const selected = start === end ? "" : `${value.slice(start, end)}|`;
  return `${value.slice(0, start)}|${selected}${value.slice(end)}`;
}

function select(field: HTMLInputElement, text: string): void {
  // One bar leaves `right` undefined and the selection collapses: "ab|cd" puts the caret at 2. Two
  // bars select what is between them: "a|bc|d" selects from 1 to 3.
  const [left = "", selected = "", right] = text.split("|");
  field.focus();
  field.setSelectionRange(left.length, left.length + (right === undefined ? 0 : selected.length));
}

/**
 * Sets or replaces the word being composed, with the caret at its end. The composition stays open
 * until Input.insertText commits the final text.
 */
const compose = (text: string) =>
  cdp().send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });

test("what is not to be spelt is not corrected, either", () => {
  expect(show(<TextInput spellCheck={false} />).getAttribute("autocorrect")).toBe("off");
});

test("the caret stays with the text, whatever the owner answers", async () => {
  const keep = (text: string) => text;
  const capitals = (text: string) => text.toUpperCase();
  const digits = (text: string) => text.replace(/\D/g, "");
  const short = (text: string, old: Text) => (text.length > 4 ? old : text);
  const nothing = (_text: string, old: Text) => old;
  const type = (keys: string) => () => userEvent.keyboard(keys);
  const insert = (text: string) => () => cdp().send("Input.insertText", { text });

  // Where the answer differs from both known texts, the caret moves by the change in length. In
  // the last case the field holds "15 6-74" with the caret at 6; the answer "15674" is two
  // shorter, so the caret lands at 4. An answer equal to the text before the edit brings back the
  // old selection instead.
  const cases: Array<[before: string, answer: OwnerProps["answer"], edit: () => Promise<unknown>, after: string]> = [
    ["ab|cd", keep, type("xyz"), "abxyz|cd"],
    ["AB|CD", capitals, type("xyz"), "ABXYZ|CD"],
    ["12|34", digits, type("x5y"), "125|34"],
    ["12|", Number, type(".05"), "12.05|"],
    ["ab|cd", short, type("x"), "ab|cd"],
    ["ab|cd", nothing, type("{Backspace}"), "ab|cd"],
    ["ab|cd", nothing, type("{Delete}"), "ab|cd"],
    ["a|bc|d", nothing, type("x"), "a|bc|d"],
    ["ab|cd", keep, type("{Backspace}"), "a|cd"],
    ["AB|CD", capitals, type("{Delete}"), "AB|D"],
    ["A|BC|D", capitals, type("{Backspace}"), "A|D"],
    ["A|BC|D", capitals, insert("xy z"), "AXY Z|D"],
    ["1|23|4", digits, insert("5 6-7"), "1567|4"],
  ];
  for (const [before, answer, edit, after] of cases) {
    for (const Answering of [Owner, ModelOwner]) {
      const text = before.replaceAll("|", "");
      Facade.sharedInstance = undefined;
      // The model must hold this case's text before ModelOwner is drawn, since that owner shows
      // what the model has.
      Facade.instance().registerModel("FORM", new BaseModel("FORM", { text }, {}));
      const field = show(<Answering key={`${before}${after}`} text={text} answer={answer} />);
      select(field, before);
      await edit();
      expect(read(field), `${before} to ${after} by ${Answering.name}`).toBe(after);
      render(null, page);
    }
  }
});

test("a field that a browser has emptied on the way back to its page shows its text again", () => {
  const field = show(<Owner text="5" answer={(text) => text} />);
  // Setting the value by script fires no input event, so the owner still holds "5" and has no
  // reason to draw. The pageshow listener has to notice the difference.
  field.value = "";
  window.dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true }));
  expect(field.value).toBe("5");
});

test("a word being composed is left alone, and made up for at its end", async () => {
  const heard: string[] = [];
  const field = show(
    <Owner
      text="AB"
      answer={(text) => {
        heard.push(text);
        return text.toUpperCase();
      }}
    />,
  );
  select(field, "A|B");
  await compose("x");
  await compose("xy");
  // The owner already holds "AXYB" here, but writing that into the element would disturb the open
  // composition.
  expect(field.value).toBe("AxyB");
  await cdp().send("Input.insertText", { text: "xyz" });
  expect(read(field)).toBe("AXYZ|B");
  expect(heard).toEqual(["AxB", "AxyB", "AxyzB"]);
});

test("a code is pasted whole, whatever blanks were copied with it", () => {
  const field = show(<TextInput autoComplete="one-time-code" maxLength={6} />);
  // The last text has Persian digits between two invisible direction marks: the marks are dropped
  // before the digits are converted.
  for (const copied of ["123456", " 123 456\n", "\u200f۱۲۳۴۵۶\u2069"]) {
    field.value = "";
    field.focus();
    const clipboardData = new DataTransfer();
    clipboardData.setData("text/plain", copied);
    const paste = new ClipboardEvent("paste", { clipboardData, bubbles: true, cancelable: true });
    // The browser pastes only what the user has copied.
    const isLeft = field.dispatchEvent(paste);
    // dispatchEvent returns false once the paste is cancelled. "123456" needs no change, so it is
    // left to the browser, and a scripted paste event inserts nothing by itself. The other two are
    // cancelled and inserted as "123456".
    expect([isLeft, field.value]).toEqual(copied === "123456" ? [true, ""] : [false, "123456"]);
  }
});

test("a code is typed with the blanks that make it readable, and fits all the same", async () => {
  const field = show(<Owner text="" autoComplete="one-time-code" maxLength={6} answer={(text) => text} />);
  field.focus();
  // One by one, and at once by a keyboard that offers what was copied.
  for (const typed of [..."123 456"]) {
    // A blank typed alone is not cancelled, as nothing remains of it to insert. It enters the
    // field, the owner hears "123", and the redraw removes it.
    await cdp().send("Input.insertText", { text: typed });
  }
  expect(read(field)).toBe("123456|");
  field.select();
  // Seven characters would lose the last digit to the limit of six, so the insertion is cancelled
  // and repeated without the blank.
  await cdp().send("Input.insertText", { text: "654 321" });
  expect(read(field)).toBe("654321|");
});

test("codes and numbers are told in the digits that others read, and everything else as it is typed", async () => {
  // The same digit in four scripts is followed by a letter and a direction mark. A code loses the
  // mark, latinDigits converts digits and nothing else, and with neither prop the text arrives
  // untouched.
  for (const [props, told] of [
    [{ autoComplete: "one-time-code" }, "4444x"],
    [{ latinDigits: true }, "4444x\u200e"],
    [{}, "۴४৪４x\u200e"],
  ] as const) {
    const field = show(<Owner key={told} text="" {...props} answer={(text) => text} />);
    field.focus();
    for (const typed of ["۴", "४", "৪", "４", "x", "\u200e"]) {
      await cdp().send("Input.insertText", { text: typed });
    }
    expect(read(field)).toBe(`${told}|`);
  }
});

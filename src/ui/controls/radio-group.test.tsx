/*
 * Presses real keys in a radio group and checks which choice has the focus, which is checked, and
 * which keys still reach the page. The choices are drawn by a component with a state of its own,
 * so the group has to notice their changes in the DOM. They stand between two inputs in a focus
 * trap, which gives Tab somewhere to come from and to go to.
 */
import { Component, render } from "preact";
import { beforeEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../tests/test-page";
import { Panel } from "./panel";
import { RadioGroup } from "./radio-group";

const page = createTestPage();
let heard: string[] = [];

beforeEach(() => {
  registerParams({ Panel, isTouchScreen: false });
  heard = [];
  // Hears only what bubbles out of the group. Being a property, it replaces the handler of the
  // test before, so no key is noted twice.
  page.onkeydown = ({ key }) => heard.push(key);
});

interface Choices {
  names: string;
  chosen?: string;
  disabled?: string;
  passesEnter?: boolean;
}

/** Each letter is a choice. Those below the group draw themselves, as lists do. */
class Letters extends Component<Choices, Choices> {
  /**
   * The props are only the start. Later changes are merged into the state, and what they leave out
   * stays as it was.
   */
  override state = this.props;

  override render() {
    const { names, chosen, disabled = "" } = this.state;
    return [...names].map((name) => (
      <Panel
        key={name}
        role="radio"
        tabIndex={0}
        aria-checked={name === chosen}
        aria-disabled={disabled.includes(name)}
        onTouchTap={() => !disabled.includes(name) && this.setState({ chosen: name })}
      >
        {name}
      </Panel>
    ));
  }
}

function show(choices: Choices) {
  let letters: Letters | null = null;
  const setLetters = (component: Letters | null) => {
    letters = component;
  };
  render(
    <FocusTrap>
      <input />
      <RadioGroup passesEnter={choices.passesEnter}>
        <Letters ref={setLetters} {...choices} />
      </RadioGroup>
      <input />
    </FocusTrap>,
    page,
  );
  page.querySelector("input")!.focus();
  // Resolves after the redraw. The DOM changes have queued the group's observer by then, so it has
  // run before the awaiting test goes on.
  return (changes: Partial<Choices>) => new Promise<void>((resolve) => letters!.setState(changes, resolve));
}

const texts = (selector: string) => [...page.querySelectorAll(selector)].map(({ textContent }) => textContent).join("");
const stops = () => texts("[role=radio][tabindex='0']");

// Fourth row: from "c" the arrows go to "d", round to "a" and on to "b", while "c" stays checked
// and the page hears only Tab.
test.each<[Choices, keys: string, focused: string, chosen: string, keys: string[]]>([
  [{ names: "abcd" }, "{Tab}", "a", "", ["Tab"]],
  [{ names: "abcd", chosen: "c" }, "{Tab}", "c", "c", ["Tab"]],
  [{ names: "abcd", chosen: "c", disabled: "ac" }, "{Tab}", "b", "c", ["Tab"]],
  [{ names: "abcd", chosen: "c" }, "{Tab}{ArrowRight}{ArrowDown}{ArrowRight}", "b", "c", ["Tab"]],
  [{ names: "abcd", disabled: "c" }, "{Tab}{ArrowLeft}{ArrowUp}", "b", "", ["Tab"]],
  [{ names: "abcd" }, "{Tab}{End}{Enter}{Home}", "a", "d", ["Tab"]],
  [{ names: "abcd", chosen: "a" }, "{Tab}{ArrowDown} ", "b", "b", ["Tab"]],
  [{ names: "abcd", chosen: "b" }, "{Tab}{ArrowDown}{Tab}", "", "b", ["Tab", "Tab"]],
  [
    { names: "abcd", chosen: "b" },
    "{Tab}{ArrowDown}{Tab}{Shift>}{Tab}{/Shift}",
    "b",
    "b",
    ["Tab", "Tab", "Shift", "Tab"],
  ],
  [{ names: "abcd" }, "{Tab}{Enter}{Enter}", "a", "a", ["Tab"]],
  [{ names: "abcd", passesEnter: true }, "{Tab}{Enter}{Enter}", "a", "a", ["Tab", "Enter"]],
  [{ names: "abcd" }, "{Tab}7{Escape}", "a", "", ["Tab", "7", "Escape"]],
])("%o: %s", async (choices, keys, focused, chosen, keysOfPage) => {
  show(choices);
  await userEvent.keyboard(keys);
  // An input has no text, so an empty `focused` means that the focus has left the choices.
  expect([document.activeElement?.textContent, texts("[aria-checked=true]"), heard]).toEqual([
    focused,
    chosen,
    keysOfPage,
  ]);
  expect(stops()).toHaveLength(1);
});

test("the stop follows what becomes of the choices, and whoever stands on one stays there", async () => {
  const change = show({ names: "" });
  // Each step builds on those before. "b" stays chosen while "ac" does not show it, so it is the
  // stop again as soon as "dabc" brings it back.
  const steps: [Partial<Choices>, stop: string][] = [
    [{ names: "abc" }, "a"],
    [{ chosen: "b" }, "b"],
    [{ names: "ac" }, "a"],
    [{ names: "dabc" }, "b"],
    [{ disabled: "b" }, "d"],
    [{ disabled: "abcd" }, ""],
    [{ disabled: "" }, "b"],
  ];
  for (const [changes, stop] of steps) {
    await change(changes);
    expect(stops(), JSON.stringify(changes)).toBe(stop);
  }
  await userEvent.keyboard("{Tab}{ArrowRight}");
  await change({ names: "abcde", chosen: "a" });
  expect([stops(), document.activeElement?.textContent]).toEqual(["c", "c"]);
  await userEvent.keyboard("{ArrowRight}");
  await change({ disabled: "d" });
  // The focus is still on "d", now disabled: the group clicks it and keeps the key, but the choice
  // refuses, so "a" stays checked.
  await userEvent.keyboard("{Enter}");
  expect([texts("[aria-checked=true]"), heard]).toEqual(["a", ["Tab"]]);
});

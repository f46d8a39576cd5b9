/*
 * Drives the select in a real browser and checks it by what the page shows: classes, texts, ARIA
 * attributes and the values that its owner hears. Tests render through `show`, which mounts the
 * select inside `Owner`; that component keeps the choice and hands it back as `selected` flags, so
 * a choice becomes visible after a full round trip. The open list is looked for in the `.portals`
 * element beside the owner. `show` renders into one shared page, so a second call updates the
 * mounted select with its state, and a test that needs a fresh one first renders `null`.
 */
import { Component, render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import frame from "../../screens/page-frame.scss?inline";
import { registerControls } from "../control-set";
import { Icon } from "../icon";
import { Panel } from "../panel";
import { PortalComponent } from "../portal-component";
import { selects } from ".";
import type { SelectRow } from "./select-items";
import type { SelectProps } from "./select-props";

const page = createTestPage("poker-root");

beforeEach(() => {
  registerParams({
    Panel,
    PortalComponent,
    ICON: Icon,
    helperModel: new HelperModel(),
    hotKeysEnabled: true,
    buttonKeyMap: { clickButton: "enter" },
    navigationKeyMap: { prev: ["left", "top"], next: ["right", "bottom"], select: "enter", close: "esc" },
  });
  addStyleSheets("core", { frame });
  registerControls(selects);
});

/**
 * Key, value and text are the same string, so a heard value can be compared with the visible text.
 * `more` is spread last and wins: the row "All" is worth -1.
 */
const row = (text: string, more: SelectRow = {}): SelectRow => ({ key: text, value: text, text, ...more });
/**
 * Far more rows than the 40 that the list draws at first. The number in the text is the row's
 * index, which lets a test calculate the text expected at a scroll position.
 */
const countries = Array.from({ length: 250 }, (_, index) => row(`Country ${index}`));

interface OwnerProps extends SelectProps {
  chosen?: unknown[];
}

/** Holds what is chosen, as a model does. */
class Owner extends Component<OwnerProps, { chosen: unknown[] }> {
  /**
   * Read once, when the component is mounted. Another `chosen` passed to a mounted owner changes
   * nothing.
   */
  override state = { chosen: this.props.chosen ?? [] };

  /**
   * The test's listener hears the value before the state changes. With `multiSelect` the value is
   * toggled: [-1] and "Omaha" give [-1, "Omaha"], and -1 after that leaves ["Omaha"]. Otherwise
   * the new value replaces the old one.
   */
  private readonly onItemSelect = (value: unknown): void => {
    this.props.onItemSelect?.(value);
    const { chosen } = this.state;
    const others = chosen.filter((other) => other !== value);
    this.setState({
      chosen: this.props.multiSelect ? [...others, ...(chosen.includes(value) ? [] : [value])] : [value],
    });
  };

  override render() {
    const Select = Facade.instance().getParam("SELECT") as typeof import("./select").Select;
    // Rows get their mark from the owner's state, whatever the test has passed as `selected`.
    // Plain texts such as "" have no value and go through unchanged.
    const items = this.props.items?.map((item) =>
      typeof item === "object" && "value" in item
        ? { ...item, selected: this.state.chosen.includes(item.value) }
        : item,
    );
    // The order matters: a test may override `tabIndex`, but its own `items` and `onItemSelect`
    // must give way to the owner's, or choices would never be marked.
    return <Select tabIndex={0} {...this.props} items={items} onItemSelect={this.onItemSelect} />;
  }
}

function show(props: OwnerProps): HTMLElement {
  render(
    <FocusTrap>
      <Owner {...props} />
      <div class="portals" />
    </FocusTrap>,
    page,
  );
  return find(".Select");
}

/**
 * The cast hides that nothing may be found, so `isOpen` asks the page itself and compares with
 * null.
 */
const find = (selector: string) => page.querySelector(selector) as HTMLElement;
/**
 * Leaves out the lines that stand for rows out of sight, so that the length counts the rows really
 * drawn.
 */
const rows = () => [
  ...page.querySelectorAll<HTMLElement>(".portals .Select__popup_item:not(.Select__popup_item_lines)"),
];
const isOpen = () => page.querySelector(".Select__popup") !== null;
/**
 * A timer set within a frame callback runs after that callback, which gives the browser the chance
 * to lay out the list before it is measured.
 */
const frames = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

test("a tap opens the list and a row closes it; the second half of a double tap presses nothing", async () => {
  const behind = vi.fn();
  const onItemSelect = vi.fn();
  const onClose = vi.fn();
  document.body.addEventListener("click", behind);
  show({
    items: [row("Euro"), row("Dollar", { disabled: true }), row("Pound")],
    chosen: ["Euro"],
    onItemSelect,
    onClose,
  });
  await userEvent.dblClick(find(".Select__button"));
  expect([isOpen(), find(".isSelect").textContent]).toEqual([true, "Euro"]);
  // The row is disabled, so `force` is needed to press it without waiting for it to become
  // enabled.
  await userEvent.click(rows()[1] as HTMLElement, { force: true });
  expect([isOpen(), onItemSelect.mock.calls.length]).toEqual([true, 0]);

  // The presses so far have reached the body too; from here on the count belongs to the double tap
  // on "Pound".
  behind.mockClear();
  // The first press closes the list, so the second one lands on whatever lay behind the row. Of
  // the two clicks just one may arrive at the body.
  await userEvent.dblClick(rows()[2] as HTMLElement);
  expect([isOpen(), find(".Select__button_text").textContent]).toEqual([false, "Pound"]);
  expect([onItemSelect.mock.calls, onClose.mock.calls.length, behind.mock.calls.length]).toEqual([[["Pound"]], 1, 1]);
  document.body.removeEventListener("click", behind);
});

test("several choices are ticked in an open list, which a press elsewhere closes", async () => {
  const items = [row("All", { key: -1, value: -1 }), row("Omaha"), row("Stud")];
  const select = show({
    items,
    chosen: [-1],
    multiSelect: true,
    popupTitle: "Games",
    defaultValue: [-1],
    checkSelectDefaultValue: true,
  });
  await userEvent.click(find(".Select__button"));
  await userEvent.click(rows()[1] as HTMLElement);
  // The choice is now [-1, "Omaha"]. The default key -1 is still among it, so the select is not
  // marked yet; once "All" is taken away, "Omaha" alone differs from the default and the mark
  // appears.
  expect([find(".Select__button_text").textContent, select.classList.contains("isActive")]).toEqual([
    "All, Omaha",
    false,
  ]);
  await userEvent.click(rows()[0] as HTMLElement);
  // The title belongs to the popup, so a press on it must not count as one elsewhere.
  await userEvent.click(find(".Select__popup__title"));
  expect([isOpen(), select.classList.contains("isActive")]).toEqual([true, true]);
  await userEvent.click(document.body, { position: { x: 350, y: 500 } });
  expect(isOpen()).toBe(false);
});

test("a long list draws the rows in sight and keeps its size", async () => {
  // -1 asks for a single column. `SelectRows` leaves rows undrawn only there, and only when no
  // other texts or elements stand between them.
  show({ items: countries, chosen: ["Country 120"], maxColumnItems: -1, useCheckbox: false });
  await userEvent.click(find(".Select__button"));
  await frames();
  const popup = find(".Select__popup");
  const scroller = find(".portals .scroll-panel");
  // Rows and the lines in their place must take the same room, or the popup and its scroll bar
  // would jump while the player scrolls.
  const size = () => [popup.offsetWidth, popup.offsetHeight, scroller.scrollHeight];
  const before = size();
  const inMiddle = () => {
    const { left, top, height } = popup.getBoundingClientRect();
    return document.elementFromPoint(left + 20, top + height / 2)?.closest(".Select__popup_item")?.textContent;
  };
  // With `current` at 120 the first rows drawn are 100 to 139. During a scroll there are 25 beyond
  // each end of those in sight, so 80 is a generous limit for 250 rows.
  expect([inMiddle(), rows().length < 80]).toEqual(["Country 120", true]);
  for (const part of [0, 0.2, 0.9, 0.5]) {
    scroller.scrollTop = part * scroller.scrollHeight;
    // The position is read back because the browser limits it to the end of the list. With rows of
    // 20 pixels and a view of 600, 0.9 of 5000 becomes 4400; the middle is at 4700, which is
    // "Country 235".
    const expected = Math.floor((scroller.scrollTop + scroller.clientHeight / 2) / (scroller.scrollHeight / 250));
    await vi.waitFor(() => expect(inMiddle()).toBe(`Country ${expected}`));
    expect([size(), rows().length < 80]).toEqual([before, true]);
  }

  // A turned phone has another size of text.
  const seen = inMiddle();
  page.style.fontSize = "150%";
  // Waits for the rows to grow first; the next check would otherwise pass before anything had
  // changed.
  await vi.waitFor(() => expect(scroller.scrollHeight).toBeGreaterThan(before[2] as number));
  await vi.waitFor(() => expect(inMiddle()).toBe(seen));
  page.style.fontSize = "";

  // The owner's list has become another one while the player looks at it.
  show({ items: countries.slice(0, 10), maxColumnItems: -1 });
  // The mounted list still holds a range from the middle of 250 rows, where a list of ten has
  // nothing to draw. The rows appear once `follow` has moved the range back to the start.
  await vi.waitFor(() =>
    expect(rows().map(({ textContent }) => textContent)).toEqual(countries.slice(0, 10).map(({ text }) => text)),
  );
});

test("keys go through the choices", async () => {
  const items = ["", row("Euro"), row("Dollar", { disabled: true }), row("Pound")];
  // The values are listed in the order heard, and the last entry tells whether the list is open at
  // the end. In a single choice an arrow already chooses: from "Euro" the next one down goes to
  // "Pound", because "Dollar" is disabled.
  const cases: Array<[props: OwnerProps, keys: string, heard: unknown[], isOpen: boolean]> = [
    [{ items }, "{ArrowDown}", ["Euro"], true],
    [{ items }, "{ArrowDown}{ArrowDown}", ["Euro", "Pound"], true],
    [{ items }, "{ArrowDown}{ArrowDown}{ArrowDown}{ArrowUp}{Enter}", ["Euro", "Pound", "Pound"], false],
    [{ items: items.slice(1), chosen: ["Euro"] }, "{ArrowUp}{ArrowLeft}{ArrowRight}{Escape}", ["Euro"], false],
    [{ items, multiSelect: true }, "{ArrowDown}{Enter}", [], true],
    [{ items }, "{Enter}{Enter}{Enter}", [], true],
    [{ items: [] }, "{ArrowDown}{ArrowUp}", [], false],
    [{ items, disabled: true }, "{ArrowDown}{Enter}", [], false],
  ];
  for (const [props, keys, expected, expectedOpen] of cases) {
    const heard: unknown[] = [];
    show({ ...props, onItemSelect: (value) => heard.push(value) }).focus();
    await userEvent.keyboard(keys);
    expect([heard, isOpen()], `${keys} ${JSON.stringify(props)}`).toEqual([expected, expectedOpen]);
    render(null, page);
  }

  // A popup around the select closes by the same key, but not together with the list.
  const around = vi.fn();
  page.addEventListener("keydown", around);
  show({ items }).focus();
  await userEvent.keyboard("{ArrowDown}{Escape}");
  // Neither key may bubble out to the page while the list deals with it; the second Escape finds
  // no list and gets through.
  expect(around).not.toHaveBeenCalled();
  await userEvent.keyboard("{Escape}");
  expect(around).toHaveBeenCalledTimes(1);
  page.removeEventListener("keydown", around);
});

test("columns that a narrow page has no room for are left out, so that texts stay readable", async () => {
  const banks = Array.from({ length: 60 }, (_, index) => row(`National Bank ${index}`));
  // Ten to a column would make six columns of these rows. The style gives that number together
  // with a least width, so the browser may lay out fewer.
  show({ items: banks, maxColumnItems: 10, useCheckbox: false });
  await userEvent.click(find(".Select__button"));
  const cut = rows().filter((item) => {
    const text = item.querySelector(".Select__popup_item_text") as HTMLElement;
    // A text wider than its own box is cut off.
    return text.scrollWidth > text.clientWidth;
  });
  expect(cut).toEqual([]);
});

test("a search", async () => {
  const onTextChange = vi.fn();
  const items = ["", ...["Poland", "Portugal", "Finland"].map((text) => row(text))];
  show({ items, chosen: ["Portugal"], useSearch: true, emptyFindText: "Nothing", onTextChange });
  const texts = () => rows().map(({ textContent }) => textContent);
  const input = find("input") as HTMLInputElement;
  await userEvent.click(input);
  expect([input.value, texts()]).toEqual(["Portugal", ["Poland", "Portugal", "Finland"]]);
  // The text of the choice makes way for what the player types.
  await userEvent.keyboard("LA");
  await userEvent.click(input);
  // "la" is found inside "Poland" and "Finland" but not in "Portugal". The second press on the
  // field must keep what has been typed.
  expect([input.value, texts()]).toEqual(["LA", ["Poland", "Finland"]]);
  await userEvent.keyboard("x");
  expect(texts()).toEqual(["Nothing"]);
  await userEvent.click(rows()[0] as HTMLElement, { force: true });
  expect([input.value, document.activeElement]).toEqual(["LAx", input]);
  await userEvent.keyboard("{Backspace}");
  await userEvent.click(rows()[1] as HTMLElement);
  expect([input.value, isOpen(), document.activeElement]).toEqual(["Finland", false, input]);
  // Only typing is reported; the text that a chosen row puts into the field is not.
  expect(onTextChange.mock.calls.map(([text]) => text)).toEqual(["L", "LA", "LAx", "LA"]);

  await userEvent.keyboard("{Backspace}");
  expect([input.value, texts()]).toEqual(["Finlan", ["Finland"]]);
  input.blur();
  // "Finlan" was never chosen, so leaving the field brings back the text of the last choice.
  await vi.waitFor(() => expect([input.value, isOpen()]).toEqual(["Finland", false]));

  // The popup around it hears of a key only when there is no list to close.
  const around = vi.fn();
  page.addEventListener("keydown", around, { once: true });
  await userEvent.click(input);
  await userEvent.keyboard("{Escape}");
  expect([isOpen(), around.mock.calls.length]).toEqual([false, 0]);
  await userEvent.keyboard("{Escape}");
  expect(around).toHaveBeenCalledTimes(1);
});

test("Enter takes the row that fits the search best, unless the owner takes the text itself", async () => {
  // The order is deliberate: "india" is found in the first three, yet the exact text wins. For
  // "indi" none is exact, and "Indiana" is the first that begins so; "ocean" begins none, so the
  // first match is taken.
  const places = ["British Indian Ocean Territory", "Indiana", "India", "Iran"].map((text) => row(text));
  const amounts = ["100", "10 000"].map((text) => row(text));
  const cases: Array<[props: OwnerProps, typed: string, heard: unknown[]]> = [
    [{ items: places }, "india", ["India"]],
    [{ items: places }, "India ", ["India"]],
    [{ items: places }, "indi", ["Indiana"]],
    [{ items: places }, "ocean", ["British Indian Ocean Territory"]],
    [{ items: places }, "x", []],
    [{ items: places, chosen: ["Iran"] }, "{Backspace}", []],
    [{ items: amounts, onTextChange: () => undefined }, "10", []],
  ];
  // Who goes on to the next field has chosen only what they have written to its end.
  cases.push([{ items: places }, "india {Tab}", ["India"]], [{ items: places }, "indi{Tab}", []]);
  for (const [props, typed, expected] of cases) {
    const heard: unknown[] = [];
    show({ ...props, useSearch: true, onItemSelect: (value) => heard.push(value) });
    await userEvent.click(find("input"));
    await userEvent.keyboard(typed.endsWith("{Tab}") ? typed : `${typed}{Enter}`);
    expect([heard, isOpen()], typed).toEqual([expected, false]);
    render(null, page);
  }
});

test("who listens hears the list right after its field, what is chosen, and during a search what Enter would take", async () => {
  const items = ["Euro", "Pound", "Play money"].map((text) => row(text));
  // Follows the ids in the ARIA attributes to the elements they name, as a screen reader would.
  // Where an attribute leads nowhere, the entries that depend on it are undefined.
  const heard = (box: Element) => {
    const current = document.getElementById(box.getAttribute("aria-activedescendant") ?? "");
    const list = document.getElementById(box.getAttribute("aria-controls") ?? "");
    // The list is drawn away from its field, so `aria-owns` has to tell where it belongs.
    const owner = list && page.querySelector(`[aria-owns="${list.id}"]`);
    return [box.ariaExpanded, list?.role, owner?.className, current?.role, current?.textContent, current?.ariaSelected];
  };
  const box = show({ items, chosen: ["Pound"] });
  expect([box.role, ...heard(box)]).toEqual([
    "combobox",
    "false",
    undefined,
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
  // Screen readers press what they read, not what lies there.
  box.click();
  await vi.waitFor(() => expect(box.ariaExpanded).toBe("true"));
  const open = ["true", "listbox", "Select__content", "option"];
  expect(heard(box)).toEqual([...open, "Pound", "true"]);
  render(null, page);

  show({ items, useSearch: true, emptyFindText: "Nothing" });
  const field = find("input");
  await userEvent.click(field);
  await userEvent.keyboard("p");
  // "Pound" and "Play money" both begin with "p"; the earlier one is what Enter would take. It is
  // current but not chosen, hence "false".
  expect([field.role, ...heard(field)]).toEqual(["combobox", ...open, "Pound", "false"]);
  const status = find("[role=status]");
  expect(status.textContent).toBe("");
  await userEvent.keyboard("x");
  // The second entry from the end is the current row's text: the row "Nothing" is no choice, so it
  // is announced as a status instead.
  expect([heard(field).at(-2), status.textContent]).toEqual([undefined, "Nothing"]);
});

test("a button says what there is to choose until something is chosen", () => {
  const items = [row("Euro"), row("Dollar")];
  const text = (props: OwnerProps) => {
    show({ items, placeholder: "Currency", ...props });
    const shown = find(".Select__button_text").textContent;
    render(null, page);
    return shown;
  };
  // `buttonText` wins over the placeholder, and a choice replaces the placeholder.
  expect([text({}), text({ chosen: ["Euro"] }), text({ buttonText: "Filter" })]).toEqual([
    "Currency",
    "Euro",
    "Filter",
  ]);
});

test("a list of short texts is no narrower than its box", async () => {
  const box = show({ items: [row("EUR"), row("USD")] });
  await userEvent.click(find(".Select__button"));
  expect(find(".Select__popup").offsetWidth).toBe(box.offsetWidth);
});

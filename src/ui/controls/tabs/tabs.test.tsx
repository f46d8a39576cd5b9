/*
 * Draws the row of tabs and both paginators into one shared page and judges them by their buttons:
 * the texts, what the tab key reaches and what the handlers hear. The components are looked up by
 * name, so the controls have to be registered before each test. Drawing again updates what already
 * stands in the page; a test that needs a fresh start clears it first.
 */
import { type ComponentChildren, render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import type { Components } from "../../../runtime/names/components";
import { registerControls } from "../control-set";
import { Icon } from "../icon";
import { Panel } from "../panel";
import { paginators } from "./paginators";
import type { TabItem } from "./tab-buttons-row";

const page = createTestPage();

// Only the paginators are registered here. The row of tabs comes with them, as a control set that
// they need.
beforeEach(() => {
  registerParams({ Panel, ICON: Icon });
  registerControls(paginators);
});

const find = <N extends keyof Components>(name: N) => Facade.instance().getParam(name) as Components[N];
const show = (child: ComponentChildren) => render(child, page);
const buttons = () => [...page.querySelectorAll<HTMLElement>(".button")];

/** The texts of the buttons as they stand; arrows show as "<" and ">", a selected one in brackets. */
const shown = () =>
  buttons()
    .map(({ classList, textContent }) => {
      if (classList.contains("TabButtonsRow__arrow")) {
        return classList.contains("TabButtonsRow__left_arrow") ? "<" : ">";
      }
      // Tabs and PaginatorComponent mark the chosen button with different classes, so both are
      // looked for.
      return classList.contains("TabButton_selected") || classList.contains("active")
        ? `[${textContent}]`
        : textContent;
    })
    .join(" ");

/**
 * A text that no button has is passed over, so one list of presses can serve for different page
 * counts.
 */
async function press(text: string): Promise<void> {
  buttons()
    .find((button) => button.textContent === text)
    ?.click();
  await Promise.resolve();
}

/**
 * Everything counts from 1, so selected is the text of a button: 8 stands at index 7.
 */
const createItems = (count: number, selected?: number): TabItem[] =>
  Array.from({ length: count }, (_, index) => ({
    key: index + 1,
    value: index + 1,
    text: index + 1,
    selected: index + 1 === selected,
  }));

test("a row shows a page of its buttons, the selected one first, and arrows to the others", async () => {
  const Row = find("TAB_BUTTONS_ROW");
  // Rows have 5 buttons to a page and at least 4 on the last. Of 12, the third page would start at
  // index 10 with 2 left, so it shows the last 4 instead, and 9 and 10 appear twice. With 8
  // selected the row opens on page floor(7 / 5) = 1.
  const cases: Array<[count: number, selected: number | undefined, pages: string[]]> = [
    [5, undefined, ["1 2 3 4 5"]],
    [6, 1, ["[1] 2 3 4 5 >", "< 3 4 5 6"]],
    [12, undefined, ["1 2 3 4 5 >", "< 6 7 8 9 10 >", "< 9 10 11 12"]],
    [12, 8, ["< 6 7 [8] 9 10 >", "< 9 10 11 12"]],
  ];
  for (const [count, selected, pages] of cases) {
    // Without this the next row would go on from the page that the last one was turned to, instead
    // of choosing its own by the selected item.
    render(null, page);
    show(<Row items={createItems(count, selected)} />);
    for (const expected of pages) {
      expect(shown(), `${count} buttons`).toBe(expected);
      page.querySelector<HTMLElement>(".TabButtonsRow__right_arrow")?.click();
      // Preact redraws in a microtask after a change of state, so the new buttons are there only
      // after this wait.
      await Promise.resolve();
    }
  }
  // From the shortened last page the arrow leads back to a full page that starts at index 5, not
  // to the 5 buttons before 9.
  page.querySelector<HTMLElement>(".TabButtonsRow__left_arrow")?.click();
  await Promise.resolve();
  expect(shown()).toBe("< 6 7 [8] 9 10 >");
});

test("who listens hears which one is open, and that it is not out of order", () => {
  const Row = find("TAB_BUTTONS_ROW");
  // Button a takes no second press, yet it must not be announced as disabled; only c is, through
  // its own item.
  show(<Row items={[{ text: "a", selected: true }, { text: "b" }, { text: "c", selected: true, disabled: true }]} />);
  expect(buttons().map(({ ariaCurrent, ariaDisabled }) => [ariaCurrent, ariaDisabled])).toEqual([
    ["true", "false"],
    [null, "false"],
    ["true", "true"],
  ]);
});

test("the tab key reaches what leads to another page, and no gap", () => {
  // Both draw 1, a gap, 5, a gap and 9. The current page 5 is a selected tab in the first and is
  // skipped there, while the plain button of the second can still be reached.
  for (const [name, reached] of [
    ["PAGINATOR", "<< < 1 9 > >>"],
    ["PaginatorComponent", "« ‹ 1 5 9 › »"],
  ] as const) {
    const Paginator = find(name);
    show(
      <FocusTrap>
        <Paginator currentPage={4} pageCount={9} maxItems={1} edges={1} />
      </FocusTrap>,
    );
    const texts = buttons().flatMap(({ tabIndex, textContent }) => (tabIndex === 0 ? [textContent] : []));
    expect(texts.join(" ")).toBe(reached);
  }
});

test("who hears of a tap", async () => {
  const Row = find("TAB_BUTTONS_ROW");
  const heard: unknown[] = [];
  const hear = (who: string) => (value: unknown, event?: Event) => heard.push(`${who} ${value} ${event?.type}`);
  const items: TabItem[] = [
    { value: "a", text: "a", selected: true },
    { value: "b", text: "b" },
    { value: "c", text: "c", disabled: true },
    { value: "d", text: "d", handler: hear("item") },
    { value: "e", text: "e", disabled: true, onTouchTapDisabled: hear("disabled item") },
  ];
  // The items stay the same between the two drawings, so only toggleButtons decides who hears of a
  // press on the selected a.
  const draw = (toggleButtons: boolean) =>
    show(
      <Row
        items={items}
        toggleButtons={toggleButtons}
        onButtonClick={hear("row")}
        onDisabledButtonClick={hear("disabled")}
      />,
    );
  draw(false);
  for (const text of "abcde") {
    await press(text);
  }
  draw(true);
  await press("a");
  // The first five are the presses on a to e, the last is a as a toggle button. The handlers of d
  // and e replace the row's, so each of those presses is heard once.
  expect(heard).toEqual([
    "disabled a click",
    "row b click",
    "disabled c click",
    "item d click",
    "disabled item e click",
    "row a click",
  ]);
});

test("what a button shows of its item, and what of it has changed", () => {
  const Row = find("TAB_BUTTONS_ROW");
  const draw = (count: number) =>
    show(
      <Row
        unlimited
        items={[
          { text: "plain", useText: false },
          { text: "both", useIcon: true, icon: "search" },
          { text: "when selected", useTextOnlySelected: true },
          { text: "own", value: count, renderText: (item, { text }) => `${text} ${item.value}` },
          { text: "themed", componentTheme: { text: "theme's" } },
        ]}
      />,
    );
  draw(1);
  // A button that uses neither text nor icon has no such class and gives undefined. The third is
  // among them because it is not selected.
  const uses = buttons().map(({ className }) => className.match(/TabButton_use\w+/)?.[0]);
  expect(uses).toEqual([
    undefined,
    "TabButton_use_text_use_icon",
    undefined,
    "TabButton_use_text",
    "TabButton_use_text",
  ]);
  expect(page.querySelectorAll(".Icon_val_search")).toHaveLength(1);
  // The first and third buttons draw no text, which leaves the blank at the start and the double
  // one after "both".
  expect(shown()).toBe(" both  own 1 theme's");
  // Only the item's value has changed, and it shows through renderText alone. A button that
  // skipped the redraw would still say 1.
  draw(2);
  expect(shown()).toBe(" both  own 2 theme's");
});

test("both paginators ask for a page only when it is another one", async () => {
  for (const [name, first, prev, next, last] of [
    ["PAGINATOR", "<<", "<", ">", ">>"],
    ["PaginatorComponent", "«", "‹", "›", "»"],
  ] as const) {
    const Paginator = find(name);
    const onChange = vi.fn();
    // The owner does not answer here: currentPage stays the same through all the presses, so each
    // move is counted from the same page.
    const ask = async (currentPage: number, pageCount: number) => {
      onChange.mockClear();
      show(<Paginator currentPage={currentPage} pageCount={pageCount} maxItems={1} edges={1} onChange={onChange} />);
      for (const text of [first, prev, "1", "...", "5", "9", next, last]) {
        await press(text);
      }
      return onChange.mock.calls.flat();
    };
    // In the order of the presses: first, prev, 1, 9, next and last. The gap and the current page
    // 5 add nothing.
    expect(await ask(4, 9)).toEqual([0, 3, 0, 8, 5, 8]);
    expect(shown()).toBe(`${first} ${prev} 1 ... [5] ... 9 ${next} ${last}`);
    // On the first page, first, prev and 1 lead nowhere new, and there is no 5 to press.
    expect(await ask(0, 9)).toEqual([8, 1, 8]);
    expect(await ask(8, 9)).toEqual([0, 7, 0]);
    expect(await ask(0, 0)).toEqual([]);
    expect(shown()).toBe(`${first} ${prev} ${next} ${last}`);
    render(null, page);
  }
});

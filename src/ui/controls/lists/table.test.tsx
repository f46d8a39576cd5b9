/*
 * Checks the table in a real page: its sorting, taps, captions, filters, and the drawing of long
 * lists by the part in view. Tests call show, which renders the registered TABLE control into one
 * shared page, so a second call within a test updates the same table and keeps its sort order.
 * Helpers then read the result back from class names and texts. The tests of long lists scroll for
 * real and wait, as rows are drawn only after the browser has told which ones are near.
 */
import { type ComponentChildren, render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { lists } from ".";
import { LazyList } from "./lazy-list";
import type { Table } from "./table";
import type { TableCell, TableProps, TableRow } from "./table-data";

const page = createTestPage("poker-root");
// The fixed height makes long lists overflow: at most ten rows of 30 pixels fit into 300. The font
// size gives heights in em a known base.
page.style.cssText = "height: 300px; font-size: 10px";

const columns = [
  { key: "name", text: "Name" },
  { key: "prize", text: "Prize" },
];

/** Keeps one result, as long as the arguments are the same. */
function memoizeLimited<R>(create: (...args: unknown[]) => R) {
  let known: { key: string; result: R } | undefined;
  return (...args: unknown[]): R => {
    // Enough for the table, which passes only keys, an order and version numbers. Functions would
    // all turn into null here and look the same.
    const key = JSON.stringify(args);
    // A single result is held, so going back to an earlier order sorts again.
    known = known?.key === key ? known : { key, result: create(...args) };
    return known.result;
  };
}

beforeEach(() => {
  // The table asks for cacheHelper while it is being created, so this has to come before the first
  // show of a test.
  registerParams({ Panel, cacheHelper: { memoizeLimited } });
  registerControls(lists);
});

/**
 * The props replace those of the call before and are not merged with them, so a test that wants to
 * keep some has to spread them again.
 */
function show(props: TableProps): void {
  const Control = Facade.instance().getParam("TABLE") as typeof Table;
  render(<Control columns={columns} {...props} />, page);
}

/**
 * The settings go to the first cell, because that is where the table looks for what concerns the
 * whole row.
 */
const createRow = (name: string, prize: ComponentChildren, settings?: Partial<TableCell>): TableRow => [
  { key: "name", text: name, ...settings },
  { key: "prize", text: prize },
];
const find = (selector: string) => [...page.querySelectorAll<HTMLElement>(selector)];
const texts = (selector: string) => find(selector).map(({ textContent }) => textContent);
/**
 * The letters of the name column from top to bottom, such as "abCd". Heads carry the class of the
 * column too, but not that of a body text.
 */
const names = () => texts(".name .Table__body_item_text").join("");

/**
 * Preact redraws in a microtask after setState, so one resolved promise is enough to wait for. An
 * index without an element clicks nothing and raises no error.
 */
async function click(selector: string, index = 0): Promise<void> {
  find(selector)[index]?.click();
  await Promise.resolve();
}

test("a table sorts itself by the heads that a player taps", async () => {
  // Stands for a gap in the owner's list. It must neither break the sorting nor be drawn.
  const missing = undefined as unknown as TableRow;
  const list = [createRow("b", 10), createRow("a", 9), missing, createRow("C", 10), createRow("d", 100)];
  const onHeadColumnClick = vi.fn();
  const props = { list, sortable: true, onHeadColumnClick };
  show(props);
  // Each step goes on from the order that the one before has left. The third tap on the same head
  // takes the sorting away, which brings back the owner's order "baCd".
  const steps: Array<[head: number, names: string, sorted: string[]]> = [
    [0, "abCd", ["Name asc"]],
    [0, "dCba", ["Name desc"]],
    [0, "baCd", []],
    [0, "abCd", ["Name asc"]],
    // As texts; rows with the same text stay in their order, and in the reverse of it when descending.
    [1, "bCda", ["Prize asc"]],
    [1, "adCb", ["Prize desc"]],
  ];
  for (const [head, expected, sorted] of steps) {
    await click(".Table__head_item", head);
    expect(names()).toBe(expected);
    // The second class of a marked head cell is its mark, so this reads as "Name asc".
    expect(find(".asc, .desc").map((cell) => `${cell.textContent} ${cell.classList[1]}`)).toEqual(sorted);
  }
  expect(onHeadColumnClick).toHaveBeenLastCalledWith({ index: 1, key: "prize" });

  // Compares as numbers, where the texts would put 100 before 9. The table is still descending by
  // prize: 9, 10, 10, 100 is turned round to "dCba", with the two equal rows reversed as well.
  const prize = vi.fn(({ columnA, columnB }) => Number(columnA.text) - Number(columnB.text));
  show({ ...props, sortFunctions: { prize } });
  expect(names()).toBe("dCba");
  const calls = prize.mock.calls.length;
  // The clone and the new functions object are equal to the earlier ones but not identical, and
  // the class name forces a redraw. That must not compare a single pair of rows again.
  show({ ...props, list: structuredClone(list), className: "other", sortFunctions: { prize } });
  expect(prize).toHaveBeenCalledTimes(calls);
  // A row more is a real change. By number e with 11 stands between C with 10 and d with 100, so
  // descending gives "deCba".
  show({ ...props, list: [createRow("e", 11), ...list], sortFunctions: { prize } });
  expect(names()).toBe("deCba");
});

test("an owner who sorts says what the head shows", async () => {
  const onHeadColumnClick = vi.fn();
  show({
    list: [createRow("b", 1), createRow("a", 2)],
    sortField: "name",
    sortOrder: "sort-descending",
    onHeadColumnClick,
  });
  // Without sortable a tap is only reported. The rows stay as given, and the mark in the head
  // comes from the props.
  await click(".Table__head_item");
  expect(names()).toBe("ba");
  expect(texts(".desc")).toEqual(["Name"]);
  // Each cell is heard with its head.
  expect(texts("[role=table] > [role=row] > [aria-sort=descending][role=columnheader]")).toEqual(["Name"]);
  // Two rows of two cells; the heads have a role of their own and don't count.
  expect(texts("[role=row] > [role=cell]")).toHaveLength(4);
  expect(onHeadColumnClick).toHaveBeenCalledWith({ index: 0, key: "name" });
});

test("which taps a row takes, and what it tells", async () => {
  const heard: string[] = [];
  // The fourth row has both a key on the array and a rowKey in its first cell, which are told
  // separately. The last row is empty.
  const list = [
    createRow("plain", 1),
    createRow("disabled", 2, { disabled: true }),
    createRow("selected", 3, { selected: true, rowKey: "s" }),
    Object.assign([...createRow("keyed", 4, { rowKey: 7 })], { key: "own" }),
    [],
  ];
  show({
    list,
    onRowClick: ({ index, key, rowKey }) => heard.push(`tap ${index} ${key} ${rowKey}`),
    onRowDoubleClick: ({ rowKey, ...click }) => heard.push(`double ${rowKey} of ${click.list.length}`),
  });
  const rows = find(".Table__body_row");
  // The empty row is not drawn, yet it stays in the list that the clicks hand over, hence "of 5"
  // below.
  expect(rows).toHaveLength(4);
  for (const row of rows) {
    row.click();
    row.dispatchEvent(new MouseEvent("dblclick", { bubbles: true }));
  }
  // The disabled row is silent and the selected one tells only its double click. A row without a
  // rowKey tells -1.
  expect(heard).toEqual(["tap 0 undefined -1", "double -1 of 5", "double s of 5", "tap 3 own 7", "double 7 of 5"]);
});

test("in a list each cell names its column", () => {
  const localization = { getLocalizedString: (_key: string, [caption]: string[]) => `${caption}:` };
  // Captions go through a localized string, so the model has to answer with one that shows what it
  // was given.
  vi.spyOn(Facade.instance(), "getModel").mockReturnValue(localization as never);
  const row: TableRow = [
    { key: "name", text: "Ada", style: { color: "red" } },
    { key: "prize", renderCell: (cell, rowIndex, cellIndex) => `${cell.key} ${rowIndex} ${cellIndex}` },
    { key: "note", text: "no such column" },
  ];
  show({ type: "list", list: [row] });
  expect(find(".Table__head")).toEqual([]);
  // Only the first cell gets a caption: the second draws itself, and the third has a key that no
  // column has.
  expect(texts(".Table__body_item")).toEqual(["Name:Ada", "prize 0 1", "no such column"]);
  expect(texts(".styled")).toEqual(["Name:Ada"]);
});

test("filters stand above the rows, or each above the head of its column", () => {
  class Filters extends BaseComponent<Record<string, unknown>> {
    override render() {
      const { renderCustomControl, className, filters } = this.props;
      const draw = renderCustomControl as Table["renderCustomControl"] | undefined;
      const control = <i>{filters as string}</i>;
      return (
        <div class={className as string}>
          {draw ? [draw(control, { columnKey: "prize" }), draw(control, { columnKey: "none" })] : control}
        </div>
      );
    }
  }
  const filterProps = { filters: "all" };
  show({ filterProps });
  // As long as no FILTERS control is registered, the table leaves the place empty instead of
  // failing.
  expect(find(".Table__filters")).toEqual([]);
  Facade.instance().registerParam("FILTERS", Filters);
  // The other class name makes the table draw again; with equal props it would have no reason to.
  show({ filterProps, className: "drawn anew" });
  expect(texts(".Table__content > *")).toEqual(["NamePrize", "all", ""]);
  show({ filterProps, filterInHead: true });
  // The control for "prize" takes the Prize head with it, the one for "none" stands alone. No
  // filter asks for the Name head, so it is missing.
  expect(texts(".Table__content > *")).toEqual(["allPrizeall", ""]);
  show({ filterProps, filterInHead: true, showHead: false });
  expect(texts(".Table__content > *")).toEqual([""]);
});

/** Rows 30 pixels high, after the first 40 some of 90. */
const createRows = (count: number): TableRow[] =>
  Array.from({ length: count }, (_, index) => {
    // Rows 42, 45, 48 and so on are the high ones. A height guessed from the first rows is
    // therefore wrong further down, which puts the scroll position to the test.
    const height = index > 40 && index % 3 === 0 ? "80px" : "20px";
    return createRow(`${index}`, <p style={{ margin: 0, height }} />, { rowKey: index });
  });

const drawnRows = () => texts(".Table__body_row:not(.hidden) .name").map(Number);
const scroller = () => page.querySelector(".scroll-panel") as HTMLElement;

/** The rows that a player sees, or "empty" for any without content. */
function visibleRows(): Array<string | null> {
  // A row counts as soon as a part of it overlaps the scrolled area.
  const area = scroller().getBoundingClientRect();
  return find(".Table__body_row, .LazyList__empty_item")
    .filter((row) => {
      const { top, bottom } = row.getBoundingClientRect();
      return bottom > area.top && top < area.bottom;
    })
    .map((row) => row.textContent || "empty");
}

test("chunks that cannot be seen are as high as their items", () => {
  // 250 items make chunks of 100, 100 and 50. The first is drawn; each of the others has one
  // element whose font is 100% for each item, so 100 items give 10000% and a height in em grows
  // with it.
  const items = Array.from({ length: 250 }, (_, index) => () => <b key={index} />);
  render(<LazyList items={items} />, page);
  const chunks = find(".viewable-monitor").map(({ children: [first, ...more] }) => [
    more.length + 1,
    (first as HTMLElement).style.fontSize,
  ]);
  expect(chunks).toEqual([
    [100, ""],
    [1, "10000%"],
    [1, "5000%"],
  ]);
});

for (const useLazyList of [false, true]) {
  test(`of many rows only those near the screen are drawn${useLazyList ? ", in chunks" : ""}`, async () => {
    // Lists of this type are as high as their content.
    const props: TableProps = { type: "list", useLazyList };
    // One row below the default limit of 50, so all are drawn.
    show({ ...props, list: createRows(49) });
    expect(drawnRows()).toHaveLength(49);

    const list = createRows(250);
    show({ ...props, list });
    expect(visibleRows()).not.toContain("empty");
    // The observer reports later than the first drawing, so the rows far away turn empty only
    // after a while.
    await vi.waitFor(() => expect(drawnRows().length).toBeLessThan(30));
    // The empty ones are as high as those that have been seen.
    expect(scroller().scrollHeight).toBeGreaterThan(250 * 29);
    const [first] = find(".Table__body_row");

    scroller().scrollTop = 10;
    await vi.waitFor(() => expect(visibleRows()).not.toContain("empty"));
    // Scrolling a little must not create the first row anew.
    expect(find(".Table__body_row")[0]).toBe(first);

    // A step at a time, as a finger does. What has been seen keeps its height, also for browsers that don't hold on to
    // what is on the screen.
    scroller().style.overflowAnchor = "none";
    for (let top = 0; top < 3000; top += 100) {
      scroller().scrollTop = top;
      await vi.waitFor(() => expect(visibleRows()).not.toContain("empty"));
    }
    expect(drawnRows()).not.toContain(0);
    // Remembers the place and its rows. If rows lost their known heights during the jump to the
    // end, the same scrollTop would show others on the way back.
    const top = scroller().scrollTop;
    const seen = visibleRows();
    scroller().scrollTop = 100_000;
    await vi.waitFor(() => expect(Number(visibleRows().at(-1))).toBeGreaterThan(200));
    expect(drawnRows().length).toBeLessThan(60);
    scroller().scrollTop = top;
    await vi.waitFor(() => expect(visibleRows()).toEqual(seen));

    // Whatever a filter leaves is there at once.
    scroller().scrollTop = 0;
    await vi.waitFor(() => expect(visibleRows()).toContain("0"));
    // Leaves 3, 7, 11 and so on, 62 rows, which is still above the limit. The checks that follow
    // don't wait, so the rows must come with this very drawing.
    show({ ...props, list: list.filter((_, index) => index % 4 === 3) });
    expect(visibleRows()).not.toContain("empty");
    expect(visibleRows()).toContain("3");
  });
}

/*
 * Shows one set of filters in each layout of the panel, and once more inside a table. The panel
 * asks for values and selection through callbacks and reports choices the same way; `panel`
 * answers from the values in a `Held`, and `choose` works out the next values after an item is
 * tapped. A second `Held` remembers which list is open.
 */
import { filters } from "../../../src/ui/controls/filters";
import type { FilterPanelElement, FiltersProps } from "../../../src/ui/controls/filters/filters";
import { lists } from "../../../src/ui/controls/lists";
import { control, Held, type Section } from "../section";

/**
 * The ids are also the keys under which the values are kept, so the initial values in `panel` must
 * use the same ones.
 */
const elements: FilterPanelElement[] = [
  { id: "game", elementType: "list", label: "Game", items: ["Hold'em", "Omaha", "Stud"] },
  {
    id: "stakes",
    elementType: "list",
    label: "Stakes",
    items: ["Micro", "Low", "Middle", "High"],
    multiSelection: true,
    contentType: "select",
  },
  { id: "name", elementType: "text", label: "Name" },
  { id: "full", elementType: "bool", label: "Hide full tables" },
  { id: "fast", elementType: "bool", label: "Fast ones only" },
];

type Values = Record<string, unknown>;

/** A second tap on one of several takes it away. */
function choose(values: Values, { id, value }: { id: string; value?: unknown }): Values {
  const chosen = (values[id] ?? []) as unknown[];
  const others = chosen.filter((item) => item !== value);
  // With several allowed, a shorter `others` means the item was already chosen. From Low and High,
  // a tap on Low leaves High, while a tap on Micro gives Low, High, Micro. Without
  // `multiSelection` the new item replaces the old: Omaha, then Stud, leaves Stud alone.
  const isMultiple = elements.find((element) => element.id === id)?.multiSelection;
  const list = isMultiple ? (others.length < chosen.length ? others : [...chosen, value]) : [value];
  return { ...values, [id]: value === undefined ? !values[id] : list };
}

/** A panel whose owner keeps what is chosen, and which of its lists is open. */
function panel(variant: FiltersProps["variant"], props: FiltersProps & { color?: string } = {}) {
  // The spread props come last on the control, so an example can add a colour or replace anything
  // set before them. The "Back" button is there only while a list is open, and closes it by
  // clearing the active id.
  const Filters = control("FILTERS");
  return (
    <Held<Values> initial={{ game: ["Omaha"], stakes: ["Low", "High"], full: true }}>
      {(values, change) => (
        <Held initial="">
          {(active, open) => (
            <>
              <Filters
                variant={variant}
                elements={elements}
                getElementValue={({ id }) => values[id] ?? ""}
                getTextItem={({ item }) => item}
                isSelected={({ item, value }) => value.includes(item)}
                onItemSelect={(choice) => change(choose(values, choice))}
                onChangeValue={({ id, value }) => change({ ...values, [id]: value })}
                activeElementId={active}
                onChangeActiveElementId={open}
                columnDefaultLabel="Tables"
                {...props}
              />
              {active && (
                <button type="button" onClick={() => open("")}>
                  Back
                </button>
              )}
            </>
          )}
        </Held>
      )}
    </Held>
  );
}

/**
 * The lower-cased heading is the key: "Stakes" becomes `stakes`, which is the key of the cell in
 * `row` and the id of the filter.
 */
const columns = ["Game", "Stakes", "Name"].map((text) => ({ key: text.toLowerCase(), text }));
const row = [
  { key: "game", text: "Omaha", rowKey: 1 },
  { key: "stakes", text: "Low" },
  { key: "name", text: "Rome" },
];

export default {
  controls: [filters, lists],
  examples: {
    "On one line": () => panel("inline"),
    "With hints in place of labels": () => panel("inline", { usePlaceholders: true }),
    "Short lists as tabs": () => panel("rows"),
    "In columns": () => panel("columns"),
    "On a page of their own": () => panel("page"),
    "On a page, in blue": () => panel("page", { color: "blue" }),
    "Each list on a further page": () => panel("multi_page"),
    "One below the other": () => panel("list"),
    "Over a table": () => panel("table_filters"),
    "In a table": () => {
      const Table = control("TABLE");
      // Takes the game, stakes and name filters, one for each column of the table, and ties each
      // to its column through `columnKey`. The two yes-or-no filters have no column here.
      const columnKeys = elements.slice(0, 3).map((element) => ({ ...element, columnKey: element.id }));
      return <Table columns={columns} list={[row]} filterProps={{ elements: columnKeys }} />;
    },
  },
} satisfies Section;

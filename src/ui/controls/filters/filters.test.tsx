/*
 * Draws one fixed set of filters in the different layouts and checks which labels and choices
 * appear and what the owner is told. The owner's callbacks all push into told: choices arrive as
 * objects, an opened list as its bare id. The controls are the registered ones, so the checks
 * cover how a filter and the field around it share a press. Registration in beforeEach has to come
 * before show, which looks the component up by name.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { Icon } from "../icon";
import { Panel } from "../panel";
import { PortalComponent } from "../portal-component";
import { filters } from ".";
import type { FilterPanelElement, Filters, FiltersProps } from "./filters";

const page = createTestPage();

/**
 * Covers each kind of element along with the odd cases: a list of one item, a list that asks to
 * stay a select, a gap, and a type that has no control.
 */
const elements: FilterPanelElement[] = [
  { id: "game", elementType: "list", label: "Game", items: ["omaha", "stud"], value: ["stud"] },
  { id: "table", elementType: "list", label: "Table", items: ["rome", "oslo"], value: ["rome"], contentType: "select" },
  { id: "single", elementType: "list", label: "Single", items: ["one"], value: ["one"] },
  { id: "name", elementType: "text", label: "Name", value: "a" },
  { id: "full", elementType: "bool", label: "Full", value: true },
  { id: "gap", elementType: "empty" },
  { id: "odd", elementType: "unknown", label: "Odd" },
];

let told: unknown[] = [];

function show(props: FiltersProps = {}): void {
  const Control = Facade.instance().getParam("FILTERS") as typeof Filters;
  render(
    <>
      <Control
        elements={elements}
        getTextItem={({ item }) => item.toUpperCase()}
        isSelected={({ item, value }) => value.includes(item)}
        onItemSelect={(choice) => told.push(choice)}
        onChangeValue={(text) => told.push(text)}
        onChangeActiveElementId={(id) => told.push(id)}
        {...props}
      />
      <div class="portals" />
    </>,
    page,
  );
}

const texts = (selector: string) => [...page.querySelectorAll(selector)].map(({ textContent }) => textContent);
const tap = (selector: string) => page.querySelector<HTMLElement>(selector)?.click();

beforeEach(() => {
  told = [];
  registerParams({ Panel, PortalComponent, ICON: Icon, hotKeysEnabled: true, isTouchScreen: false });
  registerControls(filters);
});

// In the layout "columns" the first empty label is the gap's and the second is the head of the
// column of switches, followed by "Full" inside it. In "rows" the label "Game" is missing because
// its tabs stand without a field, while "Table" remains a select and shows only ROME.
test.each<[props: FiltersProps, labels: string[], choices: string[]]>([
  [{}, ["Game", "Table", "Name", "Full", ""], ["STUD", "ROME"]],
  [{ usePlaceholders: true }, ["Full"], ["STUD", "ROME"]],
  [{ variant: "table_filters" }, ["Full"], ["STUD", "ROME"]],
  [{ variant: "rows" }, ["Table", "Name", "Full", ""], ["OMAHA", "STUD", "ROME"]],
  [{ variant: "list" }, ["Game", "Table", "Name", "Full", ""], ["OMAHA", "STUD", "ROME", "OSLO"]],
  [{ variant: "multi_page" }, ["Game", "Table", "Name", "Full", ""], ["STUD", "ROME"]],
  [{ variant: "multi_page", activeElementId: "game" }, ["OMAHA", "STUD"], []],
  [{ variant: "columns" }, ["Game", "Table", "Single", "Name", "", "Odd", "", "Full"], ["STUD", "ROME"]],
])("with %o", (props, labels, choices) => {
  show(props);
  const buttons = ".Select__button_text, .TabButton__text, .SimpleButton__text";
  expect([texts(".FormField__label_text, .Filters__column__label"), texts(buttons)]).toEqual([labels, choices]);
});

test("each tap is told once, wherever it falls", async () => {
  show({ variant: "multi_page" });
  for (const target of [
    ".full .Checkbox",
    ".full .FormField__label",
    ".game .SimpleButton",
    ".game .FormField__label",
  ]) {
    tap(target);
  }
  // A text filter has no handler on its field, so this press must add nothing to the four before
  // it.
  tap(".name .FormField__label");
  // splice(0) returns what was told and empties the list for the next step.
  expect(told.splice(0)).toEqual([{ id: "full" }, { id: "full" }, "game", "game"]);
  show({ variant: "multi_page", activeElementId: "game" });
  tap(".Checkbox");
  tap(".FormField__label");
  const omaha = { id: "game", value: "omaha" };
  expect(told.splice(0)).toEqual([omaha, omaha]);
  show({ variant: "list" });
  tap(".TabButton");
  show();
  tap(".game .Select__button");
  // The list of a select appears some time after the press, so the test waits for its two items
  // before choosing one.
  await vi.waitFor(() => expect(texts(".Filters__select_filter__popup.game .Select__popup_item")).toHaveLength(2));
  tap(".Select__popup_item");
  expect(told).toEqual([omaha, omaha]);
});

test("nothing to filter by takes no room", () => {
  show({ elements: [] });
  expect(page.querySelector(".Filters")).toBeNull();
});

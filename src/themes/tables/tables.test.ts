/*
 * Builds the black and blue tables for phones and tablets once, when the module loads, and checks
 * them from several sides. Single looks are read through `getThemeStyle` of a real component, so
 * the look-up is tested along with the data. Other tests flatten whole tables with `listStyles`,
 * to compare devices and to find looks that point to a style their type does not have. The tests
 * share the tables and must not change them.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { BaseComponent } from "../../runtime/components/base-component";
import type { ElementStyle, ThemeTable } from "../../runtime/components/contexts";
import { BlackPhoneWidgetsThemeEntry, BlackTabletWidgetsThemeEntry } from "../black";
import { ZorvekBluePhoneWidgetsThemeEntry, ZorvekBlueTabletWidgetsThemeEntry } from "../blue";
import type { TypeStyles } from "./notation";

/**
 * Kept in a variable because the last test calls its methods for taking keys apart.
 */
const entry = new BlackPhoneWidgetsThemeEntry();
/**
 * The same object is polled before the tests start: its rare looks may arrive after `getData` has
 * returned.
 */
const black = entry.getData();
const blackTablet = new BlackTabletWidgetsThemeEntry().getData();
const blue = new ZorvekBluePhoneWidgetsThemeEntry().getData();
const blueTablet = new ZorvekBlueTabletWidgetsThemeEntry().getData();

const NOTHING = "nothing";

// The looks of rare components follow.
beforeAll(() => vi.waitFor(() => expect([black, blackTablet].every((table) => table.COMPONENT_TYPE_070)).toBe(true)));

/** What a component in a variant and colour finds for a child: "colour/variant". */
function find(theme: ThemeTable, type: string, look: string, child: string): string {
  // Here the colour comes first, while style keys begin with the variant: `light/transparent`
  // stands for `v_transparent_c_light`.
  const [color, variant] = look.split("/");
  const style = new BaseComponent({}).getThemeStyle(child, { theme, type, color, variant });
  // A result with a `themeKey` counts as no look found. That differs from `null/null`, which is
  // what a child set to `none` gives.
  return "themeKey" in style ? NOTHING : `${style.color}/${style.variant}`;
}

/** Every child style of a table with the place where it stands. */
const listStyles = (table: ThemeTable) =>
  Object.entries(table).flatMap(([type, { styles = {} }]) =>
    Object.entries(styles).flatMap(([key, looks]) =>
      Object.entries(looks).map(([child, style]): [string, ElementStyle] => [`${type} ${key} ${child}`, style]),
    ),
  );

test("what children look like where the lists have exceptions", () => {
  // The cases sit on the edges of the rules. `secondary/flat` turns into `secondary_blue/flat`,
  // for example, while `secondary/default` stays as it is, because the `default` variant changes
  // nothing but `dark_outline`.
  const cases: Array<[ThemeTable, type: string, look: string, child: string, expected: string]> = [
    [black, "SIMPLE_BUTTON", "light/transparent", "icon", "white/default"],
    [black, "SIMPLE_BUTTON", "light/text", "icon", "dark/default"],
    [black, "SIMPLE_BUTTON", "green/gradient", "icon", "white/default"],
    [black, "SIMPLE_BUTTON", "dark/gradient", "icon", NOTHING],
    [black, "SIMPLE_BUTTON", "green/flat", "icon", NOTHING],
    [black, "SIMPLE_BUTTON", "white/default", "icon", NOTHING],
    [black, "COMPONENT_TYPE_070", "success/flat", "button", "success/default"],
    [black, "COMPONENT_TYPE_070", "dark/default", "button", "dark/default"],
    [black, "TAB_BUTTONS_ROW", "blue/small_flat", "button", "dark/gradient"],
    [black, "TAB_BUTTONS_ROW", "dark/gradient_phone", "button", NOTHING],
    [black, "SPLIT_INPUTS", "dark/default", "inputs", NOTHING],
    [black, "COMPONENT_TYPE_424", "blue/default", "action", NOTHING],
    [black, "POKER_WIDGET_CASHIER_CONTAINER", "light/default", "tabs", "null/null"],
    [black, "POKER_WIDGET_CASHIER_HISTORY_CONTAINER", "black/default", "view", "green/gradient"],
    [black, "POKER_WIDGET_CASHIER_HISTORY_CONTAINER", "light/default", "view", NOTHING],
    [black, "POKER_WIDGET_CASHIER_DEPOSIT_METHOD_DEFAULT_CONTAINER", "dark/default", "payment_select", NOTHING],
    [black, "root", "dark/default", "POKER_WIDGET_CASHIER_CONTAINER", "black/default"],
    [black, "root", "blue/default", "POKER_WIDGETS", NOTHING],
    [blue, "SIMPLE_BUTTON", "success_secondary/rounded", "icon", "white/default"],
    [blue, "SIMPLE_BUTTON", "success/rounded", "icon", "dark/default"],
    [blue, "SIMPLE_BUTTON", "green/gradient", "icon", NOTHING],
    [blue, "COMPONENT_TYPE_070", "secondary/flat", "button", "secondary_blue/flat"],
    [blue, "COMPONENT_TYPE_070", "secondary/default", "button", "secondary/default"],
    [blue, "COMPONENT_TYPE_070", "dark/default", "button", "blue/default"],
    [blue, "COMPONENT_TYPE_070", "dark/rounded", "button", "dark/rounded"],
    [blue, "TAB_BUTTON", "dark/default", "icon", NOTHING],
    [blue, "TAB_BUTTONS_ROW", "light/text", "button", NOTHING],
    [blue, "TAB_BUTTONS_ROW", "blue/text", "button", "dark/flat"],
    [blue, "COMPONENT_TYPE_006", "light/small", "login_button", NOTHING],
    [blue, "COMPONENT_TYPE_006", "dark/small", "login_button", "null/null"],
    [blue, "FILTERS", "dark/inline", "list_button", NOTHING],
    [blue, "FILTERS", "blue/inline", "list_button", "null/null"],
    [blue, "FILTERS", "blue_white/multi_page", "list_button", "light/text"],
    [blue, "CHECKBOX", "blue/checkbox", "icon", "light/default"],
    [blue, "TABLE", "blue_white/transparent", "filters", "blue_white/table_filters"],
    [blue, "root", "dark/default", "WIDGET_FORM_CONTAINER", NOTHING],
    [blue, "root", "dark/default", "POKER_WIDGETS", "dark/default"],
    [blue, "WIDGET_REFERRAL_INVITED_PLAYERS_CONTAINER", "blue/default", "table", NOTHING],
    [blue, "cashier", "dark/default", "payment_select", NOTHING],
  ];
  for (const [table, type, look, child, expected] of cases) {
    expect(find(table, type, look, child), `${table === black ? "black" : "blue"} ${type} ${look} ${child}`).toBe(
      expected,
    );
  }
  // `find` shows just colour and variant, so the further properties of a look need this comparison
  // of the whole object.
  expect(blue.TIMER_CONTAINER?.styles?.v_digital_radial_c_red_ring).toEqual({
    timer: {
      color: "red",
      variant: "default",
      radialTimerLineWidth: 0.5,
      radialTimerStartAngle: -Math.PI / 2,
      radialTimerFillColor: "#db2A37",
      radialTimerEmptyColor: "#fff",
    },
  });
});

test("phones and tablets differ in a few children", () => {
  const compare = (phone: ThemeTable, tablet: ThemeTable) => {
    const other = new Map(listStyles(tablet));
    // A place that the tablet lacks gives undefined and so counts as different. The comparison is
    // of JSON text, which makes the order of properties matter.
    const different = listStyles(phone).filter(
      ([place, style]) => JSON.stringify(style) !== JSON.stringify(other.get(place)),
    );
    // The filter walks through the phone's places and cannot see one that only the tablet has; the
    // equal count covers that side.
    expect(other.size).toBe(listStyles(phone).length);
    return different.map(([place]) => place);
  };
  expect(compare(black, blackTablet)).toHaveLength(49);
  // The replacement drops the style key, the second word of a place: `FORM_COMPONENT
  // v_default_c_dark search_inputs` becomes `FORM_COMPONENT search_inputs`. The set then folds the
  // colours of one child into one line.
  expect(new Set(compare(blue, blueTablet).map((place) => place.replace(/ \S+/, "")))).toEqual(
    new Set([
      "FORM_COMPONENT search_inputs",
      "POKER_WIDGET_CASHIER_HISTORY_CONTAINER cancel",
      "WIDGET_CASINO_GAME_LIST_CONTAINER back",
    ]),
  );
});

/** Children whose type does not depend on their owner. */
const CHILD_TYPES: Readonly<Record<string, string>> = {
  buttons: "SIMPLE_BUTTON",
  checkboxes: "CHECKBOX",
  filters: "FILTERS",
  form_component: "FORM_COMPONENT",
  form_fields: "FORM_FIELD",
  history_table: "TABLE",
  icon: "ICON",
  icons: "ICON",
  inputs: "INPUT",
  money_table: "TABLE",
  paginator: "PAGINATOR",
  progress: "TIMER_CONTAINER",
  select_boxes: "SELECT",
  selects: "SELECT",
  split_inputs: "SPLIT_INPUTS",
  tabs: "TAB_BUTTONS_ROW",
  timer: "TIMER",
};

test.for([
  ["black", black],
  ["black on tablets", blackTablet],
  ["blue", blue],
] as const)("%s: who is given a look has styles for it, and what repeats a style is equal to it", ([, table]) => {
  const missing = listStyles(table).filter(([place, { color, variant }]) => {
    // A place is type, style key and child with spaces between them, so none of the three may
    // contain a space.
    const child = place.split(" ")[2]!;
    const type = CHILD_TYPES[child] ?? child;
    // Looks with a null colour or variant are passed over, as are children whose type has no entry
    // in the table. For `tabs` in `blue/flat`, TAB_BUTTONS_ROW must have `v_flat_c_blue`.
    return color && variant && table[type] && !table[type].styles?.[`v_${variant}_c_${color}`];
  });
  // The buttons of small tabs are small without being told.
  expect(missing.filter(([, { variant }]) => variant !== "small")).toEqual([]);

  for (const [type, { styles = {}, extS }] of Object.entries(table) as Array<[string, TypeStyles]>) {
    for (const [key, repeated] of Object.entries(extS)) {
      // A container may have a blue style and no dark one, as the deposit methods of the blue
      // table do, although `extS` still names the dark key. The fallback then compares the style
      // with itself; where both exist they must be equal.
      expect(styles[repeated] ?? styles[key], `${type} ${key}`).toEqual(styles[key]);
    }
  }
});

test("a style key taken apart", () => {
  // Variants and colours may contain underscores themselves, so the first two keys check where the
  // cut falls. The other three lack a part or both, and a missing part has to come back as null.
  const parts = ["v_default_c_dark_outline", "v_small_flat_c_blue", "v_default", "c_", ""].map((key) => [
    entry.findVariant(key),
    entry.findColor(key),
  ]);
  expect(parts).toEqual([
    ["default", "dark_outline"],
    ["small_flat", "blue"],
    ["default", null],
    [null, null],
    [null, null],
  ]);
});

/*
 * Draws nested elements in a browser, under the sheets of the black, blue and blue_white themes,
 * and compares computed styles with the expected ones. The sheets come into the page once; a test
 * then picks the theme that counts, has `draw` build its elements in the shared page, and looks at
 * the innermost. Drawing must come before hovering, and both before styles are read. The last test
 * draws nothing: it compares which sheets the sources load.
 */
import { beforeAll, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage } from "../../tests/test-page";
import { addStyleSheets, addThemeSheets, showThemeSheets } from "../runtime/components/style-sheets";
import blue from "./blue/components.scss?inline";
import blueWhite from "./blue-white/components.scss?inline";

/**
 * One picture and what is expected of it. Left out, `theme` means black, `design` means tablet,
 * and the mouse touches nothing.
 */
interface Case {
  /** Classes of elements within each other. The last one is looked at. */
  elements: string[];
  /**
   * Computed styles by property name, written as the browser gives them back: colours as rgb(),
   * lengths in px. Properties not listed are not compared.
   */
  looks: Readonly<Record<string, string>>;
  theme?: "black" | "blue" | "blue_white";
  design?: "phone" | "tablet";
  isHovered?: boolean;
}

const page = createTestPage("poker-root");

beforeAll(() => {
  addStyleSheets(
    "base",
    import.meta.glob("../ui/controls/**/*.scss", { query: "?inline", import: "default", eager: true }),
  );
  addThemeSheets("black", import.meta.glob("./black/*.scss", { query: "?inline", import: "default", eager: true }));
  addThemeSheets("blue", { blue });
  addThemeSheets("blue_white", { blueWhite });
});

function draw({ elements, design = "tablet" }: Case): Element {
  page.innerHTML = "";
  // Each step puts a new element into the one before and hands it on, so the innermost comes out.
  // Elements a and b give page, root, a, b, and b is returned. The root carries the class of the
  // design, on which sizes depend.
  const drawn = [`base root-content poker-widget-design-${design}`, ...elements].reduce<Element>(
    (parent, className) => {
      const element = document.createElement("div");
      element.className = className;
      parent.append(element);
      return element;
    },
    page,
  );
  drawn.textContent = "Text";
  return drawn;
}

/**
 * Splits a look at its slash into colour and variant: "secondary_blue/flat" for SimpleButton gives
 * SimpleButton, SimpleButton_v_flat and SimpleButton_c_secondary_blue. A look of "/" leaves both
 * names blank, for a button to which the theme's table gives neither.
 */
function block(name: string, look: string, states = ""): string {
  const [color, variant] = look.split("/");
  return `${name} ${name}_v_${variant} ${name}_c_${color} ${states}`;
}

const button = (look: string, states?: string) => block("SimpleButton", look, states);
const tab = (look: string, states?: string) => block("TabButton", look, states);
/**
 * Three elements, outermost first. The states go to the row itself, which is the one looked at.
 * The result can serve as `elements` or be spread after further ancestors.
 */
const row = (look: string, states = "") => [
  block("Table", look),
  "Table__body_row_wrapper",
  `Table__body_row Table__body_row_table ${states}`,
];

const HALO = "rgba(255, 255, 255, 0.5) 0px 0px 0px 0.96px";
const RED = "rgb(190, 46, 46)";
const NOTHING = "rgba(0, 0, 0, 0)";

/**
 * The keys become the names of the tests, and many carry on the sentence of the one before, such
 * as "on a phone it has lines all around". Keep such neighbours together when adding a case.
 */
const cases: Readonly<Record<string, Case>> = {
  "a selected button keeps its colour under the mouse": {
    elements: [button("secondary_blue/flat", "SimpleButton_selected")],
    isHovered: true,
    looks: { backgroundColor: RED },
  },
  "unless it is of a kind that is not selected": {
    elements: [button("primary_blue/flat", "SimpleButton_selected")],
    isHovered: true,
    looks: { backgroundColor: "rgb(99, 99, 99)" },
  },
  "a disabled button neither lights up nor has a halo": {
    elements: [button("primary_blue/flat", "SimpleButton_disabled focused")],
    isHovered: true,
    looks: { backgroundColor: "rgb(60, 60, 60)", boxShadow: "none", opacity: "0.5" },
  },
  "a button with the keyboard has a halo": {
    elements: [button("light/rounded", "focused")],
    looks: { boxShadow: HALO, color: "rgb(0, 0, 0)" },
  },
  "but not a small one that is selected": {
    elements: [button("blue/small", "SimpleButton_selected focused")],
    looks: { boxShadow: "none" },
  },
  "bands take its place on the black theme's own buttons": {
    elements: [button("dark/default", "focused")],
    looks: { boxShadow: "rgb(0, 0, 0) 0px -4.8px 0px 0px inset, rgb(95, 95, 95) 0px 1.6px 0px 0px inset" },
  },
  "a glossy button of another colour has only the size": {
    elements: [button("primary_blue/gradient")],
    looks: { width: "114px", height: "30px", backgroundImage: "none", backgroundColor: NOTHING },
  },
  "a button that the theme's table leaves alone can be seen": {
    theme: "blue",
    elements: [button("/")],
    looks: { backgroundColor: "rgb(100, 100, 200)", color: "rgb(255, 255, 255)" },
  },
  "a glossy tab with a text is wide": {
    elements: [tab("dark/gradient", "TabButton_use_text_use_icon")],
    looks: { width: "128px" },
  },
  "one with an icon alone is not": {
    elements: [tab("dark/gradient_phone", "TabButton_use_icon")],
    looks: { width: "48px" },
  },
  "a single tab is round on both sides, without lines": {
    elements: [tab("dark/gradient")],
    looks: { borderWidth: "0px", borderRadius: "2px" },
  },
  "on a phone it has lines all around": {
    elements: [tab("dark/gradient_phone")],
    looks: { borderWidth: "1px", borderRadius: "2px" },
  },
  "a tab at the bottom of the page does not light up": {
    elements: [tab("blue/bottom_nav")],
    isHovered: true,
    looks: { backgroundColor: "rgb(18, 18, 26)", color: "rgb(73, 73, 158)" },
  },
  "the black theme has low fields": { elements: [block("Input", "light/default")], looks: { height: "22px" } },
  "and selects of the same height": { elements: [block("Select", "dark/default")], looks: { height: "22px" } },
  "on a phone both are taller: the field": {
    design: "phone",
    elements: [block("Input", "light/default")],
    looks: { height: "32px" },
  },
  "and the select, of whatever colour": {
    design: "phone",
    elements: [block("Select", "blue_light/default")],
    looks: { height: "32px" },
  },
  "on a tablet that colour has a size of its own": {
    elements: [block("Select", "blue_light/default")],
    looks: { height: "40px", borderRadius: "4px" },
  },
  "and everywhere the rows of its list": {
    design: "phone",
    elements: [block("Select__popup", "blue_light/default"), "Select__popup_item"],
    looks: { height: "40px" },
  },
  "dark fields look alike in every theme": {
    theme: "blue",
    elements: [block("Input", "dark/rounded")],
    looks: { backgroundColor: "rgb(53, 45, 69)", borderColor: "rgb(142, 132, 173)" },
  },
  "the field of a search fills its select": {
    elements: [block("Select", "blue/default"), "Select__content", block("Input", "blue/rounded", "Select__input")],
    looks: { height: "22px" },
  },
  "what cannot be chosen does not light up": {
    elements: [block("Select__popup", "light/default"), "Select__popup_item disabled"],
    isHovered: true,
    looks: { backgroundColor: NOTHING },
  },
  "an open select is a shade lighter": {
    elements: [block("Select", "blue/default", "isOpened"), "Select__button"],
    looks: { backgroundColor: "rgb(59, 59, 69)" },
  },
  "a switch that is on": {
    elements: [block("Checkbox", "blue/switch", "Checkbox_checked")],
    looks: { backgroundColor: RED },
  },
  "a blue table has high rows": { elements: row("blue/default"), looks: { height: "40px" } },
  "a black one has low rows": { elements: row("black/default"), looks: { height: "21px" } },
  "which are higher on a phone": { elements: row("black/default_phone"), looks: { height: "26px" } },
  "a selected row does not light up": {
    elements: row("blue/default", "selected"),
    isHovered: true,
    looks: { backgroundColor: "rgb(73, 73, 158)" },
  },
  "the blue theme's tables are striped, and can be read whatever their colour": {
    theme: "blue",
    elements: ["zorvek", ...row("blue_white/default")],
    looks: { backgroundColor: "rgb(0, 0, 0)", color: "rgb(255, 255, 255)" },
  },
  "but not under the mouse": {
    theme: "blue",
    elements: ["zorvek", ...row("blue/default")],
    isHovered: true,
    looks: { backgroundColor: "rgb(61, 61, 61)" },
  },
};

test.each(Object.entries(cases))("%s", async (_, example) => {
  showThemeSheets(example.theme ?? "black");
  const element = draw(example);
  // The mouse stays where the last test has left it.
  page.style.pointerEvents = example.isHovered ? "" : "none";
  if (example.isHovered) {
    await userEvent.hover(element);
  }
  expect(getComputedStyle(element)).toMatchObject(example.looks);
});

// One item with the class for lines holds three names, and must be exactly as high as three plain
// items: if a plain one takes 20px, it must take 60px.
test.each(["black", "blue"] as const)("%s: rows out of sight take as much room as those in sight", (theme) => {
  showThemeSheets(theme);
  const popup = draw({ elements: [block("Select__popup", "dark/default")], looks: {} });
  // Replaces the text that `draw` has put in. Each \n is a real line break in this template
  // string, so the three names stand on three lines.
  popup.innerHTML = `
    <div class="Select__popup_item"></div>
    <div class="Select__popup_item Select__popup_item_lines">
      <span class="Select__popup_item_text">Malta\nMexico\nMonaco</span>
    </div>`;
  const [one, three] = [...popup.children].map((element) => element.getBoundingClientRect().height);
  expect(three).toBe(3 * one!);
});

test("what comes in pieces in the black theme comes with all others, too", () => {
  const files = import.meta.glob<string>(["./black/*.scss", "./sheets/_{components,widgets}.scss"], {
    query: "?raw",
    import: "default",
    eager: true,
  });
  // Collects the first group of every match in the files of one folder. A set drops repeats, and
  // two sets compare equal whatever their order. The expressions need their g flag, as `matchAll`
  // throws without it.
  const getSheets = (folder: string, use: RegExp) => {
    const texts = Object.entries(files).filter(([path]) => path.startsWith(folder));
    return new Set(texts.flatMap(([, text]) => [...text.matchAll(use)].map(([, name]) => name)));
  };
  // Names that begin with icons or states are passed over: a line that loads "../sheets/buttons"
  // counts as "buttons", one that loads "../sheets/icons" does not count.
  const inPieces = getSheets("./black/", /@use "\.\.\/sheets\/(?!icons|states)([\w-]+)"/g);
  // Here the names have no folder before them, since these files lie beside the sheets they load.
  // A sheet missing on either side fails the test.
  expect(getSheets("./sheets/", /@use "([\w-]+)"/g)).toEqual(inPieces);
});

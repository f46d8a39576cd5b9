import { beforeAll, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage } from "../../tests/test-page";
import { addStyleSheets, addThemeSheets, showThemeSheets } from "../runtime/components/style-sheets";
import black from "./black/components.scss?inline";
import blue from "./blue/components.scss?inline";
import blueWhite from "./blue-white/components.scss?inline";

interface Case {
  /** Classes of elements within each other. The last one is looked at. */
  elements: string[];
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
  for (const [theme, components] of Object.entries({ black, blue, blue_white: blueWhite })) {
    addThemeSheets(theme, { components });
  }
});

function draw({ elements, design = "tablet" }: Case): Element {
  page.innerHTML = "";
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

function block(name: string, look: string, states = ""): string {
  const [color, variant] = look.split("/");
  return `${name} ${name}_v_${variant} ${name}_c_${color} ${states}`;
}

const button = (look: string, states?: string) => block("SimpleButton", look, states);
const tab = (look: string, states?: string) => block("TabButton", look, states);

const HALO = "rgba(255, 255, 255, 0.5) 0px 0px 0px 0.96px";
const RED = "rgb(190, 46, 46)";
const NOTHING = "rgba(0, 0, 0, 0)";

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
    elements: [button("success_blue/gradient")],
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

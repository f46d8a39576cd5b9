/*
 * Checks how parts of widgets look in the black theme. The sheets are added and shown once, while
 * the module loads, because no test here changes the theme. `look` then draws a path of nested
 * elements and returns the computed style of the deepest, from which a test takes a single
 * property.
 */
import { expect, test } from "vitest";
import { createTestPage } from "../../tests/test-page";
import { addThemeSheets, showThemeSheets } from "../runtime/components/style-sheets";

const page = createTestPage("poker-root");
addThemeSheets("black", import.meta.glob("./black/*.scss", { query: "?inline", import: "default", eager: true }));
showThemeSheets("black");

const block = (name: string) => `${name} ${name}_v_default ${name}_c_blue`;
const CARD = "WidgetPromoListItemContainer";
const PROVIDER = "WidgetCasinoProvidersListItemContainer";
const ERROR = "WidgetErrorPopupContainer WidgetErrorPopupContainer_c_black";
const PANEL = "PokerWidgetsPopupComponent__content";

/** The look of the last of elements that stand one inside the other, each given by its classes. */
function look(path: readonly string[], style = ""): CSSStyleDeclaration {
  // The tags are left open on purpose: the parser puts each next div inside the one before and
  // closes them all at the end. The style goes on every element of the path, not just the last.
  page.innerHTML = path.map((classes) => `<div class="${classes}" style="${style}">`).join("");
  // Elements are found in document order, so the last is the deepest. The style is live: read what
  // you need before the next call empties the page.
  return getComputedStyle([...page.querySelectorAll("div")].at(-1) as Element);
}

test.each<[what: string, path: string[], property: string, value: string]>([
  [
    "a running promotion",
    ["base", block(CARD), `${CARD}__header promo_running`],
    "background",
    "rgba(125, 214, 84, 0.25)",
  ],
  ["a cancelled one", ["base", block(CARD), `${CARD}__header promo_cancelled`], "background", "rgba(0, 0, 0, 0.15)"],
  [
    "a state without a colour",
    ["base", block(CARD), `${CARD}__header promo_blocked`],
    "background",
    "rgba(0, 0, 0, 0)",
  ],
  ["a name on the back of a card", ["base", block(CARD), "back", `${CARD}__name__text`], "color", "rgb(0, 0, 0)"],
  ["a name elsewhere", ["base", block(CARD), "front", `${CARD}__name__text`], "color", "rgb(255, 255, 255)"],
  ["a provider", ["base", block(PROVIDER)], "background", "rgb(57, 57, 71)"],
  ["a provider of a widget that stays", ["base permanent_widget", block(PROVIDER)], "background", "rgb(60, 60, 60)"],
  [
    "a glossy button that says yes",
    ["base root-content", "SimpleButton SimpleButton_c_success_blue SimpleButton_v_gradient"],
    "background-image",
    "rgb(233, 58, 64)",
  ],
  ["an error on a desktop", ["base poker-widget-design-desktop", ERROR, PANEL], "font-size", "12.8px"],
  ["an error on a tablet", ["base poker-widget-design-tablet", ERROR, PANEL], "font-size", "11.2px"],
  ["an error on a phone", ["base poker-widget-design-phone", ERROR, PANEL], "font-size", "25.6px"],
])("%s", (_, path, property, value) => {
  // Part of the value is enough, since a shorthand such as `background` also reports position,
  // repeat and the like, and a gradient holds several colours.
  expect(look(path).getPropertyValue(property)).toContain(value);
});

test("a promotion's own picture covers the one that stands in for it", () => {
  const path = ["base", block(CARD), `${CARD}__image`, "image"];
  const standIn = look(path).backgroundImage;
  expect(standIn).toContain("svg");
  expect(look(path, "background-image: url(own.png)").backgroundImage).not.toContain("svg");
});

/*
 * Adds sheets out of order to the shared `document.head`, reads them back in document order and
 * removes them, since leftovers would turn up in the other test's query.
 */
import { expect, test } from "vitest";
import { addStyleSheets, addThemeSheets, showThemeSheets } from "./style-sheets";

test("sheets stand in the order of their layers, each once", () => {
  const own = document.head.appendChild(document.createElement("style"));
  addStyleSheets("themes", { dark: "a {}" });
  addStyleSheets("widgets", { cashier: "b {}", promo: "c {}" });
  addStyleSheets("core", { dark: "d {}" });
  addStyleSheets("widgets", { cashier: "other {}", chat: "e {}" });
  addStyleSheets("base", { root: "f {}" });
  const sheets = [...document.head.querySelectorAll("style[data-sheet]")];
  // Within widgets the names decide: cashier b, chat e, promo c. The second cashier is dropped, so
  // no "o" appears.
  expect(sheets.map((style) => style.textContent?.[0]).join("")).toBe("fdbeca");
  for (const style of [own, ...sheets]) {
    style.remove();
  }
});

test("a late sheet counts when its theme is the one that is shown", () => {
  addThemeSheets("dark", { components: "a {}" });
  addThemeSheets("light", { components: "b {}" });
  showThemeSheets("dark");
  // Takes over the media of dark's earlier sheet, the empty string, while light's icons get "not
  // all".
  addThemeSheets("dark", { icons: "c {}" });
  addThemeSheets("light", { icons: "d {}" });
  const sheets = [...document.head.querySelectorAll<HTMLStyleElement>('style[data-sheet^="themes/"]')];
  expect(sheets.map(({ media }) => media)).toEqual(["", "", "not all", "not all"]);
  for (const style of sheets) {
    style.remove();
  }
});

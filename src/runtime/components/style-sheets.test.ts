import { expect, test } from "vitest";
import { addStyleSheets } from "./style-sheets";

test("sheets stand in the order of their layers, each once", () => {
  const own = document.head.appendChild(document.createElement("style"));
  addStyleSheets("themes", { dark: "a {}" });
  addStyleSheets("widgets", { cashier: "b {}", promo: "c {}" });
  addStyleSheets("core", { dark: "d {}" });
  addStyleSheets("widgets", { cashier: "other {}", chat: "e {}" });
  addStyleSheets("base", { root: "f {}" });
  const sheets = [...document.head.querySelectorAll("style[data-sheet]")];
  expect(sheets.map((style) => style.textContent?.[0]).join("")).toBe("fdbeca");
  for (const style of [own, ...sheets]) {
    style.remove();
  }
});

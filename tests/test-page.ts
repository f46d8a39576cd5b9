import { render } from "preact";
import { afterEach, beforeEach } from "vitest";
import { Facade } from "../src/runtime/facade/facade";

/** An element that the tests of a file draw into. It is on the page during each test, and empty for the next one. */
export function createTestPage(className = ""): HTMLElement {
  const page = document.createElement("div");
  page.className = className;
  beforeEach(() => {
    document.body.append(page);
  });
  afterEach(() => {
    render(null, page);
    page.remove();
  });
  return page;
}

export function registerParams(params: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(params)) {
    Facade.instance().registerParam(name, value);
  }
}

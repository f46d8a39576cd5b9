import { type ComponentChildren, render } from "preact";
import { afterEach, beforeEach } from "vitest";
import { RootContext } from "../src/runtime/components/contexts";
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

/** A widget that keeps the keyboard inside: what stands in it can be reached with the tab key. */
export function FocusTrap({ children }: { children?: ComponentChildren }) {
  return (
    <RootContext.Provider value={{ locale: "", renderStamp: 0, activeFocusTrap: true }}>
      {children}
    </RootContext.Provider>
  );
}

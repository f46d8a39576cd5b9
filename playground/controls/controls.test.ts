/*
 * Launches the whole page once for each section and fails if a control is missing, if anything
 * reaches the console as an error or a warning, or if an alert is sent. The spies are in place
 * before the launch, so what happens while the page starts counts too.
 */
import { afterEach, expect, test, vi } from "vitest";
import { modules } from "../../src/modules";
import { BaseComponent } from "../../src/runtime/components/base-component";
import { launchPage } from "../../tests/launch-page";
import { galleryModules } from "./gallery-modules";
import { sections } from "./sections";

/** Drawn by nobody unless an operator's build has one. */
const OPTIONAL = ["TimeInput"];

afterEach(() => {
  vi.restoreAllMocks();
});

test.for(Object.keys(sections))(
  "%s: a set of controls brings all that it draws, and draws without complaint",
  async (section) => {
    const missing = new Set<string>();
    // Taken before the spy replaces it; otherwise the mock would call itself without end.
    const { getComponent } = BaseComponent.prototype;
    vi.spyOn(BaseComponent.prototype, "getComponent").mockImplementation(function (this: BaseComponent, name) {
      const component = getComponent.call(this, name);
      // Getting the bare base class back is what counts as a missing component here.
      if (component === BaseComponent && !OPTIONAL.includes(name)) {
        missing.add(name);
      }
      return component;
    });
    const complaints = [vi.spyOn(console, "error"), vi.spyOn(console, "warn")];

    const { root, sent } = await launchPage(`widgetType=template&section=${section}`, galleryModules(modules));
    await vi.waitFor(() => expect(root.querySelector(".example")).toBeTruthy());
    // Complaints that come shortly after the first drawing still get caught.
    await new Promise((resolve) => setTimeout(resolve, 100));

    expect([...missing]).toEqual([]);
    expect(complaints.flatMap(({ mock }) => mock.calls)).toEqual([]);
    expect(sent.filter((command) => command.startsWith("poker://alert"))).toEqual([]);
  },
);

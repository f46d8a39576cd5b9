/*
 * Draws a small widget entry through the full root frame and checks which of list, spinner and
 * error screen ends up inside it. Each case sets the three switches, renders into the shared page,
 * then compares the root's classes and width, and the nested elements written as one line of text.
 */
import { type ComponentChildren, render } from "preact";
import { expect, test } from "vitest";
import { createTestPage, registerParams } from "../../../tests/test-page";
import { WidgetBaseRootContainerFull } from "./root-containers";

const page = createTestPage();

const Frame = ({ className, width, children }: { className: string; width: number; children: ComponentChildren }) => (
  <main class={className} data-width={width}>
    {children}
  </main>
);

test.each<[string, { spinner?: boolean; inner?: boolean; error?: boolean }, string]>([
  ["content", {}, "content > body > list"],
  ["content that waits for more", { inner: true }, "content > body > list + spinner > poker-widget-spinner"],
  ["nothing yet", { spinner: true }, "content > poker-widget-spinner"],
  ["what cannot be loaded", { spinner: true, error: true }, "content > retry"],
])("the frame of an entry holds %s", (_case, { spinner = false, inner = false, error = false }, expected) => {
  // The width is registered for "banner", yet the entry "banner--7" is expected to get it.
  registerParams({
    "PokerWidgets--PokerWidgetPageContainer": Frame,
    "PokerWidgets--PokerWidgetScreenErrorContainer": () => <div class="retry" />,
    "PokerWidgets--banner--baseWidth": 564,
  });
  // A new class in each case keeps Preact from updating an instance of the former one.
  class Banner extends WidgetBaseRootContainerFull {
    override allowSpinner = () => spinner;
    override allowSpinnerInContent = () => inner;
    override allowScreenError = () => error;
    override getContentBody = () => <div class="list" />;
  }
  render(<Banner scopeName="PokerWidgets--banner--7" baseClassName="Banner" />, page);
  const root = page.firstElementChild as HTMLElement;
  // The class follows allowSpinner alone, so it stays even where the error screen replaces the
  // spinner.
  expect([root.className, root.dataset.width]).toEqual([
    `Banner Banner_v_default Banner_c_dark${spinner ? " spinner-showed" : ""}`,
    "564",
  ]);
  const describe = (element: Element): string => {
    // "Banner__body WidgetBaseRootContainerFull__body" becomes "body"; other class names stay
    // whole.
    const name = element.className.replace(/^Banner__(\w+) WidgetBaseRootContainerFull__\w+$/, "$1");
    const inside = [...element.children].map(describe).join(" + ");
    return inside ? `${name} > ${inside}` : name;
  };
  expect([...root.children].map(describe)).toEqual([expected]);
});

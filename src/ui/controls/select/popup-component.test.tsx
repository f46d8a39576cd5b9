/*
 * Measures PopupComponent in a real layout: the boxes come from getBoundingClientRect, so the
 * style sheet has to be on the page. The target sits in one fixed area that scrolls, and the popup
 * is drawn into another that does not. The common context sets the room to 300 by 400 pixels,
 * whatever the browser's own size.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PopupComponent, type PopupComponentProps } from "./popup-component";
import styles from "./select.scss?inline";

const page = document.createElement("div");
page.className = "poker-root";
// The target's top is at 200 and its bottom at 220, and the large margin gives the area something
// to scroll. The layer starts at 0, 0, so a place in it equals a place in the window.
page.innerHTML = `
  <div style="position: fixed; inset: 0; overflow: auto"><p style="height: 20px; margin: 200px 0 2000px">Target</p></div>
  <div style="position: fixed; inset: 0"></div>`;
const [area, layer] = page.children as unknown as [HTMLElement, HTMLElement];
const target = area.firstElementChild;

beforeEach(() => {
  document.body.append(page);
  addStyleSheets("base", { select: styles });
});

afterEach(() => {
  // Unmounts the popup, which also takes its scroll listener off the document.
  render(null, layer);
  page.remove();
});

function show(props: PopupComponentProps, height = 50): DOMRect {
  render(
    <PopupComponent target={target} commonContext={{ width: 300, height: 400 }} {...props}>
      <div style={{ width: "100px", height: `${height}px`, flex: "none" }} />
    </PopupComponent>,
    layer,
  );
  return getBox(".popup-component");
}

const getBox = (selector: string) => layer.querySelector(selector)?.getBoundingClientRect() as DOMRect;

test("a popup stays at its target, which may move, and as high as its content and the room allow", async () => {
  expect(show({ place: "bottom", allowFitInWindow: false })).toMatchObject({ top: 220, height: 50 });
  // Below the target 400 - 220 = 180 pixels are left for the 1000 of the content; above it there
  // are 200, from the window's top.
  expect(show({ place: "bottom", allowFitInWindow: false }, 1000)).toMatchObject({ top: 220, height: 180 });
  expect(show({ place: "top", allowFitInWindow: false }, 1000)).toMatchObject({ top: 0, height: 200 });
  expect(show({ place: "top", allowFitInWindow: false }, 30)).toMatchObject({ top: 170, height: 30 });
  area.scrollTop = 100;
  // Scrolled by 100, the target's top is at 100, so a popup 30 high stands at 70. The scroll event
  // comes later than the assignment, hence the wait.
  await vi.waitFor(() => expect(getBox(".popup-component")).toMatchObject({ top: 70, height: 30 }));
  area.scrollTop = 0;
});

test("an arrow points at the target, and the owner hears before each placement", () => {
  const onBeforeUpdate = vi.fn();
  const props: PopupComponentProps = { showArrow: true, arrowClassName: "own", onBeforeUpdate };
  show({ ...props, place: "bottom" });
  expect(layer.querySelector(".popup-arrow")?.className).toBe("popup-arrow own up");
  const { left, right, bottom } = getBox(".popup-arrow");
  // The paragraph spans the area, so its middle is the window's. The arrow ends where the popup
  // begins, at 220.
  expect([(left + right) / 2, bottom]).toEqual([innerWidth / 2, 220]);
  show({ ...props, place: "left" });
  // Only popups above or below their target get a direction for the arrow.
  expect(layer.querySelector(".popup-arrow")?.className).toBe("popup-arrow own");
  // Once for the mount and once for the update.
  expect(onBeforeUpdate).toHaveBeenCalledTimes(2);
});

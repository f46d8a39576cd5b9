/*
 * Renders the tooltip into a page and reads back the left and top that it writes into its own
 * style. The first test goes through sides, anchors, parents and window limits; the second keeps
 * one tooltip mounted and moves its target to see when the place is worked out anew.
 */
import { render } from "preact";
import { expect, test, vi } from "vitest";
import { createTestPage } from "../../../tests/test-page";
import { TooltipComponent, type TooltipComponentProps } from "./tooltip-component";

const page = createTestPage();

function block(left: number, top: number, width = 0, height = 0): HTMLElement {
  const element = document.createElement("div");
  element.style.cssText = `position: fixed; left: ${left}px; top: ${top}px; width: ${width}px; height: ${height}px`;
  page.append(element);
  return element;
}

test("a tooltip stands beside its target and inside the window", () => {
  page.innerHTML = "<style>.tooltip-component { position: absolute; width: 80px; height: 30px }</style>";
  const target = block(100, 200, 50, 20);
  // Worked out from a target of 50 by 20 at 100, 200 and a tooltip of 80 by 30: for "top", left is
  // 100 + 25 - 40 = 85 and top is 200 - 30 = 170. The target at 390, 290 would give 355, 300,
  // which the window cuts to 320, 270.
  const cases: Array<[props: TooltipComponentProps, left: number, top: number, parent?: HTMLElement]> = [
    [{ place: "top" }, 85, 170],
    [{ place: "bottom" }, 85, 220],
    [{ place: "left" }, 20, 195],
    [{ place: "right" }, 150, 195],
    [{ place: "center" }, 85, 195],
    [{ place: "top", anchor: 0, targetAnchor: 1 }, 150, 170],
    [{ place: "top" }, 75, 160, block(10, 10)],
    [{ place: "bottom", target: block(390, 290, 10, 10) }, 320, 270],
    [{ place: "left", target: block(5, 5, 10, 10) }, 0, 0],
    [{ place: "top", commonContext: { width: 60, height: 20 } }, 0, 0],
    [{ place: "top", target: block(2000, 200, 10, 10), commonContext: {} }, 1965, 170],
  ];
  for (const [props, left, top, parent = block(0, 0)] of cases) {
    // The row's props come last, so that a target or window of its own replaces the common one.
    render(<TooltipComponent target={target} commonContext={{ width: 400, height: 300 }} {...props} />, parent);
    const { style } = parent.firstElementChild as HTMLElement;
    expect([style.left, style.top], JSON.stringify(props)).toEqual([`${left}px`, `${top}px`]);
    render(null, parent);
  }
});

test("a tooltip follows its target when asked, and stays where it is without one", async () => {
  const target = block(100, 200, 50, 20);
  const parent = block(0, 0);
  let tooltip: TooltipComponent | null = null;
  const draw = (props: TooltipComponentProps) =>
    render(
      <TooltipComponent
        place="right"
        tooltipRef={(component) => {
          tooltip = component;
        }}
        {...props}
      />,
      parent,
    );
  draw({ target });
  const { style } = parent.firstElementChild as HTMLElement;
  expect(style.left).toBe("150px");
  target.style.left = "200px";
  (tooltip as TooltipComponent | null)?.updateComponent();
  expect(style.left).toBe("250px");
  target.style.left = "300px";
  draw({ target });
  // After a redraw the tooltip moves in a timeout, so the new place cannot be read at once.
  await vi.waitFor(() => expect(style.left).toBe("350px"));
  draw({ target: null });
  // Asked directly, because the redraw's own timeout would only run after the check below.
  (tooltip as TooltipComponent | null)?.updateComponent();
  expect(style.left).toBe("350px");
  render(null, parent);
  expect(tooltip).toBe(null);
});

/*
 * Scrolls a panel of 100px over three rows of 90px and reads from their titles what each monitor
 * told its content. Every `draw` renders into the same page, so the monitors keep their state
 * between steps.
 */
import { render } from "preact";
import { expect, test, vi } from "vitest";
import { createTestPage } from "../../../tests/test-page";
import { ViewableMonitor } from "./viewable-monitor";

const page = createTestPage();

test("only the rows that can be seen are drawn, and frozen ones stay as they are", async () => {
  const draw = (freeze = false, disabled = false) =>
    render(
      <div class="panel" style="height: 100px; overflow: auto">
        {[0, 1, 2].map((row) => (
          <ViewableMonitor key={row} rootSelector=".panel" payload={row} freeze={freeze} disabled={disabled}>
            {(visible, payload) => <div style="height: 90px" title={visible ? `row ${payload}` : ""} />}
          </ViewableMonitor>
        ))}
      </div>,
      page,
    );
  const rows = () => [...page.querySelectorAll<HTMLElement>("div.viewable-monitor > div")].map((row) => row.title);
  const scroll = async (top: number) => {
    (page.firstElementChild as Element).scrollTop = top;
    // Where nothing may change, `waitFor` would pass at once, so the observer gets time to report
    // first.
    await new Promise((resolve) => setTimeout(resolve, 100));
  };

  draw();
  expect(rows()).toEqual(["", "", ""]);
  await vi.waitFor(() => expect(rows()).toEqual(["row 0", "row 1", ""]));
  await scroll(170);
  // The panel now shows 170 to 270: the end of row 1 (90 to 180) and all of row 2.
  await vi.waitFor(() => expect(rows()).toEqual(["", "row 1", "row 2"]));
  draw(true);
  await scroll(0);
  expect(rows()).toEqual(["", "row 1", "row 2"]);
  draw();
  // Looks are still stored while frozen, so thawing shows the current rows without another scroll.
  await vi.waitFor(() => expect(rows()).toEqual(["row 0", "row 1", ""]));
  draw(false, true);
  await scroll(170);
  expect(rows()).toEqual(["row 0", "row 1", ""]);
  draw();
  await vi.waitFor(() => expect(rows()).toEqual(["", "row 1", "row 2"]));
});

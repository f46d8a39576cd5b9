/*
 * Draws a long text in boxes of different heights and reads the line limit that the component has
 * set on it, first with its own watching of the room and then without.
 */
import { render } from "preact";
import { expect, test, vi } from "vitest";
import { createTestPage } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { lineClamps } from ".";
import type { CalculateLineClampComponent } from "./calculate-line-clamp-component";

const page = createTestPage("poker-root");

test("a text shows the whole lines that have room", async () => {
  registerControls(lineClamps);
  const LineClamp = Facade.instance().getParam("CALCULATE_LINE_CLAMP_COMPONENT") as typeof CalculateLineClampComponent;
  const draw = (room: number, props: object = {}) =>
    render(
      <div style={{ position: "relative", width: "100px", height: `${room}px`, font: "16px/19.2px sans-serif" }}>
        <LineClamp {...props}>{"word ".repeat(20)}</LineClamp>
      </div>,
      page,
    );
  const lines = () => (page.querySelector("[class$=all_text]") as HTMLElement).style.webkitLineClamp;
  for (const [room, expected] of [
    [3.7 * 19.2, "3"],
    [3 * 19.2, "3"],
    [10, "1"],
    [500, ""],
  ] as const) {
    draw(room);
    // The component stays mounted from one height to the next and may hear of the new one only
    // from its observer, hence the waiting.
    await vi.waitFor(() => expect(lines(), `${room}`).toBe(expected));
  }
  // Whether to watch is decided at mounting, so the old component has to go first.
  render(null, page);
  draw(500, { useResizeUpdate: true });
  draw(10, { useResizeUpdate: true });
  // An observer would have reported within these frames, so a limit that is still empty means that
  // nobody watched.
  for (let frame = 0; frame < 3; frame++) {
    await new Promise(requestAnimationFrame);
  }
  expect(lines()).toBe("");
});

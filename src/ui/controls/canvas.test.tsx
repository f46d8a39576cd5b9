/*
 * Checks how large Canvas makes its drawing and when it draws. Each test mounts the component into
 * one shared page and moves a fake clock, so frames can be counted exactly. The first frame comes
 * during mounting, the others from timers.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createTestPage } from "../../../tests/test-page";
import { Canvas, type CanvasProps } from "./canvas";

const page = createTestPage();
const onDraw = vi.fn();

function draw(props: CanvasProps): HTMLCanvasElement {
  render(<Canvas onDraw={onDraw} {...props} />, page);
  return page.firstElementChild as HTMLCanvasElement;
}

beforeEach(() => {
  vi.useFakeTimers();
  // A fraction, so that rounding shows: 101 * 2.5 = 252.5 becomes 252, and 50 * 2.5 is 125.
  vi.stubGlobal("devicePixelRatio", 2.5);
  onDraw.mockClear();
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test("the drawing has the given size or that of the element", () => {
  const sized = { width: "101px", height: "50px" };
  const cases: Array<[props: CanvasProps, width: number, height: number]> = [
    [{ style: sized }, 252, 125],
    [{ style: sized, useDevicePixelRatio: false }, 101, 50],
    [{ style: sized, width: 20, height: 30 }, 20, 30],
    [{ style: sized, height: 30 }, 1, 30],
    [{ style: sized, width: 0, height: 0 }, 1, 1],
    [{ style: { display: "none" } }, 1, 1],
    // As large as its own drawing, it must not grow with every frame.
    [{}, 300, 150],
  ];
  for (const [props, width, height] of cases) {
    const canvas = draw(props);
    // Ten more frames at the default rate, enough for a size that creeps up to be noticed.
    vi.advanceTimersByTime(500);
    expect([canvas.width, canvas.height], JSON.stringify(props)).toEqual([width, height]);
    expect(onDraw).toHaveBeenLastCalledWith(canvas, { width, height });
    // The next case must mount a new canvas.
    render(null, page);
  }
});

test("frames come at their rate, and none while paused or after the end", () => {
  const frames = () => {
    onDraw.mockClear();
    vi.advanceTimersByTime(1000);
    return onDraw.mock.calls.length;
  };
  const canvas = draw({ width: 10 });
  expect(onDraw).toHaveBeenCalledTimes(1);
  expect(frames()).toBe(20);
  canvas.getContext("2d")?.fillRect(0, 0, 1, 1);
  frames();
  // Setting a canvas's size empties it even when the size is the same, so the pixel survives only
  // if resize skips equal sizes.
  expect(canvas.getContext("2d")?.getImageData(0, 0, 1, 1).data[3], "a frame empties nothing").toBe(255);
  draw({ width: 10, paused: true });
  expect(frames()).toBe(0);
  onDraw.mockClear();
  draw({ width: 10, fps: 10 });
  expect(onDraw).toHaveBeenCalledTimes(1);
  expect(frames()).toBe(10);
  // The owner removes the canvas from within a frame. The timer set after that frame finds no
  // canvas and sets no other.
  onDraw.mockImplementationOnce(() => render(null, page));
  expect(frames()).toBe(1);
  expect(vi.getTimerCount()).toBe(0);
});

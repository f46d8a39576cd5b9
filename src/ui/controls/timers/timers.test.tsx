/*
 * Checks the interval arithmetic, the bar, the ring, the countdown and the plain time text. Most
 * tests draw a registered control into the page, move a fake clock and read the result from the
 * DOM: widths, class names and text. The ring's parts are judged by pixels of a canvas instead.
 * The hooks register the controls before a test and unmount afterwards, and a timer that is still
 * pending then fails the test.
 */
import { type ComponentChildren, render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { RootContext } from "../../../runtime/components/contexts";
import { Facade } from "../../../runtime/facade/facade";
import type { Components } from "../../../runtime/names/components";
import { Canvas } from "../canvas";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { timers } from ".";
import { drawRing, type RingProps } from "./draw-ring";
import { getAnimations, getIntervals, type Intervals } from "./intervals";
import { NOTHING_LEFT } from "./timer";

/**
 * Milliseconds left at which a name begins to hold; it lasts until a smaller one is reached.
 */
const WARNINGS = { warning_1: 10_000, warning_2: 5000 };

const page = createTestPage("poker-root");

/** Draws a control and waits until what it has set in motion is drawn, too. */
async function show(child: ComponentChildren): Promise<void> {
  render(child, page);
  // Moves the clock by nothing, but runs the timers that are due and lets promises settle, on
  // which a deferred draw may depend.
  await vi.advanceTimersByTimeAsync(0);
}

/**
 * The cast is unchecked, so the control must have been registered by then.
 */
const control = <N extends keyof Components>(name: N) => Facade.instance().getParam(name) as Components[N];
const find = (selector: string) => page.querySelector<HTMLElement>(selector) as HTMLElement;
/**
 * Gives an empty string while no warning holds.
 */
const stage = (selector: string) => /warning_\d/.exec(find(selector).className)?.[0] ?? "";
/** How much of its bar the fill covers. */
const filled = () => find(".Timer__fill").getBoundingClientRect().width / find(".Timer__bar").clientWidth;

beforeEach(() => {
  // Comes before any drawing, so that controls take their time and timers from the fake clock.
  vi.useFakeTimers();
  const dataFormatter = { formatTime: (seconds: number) => `${seconds}s` };
  registerParams({ Panel, CANVAS: Canvas, dataFormatter });
  registerControls(timers);
});

afterEach(() => {
  // Unmounting is what stops a running control, so the count comes after it. Real timers return
  // last, because the count is about fake ones.
  render(null, page);
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});

test("the stretches of a time and their names", () => {
  // Points run from the time left through the thresholds below it to 0. The order of the keys does
  // not matter, an undefined threshold is skipped, the later of two equal ones wins, and a
  // negative time counts as 0.
  const cases: Array<[timeLeft: number, intervals: Intervals, points: string]> = [
    [20_000, WARNINGS, "20000 10000warning_1 5000warning_2 0warning_2"],
    [7000, WARNINGS, "7000warning_1 5000warning_2 0warning_2"],
    [10_000, { b: 5000, a: 10_000, none: undefined }, "10000a 5000b 0b"],
    [9000, { first: 5000, second: 5000 }, "9000 5000second 0second"],
    [-1, WARNINGS, "0warning_2 0warning_2"],
    [20, {}, "20 0"],
  ];
  // Joins a time and its name, so 5000 in `warning_2` reads `5000warning_2`; an unnamed stretch
  // adds nothing.
  const write = (points: ReturnType<typeof getIntervals>) => points.map(({ time, key }) => time + key).join(" ");
  for (const [timeLeft, intervals, points] of cases) {
    expect(write(getIntervals(timeLeft, false, intervals))).toBe(points);
  }
  // A paused time starts and ends at the same point, so there is nothing to run through.
  expect(write(getIntervals(7000, true, WARNINGS))).toBe("7000warning_1 7000warning_1");
  // 7000 of 10000 gives 0.7, the threshold of 5000 gives 0.5, and the way between them takes 7000
  // - 5000 = 2000 ms.
  expect(getAnimations(getIntervals(7000, false, WARNINGS), 10_000)).toEqual([
    { from: 0.7, to: 0.5, duration: 2000, key: "warning_1" },
    { from: 0.5, to: 0, duration: 5000, key: "warning_2" },
  ]);
});

test("a bar shrinks through its stretches and says once that the time is over", async () => {
  const Timer = control("TIMER");
  const onComplete = vi.fn();
  const props = { fullTime: 30_000, intervals: WARNINGS, onComplete };
  // 20000 of 30000 is two thirds, still above the first threshold.
  await show(<Timer {...props} timeLeft={20_000} />);
  expect([filled(), stage(".Timer")]).toEqual([expect.closeTo(2 / 3), ""]);
  // Exactly 10000 are left now: a threshold belongs to its own stretch.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(stage(".Timer")).toBe("warning_1");
  // One millisecond is left, so the end must not have been told yet.
  await vi.advanceTimersByTimeAsync(9999);
  expect([stage(".Timer"), onComplete.mock.calls.length]).toEqual(["warning_2", 0]);
  await vi.advanceTimersByTimeAsync(1);
  expect([filled(), onComplete.mock.calls.length]).toEqual([0, 1]);

  // Drawing with no time left does not make the timer ready to complete again; only a positive
  // `timeLeft` does, as in the next draw.
  await show(<Timer {...props} timeLeft={0} />);
  expect(onComplete).toHaveBeenCalledTimes(1);
  await show(<Timer {...props} timeLeft={1000} />);
  expect(stage(".Timer")).toBe("warning_2");
  await vi.advanceTimersByTimeAsync(1000);
  expect(onComplete).toHaveBeenCalledTimes(2);
});

test("a bar stands where the clock is after the page was in the background or changed its size", async () => {
  const Timer = control("TIMER");
  // The bar either scales or changes its width, and both ways have to end up at the same place.
  for (const barTransform of [true, false]) {
    const onComplete = vi.fn();
    page.style.fontSize = "20px";
    await show(<Timer fullTime={10_000} timeLeft={10_000} {...{ barTransform, onComplete }} intervals={WARNINGS} />);
    expect(filled()).toBeCloseTo(1, 1);
    // Nobody has run the timers meanwhile.
    vi.setSystemTime(Date.now() + 6000);
    // Setting the system time fires no timers, so this event is the cue to catch up. 4000 of 10000
    // are left: 0.4 of the bar, and below 5000.
    document.dispatchEvent(new Event("visibilitychange"));
    expect([filled(), stage(".Timer")]).toEqual([expect.closeTo(0.4, 1), "warning_2"]);
    page.style.fontSize = "40px";
    await vi.waitFor(() => expect(filled()).toBeCloseTo(0.4, 1));
    // 11000 ms have gone by in all, more than the full time, and the end is told at once.
    vi.setSystemTime(Date.now() + 5000);
    document.dispatchEvent(new Event("visibilitychange"));
    expect([filled(), onComplete.mock.calls.length]).toEqual([0, 1]);
    // Without this the next round would update the same timer instead of mounting a new one.
    render(null, page);
  }
  // The tests share one page, so the size must not leak into the next one.
  page.style.fontSize = "";
});

test("a paused timer is a gauge", async () => {
  const Timer = control("TIMER");
  const onComplete = vi.fn();
  // No unit is meant here: 30 of 100 is simply 0.3.
  await show(<Timer fullTime={100} timeLeft={30} paused onComplete={onComplete} />);
  expect(filled()).toBeCloseTo(0.3);
  expect(find(".Timer").className).toBe("Timer Timer_v_default Timer_c_dark");
  await show(<Timer fullTime={100} timeLeft={100} paused onComplete={onComplete} />);
  expect(find(".Timer").className).toContain("start_pause");
  // Ten times the full time, were these milliseconds, and still no end.
  await vi.advanceTimersByTimeAsync(1000);
  expect([filled(), onComplete.mock.calls.length]).toEqual([1, 0]);

  await show(<Timer fullTime={1000} timeLeft={1000} onComplete={onComplete} />);
  await vi.advanceTimersByTimeAsync(400);
  // Pausing in the middle must also stop the animation that is already under way, or the bar would
  // run on to 0.
  await show(<Timer fullTime={1000} timeLeft={600} paused onComplete={onComplete} />);
  await vi.advanceTimersByTimeAsync(1000);
  expect([filled(), onComplete.mock.calls.length]).toEqual([expect.closeTo(0.6), 0]);
  await show(<Timer fullTime={1000} timeLeft={600} onComplete={onComplete} />);
  await vi.advanceTimersByTimeAsync(600);
  expect([filled(), onComplete.mock.calls.length]).toEqual([0, 1]);
});

test("a ring completes once, whatever is drawn afterwards", async () => {
  const Timer = control("TIMER");
  const onComplete = vi.fn();
  const props = { variant: "radial", fullTime: 1000, radialTimerFillColor: "red", onComplete };
  // The ring tells the end while it is being drawn, so further draws in the next 500 ms must not
  // repeat it.
  await show(<Timer {...props} timeLeft={0} />);
  await vi.advanceTimersByTimeAsync(500);
  expect(onComplete).toHaveBeenCalledTimes(1);
  // A positive time makes the ring ready for a second end.
  await show(<Timer {...props} timeLeft={500} />);
  await vi.advanceTimersByTimeAsync(2000);
  expect(onComplete).toHaveBeenCalledTimes(2);
});

test("the parts of a ring", () => {
  const canvas = document.createElement("canvas");
  const picture = document.createElement("canvas");
  picture.width = picture.height = 10;
  const context = picture.getContext("2d") as CanvasRenderingContext2D;
  context.fillStyle = "#0000ff";
  context.fillRect(0, 0, 10, 10);

  /** What stands at the top right, bottom right, bottom left and top left. */
  const look = (ratio: number, ring: RingProps) => {
    // Setting the width wipes a canvas, so no pixel of the previous look remains.
    canvas.width = 40;
    const colors = { radialTimerFillColor: "#ff0000", radialTimerEmptyColor: "#00ff00" };
    // This angle is the top of the ring, from which the quarters are counted.
    const top = { radialTimerStartAngle: -Math.PI / 2, radialRounded: true, radialTimerLineWidth: 0.5 };
    drawRing(canvas, ratio, { ...top, ...colors, ...ring });
    const corners = [
      [27, 13],
      [27, 27],
      [13, 27],
      [13, 13],
    ] as const;
    // The colours are pure, so the first channel that is not 0 names them; a blank pixel gives a
    // dash.
    return corners
      .map(([x, y]) => canvas.getContext("2d")?.getImageData(x, y, 1, 1).data ?? [])
      .map(([red, green, blue]) => (red && "r") || (green && "g") || (blue && "b") || "-")
      .join("");
  };
  // Clockwise, the fill colour takes what the ratio leaves over: one quarter at 0.75, three at
  // 0.25. Anticlockwise, 0.25 gives it one quarter, at the top left.
  expect(look(0.75, {})).toBe("rggg");
  expect(look(0.25, {})).toBe("rrrg");
  expect(look(0.25, { anticlockwise: true })).toBe("gggr");
  expect(look(0.25, { radialTimerEmptyColor: "transparent" })).toBe("rrr-");
  expect(look(0.25, { radialTimerEmptyImage: picture })).toBe("rrrb");
  // An image without a source has nothing to draw, so the empty part falls back to its colour.
  expect(look(0.25, { radialTimerFillImage: picture, radialTimerEmptyImage: new Image() })).toBe("bbbg");
  // With nothing left, `useEmptyScale` decides whether the whole ring has the empty colour or the
  // fill colour.
  expect(look(NOTHING_LEFT, { anticlockwise: true })).toBe("gggg");
  expect(look(NOTHING_LEFT, { anticlockwise: true, useEmptyScale: true })).toBe("rrrr");
});

test("a countdown shows every second, its stage and the end", async () => {
  const TimerContainer = control("TIMER_CONTAINER");
  // The text tells the end in the first variant, the inner timer in the second; the owner must
  // hear it once in both.
  for (const variant of ["digital", "digital_radial"]) {
    const onComplete = vi.fn();
    const props = { variant, fullTime: 4000, intervals: { warning_1: 2000 }, onComplete };
    // A new locale only changes the context and must leave the clock alone, while a new
    // `className` counts as a new word from the owner.
    const draw = (locale: string, className = "") =>
      show(
        <RootContext.Provider value={{ locale, renderStamp: 0 }}>
          <TimerContainer {...props} timeLeft={4000} className={className} />
        </RootContext.Provider>,
      );
    await draw("");
    expect(page.querySelector(".TimerContainer__timer") !== null).toBe(variant === "digital_radial");
    const seen = [page.textContent + stage(".TimerContainer__countdown")];
    for (let second = 1; second <= 4; second++) {
      // Each tick comes a little late, and a new language does not turn the clock back.
      vi.setSystemTime(Date.now() + 3);
      // After two rounds 2006 ms are gone and 1994 are left: the text still says 2, and the stage
      // at 2000 has begun.
      await vi.advanceTimersByTimeAsync(1000);
      await draw(String(second));
      seen.push(page.textContent + stage(".TimerContainer__countdown"));
    }
    expect(seen).toEqual(["4", "3", "2warning_1", "1warning_1", "0warning_1"]);
    await vi.advanceTimersByTimeAsync(5000);
    expect(onComplete).toHaveBeenCalledTimes(1);

    // The owner says that as much is left again.
    await draw("", "again");
    await vi.advanceTimersByTimeAsync(1000);
    expect(page.textContent).toBe("3");
    render(null, page);
  }
  await show(<TimerContainer variant="radial" />);
  expect([page.querySelector("canvas") !== null, page.textContent]).toEqual([true, ""]);
});

test("a countdown shows at once what its owner says, paused or not", async () => {
  const TimerContainer = control("TIMER_CONTAINER");
  const cases: Array<[timeLeft: number, paused: boolean, later: string]> = [
    [9000, true, "9"],
    [4000, true, "4"],
    [30_000, false, "28"],
    [7000, true, "7"],
  ];
  for (const [timeLeft, paused, later] of cases) {
    // The same control is updated from row to row, so the rows also cover going from paused to
    // running and back.
    await show(<TimerContainer variant="digital" fullTime={30_000} {...{ timeLeft, paused }} />);
    // Read before any tick, so the text must come from the draw itself.
    expect(page.textContent).toBe(String(timeLeft / 1000));
    await vi.advanceTimersByTimeAsync(2000);
    expect(page.textContent).toBe(later);
  }
});

test("a text of the time left", async () => {
  const TimeComponent = control("TimeComponent");
  const heard: string[] = [];
  const events = {
    onTimerStart: () => heard.push("start"),
    onTimerInactive: () => heard.push("inactive"),
    onTimerComplete: () => heard.push("complete"),
  };
  const now = Date.now();
  // The time is already over at the first draw, which counts as inactive, not as complete.
  await show(<TimeComponent time={now - 1000} inactiveValue={7} {...events} />);
  expect([page.textContent, ...heard.splice(0)]).toEqual(["7s", "inactive"]);
  render(null, page);
  // Counting up towards a time still to come is inactive as well.
  await show(<TimeComponent time={now + 1000} countDown={false} {...events} />);
  expect([page.textContent, ...heard.splice(0)]).toEqual(["0s", "inactive"]);
  render(null, page);

  await show(<TimeComponent time={now + 2000} interval={0} inactiveFormatText={() => "over"} {...events} />);
  await vi.advanceTimersByTimeAsync(1000);
  expect([page.textContent, ...heard.splice(0)]).toEqual(["1s", "start"]);
  // Long after the end, it has been told only once.
  await vi.advanceTimersByTimeAsync(9000);
  expect([page.textContent, ...heard]).toEqual(["over", "complete"]);
});

test("a paused text stands still and then shows the real time", async () => {
  const TimeComponent = control("TimeComponent");
  const time = Date.now() + 10_000;
  await show(<TimeComponent time={time} />);
  await vi.advanceTimersByTimeAsync(1600);
  await show(<TimeComponent time={time} paused />);
  await vi.advanceTimersByTimeAsync(3000);
  expect(page.textContent).toBe("8.4s");
  // Going on does not redraw the text by itself; the next tick does. By then 1600 + 3000 + 1000 ms
  // are gone, which leaves 4.4 s: a pause does not put off the end.
  await show(<TimeComponent time={time} />);
  expect(page.textContent).toBe("8.4s");
  await vi.advanceTimersByTimeAsync(1000);
  expect(page.textContent).toBe("4.4s");
});

/*
 * Tests the carousel in a real browser page, with real scrolling, mouse and finger. The helpers
 * draw it with one-letter slides and compare what the component believes, the slide marked as on
 * stage, with what stands at a point of the screen. Tests about waiting freeze the timeouts and
 * count them: one means that the slides are running, none that they rest. The last test takes
 * Rounds alone, without a page.
 */
import { render } from "preact";
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { dragFinger, dragMouse } from "../../../../tests/pointer";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { carousels } from ".";
import { Carousel, type CarouselProps } from "./carousel";
import { Rounds } from "./rounds";

const page = createTestPage("poker-root");

beforeEach(() => {
  registerParams({ Panel });
  registerControls(carousels);
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const onTap = vi.fn();
/**
 * A digit gives fifths of a second, so "3" lasts 0.6 seconds; a letter is no number and gets 5 /
 * 5, a whole second.
 */
const slides = (keys: string) => [...keys].map((key) => ({ key, duration: (Number(key) || 5) / 5 }));

/** Draws a carousel of 200 by 100 pixels whose slides are called by one letter each, and waits until it is seen. */
async function show(keys: string, props: Partial<CarouselProps> = {}) {
  const draw = (newKeys = keys, more: Partial<CarouselProps> = {}) =>
    render(
      <div style="width: 200px; height: 100px; user-select: none">
        <Carousel slides={slides(newKeys)} {...props} {...more}>
          {(key, isOnStage) => (
            <button type="button" class={isOnStage ? "on-stage" : ""} style="height: 100px" onClick={() => onTap(key)}>
              {key}
            </button>
          )}
        </Carousel>
      </div>,
      page,
    );
  draw();
  // No slide is on stage until the observer has reported the carousel as visible, which takes some
  // frames.
  await becomes(onStage, keys[0]);
  return draw;
}

const onStage = () => page.querySelector(".on-stage")?.textContent;
/**
 * Looks just inside the top left corner, where the slide lies that has really been scrolled there.
 */
const inView = () => {
  const { left, top } = page.firstElementChild!.getBoundingClientRect();
  return document.elementFromPoint(left + 3, top + 3)?.textContent;
};
/**
 * Both are compared because the target is marked as on stage before the scrolling has ended.
 */
const turnTo = (key: string) =>
  vi.waitFor(() => {
    expect([onStage(), inView()]).toEqual([key, key]);
    // It has come to rest.
    expect(page.querySelector<HTMLElement>(".carousel-view")?.style.scrollSnapType).toBe("x mandatory");
  });
const places = (...xs: number[]): Array<[number, number]> => {
  const { left, top } = page.firstElementChild!.getBoundingClientRect();
  return xs.map((x) => [left + x, top + 50]);
};

/** Waits without a timer: these may stand still. */
async function becomes<T>(read: () => T, expected: T): Promise<void> {
  for (let frame = 0; frame < 200 && read() !== expected; frame++) {
    await new Promise(requestAnimationFrame);
  }
  expect(read()).toBe(expected);
}

/**
 * Frames and observers go on running, which becomes relies on. No test that holds time moves it
 * forward, so a slide's timer stays pending until something clears it.
 */
const holdTime = () => vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });

test("each slide has its time", async () => {
  const start = performance.now();
  await show("3a", { autoplay: true });
  await turnTo("a");
  await turnTo("3");
  // Three fifths of a second, and a whole one.
  expect(performance.now() - start).toBeGreaterThan(1600);
});

test("the slides wait while somebody holds them or nobody sees them", async () => {
  holdTime();
  // The real mouse may stand where the page is, even on a bullet.
  page.inert = true;
  // The page is shared by all tests, so this must be undone even after a failure.
  onTestFinished(() => {
    page.inert = false;
  });
  const draw = await show("1a", { autoplay: true, hoverPause: true });
  const carousel = page.querySelector(".carousel")!;
  const view = page.querySelector(".carousel-view")!;
  // Otherwise the result would depend on whether the test's window is really in front.
  const isHidden = vi.spyOn(document, "hidden", "get").mockReturnValue(false);
  const pointer = (type: string) => carousel.dispatchEvent(new PointerEvent(type, { pointerType: "mouse" }));
  const turnAway = (isAway: boolean) => {
    isHidden.mockReturnValue(isAway);
    document.dispatchEvent(new Event("visibilitychange"));
  };
  for (const [pause, goOn] of [
    [() => pointer("pointerenter"), () => pointer("pointerleave")],
    [() => view.dispatchEvent(new Event("touchstart")), () => view.dispatchEvent(new Event("touchend"))],
    [() => turnAway(true), () => turnAway(false)],
    [() => draw("1a", { hidden: true }), () => draw()],
  ] as const) {
    // From the second pair on, this also proves that the pair before has started the timer again.
    await becomes(vi.getTimerCount, 1);
    pause();
    await becomes(vi.getTimerCount, 0);
    goOn();
  }
  // The same proof for the last pair.
  await becomes(vi.getTimerCount, 1);
  render(null, page);
  await becomes(vi.getTimerCount, 0);
});

test("nothing moves by itself for who wants calm, nor with one slide alone", async () => {
  holdTime();
  await show("1", { autoplay: true, buttons: true });
  // show has waited until the slide was seen, so the timer would be there by now if there were to
  // be one.
  expect(vi.getTimerCount()).toBe(0);
  expect(page.querySelector(".button")).toBeNull();
  // The second carousel must start afresh, not go on from the first.
  render(null, page);
  vi.spyOn(globalThis, "matchMedia").mockReturnValue({ matches: true } as MediaQueryList);
  await show("1a", { autoplay: true });
  expect(vi.getTimerCount()).toBe(0);
});

test("buttons, bullets, a mouse and a finger turn it, and a swipe is no tap", async () => {
  onTap.mockClear();
  await show("abcd", { buttons: true, mouseDrag: true, touchDrag: true });
  await userEvent.click(page.querySelector(".prev")!);
  // Back from the first slide: (0 - 1) % 4 is -1, and at(-1) gives the last one.
  await turnTo("d");
  await userEvent.click(page.querySelector(".next")!);
  await turnTo("a");
  // Two slides away, so it jumps and fades in instead of sliding.
  await userEvent.click(page.querySelectorAll(".carousel-bullet")[2]!);
  await turnTo("c");
  await dragMouse(...places(5, 60, 150));
  // The c stood at 400 pixels. Dragging 145 to the right leaves about 255, and 255 / 200 rounds to
  // 1, the b.
  await turnTo("b");
  // It begins on a button, and does not fling: no hand is as fast as a test.
  await dragFinger(...places(190, 140, 70, 30, 31, 30, 31, 30, 31, 30));
  // 160 to the left of 200 makes about 360, and 360 / 200 rounds to 2, the c.
  await turnTo("c");
  expect(page.querySelector(".carousel-bullet.current")?.getAttribute("aria-label")).toBe("3");
  expect(onTap).not.toHaveBeenCalled();
});

test("who taps as the slides change by themselves means neither of them", async () => {
  onTap.mockClear();
  await show("1a", { autoplay: true });
  // Taps as soon as the new slide is marked, thus right after playOn has set the settle time.
  const hasty = new MutationObserver(() => page.querySelector<HTMLElement>(".on-stage")!.click());
  hasty.observe(page, { subtree: true, attributeFilter: ["class"] });
  await turnTo("a");
  hasty.disconnect();
  expect(onTap).not.toHaveBeenCalled();
  // Long enough for a tap to count again, and short enough that the a, with its whole second, is
  // still on stage.
  await new Promise((resolve) => setTimeout(resolve, 400));
  page.querySelector<HTMLElement>(".on-stage")!.click();
  expect(onTap).toHaveBeenCalledWith("a");
});

test("the slide that is seen stays when others come and go, and the next one takes its place", async () => {
  const draw = await show("abcd");
  await userEvent.click(page.querySelectorAll(".carousel-bullet")[2]!);
  await turnTo("c");
  // The c moves from the third place to the second, so the view has to be scrolled anew to keep
  // it.
  draw("bcd");
  await turnTo("c");
  draw("bd");
  // The c was at index 1, and index 1 of the new keys is the d.
  await turnTo("d");
  draw("b");
  // The d was at index 1 too, but 1 % 1 is 0, so the b is left.
  await turnTo("b");
});

test("a late slide is drawn when it may be the next one", async () => {
  await show("abcdef", { lazyLoad: true });
  const drawn = () => [...page.querySelectorAll(".carousel-slide")].map(({ textContent }) => textContent).join("");
  // Slides not yet drawn are empty and add nothing to the text.
  expect(drawn()).toBe("ab");
  await userEvent.click(page.querySelectorAll(".carousel-bullet")[3]!);
  await turnTo("d");
  // Moving to the d draws it and its neighbours c and e, while the f still waits.
  expect(drawn()).toBe("abcde");
});

test("random rounds show every slide once before any comes again", () => {
  const rounds = new Rounds();
  const keys = [..."abcdef"];
  let current = "a";
  const seen = Array.from({ length: 50 }, () => {
    current = rounds.getNext(keys, current, true);
    return current;
  });
  // Five, not six: the a was current at the start. The first round keeps the given order.
  expect(seen.slice(0, 5).join("")).toBe("bcdef");
  for (let start = 5; start < 50; start += 5) {
    expect(new Set(seen.slice(start, start + 5)).size).toBe(5);
  }
  // Looks across the borders of the rounds too, where a repeat would show the same slide twice
  // running.
  expect(seen.some((key, index) => key === seen[index + 1])).toBe(false);
});

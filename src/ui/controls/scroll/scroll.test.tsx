/*
 * Drives the scroll controls in a real browser page and checks what a player or an owner would
 * notice, from positions and callbacks to pulls, drags, keys and snapping. The controls are
 * registered before each test, and most tests then call show(), which draws a panel, waits for its
 * scroller and returns the means to inspect and redraw it. Where the end of a scroll matters, a
 * test can hold the timers and push them on by hand. Animation frames stay real even then, so
 * frames() still lets scroll events and drawing happen.
 */
import { type ComponentChildren, render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { dragFinger, dragMouse } from "../../../../tests/pointer";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { nativeScrolling } from "./native-scrolling";
import type { ScrollPanel } from "./scroll-panel";
import type { Scroller } from "./scroller";
import { snapScrolling } from "./snap-scrolling";

const page = createTestPage("poker-root animate");

beforeEach(() => {
  const defaultScrollOptions = {
    preventDefaultException: { className: /\bscroll-prevent-default\b/, tagName: /^(INPUT|TEXTAREA|BUTTON|SELECT)$/i },
    scrollbars: true,
    fadeScrollbars: true,
    firstShow: true,
    keyBindings: { pageDown: 34, end: 35 },
  };
  registerParams({ Panel, defaultScrollOptions });
  registerControls(snapScrolling, nativeScrolling);
});

// A test that fails while time is held would otherwise leave the next one with a setTimeout that
// does not fire.
afterEach(() => {
  vi.useRealTimers();
});

const find = (name: "ScrollPanel" | "SnapScrollPanel" | "NATIVE_SCROLL") =>
  // biome-ignore lint/suspicious/noExplicitAny: the controls differ in their props
  Facade.instance().getParam(name) as any;

/** Draws a panel 100 pixels high and waits until it has its scroller. */
async function show(props: object = {}, height = 1000, children?: ComponentChildren) {
  // Looked up at each call, since the controls are registered anew before each test.
  const ScrollPanel = find("ScrollPanel");
  let panel: ScrollPanel | null = null;
  // Drawing again into the same page updates the mounted panel instead of making another. What is
  // passed here wins over the props given to show().
  const draw = (more: object = {}, newHeight = height) =>
    render(
      <div style="width: 200px; height: 100px; font: 16px/20px sans-serif; user-select: none">
        <ScrollPanel
          componentRef={(mounted: ScrollPanel | null) => {
            // Unmounting reports null; the last panel is kept so that a test can still refer to
            // it.
            panel = mounted ?? panel;
          }}
          {...props}
          {...more}
        >
          {children}
          <div style={{ height: `${newHeight}px` }} />
        </ScrollPanel>
      </div>,
      page,
    );
  draw();
  // A function and not a value, because a change of options gives the panel another scroller.
  const scroller = () => panel?.scroll?.scroller as Scroller;
  await vi.waitFor(() => expect(scroller()).toBeTruthy());
  await frames(2);
  const element = page.querySelector(".scroll-panel") as HTMLElement;
  return { panel: panel as unknown as ScrollPanel, scroller, element, draw };
}

/** Nothing comes to rest by itself from now on, however slow the machine. */
const holdTime = () => vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });

const frames = async (count: number) => {
  for (let frame = 0; frame < count; frame++) {
    // The promise hands its resolve function to requestAnimationFrame and so settles at the next
    // frame.
    await new Promise(requestAnimationFrame);
  }
};

/** Places that count from the corner of the panel, as places of the page. */
function inPanel(...places: Array<[x: number, y: number]>): Array<[x: number, y: number]> {
  // The first child of the page is the block that show() draws, so this works only after show().
  // The corner is measured at each call.
  const { left, top } = (page.firstElementChild as Element).getBoundingClientRect();
  return places.map(([x, y]) => [left + x, top + y]);
}

test("positions count from the start of the content downwards", async () => {
  const { panel, scroller, element, draw } = await show({}, 999.6);
  // The content is 999.6 pixels high and the view 100, yet the end is expected at the whole number
  // -900.
  expect([scroller().y, scroller().maxScrollY]).toEqual([0, -900]);
  // Nothing is wider than the panel, so the 50 asked for x must come out as 0.
  panel.scroll?.scrollTo({ x: 50, y: -250 });
  expect([element.scrollTop, scroller().x, scroller().y]).toEqual([250, 0, -250]);
  panel.scroll?.scrollTo({ y: -5000 });
  expect(scroller().y).toBe(scroller().maxScrollY);
  panel.scrollToTop();
  expect(scroller().y).toBe(0);
  // What has just come is part of the content before anything is measured.
  draw({}, 2000);
  panel.scrollToBottom();
  // 2000 pixels of content in a view of 100 end at -1900.
  expect(scroller().y).toBe(-1900);
});

test("a pixel of rounding neither hides the end nor makes a way to go", async () => {
  const { scroller, element, draw } = await show();
  // The last position that a finger reaches where sizes have fractions.
  element.scrollTop = 899;
  // One pixel short of 900 must already count as the end.
  expect(scroller().y).toBe(scroller().maxScrollY);
  // 101 pixels in a view of 100 leave a single pixel, which must count as nothing to scroll.
  draw({}, 101);
  expect([scroller().y, scroller().maxScrollY]).toEqual([0, 0]);
});

test("the owner hears of a scroll and of its end once", async () => {
  const heard: string[] = [];
  const hear = (name: string) => (of: Scroller) => heard.push(`${name} ${of.y}`);
  const { panel, element } = await show({ onScroll: hear("at"), onScrollEnd: hear("end") });
  holdTime();
  element.scrollTop = 100;
  await frames(2);
  element.scrollTop = 900;
  await frames(2);
  vi.advanceTimersByTime(200);
  // With the timers held the first move cannot come to rest before the second, so both share one
  // end.
  expect(heard).toEqual(["at -100", "at -900", "end -900"]);
  // An end comes even where nothing could move: somebody may wait for it.
  panel.scrollToBottom();
  vi.advanceTimersByTime(200);
  expect(heard.length).toBe(4);
  element.dispatchEvent(new WheelEvent("wheel", { deltaY: 100 }));
  vi.advanceTimersByTime(200);
  // The list held four entries before the wheel turned. It cannot move the content further down,
  // but one more end must follow.
  expect(heard.slice(4)).toEqual(["end -900"]);
});

test("a scroll over a time ends where the player takes it over", async () => {
  const { panel, element } = await show();
  element.scrollTop = 900;
  panel.scroll?.scrollTo({ y: 0, time: 2000 });
  await frames(2);
  // Still far from 0 after two frames, so the content glides and does not jump.
  expect(element.scrollTop).toBeGreaterThan(100);
  await vi.waitFor(() => expect(element.scrollTop).toBe(0));
  panel.scroll?.scrollTo({ y: -900, time: 200 });
  await frames(2);
  element.scrollTop = 20;
  // Longer than the 200 milliseconds of the move, so a move that was still running would have left
  // 20 by now.
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(element.scrollTop).toBe(20);
});

test("other options make another scroller at the same place, equal ones do not", async () => {
  const { scroller, element, draw } = await show({ options: { momentum: true } });
  const first = scroller();
  element.scrollTop = 300;
  // A new object with equal content: options must be compared by what they hold, not by identity.
  draw({ options: { momentum: true } });
  expect(scroller()).toBe(first);
  draw({ options: { momentum: false } });
  expect(scroller()).not.toBe(first);
  expect(scroller().y).toBe(-300);
});

test("a pull that is long enough refreshes once", async () => {
  const onPullDown = vi.fn();
  const { element, draw } = await show({ pullDownToRefresh: true, onPullDown });
  const wrapper = element.querySelector(".pull-down-wrapper") as HTMLElement;
  // The finger ends 180 pixels below its start. The short case stops after 80, and the one that
  // goes back lets go only 50 below it.
  const down = inPanel([50, 50], [50, 80], [50, 130], [50, 180], [50, 230]);

  const cases: Array<[what: string, places: Array<[number, number]>, calls: number]> = [
    ["too short", down.slice(0, 3), 0],
    ["and back", [...down, ...inPanel([50, 100])], 0],
    // To the left: a swipe to the right may take the browser back to the page before the tests.
    ["sideways", inPanel([180, 50], [140, 60], [20, 60]), 0],
    ["far", down, 1],
  ];
  for (const [what, places, calls] of cases) {
    await dragFinger(...places);
    await frames(2);
    // The calls add up over the loop, so the cases that expect none have to come before the one
    // that refreshes.
    expect(onPullDown, what).toHaveBeenCalledTimes(calls);
  }
  draw({ pullDownActive: true });
  expect(wrapper.className).toContain("loading");
  await dragFinger(...down);
  // The count stays at one because followPull does not arm the panel while pullDownActive is set.
  expect(onPullDown, "while refreshing").toHaveBeenCalledTimes(1);
  // The change from true to false is what makes componentDidUpdate end the refreshing.
  draw({ pullDownActive: false });
  expect(wrapper.className).toBe("pull-down-wrapper");

  // An owner that has nothing to do leaves no spinner behind.
  holdTime();
  await dragFinger(...down);
  await frames(2);
  expect(wrapper.className).toContain("loading");
  // The owner never sets pullDownActive here, so the panel gives up after the 1000 milliseconds of
  // PATIENCE.
  vi.advanceTimersByTime(2000);
  expect(wrapper.className).toBe("pull-down-wrapper");
  vi.useRealTimers();
  // The pull just made has called the owner, and the next check expects no call at all.
  onPullDown.mockClear();

  // Further down a finger only scrolls.
  element.scrollTop = 300;
  await frames(2);
  await dragFinger(...down);
  await frames(2);
  expect(element.scrollTop).toBeLessThan(300);
  expect(onPullDown).not.toHaveBeenCalled();
});

test("a mouse drags the content and clicks nothing", async () => {
  const heard = vi.fn();
  const text = (
    <Panel style={{ height: "60px" }} onTouchTap={heard}>
      <input value="some text" style="display: block; width: 150px; height: 20px; padding: 0; border: 0" />
    </Panel>
  );
  const { element } = await show({}, 1000, text);
  const input = element.querySelector("input") as HTMLInputElement;
  // In a field the mouse selects.
  await dragMouse(...inPanel([2, 10], [60, 14], [140, 12]));
  expect([element.scrollTop, input.selectionStart !== input.selectionEnd]).toEqual([0, true]);
  heard.mockClear();
  // Two pixels stay below the threshold of 5, so this is still a click. It lands under the field
  // but inside the 60 pixels of the Panel.
  await dragMouse(...inPanel([50, 50], [50, 51], [50, 52]));
  expect(heard).toHaveBeenCalledTimes(1);
  heard.mockClear();
  await dragMouse(...inPanel([50, 50], [50, 40], [50, 30], [50, 10]));
  // The drag itself covers 40 pixels; a swing after the release may add to them.
  expect(element.scrollTop).toBeGreaterThanOrEqual(40);
  expect(heard).not.toHaveBeenCalled();
});

test("keys scroll before anything in the panel has been touched", async () => {
  const { element } = await show();
  await userEvent.keyboard("{PageDown}");
  // A page is the height of the view, 100 pixels. End asks for an infinite distance and has to
  // stop at 1000 - 100 = 900.
  await vi.waitFor(() => expect(element.scrollTop).toBe(100));
  await userEvent.keyboard("{End}");
  await vi.waitFor(() => expect(element.scrollTop).toBe(900));
});

test.each([
  ["a field that its keyboard would cover comes into sight", <input key="field" />, 0],
  ["who has scrolled on from a button stays there", <button key="button" type="button" />, 500],
])("when the panel becomes lower, %s", async (_what, control, place) => {
  const { element } = await show({ useResizeSensor: true }, 1000, control);
  (element.querySelector("button, input") as HTMLElement).focus();
  // Takes the focused control out of sight while it keeps the focus.
  element.scrollTop = 500;
  await frames(2);
  // Stands for the keyboard of a phone, which leaves the panel half its height.
  (page.firstElementChild as HTMLElement).style.height = "50px";
  await frames(4);
  // Rounded to hundreds, as a field brought in by its nearest edge may stop a few pixels from 0: 5
  // would count as 0, while 500 stays 500.
  expect(Math.round(element.scrollTop / 100) * 100).toBe(place);
});

test("a hint shows that there is more, and comes again only after a scroll", async () => {
  const { element, draw } = await show({}, 50);
  expect(element.querySelector(".scroll-bar")).toBe(null);
  draw({}, 1000);
  const hint = () => element.querySelectorAll(".show-hide-scrollbar-animation").length;
  await vi.waitFor(() => expect(hint()).toBe(1));
  holdTime();
  element.scrollTop = 10;
  await frames(2);
  // The class name does not matter; changing it only forces the panel to draw again in the middle
  // of a scroll.
  draw({ className: "other" });
  await frames(2);
  expect(hint(), "while it moves").toBe(0);
  // Lets the scroll come to its end, after which the next drawing may show the hint again.
  vi.advanceTimersByTime(200);
  draw({ className: "" });
  await frames(2);
  expect(hint()).toBe(1);
});

test("a row of items moves by whole items, one for each press or all that come next", async () => {
  const SnapScrollPanel = find("SnapScrollPanel");
  const draw = (count: number, byView = false) =>
    render(
      <div style="width: 248px; height: 50px; font-size: 16px">
        <SnapScrollPanel
          byView={byView}
          items={Array.from({ length: count }, (_, item) => (
            <div key={item} className="item" style="display: inline-block; width: 80px; height: 20px" />
          ))}
        />
      </div>,
      page,
    );
  draw(5);
  const strip = page.querySelector(".snap-scroll") as HTMLElement;
  const [prev, next] = page.querySelectorAll<HTMLElement>(".nav-button") as unknown as [HTMLElement, HTMLElement];
  const enabled = () => [prev, next].map((button) => !button.classList.contains("disable"));
  await vi.waitFor(() => expect(enabled()).toEqual([false, true]));
  expect(strip.querySelector(".item")?.className).toBe("item snap-scroll-item");
  /** A press during a move is dropped, so this presses until it is heard. */
  const press = async (button: HTMLElement) => {
    // Read once, outside the retries, so that a click whose move shows only later is still noticed
    // at the next try.
    const before = strip.scrollLeft;
    await vi.waitFor(() => {
      button.click();
      expect(strip.scrollLeft).not.toBe(before);
    });
  };
  await press(next);
  await vi.waitFor(() => expect(enabled()).toEqual([true, true]));
  expect(strip.scrollLeft).toBe(80);
  // At the end only half an item is left to see.
  for (const left of [160, 200]) {
    // Five items make 400 pixels and the strip shows 200, so the row ends at 200. The press from
    // 160 therefore moves only 40.
    await press(next);
    await vi.waitFor(() => expect(strip.scrollLeft).toBe(left));
  }
  await vi.waitFor(() => expect(enabled()).toEqual([true, false]));
  // The items go while the row moves.
  await press(prev);
  draw(0);
  await vi.waitFor(() => expect(enabled()).toEqual([false, false]));
  draw(5);
  await vi.waitFor(() => expect(enabled()).toEqual([false, true]));
  await press(next);
  await vi.waitFor(() => expect(strip.scrollLeft).toBe(80));
  draw(9, true);
  await press(next);
  // From 80 a view of 200 holds two whole items, so one press by view leads to 80 + 160 = 240.
  await vi.waitFor(() => expect(strip.scrollLeft).toBe(240));
});

test("a native scroll keeps a drag in one direction to itself", () => {
  const NativeScroll = find("NATIVE_SCROLL");
  const heard = vi.fn();
  page.addEventListener("touchmove", heard);
  render(<NativeScroll horizontal preventHorizontalScroll />, page);
  const target = page.firstElementChild as Element;
  const touch = (type: string, clientX: number, clientY: number) =>
    target.dispatchEvent(
      new TouchEvent(type, { bubbles: true, touches: [new Touch({ identifier: 1, target, clientX, clientY })] }),
    );
  touch("touchstart", 0, 0);
  // A tie makes this touch horizontal, and it stays so through the steep move that follows.
  // Neither reaches the page.
  touch("touchmove", 5, 5);
  touch("touchmove", 5, 90);
  expect(heard).not.toHaveBeenCalled();
  touch("touchstart", 0, 0);
  // 6 down against 5 across makes this touch vertical, which is not barred, so both of its moves
  // are heard, even the sideways one.
  touch("touchmove", 5, 6);
  touch("touchmove", 90, 6);
  expect(heard).toHaveBeenCalledTimes(2);
  // The page is shared by all tests, so the listener must not outlive this one.
  page.removeEventListener("touchmove", heard);
});

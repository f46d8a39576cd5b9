/*
 * Checks how a panel answers to touches, mouse, keyboard and focus in a real page. The show helper
 * renders into one shared page, so repeated calls update the same panel and show(null) takes it
 * away. Registered params decide whether the device is a phone or a desktop, and each test starts
 * as a phone. Long taps run on fake timers, while redraws are awaited through settle.
 */
import { type ComponentChildren, render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, registerParams } from "../../../tests/test-page";
import { RootContext } from "../../runtime/components/contexts";
import { HelperModel } from "../../runtime/helper/helper-model";
import { Panel, type PanelProps } from "./panel";
import { PortalComponent } from "./portal-component";
import { TooltipComponent } from "./tooltip-component";

const page = createTestPage();

/**
 * Null when no tooltip is open, which differs from one with an empty text.
 */
const tooltip = () => page.querySelector(".tooltip-component")?.textContent ?? null;
/**
 * Lets Preact do the redraw that it has queued as a microtask. Fake timers don't hold it up.
 */
const settle = () => Promise.resolve();

/** Puts panels on the page, beside an element outside them and the place for tooltips. */
function show(children: ComponentChildren): HTMLElement {
  render(
    <div>
      {children}
      <div class="outside">
        <b class="kept-open" />
      </div>
      <div class="tooltip-portals" />
    </div>,
    page,
  );
  // Really null after show(null), in spite of the type, so only calls that draw a panel may use
  // the result.
  return page.querySelector(".panel") as HTMLElement;
}

function touch(type: string, target: Element, x = 0, y = 0): void {
  // The touch is listed under changedTouches alone, and its place is given in page coordinates.
  const changedTouches = [new Touch({ identifier: 1, target, pageX: x, pageY: y })];
  target.dispatchEvent(new TouchEvent(type, { bubbles: true, changedTouches }));
}

const PHONE = { isTouchScreen: true, isDesktop: false };
const DESKTOP = { isTouchScreen: false, isDesktop: true };

beforeEach(() => {
  // The delay is in seconds: 0.5 opens after 500 milliseconds.
  registerParams({
    ...PHONE,
    longTapDelay: 0.5,
    hotKeysEnabled: true,
    helperModel: new HelperModel(),
    PortalComponent,
    TooltipComponent,
  });
});

afterEach(() => {
  // Done here and not at the end of a test, so that a failing one doesn't leave its fake timers to
  // the next.
  vi.useRealTimers();
});

test("a finger held still opens the context menu, one that scrolls does not", () => {
  vi.useFakeTimers();
  // Without a threshold a single pixel counts as scrolling. With a threshold of 10, a move of 9 on
  // both axes still opens the menu although the straight distance is almost 13, so each axis is
  // measured by itself. A move of exactly 10 is already too far.
  const cases: Array<[params: object, move: [x: number, y: number] | null, opensAfter: number | null]> = [
    [{}, null, 500],
    [{ longTapDelay: 1.2 }, null, 1200],
    [{}, [100, 101], null],
    [{ longTapMoveThreshold: 10 }, [109, 91], 500],
    [{ longTapMoveThreshold: 10 }, [100, 110], null],
    [DESKTOP, null, null],
  ];
  for (const [params, move, opensAfter] of cases) {
    // Params outlast a case, so each one first sets back what an earlier one may have changed.
    registerParams({ ...PHONE, longTapDelay: 0.5, longTapMoveThreshold: undefined, ...params });
    const onContextMenu = vi.fn();
    const panel = show(<Panel onContextMenu={onContextMenu} />);
    touch("touchstart", panel, 100, 100);
    if (move) {
      touch("touchmove", panel, ...move);
    }
    // Stops one millisecond short, to show that the menu opens neither earlier nor later. Where
    // none is expected, five seconds have to pass in silence.
    vi.advanceTimersByTime((opensAfter ?? 5000) - 1);
    expect(onContextMenu).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
    expect(onContextMenu, JSON.stringify([params, move])).toHaveBeenCalledTimes(opensAfter ? 1 : 0);
    touch("touchend", panel);
  }

  // A tap that ends in time, and a panel that goes while it is held.
  registerParams(PHONE);
  const onContextMenu = vi.fn();
  const panel = show(<Panel onContextMenu={onContextMenu} />);
  touch("touchstart", panel);
  touch("touchend", panel);
  vi.runAllTimers();
  touch("touchstart", panel);
  // Removes the panel while the finger is down. Its timer has to go with it, or the handler would
  // be called for a panel that no longer exists.
  show(null);
  vi.runAllTimers();
  expect(onContextMenu).not.toHaveBeenCalled();
});

test("a press outside is told from one inside, whatever the press changes", async () => {
  const onClickOutside = vi.fn();
  const draw = (props: PanelProps = {}) => show(<Panel onClickOutside={onClickOutside} {...props} />);
  // True when the press was reported exactly once; a double report counts as a failure too.
  const heard = (target: Element | Document, type = "touchstart") => {
    onClickOutside.mockClear();
    target.dispatchEvent(new Event(type, { bubbles: true }));
    return onClickOutside.mock.calls.length === 1;
  };
  const panel = draw({ children: <i /> });
  const outside = page.querySelector(".outside") as Element;
  const inside = panel.firstElementChild as Element;
  // On a phone only touches count, so the mousedown that comes last is not heard.
  expect([heard(outside), heard(document), heard(inside), heard(outside, "mousedown")]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  // The element leaves the panel before the event has bubbled up to the document. Looking there
  // whether the panel contains the target would wrongly say that the press was outside.
  inside.addEventListener("touchstart", () => inside.remove(), { once: true });
  expect(heard(inside)).toBe(false);

  // A regular expression with the g flag remembers where its last match ended, so a second test of
  // the same text can fail. That is why the same element is pressed twice below.
  const clickOutsideException = /kept-open/g;
  draw({ clickOutsideException });
  const keptOpen = outside.firstElementChild as Element;
  expect([heard(keptOpen), heard(keptOpen), heard(outside)]).toEqual([false, false, true]);

  // The event no longer bubbles up to the document. Only a listener in the capture phase, which
  // runs before the target is reached, can still hear it.
  outside.addEventListener("touchstart", (event) => event.stopPropagation());
  expect(heard(outside)).toBe(false);
  draw({ documentClickUseCapture: true });
  expect(heard(outside)).toBe(true);
  draw({ onClickOutside: undefined });
  expect(heard(outside)).toBe(false);
  draw();
  // After the panel has gone, nothing may be left listening on the document.
  show(null);
  expect(heard(document)).toBe(false);
});

test("a tooltip comes and goes by the ways of the device", async () => {
  vi.useFakeTimers();
  const onTouchTap = vi.fn();
  const draw = (props: PanelProps = {}) =>
    show(
      <Panel tooltip="Rake" onTouchTap={onTouchTap} {...props}>
        <input />
      </Panel>,
    );
  const panel = draw();
  const input = panel.firstElementChild;
  const outside = page.querySelector(".outside") as Element;
  const longTap = async () => {
    touch("touchstart", panel);
    vi.advanceTimersByTime(500);
    touch("touchend", panel);
    await settle();
  };

  await longTap();
  expect(tooltip()).toBe("Rake");
  // The same element and not an equal one: an input that was created anew would lose its text and
  // focus.
  expect(panel.firstElementChild, "the content stays what it was").toBe(input);
  panel.click();
  await settle();
  expect([tooltip(), onTouchTap.mock.calls.length]).toEqual(["Rake", 1]);
  draw({ hideTooltip: true });
  expect(tooltip()).toBe(null);
  // The tooltip was only hidden and shows again. While it is open, the tap is kept from
  // onTouchTap, so the count stays at 1.
  draw({ tooltipStopPropagation: true });
  panel.click();
  expect([tooltip(), onTouchTap.mock.calls.length]).toEqual(["Rake", 1]);
  touch("touchstart", outside);
  await settle();
  expect(tooltip()).toBe(null);

  // With this prop a tap opens and closes the tooltip, and a long tap no longer does.
  draw({ tooltipOnClick: true });
  await longTap();
  expect(tooltip()).toBe(null);
  for (const shown of ["Rake", null]) {
    panel.click();
    await settle();
    expect(tooltip()).toBe(shown);
  }
  // One tap from before and the two of the loop; opening a tooltip by a tap doesn't swallow it.
  expect(onTouchTap).toHaveBeenCalledTimes(3);

  registerParams(DESKTOP);
  // Draws again so that the panel takes up the ways of a desktop.
  draw();
  panel.dispatchEvent(new MouseEvent("mouseenter"));
  await settle();
  expect(tooltip()).toBe("Rake");
  panel.dispatchEvent(new MouseEvent("mouseleave"));
  await settle();
  expect(tooltip()).toBe(null);
});

test("the keyboard reaches a panel in a focus trap only", async () => {
  const onPress = vi.fn(() => false);
  const draw = (activeFocusTrap: boolean, props: PanelProps = {}) =>
    show(
      <RootContext.Provider value={{ locale: "en", renderStamp: 0, activeFocusTrap }}>
        <Panel
          tabIndex={0}
          hotKeysMap={{ clickButton: "enter", other: "esc" }}
          hotKeysHandlers={{ clickButton: onPress }}
          {...props}
        />
      </RootContext.Provider>,
    );
  const panel = draw(false);
  panel.focus();
  await userEvent.keyboard("{Enter}{Escape}");
  // Outside a trap the panel gets no place in the tab order, and the call to focus has no effect,
  // so neither key arrives.
  expect([panel.tabIndex, panel.className, onPress.mock.calls.length]).toEqual([-1, "panel", 0]);
  panel.blur();

  draw(true);
  panel.focus();
  await userEvent.keyboard("{Enter}{Escape}");
  expect([panel.tabIndex, panel.className, onPress.mock.calls.length]).toEqual([0, "panel focused", 1]);

  // Disabled while it has the focus, it must not look focused for ever after.
  draw(true, { tabIndex: -1 });
  // The blur comes while the panel takes no focus. It has to be noticed all the same, or the
  // focused class would be back with the next drawing.
  panel.blur();
  await settle();
  draw(true);
  expect(panel.className).toBe("panel");

  panel.focus();
  // An element that is removed while it has the focus gives it back to the body.
  render(null, page);
  expect(document.activeElement).toBe(document.body);
});

test("a panel can have the focus from the start, and a picture as background", async () => {
  // The quote and the bracket would end the url in the style too early if they were put in as they
  // are.
  const src = 'https://cdn.example/a") b.png';
  registerParams({ resourceHelper: { getAssetImage: (key: string) => (key === "felt" ? { src } : undefined) } });
  const panel = show(<Panel autoFocus style={{ color: "red" }} imageKey="felt" />);
  expect(panel.style.color).toBe("red");
  expect(panel.style.backgroundImage).toBe(`url("${src.replace('"', '\\"')}")`);
  // Waits, as the focus may come only after the first drawing.
  await vi.waitFor(() => expect(document.activeElement).toBe(panel));
  // For a key without a picture, the background of the earlier drawing has to go as well.
  show(<Panel imageKey="none" />);
  expect(panel.style.backgroundImage).toBe("");
});

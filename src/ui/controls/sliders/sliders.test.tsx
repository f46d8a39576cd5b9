/*
 * Draws the slider in a browser page and checks what it tells its owner, which is collected in
 * heard. The draw function plays that owner: it stores each reported value in value and draws
 * again, so the tests share this state with the component. Before each test both are set back and
 * the settings are registered, since draw looks the slider up by name. The pointer tests then
 * draw, wait with settle, aim with at and compare what was heard, while the last test reads only
 * the marks on the page.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { dragFinger, dragMouse } from "../../../../tests/pointer";
import { createTestPage, FocusTrap } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import type { Components } from "../../../runtime/names/components";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { sliders } from ".";
import type { SliderContainerProps } from "./slider-container";

const page = createTestPage("poker-root");

/** What the owner hears. It keeps each new value. */
const heard: string[] = [];
let value = 0;

/**
 * The cast hides the null that querySelector gives when nothing matches; the check for .active
 * below counts on it.
 */
const find = <T extends Element = HTMLElement>(selector: string) => page.querySelector<T>(selector) as T;
const handle = () => find(".Slider__handle");

/**
 * The props of a case are spread last, so an onChange among them takes the place of the one here
 * and value then stays as it was.
 */
function draw(props: SliderContainerProps = {}): void {
  const Slider = Facade.instance().getParam("SLIDER") as Components["SLIDER"];
  render(
    <FocusTrap>
      <Slider
        min={0}
        max={20}
        step={2}
        value={value}
        onBeforeChange={(position) => heard.push(`before ${position}`)}
        onAfterChange={(position) => heard.push(`after ${position}`)}
        onChange={(changed) => {
          heard.push(String(changed));
          value = changed;
          draw(props);
        }}
        {...props}
      />
    </FocusTrap>,
    page,
  );
}

/**
 * The class comes some time after drawing, so it is polled for before a test aims at the track or
 * reads the handle's offset.
 */
const settle = () => vi.waitFor(() => expect(find(".Slider").className).toContain("resized"));

/** The place on the page of a place on the track, `across` pixels beside it. */
function at(step: number, across = 0): readonly [x: number, y: number] {
  const { left, top } = find(".Slider__content").getBoundingClientRect();
  // Step 0 lies 12 pixels inside the edge and a step is 20 pixels wide: at(3) is 72 pixels from
  // the left, where value 6 stands.
  return [left + 12 + step * 20, top + 20 + across];
}

beforeEach(() => {
  // 224 pixels less 12 at either end leave a track of 200, or 20 for each of the ten steps. The
  // padding gives the page room to scroll.
  page.style.cssText = "width: 224px; font-size: 16px; padding-bottom: 2000px";
  heard.length = 0;
  value = 6;
  const sliderKeyMap = { lessSlider: ["left", "down", "-"], moreSlider: ["right", "up", "+"] };
  for (const [name, param] of Object.entries({ Panel, hotKeysEnabled: true, sliderKeyMap })) {
    Facade.instance().registerParam(name, param);
  }
  registerControls(sliders);
});

test("what mouse and finger do to the value", async () => {
  // Before and after carry the step, the others the value. From 3.4 to 4.4 and 5.4 the handle
  // moves one step each time, so 6 becomes 8 and then 10, which is step 5.
  const dragged = ["before 3", "8", "10", "after 5"];
  const cases: Array<[what: string, props: SliderContainerProps, act: () => Promise<void>, expected: string[]]> = [
    ["the mouse drags the handle by its edge", {}, () => dragMouse(at(3.4), at(4.4), at(5.4, 300)), dragged],
    ["a finger does, too", {}, () => dragFinger(at(3.4), at(4.4), at(5.4)), dragged],
    ["beyond the end", {}, () => dragMouse(at(3), at(30)), ["before 3", "20", "after 10"]],
    ["a handle that is only touched stays", {}, () => dragFinger(at(3.5)), ["before 3", "after 3"]],
    ["or clicked", {}, () => dragMouse(at(3.5)), ["before 3", "after 3"]],
    ["the mouse on the track", {}, () => dragMouse(at(7), at(8)), ["14", "before 7", "16", "after 8"]],
    ["a tap on the track", {}, () => dragFinger(at(7)), ["14", "before 7", "after 7"]],
    [
      "a tap for an owner that keeps its value",
      { onChange: (changed) => heard.push(String(changed)) },
      () => dragFinger(at(7)),
      ["14", "before 7", "after 7"],
    ],
    ["a finger along the track", {}, () => dragFinger(at(7), at(8, 5)), ["16", "before 8", "after 8"]],
    ["a finger across the handle", {}, () => dragFinger(at(3), at(3.5, -20), at(4, -40)), ["before 3", "after 3"]],
    ["a track that takes no press", { snapDragDisabled: true }, () => dragMouse(at(7), at(8)), ["16"]],
    ["a track that begins on the right", { invert: true }, () => dragMouse(at(7), at(6)), ["before 3", "8", "after 4"]],
    ["a disabled slider", { disabled: true }, () => dragMouse(at(3), at(8)), []],
    ["a finger across the track, which scrolls the page", {}, () => dragFinger(at(7), at(7.5, -20), at(8, -40)), []],
  ];
  for (const [what, props, act, expected] of cases) {
    value = 6;
    draw(props);
    await settle();
    // Cleared only once the slider has settled, so that nothing but the effect of the gesture is
    // compared.
    heard.length = 0;
    await act();
    await vi.waitFor(() => expect(heard, what).toEqual(expected));
    expect(find(".active"), what).toBe(null);
    // The next case needs a new slider, without a hold or props left from this one.
    render(null, page);
  }
  // The finger that went 40 pixels up across the track changed no value; the page has moved
  // instead.
  expect(scrollY).toBeGreaterThan(0);
});

test("keys move the handle one step, whoever has the keyboard", async () => {
  draw({ tabIndex: 0 });
  await settle();
  const cases: Array<[focused: HTMLElement, keys: string, expected: string[]]> = [
    [find(".Slider"), "{ArrowUp}+{ArrowLeft}", ["8", "10", "8"]],
    [handle(), "{ArrowUp}{ArrowRight}-{End}{ArrowUp}{Home}", ["before 4", "10", "12", "10", "20", "0"]],
    [find(".Slider"), "{ArrowDown}", ["after 0", "0"]],
  ];
  // The value runs on from case to case: the first ends at 8, so the handle begins with "before
  // 4". On the handle, ArrowUp at 20 reports nothing; on the slider, ArrowDown at 0 reports 0 once
  // more.
  for (const [focused, keys, expected] of cases) {
    heard.length = 0;
    focused.focus();
    await userEvent.keyboard(keys);
    expect(heard).toEqual(expected);
  }
  draw({ tabIndex: 0, disabled: true });
  heard.length = 0;
  await userEvent.keyboard("{ArrowRight}");
  expect(heard).toEqual([]);
});

test("while it is held, the handle follows the player and not the owner", async () => {
  draw();
  await settle();
  const left = handle().style.left;
  expect(left).toBe("60px");
  handle().focus();
  // Preact renders state changes in a microtask, so one started by the focus is done before the
  // owner's new value arrives.
  await Promise.resolve();
  value = 20;
  draw();
  expect(handle().style.left).toBe(left);
  handle().blur();
  await vi.waitFor(() => expect(handle().style.left).toBe("200px"));
  // Nothing is drawn by the test here. The track shrinks to 100 pixels, and the handle at value 20
  // has to follow its end.
  page.style.width = "124px";
  await vi.waitFor(() => expect(handle().style.left).toBe("100px"));
});

test("a held handle stays with its finger, and is let go when the slider is hidden", async () => {
  draw();
  await settle();
  // The default place is measured at each call. Only pointer 1 is primary, so pointer 2 stands for
  // a second finger, whose press at step 9 must not be heard.
  const send = (type: string, target: Element, pointerId: number, [clientX, clientY] = at(3)) => {
    const event = { bubbles: true, pointerId, isPrimary: pointerId === 1, pointerType: "touch", clientX, clientY };
    target.dispatchEvent(new PointerEvent(type, event));
    return Promise.resolve();
  };
  heard.length = 0;
  await send("pointerdown", handle(), 1);
  await send("pointerdown", find(".Slider__content"), 2, at(9));
  await send("pointermove", document.body, 1, at(4));
  expect(heard).toEqual(["before 3", "8"]);
  // No pointerup is sent: hiding the slider alone has to end the hold, at step 4 where the finger
  // left it.
  page.style.display = "none";
  await vi.waitFor(() => expect(heard.at(-1)).toBe("after 4"));
  await send("pointermove", document.body, 1, at(5));
  expect(heard).toHaveLength(3);
});

test("a mouse that leaves the page lets go of the handle where the operator wants it", async () => {
  draw();
  await settle();
  const press = { bubbles: true, isPrimary: true, pointerType: "mouse" };
  for (const [releases, expected] of [
    [undefined, ["before 3"]],
    [true, ["before 3", "after 3"]],
  ] as const) {
    // The slider is not drawn again between the rounds, so the setting has to be read after
    // drawing.
    Facade.instance().registerParam("releaseSliderOnMouseLeave", releases);
    heard.length = 0;
    handle().dispatchEvent(new PointerEvent("pointerdown", press));
    document.body.dispatchEvent(new MouseEvent("mouseleave"));
    await Promise.resolve();
    expect(heard).toEqual(expected);
    // Ends the hold that the first round leaves, or the second would begin with a handle already
    // held.
    document.dispatchEvent(new PointerEvent("pointerup"));
    await Promise.resolve();
  }
});

test("marks and their labels", () => {
  const labels = (props: SliderContainerProps) => {
    draw({ showSteps: true, step: 1, max: 10, ...props });
    const marks = [...page.querySelectorAll<HTMLElement>(".Slider__steps__step")];
    return marks.map((mark) => `${mark.textContent}@${mark.style.left}`).join(" ");
  };
  const percent = ({ percentValue }: { percentValue: number }) => `${percentValue}%`;
  // With a maximum of 9.5 and steps of 1 there are ten steps, the last one cut short, so 3 stands
  // at 30% and 9.5 at 100%.
  const cases: Array<[props: SliderContainerProps, expected: string]> = [
    [{ max: 4, stepLabelInterval: 2 }, "0@0% @25% 2@50% @75% 4@100%"],
    // The last but one has no room for a label.
    [{ max: 9.5, stepLabelInterval: 3, stepPointInterval: 3 }, "0@0% 3@30% 6@60% 9.5@100%"],
    [{ max: 100, customCountStepsForShow: 2, formatStepText: percent }, "0%@0% 50%@50% 100%@100%"],
    [{ max: 2, invert: true }, "2@0% 1@50% 0@100%"],
    [{ max: 0 }, "0@0%"],
  ];
  for (const [props, expected] of cases) {
    expect(labels(props)).toBe(expected);
  }
  value = 1;
  // Called only to draw. Marks up to the value end in 0 and those beyond it in 1; the mark at the
  // value itself is also active.
  labels({ max: 2 });
  const states = [...page.querySelectorAll(".Slider__steps__step")].map((mark) => mark.className.split("__step_")[1]);
  expect(states).toEqual(["0", "0 active", "1"]);
});

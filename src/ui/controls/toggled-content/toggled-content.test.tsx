/*
 * Drives the collapsible body in a real browser, since heights, focus and running animations are
 * what it checks. A press or a new draw sets the body moving; the tests read where the slide
 * starts and then poll for the height where it ends.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { toggledContent } from ".";
import type { ToggledContent, ToggledContentProps } from "./toggled-content";

const page = createTestPage();

beforeEach(() => {
  Facade.instance().registerParam("Panel", Panel);
  registerControls(toggledContent);
});

function show(props: ToggledContentProps, height = 100): void {
  const Content = Facade.instance().getParam("TOGGLED_CONTENT") as typeof ToggledContent;
  render(
    <Content {...props}>
      <input style={{ display: "block", boxSizing: "border-box", height: `${height}px` }} />
    </Content>,
    page,
  );
}

const find = (selector: string) => page.querySelector<HTMLElement>(selector)!;
const getHeight = () => find(".ToggledContent_toggled_block").getBoundingClientRect().height;

/** Where the body's way to its height has begun. */
function getStart(): unknown {
  // The element has an animation only while it slides, so this must be read soon after the change.
  const animation = find(".ToggledContent_toggled_block").getAnimations()[0]!;
  return (animation.effect as KeyframeEffect).getKeyframes()[0]?.height;
}

/** The sizes of one frame are told before the next one. */
async function drawn(): Promise<void> {
  await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
}

async function press(): Promise<void> {
  find(".ToggledContent__toggle_button").click();
  await drawn();
}

test("a press opens the body, another one closes it, and what is closed cannot be reached", async () => {
  const toggleCallback = vi.fn();
  show({ toggleCallback });
  await drawn();
  const input = find("input");
  // Focus must fail here: the closed body is inert, not just without height.
  input.focus();
  expect([find(".SimpleButton").textContent, getHeight(), document.activeElement === input]).toEqual([
    "Open",
    0,
    false,
  ]);

  await press();
  expect(find(".SimpleButton").textContent).toBe("Close");
  expect(getStart()).toBe("0px");
  await expect.poll(getHeight).toBe(100);
  input.focus();
  expect(document.activeElement).toBe(input);

  // The content grows while it is open. Browsers report an error where a change of size has led to one around it.
  const failure = vi.fn();
  // The page lies around the content. If the content's observer changed a size, the page's own
  // observation would be put off to the next frame, and the browser would report that as an error
  // on the window.
  addEventListener("error", failure, { once: true });
  new ResizeObserver(() => {}).observe(page);
  show({ toggleCallback }, 300);
  await drawn();
  // The slide starts from the height before the growth, not from 0 or 300.
  expect([getStart(), failure.mock.calls]).toEqual(["100px", []]);
  await expect.poll(getHeight).toBe(300);

  await press();
  expect(getStart()).toBe("300px");
  await expect.poll(getHeight).toBe(0);
  expect(toggleCallback).toHaveBeenCalledTimes(2);
});

test("the second of two taps does not close what the first one has opened", async () => {
  show({});
  // A real double click is needed, since `click()` does not mark the second press as part of a
  // pair.
  await userEvent.dblClick(find(".ToggledContent__toggle_button"));
  expect(find(".SimpleButton").textContent).toBe("Close");
});

test("an owner that holds the state decides on it", async () => {
  const heard: string[] = [];
  const props = {
    collapsed: true,
    // Records the call without changing any props, like an owner that refuses.
    toggleHandler: () => heard.push("handler"),
    toggleCallback: () => heard.push("callback"),
  };
  // `propsCollapsed` decides what is shown, although `collapsed` says true.
  show({ ...props, propsCollapsed: false });
  expect(getHeight()).toBe(100);
  await press();
  // The press only tells the owner, handler first; the body stays open until new props come.
  expect([getHeight(), ...heard]).toEqual([100, "handler", "callback"]);
  show({ ...props, propsCollapsed: true });
  await expect.poll(getHeight).toBe(0);
});

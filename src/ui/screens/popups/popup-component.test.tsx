/*
 * Drives the popup frame with real keys and clicks and watches where the keyboard goes and what
 * gets through to the widget behind. The earlier tests draw one button with a popup over it and
 * count the presses that reach the button. The later ones stack several layers inside a widget's
 * content element, which the popup needs to find what it covers, and compare the inert layers with
 * the expected ones. Each drawing updates the one before, so popups open and close by being in the
 * next drawing or not.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { wait } from "../../../runtime/timing";
import { registerControls } from "../../controls/control-set";
import { Panel } from "../../controls/panel";
import { DOUBLE_TAP_TIME } from "../../controls/second-tap";
import { popups } from ".";
import { PokerWidgetsPopupComponent, type PopupFrameProps } from "./popup-component";

const page = createTestPage("poker-root");
const popupKeyMap = { okPopup: "enter", closePopup: "esc" };
const behind = vi.fn();

/** A widget with one button, and the popup over it. */
function show(props?: PopupFrameProps) {
  // There is no "poker-widget-content" element here, so nothing becomes inert, and only the
  // popup's own elements and its handling of taps and keys protect the button.
  render(
    <div id="widget" tabIndex={-1} style="position: relative; width: 400px; height: 300px">
      <button type="button" style="width: 100%; height: 100%" onClick={behind} />
      {props && <PokerWidgetsPopupComponent {...props} />}
    </div>,
    page,
  );
}

beforeEach(() => {
  behind.mockClear();
  registerParams({ Panel, popupKeyMap, hotKeysEnabled: true, isTouchScreen: false });
  registerControls(popups);
});

test("the keyboard stays in the popup and returns to where it was", async () => {
  const told: string[] = [];
  show();
  // The popup notes the focused element when it is constructed, so the button needs the keyboard
  // before the popup is drawn.
  page.querySelector("button")?.focus();
  show({
    onConfirm: () => told.push("confirmed"),
    onClose: () => told.push("closed"),
    children: [<input key={1} id="a" />, <input key={2} disabled />, <input key={3} id="b" />],
  });
  await userEvent.keyboard("{Enter}{Escape}");
  expect(told).toEqual(["confirmed", "closed"]);
  const focused: Array<string | undefined> = [];
  // The disabled input is no stop. From "b" the tab key goes round to "a", and backwards from "a"
  // to "b".
  for (const key of ["{Tab}", "{Tab}", "{Tab}", "{Shift>}{Tab}{/Shift}"]) {
    await userEvent.keyboard(key);
    focused.push(document.activeElement?.id);
  }
  expect(focused).toEqual(["a", "b", "a", "b"]);
  show();
  expect(document.activeElement).toBe(page.querySelector("button"));
  show({});
  // The element that had the keyboard before is gone, so the nearest ancestor with a tabindex
  // takes it.
  page.querySelector("button")?.remove();
  show();
  expect(document.activeElement?.id).toBe("widget");
});

test("beside a popup the widget can be pressed, unless the popup is modal", async () => {
  for (const modal of [false, true]) {
    show({ modal });
    // Taps are refused while it opens.
    await Promise.all(page.getAnimations({ subtree: true }).map(({ finished }) => finished));
    // The corner is beside the box in the middle, so only the backdrop of the modal popup can stop
    // this click.
    await userEvent.click(page, { position: { x: 5, y: 5 } });
  }
  expect(behind).toHaveBeenCalledTimes(1);
});

test("the second tap neither reaches the popup that the first has opened nor what lay behind it", async () => {
  const answer = vi.fn(() => show());
  const children = [
    <input key={1} ref={(field) => field?.focus()} />,
    <button key={2} type="button" id="answer" style="width: 100%; height: 100%" onClick={answer} />,
  ];
  // The first click of the pair opens the popup, and the second then falls on the large answer
  // button in it.
  behind.mockImplementationOnce(() => show({ children }));
  show();
  await userEvent.dblClick(page.querySelector("button") as Element);
  expect(answer).not.toHaveBeenCalled();
  expect(document.activeElement?.tagName).toBe("INPUT");
  await userEvent.dblClick(page.querySelector("#answer") as Element);
  expect(answer).toHaveBeenCalledTimes(1);
  // The one press is the click that opened the popup; the second click on the answer did not get
  // through to the button.
  expect(behind).toHaveBeenCalledTimes(1);
});

test("a key that was meant for the popup, or for somebody's page in it, presses nothing behind", async () => {
  const showBank = () => show({ onConfirm: () => show(), children: <iframe title="Bank" /> });
  show();
  page.querySelector("button")?.focus();
  showBank();
  // The first Enter confirms and closes the popup, which gives the keyboard back to the button;
  // the second must not press it.
  await userEvent.keyboard("{Enter}{Enter}");
  expect(page.querySelector("iframe")).toBeNull();
  expect(behind).not.toHaveBeenCalled();
  await wait(DOUBLE_TAP_TIME);
  await userEvent.keyboard("{Enter}");
  expect(behind).toHaveBeenCalledTimes(1);
  showBank();
  page.querySelector("iframe")?.focus();
  show();
  await wait(DOUBLE_TAP_TIME);
  await userEvent.keyboard("{Enter}");
  // After an iframe had the keyboard, waiting is not enough: Enter presses the button only once
  // another key, here Tab, has come.
  expect(behind).toHaveBeenCalledTimes(1);
  await userEvent.keyboard("{Tab}{Enter}");
  expect(behind).toHaveBeenCalledTimes(2);
});

/** What stands in a widget's content, the lowest first. */
const LAYERS = {
  widget: <input key="widget" id="widget" />,
  // Drawn anew, with a field that takes the keyboard at once.
  renewed: <input key="renewed" id="renewed" ref={(field) => field?.focus()} />,
  box: <PokerWidgetsPopupComponent key="box" className="box" />,
  modal: <PokerWidgetsPopupComponent key="modal" className="modal" modal />,
  full: <PokerWidgetsPopupComponent key="full" className="full" variant="fullscreen" />,
  log: <button key="log" type="button" id="log" />,
};
type Layer = keyof typeof LAYERS;

async function stack(...layers: Layer[]) {
  render(
    <div class="poker-widget-content" id="content" tabIndex={-1}>
      {layers.map((layer) => LAYERS[layer])}
    </div>,
    page,
  );
  // The popup's MutationObserver reports in a microtask, so the inert layers are up to date only
  // after this.
  await Promise.resolve();
  // Matches layers to elements by position, which needs each layer to draw exactly one element.
  return layers.filter((_, index) => page.querySelector("#content")?.children[index]?.matches("[inert]"));
}

test("whatever comes and goes, exactly what a popup covers is inert, and the keyboard is never there", async () => {
  const stacks = (["widget", "renewed"] as const).flatMap((widget) => {
    const popups: Layer[][] = [[], ["box"], ["modal"], ["full"], ["box", "modal"], ["modal", "full"]];
    return [...popups, ["modal", "box"] as Layer[], ["box", "modal", "full"] as Layer[]].map((layers): Layer[] => [
      widget,
      ...layers,
      "log",
    ]);
  });
  // All before the last modal or fullscreen popup is covered: for widget, box, modal, log that is
  // widget and box. With neither of them both indexes are -1, and the 0 gives an empty list.
  const covered = (layers: Layer[]) =>
    layers.slice(0, Math.max(layers.lastIndexOf("modal"), layers.lastIndexOf("full"), 0));
  // Two widgets with eight sets of popups make 16 stacks; with the empty one on either side that
  // is 17 times 17 changes.
  for (const before of [[], ...stacks]) {
    for (const after of [...stacks, []]) {
      await stack(...before);
      const way = `${before} -> ${after}`;
      expect([way, ...(await stack(...after))]).toEqual([way, ...covered(after)]);
      expect(document.activeElement?.closest("[inert]"), way).toBeNull();
    }
  }
});

test("the field beneath can have the keyboard again when its popup closes, or the popup that still covers it has it", async () => {
  const focused = () => document.activeElement?.id || document.activeElement?.className.match(/box|modal|full/)?.[0];
  await stack("widget");
  page.querySelector("input")?.focus();
  // Each step starts from the one before. The modal popup is first drawn beneath the fullscreen
  // one and notes that one's frame as the former holder of the keyboard. The frame is gone when
  // the modal popup closes at the end, so the content element takes over.
  const steps: Array<[Layer[], string]> = [
    [["widget", "modal"], "modal"],
    [["widget"], "widget"],
    [["widget", "full"], "full"],
    [["widget", "modal", "full"], "full"],
    [["widget", "modal"], "modal"],
    [["renewed", "modal"], "modal"],
    [["renewed"], "content"],
  ];
  for (const [layers, holder] of steps) {
    await stack(...layers);
    expect([layers, focused()]).toEqual([layers, holder]);
  }
});

test("a popup that is torn from the page leaves nothing inert", async () => {
  expect(await stack("widget", "full")).toEqual(["widget"]);
  // Removed behind Preact's back, the popup gets no componentWillUnmount; only the observer
  // notices, and a frame off the page covers nothing.
  page.querySelector(".full")?.remove();
  await Promise.resolve();
  expect(page.querySelector("[inert]")).toBeNull();
});

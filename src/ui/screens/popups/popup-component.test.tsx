import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { registerControls } from "../../controls/control-set";
import { Panel } from "../../controls/panel";
import { popups } from ".";
import { PokerWidgetsPopupComponent, type PopupFrameProps } from "./popup-component";

const page = createTestPage("poker-root");
const popupKeyMap = { okPopup: "enter", closePopup: "esc" };
const behind = vi.fn();

/** A widget with one button, and the popup over it. */
function show(props?: PopupFrameProps) {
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
  page.querySelector("button")?.focus();
  show({
    onConfirm: () => told.push("confirmed"),
    onClose: () => told.push("closed"),
    children: [<input key={1} id="a" />, <input key={2} disabled />, <input key={3} id="b" />],
  });
  await userEvent.keyboard("{Enter}{Escape}");
  expect(told).toEqual(["confirmed", "closed"]);
  const focused: Array<string | undefined> = [];
  for (const key of ["{Tab}", "{Tab}", "{Tab}", "{Shift>}{Tab}{/Shift}"]) {
    await userEvent.keyboard(key);
    focused.push(document.activeElement?.id);
  }
  expect(focused).toEqual(["a", "b", "a", "b"]);
  show();
  expect(document.activeElement).toBe(page.querySelector("button"));
  show({});
  page.querySelector("button")?.remove();
  show();
  expect(document.activeElement?.id).toBe("widget");
});

test("beside a popup the widget can be pressed, unless the popup is modal", async () => {
  for (const modal of [false, true]) {
    show({ modal });
    // Taps are refused while it opens.
    await Promise.all(page.getAnimations({ subtree: true }).map(({ finished }) => finished));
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
  behind.mockImplementationOnce(() => show({ children }));
  show();
  await userEvent.dblClick(page.querySelector("button") as Element);
  expect(answer).not.toHaveBeenCalled();
  expect(document.activeElement?.tagName).toBe("INPUT");
  await userEvent.dblClick(page.querySelector("#answer") as Element);
  expect(answer).toHaveBeenCalledTimes(1);
  expect(behind).toHaveBeenCalledTimes(1);
});

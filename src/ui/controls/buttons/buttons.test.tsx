/*
 * Presses the controls as a user would, by click and by key, and checks what their owner hears and
 * which classes they bear. Controls are registered before each test and fetched by name with
 * `find`, so what is tested is what a widget would get. `show` draws one at a time into the shared
 * page.
 */
import { type ComponentChildren, render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { Panel } from "../panel";
import { checkBoxes } from "./check-boxes";
import { menuItems } from "./menu-items";
import { themedButtons } from "./themed-buttons";

const page = createTestPage();

/** Draws one control in a widget that keeps the keyboard inside. */
function show(child: ComponentChildren): HTMLElement {
  render(<FocusTrap>{child}</FocusTrap>, page);
  // Null when the control draws nothing, in spite of the cast; the check of `visible` at the end
  // relies on it.
  return page.firstElementChild as HTMLElement;
}

// Runs before each test because one of them registers another key for buttons.
beforeEach(() => {
  const params = { Panel, hotKeysEnabled: true, buttonKeyMap: { clickButton: "enter" } };
  registerParams({ ...params, checkboxKeyMap: { toggleCheckBox: "space" } });
  registerControls(themedButtons, checkBoxes, menuItems);
});

const find = (name: "Button" | "SimpleButton" | "SimpleCheckBox" | "MenuItem" | "SIMPLE_BUTTON") =>
  // biome-ignore lint/suspicious/noExplicitAny: the controls differ in their props
  Facade.instance().getParam(name) as any;

test("what a tap and a key do to each control in its states", async () => {
  // Each control is clicked once and then, unless `key` is blank, gets one key press. So "tap"
  // twice means that both worked, while a disabled `Button` reports the click as refused and says
  // nothing of the key.
  const cases: Array<[name: Parameters<typeof find>[0], props: object, key: string, heard: string[]]> = [
    ["Button", {}, "{Enter}", ["tap", "tap"]],
    ["Button", { disable: true }, "{Enter}", ["refused"]],
    ["SimpleButton", {}, "{Enter}", ["tap", "tap"]],
    ["SimpleButton", { disable: true }, "{Enter}", []],
    ["SimpleCheckBox", {}, " ", ["tap", "tap"]],
    ["SimpleCheckBox", { disable: true }, " ", []],
    ["SIMPLE_BUTTON", {}, "{Enter}", ["tap", "tap"]],
    ["SIMPLE_BUTTON", { disabled: true }, "{Enter}", []],
    ["SIMPLE_BUTTON", { selected: true }, "{Enter}", []],
    ["SIMPLE_BUTTON", { selected: true, toggleButton: true }, "{Enter}", ["tap", "tap"]],
    ["MenuItem", {}, "", ["tap"]],
    ["MenuItem", { disable: true }, "", []],
    ["MenuItem", { select: true }, "", []],
    ["MenuItem", { select: true, allowToggle: true }, "", ["tap"]],
  ];
  for (const [name, props, key, expected] of cases) {
    const heard: string[] = [];
    const Control = find(name);
    const element = show(
      <Control
        tabIndex={0}
        onTouchTap={() => heard.push("tap")}
        onTouchTapDisabled={() => heard.push("refused")}
        {...props}
      />,
    );
    element.click();
    element.focus();
    if (key) {
      await userEvent.keyboard(key);
    }
    // All cases share one test, so the message has to say which of them failed.
    expect(heard, `${name} ${JSON.stringify(props)}`).toEqual(expected);
    // Without this, Preact would update the control of the last case instead of making a new one
    // where two neighbours are of the same kind.
    render(null, page);
  }
});

test("an operator can give buttons another key", async () => {
  // Has to come before the drawing, since the button reads its keys when it renders.
  Facade.instance().registerParam("buttonKeyMap", { clickButton: "space" });
  const onTouchTap = vi.fn();
  const Button = find("Button");
  show(<Button tabIndex={0} onTouchTap={onTouchTap} />).focus();
  await userEvent.keyboard("{Enter} ");
  expect(onTouchTap).toHaveBeenCalledTimes(1);
});

test("the classes by which themes know a button", () => {
  const SimpleButton = find("SIMPLE_BUTTON");
  const classes = (props: object) => show(<SimpleButton {...props} />).className;
  expect(classes({ text: 5 })).toBe(
    "panel button SimpleButton SimpleButton_v_default SimpleButton_c_dark SimpleButton_use_text SimpleButton_interactive",
  );
  expect(page.textContent).toBe("5");
  // Selected without `toggleButton` means not interactive: the class for that is absent, and
  // `Button` adds "disable" at the end. The order of the names counts, as whole strings are
  // compared.
  expect(classes({ useText: false, useIcon: true, selected: true, className: "own" })).toBe(
    "panel button SimpleButton SimpleButton_v_default SimpleButton_c_dark SimpleButton_use_icon own SimpleButton_selected disable",
  );
  expect(show(<SimpleButton text="Close" useText={false} />).ariaLabel).toBe("Close");
  expect(show(<SimpleButton visible={false} />)).toBe(null);
});

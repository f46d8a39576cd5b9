/*
 * Checks the server form in a real browser, as it comes out of the registered control set. Before
 * each test the parameters, the texts and the controls are registered anew; show then draws the
 * form into one shared page. A second show within a test updates the form already there, which the
 * tests use to change props under an open list or to compare positions. Results are read from the
 * page and from the mocks that serve as the owner's callbacks.
 */
import { render } from "preact";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import { BaseModel } from "../../../runtime/models/base-model";
import { registerControls } from "../../controls/control-set";
import { Panel } from "../../controls/panel";
import { PortalComponent } from "../../controls/portal-component";
import { serverForms } from ".";
import type { ServerFormElement, WidgetsFormComponent, WidgetsFormProps } from "./widgets-form-component";

const page = createTestPage("poker-root");

beforeEach(() => {
  const keys = { hotKeysEnabled: true, buttonKeyMap: { clickButton: "enter" } };
  registerParams({ Panel, PortalComponent, helperModel: new HelperModel(), ...keys });
  const name = "POKER_WIDGET_LOCALIZATION_PROXY_MODEL";
  // Gives each key back as its text, so the tests can expect "pw-submit" or "pw-confirm-ok" on a
  // button.
  const texts = Object.assign(new BaseModel(name), { getLocalizedString: (key: string) => key });
  Facade.instance().registerModel(name, texts);
  registerControls(serverForms);
});

function show(props: WidgetsFormProps): void {
  // Takes the form from the registry and not from its class, so it is drawn with its contexts.
  // This works after registerControls has run; the cast just gives the props their types.
  const Form = Facade.instance().getParam("PokerWidgets--WIDGETS_FORM_COMPONENT") as typeof WidgetsFormComponent;
  render(
    <FocusTrap>
      <Form {...props} />
      <div class="portals" />
    </FocusTrap>,
    page,
  );
}

const find = <E extends HTMLElement>(selector: string) => page.querySelector(selector) as E;
const textsOf = (selector: string) => [...page.querySelectorAll(selector)].map(({ textContent }) => textContent);

const address: ServerFormElement = {
  type: "text",
  name: "address",
  label: "Address",
  value: "bc1q",
  copy_button: true,
};
/**
 * Keys and texts differ on purpose: a choice reported as "ETH" and not "2" shows that the keys are
 * used.
 */
const coin: ServerFormElement = { type: "select", name: "coin", value: "BTC", multiOptions: { BTC: "1", ETH: "2" } };

test("whatever a server sends stays text", () => {
  const code = '<img src="x" onerror="alert()">';
  // Each address with the background the browser should report. The third tries to close the
  // quotes and add styles of its own; with its quotes escaped it stays one address. The last two
  // have schemes that must give no picture.
  const pictures = {
    "https://host/a.png": 'url("https://host/a.png")',
    "data:image/png;base64,AA": 'url("data:image/png;base64,AA")',
    '/a.png"); color: red; --x: url("': 'url("/a.png\\"); color: red; --x: url(\\"")',
    "file:///etc/passwd": "",
    "javascript:alert()": "",
  };
  show({
    description: code,
    elements: [
      { type: "text", name: "text", label: code, value: code, errors: [code, "second"] },
      { type: "select", name: "select", value: code, multiOptions: { [code]: code }, errors: [code] },
      { type: "note", name: "note", value: code },
      { type: code, name: "unknown", label: "unknown" },
      ...Object.keys(pictures).map((src, index) => ({
        type: "image",
        name: `picture-${index}`,
        src,
        value: "/other.png",
      })),
    ],
    actions: [{ name: "action", label: code, handler: vi.fn() }],
  });
  expect(page.querySelector("img")).toBe(null);
  // Five places: the description, the first error of the text, the error of the select, the chosen
  // item and the action. "second" would make a sixth.
  expect(textsOf(".WidgetsFormComponent__description, .FormField__error, .Select__button_text, .action")).toEqual(
    Array(5).fill(code),
  );
  expect(find<HTMLInputElement>("input").value).toBe(code);
  // The select has no label but still keeps an empty one; the note and the pictures have none.
  expect(textsOf(".FormField__label")).toEqual([code, ""]);
  const styles = [...page.querySelectorAll<HTMLElement>(".WidgetsFormComponent__image")].map(({ style }) => style);
  // "/other.png" must not turn up, not even where the src is refused: the value counts only when
  // there is no src.
  expect(styles.map(({ backgroundImage }) => backgroundImage)).toEqual(Object.values(pictures));
  expect(styles.map(({ color }) => color).join("")).toBe("");
});

test("the owner hears of choices and buttons; a form that cannot be edited still can be left", async () => {
  const [onElementValueChange, onSubmit, onCancel, handler] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  const actions = [{ name: "submit", label: "Bank", handler }];
  const props = { elements: [address, coin], actions, onElementValueChange, onCancel };
  show(props);
  // With nothing to submit, the button for leaving says OK instead of cancel.
  expect(textsOf(".WidgetsFormComponent__buttons > *")).toEqual(["Bank", "pw-confirm-ok"]);

  show({ ...props, onSubmit });
  // This list keeps the elements themselves, so the clicks after the next show go to the same
  // buttons, provided that the form updates them in place.
  const buttons = page.querySelectorAll<HTMLElement>(".WidgetsFormComponent__buttons > *");
  expect(textsOf(".WidgetsFormComponent__buttons > *")).toEqual(["Bank", "pw-submit", "pw-confirm-cancel"]);
  await userEvent.click(find(".Select__button"));
  await userEvent.click(page.querySelectorAll(".Select__popup_item")[1] as Element);
  expect(onElementValueChange.mock.calls).toEqual([["coin", "ETH"]]);

  // The list is open when the form is sent.
  await new Promise((resolve) => setTimeout(resolve, 300));
  await userEvent.click(find(".Select__button"));
  show({ ...props, onSubmit, editable: false });
  // Calls click directly, so that each element is tried whatever its state or whatever lies over
  // it. If the list had closed, find would give null and the test would fail here.
  for (const element of [find(".Select__popup_item"), ...buttons]) {
    element.click();
  }
  // The one choice is the earlier "ETH". The action and cancel still work, while submit and the
  // open list no longer do.
  expect([onElementValueChange, handler, onSubmit, onCancel].map(({ mock }) => mock.calls.length)).toEqual([
    1, 1, 0, 1,
  ]);
});

test("a text is copied, also from a form that cannot be edited, and the focus stays where it was", async () => {
  // Gets one entry for each copy event: the selected text if the input has the focus at that
  // moment, otherwise false.
  const copied: unknown[] = [];
  // Some browsers copy nothing out of a field that does not have the focus.
  const onCopy = () => copied.push(document.activeElement === find("input") && getSelection()?.toString());
  document.addEventListener("copy", onCopy);
  onTestFinished(() => document.removeEventListener("copy", onCopy));
  const errors = vi.fn();
  Facade.instance().addNotificationListener("PokerWidgets--POKER_WIDGET_SHOW_ERROR", errors);

  for (const editable of [true, false]) {
    show({ elements: [address], editable });
    const button = find(".WidgetsFormComponent__copy_button");
    await userEvent.click(button);
    await userEvent.keyboard("{Enter}");
    expect([document.activeElement, getSelection()?.toString()]).toEqual([button, ""]);
    expect(find<HTMLInputElement>("input").disabled).toBe(!editable);
  }
  // Two rounds, each with a click and an Enter, make four copies.
  expect([copied, errors.mock.calls]).toEqual([Array(4).fill("bc1q"), []]);

  vi.spyOn(document, "execCommand").mockReturnValue(false);
  await userEvent.click(find(".WidgetsFormComponent__copy_button"));
  expect(errors.mock.calls.map(([error]) => error)).toEqual([{ text: "pw-copy-failed" }]);
});

test("an error of one line moves nothing", () => {
  // Positions are rounded to whole pixels, so fractions do not count. The submit button is
  // measured too, as it would move if any field above it grew.
  const places = () =>
    [...page.querySelectorAll(".FormField, .submit")].map((field) => Math.round(field.getBoundingClientRect().y));
  show({ elements: [address, coin], onSubmit: vi.fn() });
  const before = places();
  show({
    elements: [
      { ...address, errors: ["Is closed"] },
      { ...coin, errors: ["Is away"] },
    ],
    onSubmit: vi.fn(),
  });
  expect(textsOf(".FormField__error")).toEqual(["Is closed", "Is away"]);
  expect(places()).toEqual(before);
});

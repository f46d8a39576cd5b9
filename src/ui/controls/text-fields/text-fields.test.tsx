import { Component, type ComponentChildren, render } from "preact";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp, userEvent } from "vitest/browser";
import { registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import type { AnyComponent, Components } from "../../../runtime/names/components";
import { registerControls } from "../control-set";
import { Icon } from "../icon";
import { Panel } from "../panel";
import { textFields } from ".";
import type { CustomKeyboardElement } from "./input-field";

const page = Object.assign(document.createElement("div"), { className: "poker-root" });
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const compose = (text: string) =>
  cdp().send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });

interface OwnerProps {
  name: keyof Components;
  initial?: unknown;
  [prop: string]: unknown;
}

/** Holds a field's value and keeps what it hears of it, marked when it is not the player's own change. */
class Owner extends Component<OwnerProps, { value: unknown }> {
  static heard: string[] = [];
  override state = { value: this.props.initial };

  override render() {
    const { name, initial, ...props } = this.props;
    const Field = Facade.instance().getParam(name) as AnyComponent;
    const change = (...args: unknown[]) => {
      const event = args.at(-1) as { target: { value: string }; customEvent?: boolean } | null;
      const value = args.length > 1 ? args[0] : event?.target.value;
      Owner.heard.push(`${event ? "" : "no event: "}${event?.customEvent ? "mask: " : ""}${value}`);
      this.setState({ value });
    };
    return <Field value={this.state.value} onChange={change} {...props} />;
  }
}

function show(child: ComponentChildren): HTMLInputElement {
  render(child, page);
  return page.querySelector("input, textarea") as HTMLInputElement;
}

const takeHeard = () => Owner.heard.splice(0);

beforeEach(() => {
  document.body.append(page);
  registerParams({ Panel, ICON: Icon, helperModel: new HelperModel(), isDesktop: true, isTouchScreen: false });
  registerControls(textFields);
});

afterEach(() => {
  render(null, page);
  page.remove();
  takeHeard();
});

test("the clear button empties the field and leaves the player in it", async () => {
  const field = show(<Owner name="InputField" initial="abc" useClearButton focused />);
  field.focus();
  await userEvent.click(page.querySelector(".clear_input") as Element);
  await userEvent.keyboard("d");
  expect([field.value, takeHeard()]).toEqual(["d", ["", "d"]]);
});

test("a field begins with the keyboard, and with all its text selected if wanted", async () => {
  for (const [props, selected] of [
    [{ autoFocus: true }, 0],
    [{ autoFocus: true, autoFocusSelectAllRange: true }, 3],
  ] as const) {
    const field = show(<Owner key={selected} name="InputField" initial="abc" {...props} />);
    await settle();
    expect(document.activeElement).toBe(field);
    expect((field.selectionEnd ?? 0) - (field.selectionStart ?? 0)).toBe(selected);
  }
});

test("a field that was disabled for a while gives the keyboard back to the player who was in it", async () => {
  const field = show(<Owner name="InputField" initial="abc" />);
  field.focus();
  show(<Owner name="InputField" initial="abc" disable />);
  // The browser takes the focus away with the next picture.
  await vi.waitFor(() => expect(document.activeElement).toBe(document.body));
  show(<Owner name="InputField" initial="abc" />);
  expect(document.activeElement).toBe(field);
});

test("an operator's keyboard takes the place of the phone's", async () => {
  const heard: unknown[] = [];
  for (const name of ["SHOW_CUSTOM_KEYBOARD", "HIDE_CUSTOM_KEYBOARD"]) {
    Facade.instance().addNotificationListener(name, (element: unknown) => heard.push(name, element));
  }
  const onFocus = vi.fn();
  const onFocusCustomKeyboard = vi.fn();
  const handlers = { onFocus, onFocusCustomKeyboard };
  const field = show(<Owner name="InputField" initial="1" useCustomKeyboard {...handlers} />) as CustomKeyboardElement;
  await userEvent.click(field);
  expect(document.activeElement).not.toBe(field);
  expect([onFocus.mock.calls.length, onFocusCustomKeyboard.mock.calls.length]).toEqual([0, 1]);

  field.value = "12";
  field.reportChange?.();
  expect([field.customKeyboardType, takeHeard()]).toEqual(["bottom-right", ["12"]]);
  render(null, page);
  expect(heard).toEqual(["SHOW_CUSTOM_KEYBOARD", field, "HIDE_CUSTOM_KEYBOARD", field]);
});

test("fields that take no text", async () => {
  for (const [name, props] of [
    ["InputField", { disable: true }],
    ["InputField", { disabled: true }],
    ["InputField", { onChange: undefined }],
    ["TextArea", { disabled: true }],
  ] as const) {
    const field = show(<Owner key={JSON.stringify(props)} name={name} initial="abc" {...props} />);
    field.focus();
    await userEvent.keyboard("x");
    expect([field.value, takeHeard()], `${name} ${JSON.stringify(props)}`).toEqual(["abc", []]);
  }
});

test("the owner of a masked field hears the text as it is shown, and nothing of an untouched one", async () => {
  expect(show(<Owner key="card" name="InputMaskComponent" initial="" mask="9999 9999" />).inputMode).toBe("numeric");
  const example = show(
    <Owner key="example" name="InputMaskComponent" initial="12-34" mask="99-99" placeholder="12-34" />,
  );
  expect(example.value).toBe("12-34");
  const field = show(<Owner name="InputMaskComponent" initial="" mask="aa-99" />);
  expect(field.value).toBe("");
  field.focus();
  await settle();
  expect([field.value, field.selectionStart, takeHeard()]).toEqual(["__-__", 0, []]);

  await userEvent.keyboard("b?");
  expect(takeHeard()).toEqual(["mask: b_-__", "b_-__"]);
  await compose("c");
  expect([field.value, takeHeard()]).toEqual(["bc_-__", ["mask: bc-__"]]);
  await cdp().send("Input.insertText", { text: "c1" });
  expect([field.value, field.selectionStart, takeHeard()]).toEqual(["bc-1_", 4, ["mask: bc-1_", "bc-1_"]]);

  await userEvent.keyboard("{Control>}a{/Control}{Backspace}");
  expect(takeHeard()).toEqual(["mask: __-__", "__-__"]);
  field.blur();
  await settle();
  expect([field.value, takeHeard()]).toEqual(["", ["mask: "]]);
});

test("a telephone number follows its country", async () => {
  const countriesData = {
    44: { phoneFormat: "+.. .... ......", dialCode: 44 },
    7: { phoneFormat: "+. (...) ...-..-..", dialCode: 7 },
  };
  const draw = (name: keyof Components, initial: string, country: string) =>
    show(<Owner key={initial} {...{ name, initial, country, countriesData }} componentType="tel" />);
  const cases: Array<[number: string, from: string, to: string, shown: string, heard: string[]]> = [
    ["+44 1234 56____", "44", "7", "+7 (123) 456-__-__", ["no event: 123456", "mask: +7 (123) 456-__-__"]],
    ["+44 7123 456789", "44", "7", "+7 (712) 345-67-89", ["no event: 7123456789", "mask: +7 (712) 345-67-89"]],
    ["+44 ____ ______", "44", "7", "+7 (___) ___-__-__", ["no event: "]],
    ["", "44", "7", "+7 (___) ___-__-__", []],
    ["+44 1234 56____", "44", "", "+44123456", ["mask: +44123456"]],
    ["+44123456", "", "44", "+44 1234 56____", ["mask: +44 1234 56____"]],
  ];
  for (const [number, from, to, shown, heard] of cases) {
    for (const name of ["TelephoneInput", "INPUT"] as const) {
      draw(name, number, from);
      const field = draw(name, number, to);
      await settle();
      // An input waits for the shortened number as the mask shows it.
      const expected = name === "INPUT" ? heard.filter((text) => !/^no event: \d/.test(text)) : heard;
      expect([field.value, takeHeard()], `${name}: ${number} from ${from} to ${to}`).toEqual([shown, expected]);
      render(null, page);
    }
  }
});

test("a number is typed, pasted and filled in as people dial it", async () => {
  const countriesData = {
    DE: { phoneFormat: "+.. ... ........", dialCode: 49 },
    GB: { phoneFormat: "+.. .... ......", dialCode: 44 },
    KZ: { phoneFormat: "+. (...) ...-..-..", dialCode: 7 },
    MY: { phoneFormat: "+.. ..-.... ....", dialCode: 60 },
  };
  const type = (keys: string) => () => userEvent.keyboard(keys);
  const paste = (text: string) => () => cdp().send("Input.insertText", { text });
  const autofill = (text: string) => async (field: HTMLInputElement) => {
    field.value = text;
    field.dispatchEvent(new InputEvent("input", { bubbles: true }));
  };
  const choose = (country: string) => async () => draw(country);
  const draw = (country: string) => show(<Owner name="TelephoneInput" {...{ initial: "", country, countriesData }} />);
  const leave = async (field: HTMLInputElement) => field.blur();

  const cases: Array<[country: string, shown: string, ...steps: Array<(field: HTMLInputElement) => Promise<unknown>>]> =
    [
      ["GB", "+44 7700 900123", type("07700 900123")],
      ["GB", "+44 7700 900123", type("0044 7700 900123")],
      ["DE", "+49 301 234567__", type("+49 30 1234567")],
      ["DE", "+49 170 1234567", paste("0170 1234567"), leave],
      ["MY", "+60 12-3456 789", type("012 345 6789"), leave],
      ["MY", "+60 11-1234 567_", type("011 1234 567"), leave],
      ["DE", "+49 170 1234567", autofill("+491701234567"), leave],
      ["GB", "+44 7___ ______", type("7"), paste("+49 170 1234567")],
      ["KZ", "+7 (701) 123-45-67", type("87011234567")],
      // The last key twice, and taken back.
      ["KZ", "+7 (777) 123-45-67", type("77712345677{Backspace}")],
      ["GB", "+44 0900 12____", type("7090012{Home}{Delete}")],
      ["GB", "+44 9001 2_____", type("7090012{Home}{Delete}"), leave],
      // The country follows the number.
      ["", "+44 7700 900123", type("07700900123"), choose("GB")],
      ["", "+7 (701) 123-45-67", type("7011234567"), choose("KZ")],
      ["", "+44 ____ ______", autofill("+4712345678"), choose("GB")],
      ["DE", "+7 (701) 123-45-67", type("87011234567"), choose("KZ")],
      // The browser fills in the number first.
      ["DE", "+44 7700 900123", (field) => autofill("+447700900123")(field).then(choose("GB"))],
      ["DE", "+44 1511 2345678", type("015112345678"), choose("GB")],
      ["GB", "+44 7700 9001234", type("077009001234")],
      ["GB", "+44 7700 9001234", paste("077009001234"), leave],
      ["GB", "+44 7700 900124", type("077009001234{ArrowLeft}{Backspace}"), leave],
      ["DE", "+49 151 12345678", type("015112345678"), choose("GB"), choose("DE")],
      ["", "+12345678901234567890", type("x123456789012345678901")],
    ];
  for (const [country, shown, ...steps] of cases) {
    const field = draw(country);
    field.focus();
    await settle();
    for (const step of steps) {
      await step(field);
      await settle();
    }
    expect([field.value, takeHeard().at(-1)?.replace("mask: ", "")], shown).toEqual([shown, shown]);
    render(null, page);
  }
});

test("an input reports the value of its kind", async () => {
  const onChange = vi.fn();
  const DatePickerComponent = (props: { onChange: (date: unknown) => void; onlyInput: boolean }) => (
    <input onClick={() => props.onlyInput && props.onChange(null)} />
  );
  Facade.instance().registerParam("DatePickerComponent", DatePickerComponent);
  const Input = Facade.instance().getParam("INPUT") as AnyComponent;
  const draw = (props: object) => show(<Input key={JSON.stringify(props)} onChange={onChange} {...props} />);

  draw({ componentType: "number" }).focus();
  await cdp().send("Input.insertText", { text: "a1b2" });
  expect(onChange.mock.lastCall?.[0]).toBe("12");
  draw({ componentType: "tel" }).focus();
  await userEvent.keyboard("4");
  expect(onChange.mock.lastCall?.[0]).toBe("+4");
  draw({ componentType: "date" }).click();
  expect(onChange.mock.lastCall?.[0]).toBe(null);
  expect(draw({ componentType: "time" })).toBe(null);
});

test("a text stands in the place of an input's own while the player is elsewhere", async () => {
  const Input = Facade.instance().getParam("INPUT") as AnyComponent;
  const field = show(<Input value="5" blurText="Five" />);
  expect(page.textContent).toBe("Five");
  field.focus();
  await settle();
  expect([page.textContent, document.activeElement]).toEqual(["", field]);
  field.blur();
  await settle();
  expect([page.textContent, field.className]).toEqual([
    "Five",
    "Input Input_v_default Input_c_light hide_text hasValue",
  ]);
});

/*
 * Draws check boxes and form fields in a real browser page and checks what a user sees, taps and
 * hears from a screen reader. Controls are fetched from the Facade after registration, so their
 * context wrappers are tested too. Successive draws go to one page and update what stands there,
 * which some tests rely on and others prevent by drawing null.
 */
import { type ComponentChildren, render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { page as browser, userEvent } from "vitest/browser";
import { createTestPage, FocusTrap, registerParams } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { Icon } from "../icon";
import { Panel } from "../panel";
import type { Checkbox } from "./checkbox";
import type { FormField } from "./form-field";
import { formFields } from "./form-fields";

const page = createTestPage();

/**
 * Drawing again updates the existing tree, so an element returned earlier can still be the one on
 * the page.
 */
function show(child: ComponentChildren): HTMLElement {
  render(<FocusTrap>{child}</FocusTrap>, page);
  return page.firstElementChild as HTMLElement;
}

// Registering formFields is enough for FORM_FIELD too, as the set names formFrames among its
// needs. The key map ties the space bar to toggling.
beforeEach(() => {
  registerParams({ Panel, ICON: Icon, hotKeysEnabled: true, checkboxKeyMap: { toggleCheckBox: "space" } });
  registerControls(formFields);
});

test("a check box tells its state, and is toggled by a tap and by its key unless it is disabled", async () => {
  const Control = Facade.instance().getParam("CHECKBOX") as typeof Checkbox;
  const onTouchTap = vi.fn();
  const box = show(<Control checked variant="switch" checkedIcon="on" tabIndex={0} onTouchTap={onTouchTap} />);
  expect(box.className).toBe("panel Checkbox Checkbox_v_switch Checkbox_c_dark Checkbox_checked custom_checked_icon");
  expect(browser.getByRole("switch", { checked: true }).query()).not.toBe(null);
  expect(box.querySelector(".Checkbox__checkmark")?.classList).toContain("Icon_val_on");
  box.click();
  box.focus();
  await userEvent.keyboard(" ");
  // One call comes from the click and one from the space bar.
  expect(onTouchTap).toHaveBeenCalledTimes(2);

  show(<Control disabled tabIndex={0} onTouchTap={onTouchTap} />);
  // This is still the element from the first draw, now disabled: the count stays at 2 and the tab
  // index of 0 has become -1.
  box.click();
  await userEvent.keyboard(" ");
  expect([onTouchTap.mock.calls.length, box.tabIndex]).toEqual([2, -1]);
});

test("where a field shows its error", () => {
  const Control = Facade.instance().getParam("FORM_FIELD") as typeof FormField;
  // The second entry is the class of the error's parent, or undefined where no error is drawn. The
  // last case has none: the error belongs in the control by default, and the wrapper that would
  // hold it is off.
  const cases: Array<[props: object, parent: string | undefined]> = [
    [{}, undefined],
    [{ showError: true }, "FormField__control"],
    [{ showError: true, showErrorInControl: false }, "panel FormField FormField_v_default FormField_c_light"],
    [{ showError: true, useControlWrapper: false }, undefined],
  ];
  for (const [props, parent] of cases) {
    const field = show(
      <Control error="Wrong" {...props}>
        text
      </Control>,
    );
    const place = field.querySelector(".FormField__error")?.parentElement?.className;
    // The field's own class also carries these two modifiers when the error stands directly in it,
    // so they are cut off before comparing.
    expect(place?.replace(" FormField_useLabel FormField_showError", ""), JSON.stringify(props)).toBe(parent);
    expect(field.querySelector("span")?.textContent).toBe("text");
  }
});

test("a label names its control, and can be tapped where it says so", () => {
  const Control = Facade.instance().getParam("FORM_FIELD") as typeof FormField;
  const heard: string[] = [];
  const draw = (props: object) =>
    show(
      <Control
        label="Nickname"
        showColon
        labelHandler={() => heard.push("label")}
        onTouchTap={() => heard.push("field")}
        {...props}
      >
        <input />
      </Control>,
    );
  const tapLabel = () => page.querySelector<HTMLElement>(".FormField__label_text")?.click();
  draw({});
  expect(browser.getByRole("textbox", { name: "Nickname:" }).query()).not.toBe(null);
  tapLabel();
  draw({ isLabelClicked: true });
  tapLabel();
  draw({ isLabelClicked: true, disabled: true });
  tapLabel();
  // The plain label lets the tap through to the field. The clickable one calls its handler first,
  // then the same tap reaches the field. The disabled draw adds nothing.
  expect(heard).toEqual(["field", "label", "field"]);
});

test("the controls of a field say what they are, what is written about them and whether they were refused", () => {
  const Control = Facade.instance().getParam("FORM_FIELD") as typeof FormField;
  const Box = Facade.instance().getParam("CHECKBOX") as typeof Checkbox;
  const draw = (props: object, children: ComponentChildren) =>
    show(
      <div>
        <Control label="Code" hintId="hint" {...props}>
          {children}
        </Control>
        <p id="hint">Four digits</p>
      </div>,
    );
  // Follows the ids in an attribute to the texts they stand for. A missing attribute gives a
  // single undefined, which joins to an empty text, so that listen falls back to the aria-label.
  const getTexts = (element: Element, name: string) =>
    (element.getAttribute(name) ?? "").split(" ").map((id) => {
      const text = document.getElementById(id);
      return text?.ariaLabel ?? text?.textContent;
    });
  // Gives a row for each described element: its name, its descriptions in the order they are read,
  // and whether it is marked invalid.
  const listen = () =>
    [...page.querySelectorAll("[aria-describedby]")].map((control) => [
      getTexts(control, "aria-labelledby").join(" ") || control.ariaLabel,
      ...getTexts(control, "aria-describedby"),
      control.ariaInvalid,
    ]);
  const error = { error: "Wrong", showError: true };
  // The error is read before the hint, and the control counts as invalid.
  const refused = ["Code", "Wrong", "Four digits", "true"];
  const alert = <p role="alert">Too long</p>;
  const button = (
    <Panel key="button" role="button">
      Choose
    </Panel>
  );
  const fileName = (
    <p key="file" data-hint>
      a.png
    </p>
  );
  // A field within a field: when this one stands in a radio group, the outer error and hint are
  // expected on the group alone, not on the option.
  const option = (
    <Control label="Yes">
      <Box variant="radio" onTouchTap={vi.fn()} />
    </Control>
  );
  // What follows the children is one expected row per described control, so two inputs need two
  // rows.
  const cases: [props: object, children: ComponentChildren, ...heard: unknown[]][] = [
    [{}, <Box onTouchTap={vi.fn()} />, ["Code", "Four digits", null]],
    [error, <select aria-label="All" />, refused],
    [{ ...error, useLabel: false }, <input />, refused],
    // What the control has found itself counts until the form says something.
    [{}, [<input key="1" />, alert], ["Code", "Too long", "Four digits", "true"]],
    [error, [<input key="1" />, alert], refused],
    [
      {},
      ["1", "2"].map((text) => <input key={text} aria-label={text} />),
      ["Code 1", "Four digits", null],
      ["Code 2", "Four digits", null],
    ],
    // A button keeps its name, and says what it is for where there is nothing else.
    [{}, [<input key="1" />, button], ["Code", "Four digits", null]],
    [{}, [fileName, button], ["Code Choose", "a.png", "Four digits", null]],
    [error, <div role="radiogroup">{option}</div>, refused],
  ];
  for (const [props, children, ...heard] of cases) {
    draw(props, children);
    expect(listen()).toEqual(heard);
    // Unmounting keeps the attributes of one case from reaching the next.
    render(null, page);
  }
  // Here nothing is unmounted in between: the second draw must take the error and the invalid mark
  // off the same input.
  draw(error, <input />);
  draw({}, <input />);
  expect(listen()).toEqual([["Code", "Four digits", null]]);
  // The label that has named it is gone, and another one comes.
  draw({ useLabel: false }, <input />);
  draw({ label: "Pin" }, <input />);
  expect(listen()).toEqual([["Pin", "Four digits", null]]);
});

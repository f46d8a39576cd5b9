/*
 * Tests forms in two ways: drawn by FORM_COMPONENT from tables of fields, and laid out by hand
 * with CreateFormHelper inside an owner component. Both take the same field descriptors, but they
 * differ in what they check and send, so several tests run one input through both and state the
 * two results side by side. FormComponentHelper does the work for the tables, and its generated
 * parameters are also what the other helper is given.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { page as browser, userEvent } from "vitest/browser";
import { createTestPage, registerParams } from "../../../../tests/test-page";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import { BaseModel } from "../../../runtime/models/base-model";
import type { CountryInfoData } from "../../../runtime/records/country-info-data";
import { CountryHelper } from "../../../webapi/format/country-helper";
import { registerControls } from "../control-set";
import { Icon } from "../icon";
import { Panel } from "../panel";
import { forms } from ".";
import { CreateFormHelper } from "./create-form-helper";
import type { FormFieldDescriptor, FormFieldTable } from "./field-descriptor";
import type { FormComponent, FormComponentProps, FormFieldChange } from "./form-component";
import { FormComponentHelper } from "./form-component-helper";

const page = createTestPage();
/**
 * The format has room for eleven digits: three for the dial code and eight for the number. Fields
 * refer to this entry by its id, 12.
 */
const countries = [{ id: 12, dialCode: 356, phoneFormat: "+... .... ...." }] as CountryInfoData[];

// Registering everything again before each test also undoes the language setting that one of them
// switches off.
beforeEach(() => {
  registerParams({
    Panel,
    ICON: Icon,
    helperModel: new HelperModel(),
    countryHelper: new CountryHelper(),
    allowSendNotificationLanguageForRegistration: true,
  });
  registerControls(forms);
});

function show(props: FormComponentProps): void {
  const Form = Facade.instance().getParam("FORM_COMPONENT") as typeof FormComponent;
  render(<Form {...props} />, page);
}

const find = (selector: string) => page.querySelector<HTMLElement>(selector);

test("each kind of field has its control, and the owner hears of its changes by the field's key", async () => {
  const changes: FormFieldChange[] = [];
  // The value in the table for nick must lose against the one in fieldValues. The two list items
  // differ only in the type of their value, so "1" has to find the second.
  const fieldParameters: FormFieldTable = {
    nick: { name: "nick", value: "not this one", required: true },
    mail: { name: "mail", type: "email", usePlaceholder: false, disabled: true },
    only: { name: "only", type: "checkbox", required: true },
    list: {
      name: "list",
      type: "select",
      required: true,
      items: [
        { value: 1, text: "one" },
        { value: "1", text: "text" },
      ],
    },
    read: { name: "read", type: "text" },
    group: {
      name: "group",
      type: "array",
      items: [
        { name: "city", useLabel: false },
        { name: "zip", hidden: true },
      ],
    },
    gone: { name: "gone", hidden: true },
  };
  show({
    fieldList: Object.keys(fieldParameters),
    fieldParameters,
    fieldValues: { nick: "Ace", only: 0, list: "1", read: "4711", group: { city: "Valletta" } },
    fieldErrors: { nick: "Taken", only: "No", group: { city: "Far away" } },
    showError: true,
    handlerFormFieldChange: (change) => changes.push(change),
  });
  const inputs = [...page.querySelectorAll("input")];
  // Three inputs remain: zip is hidden, and read shows its value as text. The mail field has no
  // placeholder because it asks for none.
  expect(inputs.map(({ type, value, placeholder, disabled }) => [type, value, placeholder, disabled])).toEqual([
    ["text", "Ace", "nick-placeholder", false],
    ["email", "", "", true],
    ["text", "Valletta", "city-placeholder", false],
  ]);
  expect(find(".FormField.nick .FormField__label")?.textContent).toBe("pw-required-marknick-label");
  expect(find(".FormField.read .value_text")?.textContent).toBe("4711");
  // The text is the label and the chosen item; unlike nick, this required field shows no mark.
  expect(find(".FormField.list")?.textContent).toBe("list-labeltext");
  // The check box has an error in fieldErrors too, yet none is drawn for it. The error of city is
  // found through the key of its group.
  expect([...page.querySelectorAll(".FormField__error")].map((error) => error.textContent)).toEqual([
    "Taken",
    "Far away",
  ]);

  await userEvent.type(inputs[0]!, "s");
  find(".Checkbox")?.click();
  // An input reports its new text, while the check box passes on the event of the tap.
  expect(changes.map(({ key, value }) => [key, value instanceof Event ? "tap" : value])).toEqual([
    ["nick", "Aces"],
    ["only", "tap"],
  ]);
});

test("a form has no empty blocks, and only the buttons that there are", () => {
  const handler = vi.fn();
  show({ buttonsList: [null, false] });
  // The whole markup is compared, so an empty wrapper for fields or buttons would show up: null
  // and false in the list count as no button.
  expect(page.innerHTML).toBe(
    '<div class="FormComponent FormComponent_v_default FormComponent_c_dark"><div class="FormComponent__content"></div></div>',
  );
  show({ buttonsList: [null, { text: "Send", handler, className: "send", opt: { key: "send" } }] });
  find(".FormComponent__buttons_button.send")?.click();
  expect(handler).toHaveBeenCalledTimes(1);
});

test("an operator takes a label away with an empty text", () => {
  const name = "POKER_WIDGET_LOCALIZATION_PROXY_MODEL";
  const facade = Facade.instance();
  facade.registerModel(name, Object.assign(new BaseModel(name), { getLocalizedString: () => "" }));
  show({ fieldList: ["nick"], fieldParameters: { nick: { name: "nick" } } });
  // The model is removed before the comparison, so that a failure here does not leave empty texts
  // for the tests that follow.
  facade.removeModel(name);
  expect([page.textContent, page.querySelector("input")?.placeholder]).toEqual(["", ""]);
});

const required = { name: "a", required: true };

test("what is wrong with a field, for forms drawn from tables and for those laid out by hand", () => {
  // The third entry is the error from the tables, the fourth the one from the helper used by hand.
  // Leaving out the fourth means the same as the third, whereas an explicit null means no error.
  const cases: Array<
    [field: Partial<FormFieldDescriptor>, value: unknown, tables: string | null, byHand?: string | null]
  > = [
    [required, "", "required"],
    [required, null, "required"],
    [required, 0, "required"],
    [required, "x", null],
    [{}, "", null],
    [{ ...required, unUse: true }, "", null],
    [{ type: "captcha" }, "", "captcha"],
    [{ ...required, mask: "9999", maskChar: "_" }, "123_", "required", null],
    [{ ...required, type: "tel" }, "+356 ____", "required", null],
    [{ mask: "9999", maskChar: "_" }, "123_", null],
    [{ type: "tel", telMask: 12, countries }, "+356 7912 34567", "unformat"],
    [{ type: "tel", telMask: 12, countries, disabled: true }, "+356 7912 34567", null],
    [{ confirmField: "b" }, "other", null, "password-unconfirm"],
    [{ ...required, confirmField: "b" }, "same", null],
    [{ confirmField: "untouched" }, "", null],
  ];
  const helper = new CreateFormHelper();
  helper.setSelf({
    getParam: (name: "helperModel") => Facade.instance().getParam(name),
    getLocalizedString: (key: string, args?: unknown[]) => `${key} ${args?.[0]}`,
  } as never);
  // Zero counts as empty for a required field. "123_" still has an open place in its mask, which
  // the tables treat as missing and the other helper accepts. "+356 7912 34567" has twelve digits
  // for eleven places. "other" differs from the "same" in field b, which only the helper used by
  // hand reports.
  for (const [field, value, inTables, byHand = inTables] of cases) {
    // The value is put in after the descriptor is spread, so it is the one that counts.
    const table = { a: { name: "a", label: "A", ...field, value }, b: { name: "b", value: "same" } };
    const errors = new FormComponentHelper().getFormErrors(["a", "b"], table, { a: value, b: "same" });
    const message = JSON.stringify([field, value]);
    expect(errors, message).toEqual(inTables ? { a: `pw-fe-${inTables}-error` } : {});
    expect(helper.getErrors(["a", "b"], table), message).toEqual(byHand ? { a: `pw-fe-${byHand}-error A` } : {});
  }
});

test("what forms send", () => {
  const fields: FormFieldTable = {
    day: { name: "day", type: "date" },
    noDay: { name: "noDay", type: "date" },
    phone: { name: "phone", type: "tel", telMask: "12", countries },
    code: { name: "code", type: "tel", telMask: 12, countries },
    language: { name: "language", subtype: "notificationLang" },
    offers: { name: "offers", subtype: "sendInfoNotifications" },
    unused: { name: "unused", unUse: true },
  };
  const values = {
    day: new Date(2024, 0, 5, 23, 30),
    noDay: null,
    phone: "+356 (7912) 34-56",
    code: "+356 ____ ____",
    language: "typed",
    offers: "typed",
    unused: "typed",
  };
  const keys = Object.keys(fields);
  const tableHelper = new FormComponentHelper();
  const { unused, ...others } = values;
  // The tables turn dates into text, an empty one into an empty text, and leave out the unused
  // field. Telephone numbers stay as typed.
  expect(tableHelper.getFormData(keys, fields, values)).toEqual({ ...others, day: "2024-01-05", noDay: "" });

  // This puts the values into the descriptors, because the other helper reads them from there and
  // gets no separate values.
  const table = tableHelper.generateFormParameters(keys, fields, values);
  const owner = Object.assign(new BaseComponent({}), {
    // The name itself comes back as the value, so the expected text for offers shows which
    // parameter was asked for.
    getScopeParam: (name: string) => name,
    getLocalizationModel: () => ({ getLocale: () => "en", getLocalizedString: String }),
    getPokerWidgetClientModel: () => ({ getCountries: () => countries }),
  });
  const helper = new CreateFormHelper();
  helper.setSelf(owner);
  // Spaces, brackets and hyphens go, so "+356 (7912) 34-56" becomes "+35679123456". A number with
  // nothing but its dial code is sent as empty.
  const sent = {
    day: "2024-01-05",
    noDay: "",
    phone: "+35679123456",
    code: "",
    offers: "sendInfoNotificationsDefault",
  };
  expect(helper.getFormData(keys, table)).toEqual({ ...sent, language: "en" });
  Facade.instance().registerParam("allowSendNotificationLanguageForRegistration", false);
  // With the setting off, the language is missing from the result altogether instead of being
  // empty.
  expect(helper.getFormData(keys, table)).toEqual(sent);
  expect(tableHelper.getPhoneNumberValue(table.phone!)).toBe(sent.phone);
});

test("a container draws its fields and buttons by hand", () => {
  const helper = new CreateFormHelper();
  const handler = vi.fn();
  class Owner extends BaseComponent {
    override render() {
      // The helper draws in the name of this component, so it has to know it before createForm is
      // called.
      helper.setSelf(this);
      const fields: FormFieldTable = {
        mail: { name: "mail", type: "email", label: "Mail", required: true, requiredText: "!", error: "Wrong" },
        sort: { name: "sort", type: "select", label: "Sort", items: [{ value: 1, text: "one" }], value: 1, handler },
      };
      // There is no descriptor for "nobody", and it is passed over: two fields are expected below.
      return [helper.createForm(["mail", "nobody", "sort"], fields), helper.renderButton("Go", handler, "go")];
    }
  }
  render(<Owner />, page);
  const shown = [...page.querySelectorAll(".FormField")].map((field) => [field.className, field.textContent]);
  expect(shown).toEqual([
    [expect.stringContaining("__form_field input_form_field mail"), "!MailWrong"],
    [expect.stringContaining("__form_field select_form_field sort"), "Sortone"],
  ]);
  expect(find("input")?.getAttribute("type")).toBe("email");
  expect(browser.getByRole("combobox", { name: "Sort" }).query()?.textContent).toBe("one");
  find(".go")?.click();
  // The select has the same handler, so a count of one also shows that drawing it calls nothing.
  expect(handler).toHaveBeenCalledTimes(1);
});

/*
 * Shows a whole form built from a table of fields, then the frames around single fields, then the
 * check box in its variants. The form keeps nothing itself: values, errors and the data last sent
 * live in one `Held`, and each change replaces that state as a whole. Sending asks the helper for
 * errors first and for the form's data only if there are none.
 */
import { Facade } from "../../../src/runtime/facade/facade";
import type { CountryInfoData } from "../../../src/runtime/records/country-info-data";
import { forms } from "../../../src/ui/controls/forms";
import type { FormFieldTable } from "../../../src/ui/controls/forms/field-descriptor";
import type { FormComponentHelper } from "../../../src/ui/controls/forms/form-component-helper";
import type { FormFieldProps } from "../../../src/ui/controls/forms/form-field";
import { control, Held, type Section } from "../section";

/**
 * The cast lets the record stand with only these four fields. The id must match `telMask` of the
 * phone field, which is 12 too.
 */
const countries = [{ id: 12, name: "Malta", dialCode: 356, phoneFormat: "+... .... ...." }] as CountryInfoData[];

/** What the theme gives to the text fields of forms. */
const input = { themeKey: "inputs" };

/**
 * Values and errors are kept under the keys of this table, and each key equals the field's `name`.
 * The address is a field of fields: its value is an object with the keys City and Street, as in
 * `initial`.
 */
const fields: FormFieldTable = {
  nick: {
    ...input,
    name: "nick",
    label: "Nickname",
    placeholder: "As others see you",
    required: true,
    useClearButton: true,
  },
  password: { ...input, name: "password", label: "Password", usePlaceholder: false, type: "password", required: true },
  phone: {
    ...input,
    name: "phone",
    label: "Phone",
    type: "tel",
    telMask: 12,
    countries,
    usePlaceholder: false,
    maskChar: "_",
    required: true,
  },
  birthday: { ...input, name: "birthday", label: "Birthday", usePlaceholder: false, type: "date" },
  currency: {
    name: "currency",
    label: "Currency",
    type: "select",
    themeKey: "select_boxes",
    items: ["EUR", "USD", "GBP"].map((value) => ({ key: value, value, text: value })),
  },
  offers: { name: "offers", label: "Offers", type: "checkbox", themeKey: "checkboxes" },
  account: { name: "account", label: "Account", type: "text" },
  address: {
    name: "address",
    label: "Address",
    type: "array",
    items: ["City", "Street"].map((label) => ({ ...input, name: label, label, usePlaceholder: false, disabled: true })),
  },
};

/**
 * `sent` is missing until the form is sent, an empty object after a try with errors, and the
 * form's data after a good one.
 */
interface FormState {
  values: Record<string, unknown>;
  errors: Record<string, string>;
  sent?: object;
}

const initial: FormState = {
  values: { account: "4711", currency: "USD", address: { City: "Valletta", Street: "Republic Street 1" } },
  errors: {},
};

/**
 * Each entry is spread on a `FORM_FIELD`, and its key serves as the label, so the label says what
 * to look for.
 */
const frames: Record<string, FormFieldProps & { variant?: string }> = {
  "An error at the control": { error: "Is taken", showError: true },
  "An error below the field": { error: "Is taken", showError: true, showErrorInControl: false },
  "A colon": { showColon: true },
  "The other way round": { reverse: true },
  Vertical: { variant: "vertical" },
  Disabled: { disabled: true },
};

export default {
  controls: [forms],
  examples: {
    "A form": () => {
      const Form = control("FORM_COMPONENT");
      const helper = Facade.instance().getParam("formComponentHelper") as FormComponentHelper;
      const keys = Object.keys(fields);
      return (
        <Held initial={initial}>
          {({ values, errors, sent }, change) => (
            <>
              <Form
                fieldList={keys}
                fieldParameters={fields}
                fieldValues={values}
                fieldErrors={errors}
                showError
                handlerFormFieldChange={({ key, value }) => {
                  // A check box is flipped from the stored value and what the event carries is
                  // ignored. Offers has no value at first, so the first tap stores true and the
                  // second false.
                  const isToggle = fields[key]?.type === "checkbox";
                  // Any edit clears all errors, and as `sent` is left out, the printed data goes
                  // as well.
                  change({ values: { ...values, [key]: isToggle ? !values[key] : value }, errors: {} });
                }}
                buttonsList={[
                  {
                    text: "Send",
                    opt: { themeKey: "simpleButton_success" },
                    handler: () => {
                      // Errors come back by field, so an object without keys means the form may be
                      // sent. One wrong field is enough to print `{}` in place of the data, and
                      // the errors found are shown at the fields through `fieldErrors`.
                      const found = helper.getFormErrors(keys, fields, values);
                      const isRight = Object.keys(found).length === 0;
                      change({ values, errors: found, sent: isRight ? helper.getFormData(keys, fields, values) : {} });
                    },
                  },
                  { text: "Empty", opt: { themeKey: "simpleButton" }, handler: () => change(initial) },
                ]}
              />
              <code style={{ overflowWrap: "anywhere" }}>{sent && JSON.stringify(sent)}</code>
            </>
          )}
        </Held>
      );
    },
    Fields: () => {
      // The input gets `disabled` on its own as well, since it is passed as a child and the
      // frame's props are not its own.
      const [FormField, Input] = [control("FORM_FIELD"), control("INPUT")];
      return Object.entries(frames).map(([label, props]) => (
        <p key={label}>
          <FormField label={label} {...props}>
            <Input value="Nick" disabled={props.disabled} />
          </FormField>
        </p>
      ));
    },
    "A label that can be tapped": () => {
      // The label and the box both flip the same value, so a tap on either has the same effect.
      const [FormField, Checkbox] = [control("FORM_FIELD"), control("CHECKBOX")];
      return (
        <Held initial={false}>
          {(checked, change) => (
            <FormField label="I have read the rules" reverse isLabelClicked labelHandler={() => change(!checked)}>
              <Checkbox checked={checked} tabIndex={0} onTouchTap={() => change(!checked)} />
            </FormField>
          )}
        </Held>
      );
    },
    "Check boxes, radio buttons and switches": () => {
      const Checkbox = control("CHECKBOX");
      // Three variants in two colours give six rows, and the pair serves as the key of its row.
      const looks = ["checkbox", "radio", "switch"].flatMap((variant) =>
        ["dark", "light"].map((color) => ({ variant, color })),
      );
      // Each row holds four boxes: two that can be tapped, starting off and on, and two disabled
      // ones, off and on. `initial` here is the boolean of the inner list and hides the form's
      // state of that name.
      return looks.map((look) => (
        <div key={look.variant + look.color} class="row" style={{ padding: "0.6em 0" }}>
          {[false, true].map((initial) => (
            <Held key={String(initial)} initial={initial}>
              {(checked, change) => (
                <Checkbox {...look} checked={checked} tabIndex={0} onTouchTap={() => change(!checked)} />
              )}
            </Held>
          ))}
          <Checkbox {...look} disabled />
          <Checkbox {...look} checked disabled />
        </div>
      ));
    },
  },
} satisfies Section;

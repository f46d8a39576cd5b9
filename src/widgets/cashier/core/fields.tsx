import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { BaseComponent } from "../../../runtime/components/base-component";
import { removeTurns } from "../../../runtime/text/fill";
import type { SelectFieldProps } from "../../../ui/controls/select/select-field";
import type { InputFieldProps } from "../../../ui/controls/text-fields/input-field";
import { LabelledField } from "../../shared/labelled-field";

/** What the fields want to know of the form that they stand in. */
interface Form extends Pick<BaseComponent, "getComponent"> {
  allowEdit(): boolean;
  /** What is wrong with the field of this name. */
  getTextError(name: string): string;
}

export interface FieldOptions {
  /** In the errors of the web API. */
  name: string;
  className?: string;
  /** What the field is called, small above its value: the empty field says it by itself. */
  caption?: string;
  /** The id of what else the page says about the value. */
  hintId?: string;
  children: ComponentChildren;
  /** What can be done with the value. */
  buttons?: ComponentChildren;
}

interface ControlOptions extends Omit<FieldOptions, "children"> {
  /** Stands in the field while it is empty. */
  label: string;
  /** What the field itself is called, if it has another name. */
  inputName?: string;
  onChange(value: string): void;
}

type TextFieldOptions = ControlOptions &
  Pick<
    InputFieldProps,
    | "value"
    | "placeholder"
    | "type"
    | "inputMode"
    | "autoComplete"
    | "autoCapitalize"
    | "latinDigits"
    | "spellCheck"
    | "maxLength"
    | "pattern"
    | "required"
    | "readOnly"
    | "autoFocus"
    | "onBlur"
    | "componentRef"
  >;

type SelectFieldOptions = ControlOptions &
  Pick<
    SelectFieldProps,
    "value" | "placeholder" | "items" | "formatItemText" | "formatItemValue" | "isDisabledItem" | "disable" | "children"
  >;

/** Draws the fields of all the cashier's forms. */
export class CashierFields {
  constructor(private readonly form: Form) {}

  render({ name, children, ...frame }: FieldOptions) {
    return (
      <LabelledField error={this.form.getTextError(name)} {...frame}>
        {children}
      </LabelledField>
    );
  }

  renderText({
    name,
    inputName = name,
    className,
    label,
    caption = label,
    hintId,
    buttons,
    onChange,
    ...input
  }: TextFieldOptions) {
    const Input = this.form.getComponent("InputField");
    return this.render({
      name,
      caption,
      hintId,
      className: clsx("input-text-field", className),
      buttons,
      children: (
        <Input
          name={inputName}
          placeholder={label}
          aria-label={label}
          tabIndex={0}
          disable={!this.form.allowEdit()}
          // What a player copies may look like "1.003" and be 300.10.
          onChange={({ target }) => onChange(removeTurns(target.value))}
          {...input}
        />
      ),
    });
  }

  /** Text of several lines. */
  renderTextArea({ name, className, label, caption = label, value, onChange }: ControlOptions & { value: string }) {
    const TextArea = this.form.getComponent("TextArea");
    return this.render({
      name,
      caption,
      className: clsx("input-text-field", className),
      children: (
        <TextArea
          name={name}
          placeholder={label}
          aria-label={label}
          value={value}
          disabled={!this.form.allowEdit()}
          onChange={({ target }) => onChange(target.value)}
        />
      ),
    });
  }

  renderSelect({ name, inputName = name, className, label, caption = label, onChange, ...select }: SelectFieldOptions) {
    const Select = this.form.getComponent("SelectField");
    return this.render({
      name,
      caption,
      className: clsx("selectbox-field", className),
      children: (
        <Select
          name={inputName}
          placeholder={label}
          aria-label={label}
          disable={!this.form.allowEdit()}
          onChange={({ target }) => onChange((target as HTMLSelectElement).value)}
          {...select}
        />
      ),
    });
  }
}

import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { removeTurns } from "../../../runtime/text/fill";
import type { SelectBoxProps } from "../../../ui/controls/select/select-box";
import type { InputFieldProps } from "../../../ui/controls/text-fields/input-field";
import type { FieldErrors } from "../../shared/field-errors";
import { FormTaps } from "../../shared/form-taps";
import { LabelledField } from "../../shared/labelled-field";
import { type CashierTabState, PokerWidgetCashierTabBaseContainer } from "./tab-container";

interface FieldOptions {
  /** In the errors of the web API. */
  name: string;
  className?: string;
  children: ComponentChildren;
}

interface ControlOptions extends Omit<FieldOptions, "children"> {
  /** Stands in the field while it is empty. */
  label: string;
  onChange(value: string): void;
}

type TextFieldOptions = ControlOptions &
  Pick<
    InputFieldProps,
    "value" | "type" | "inputMode" | "autoComplete" | "autoCapitalize" | "spellCheck" | "maxLength" | "onBlur"
  >;

type SelectFieldOptions = ControlOptions & Pick<SelectBoxProps, "value" | "items" | "formatItemText">;

/** A page with fields and a button that sends them. `F` are the fields of its model, `S` what else it shows. */
export abstract class CashierFormContainer<
  F extends object,
  S extends object = object,
> extends PokerWidgetCashierTabBaseContainer<CashierTabState<F & { errors?: FieldErrors }> & S> {
  private readonly taps = new FormTaps();

  /** The same as the page's controller says. */
  protected abstract readonly isSending: () => boolean;

  /** The button stands below the fields, which may be out of sight: the player is shown what there is to mend. */
  override componentDidUpdate(_props: object, { screenModel }: CashierTabState<F & { errors?: FieldErrors }>): void {
    this.taps.update(this.allowEdit());
    if (screenModel?.errors !== this.state.screenModel?.errors) {
      document.querySelector(".pw-tab .has-error")?.scrollIntoView({ block: "nearest" });
    }
  }

  allowEdit(): boolean {
    return this.isReady() && !this.isSending();
  }

  override allowSpinner(): boolean {
    return super.allowSpinner() || this.isSending();
  }

  /** The main button. */
  protected press(event: MouseEvent | undefined, action: () => void): void {
    this.taps.press(event, this.getParam("isTouchScreen"), action);
  }

  getTextError(name: string): string {
    const error = this.state.screenModel?.errors?.[name];
    return error && "text" in error ? error.text : "";
  }

  protected renderField({ name, className, children }: FieldOptions) {
    return (
      <LabelledField className={className} error={this.getTextError(name)}>
        {children}
      </LabelledField>
    );
  }

  protected renderTextField({ name, className, label, onChange, ...input }: TextFieldOptions) {
    const Input = this.getComponent("InputField");
    return this.renderField({
      name,
      className: clsx("input-text-field", className),
      children: (
        <Input
          name={name}
          placeholder={label}
          aria-label={label}
          tabIndex={0}
          disable={!this.allowEdit()}
          // What a player copies may look like "1.003" and be 300.10.
          onChange={({ target }) => onChange(removeTurns(target.value))}
          {...input}
        />
      ),
    });
  }

  /** Text of several lines. */
  protected renderTextArea({ name, className, label, value, onChange }: ControlOptions & { value: string }) {
    const TextArea = this.getComponent("TextArea");
    return this.renderField({
      name,
      className: clsx("input-text-field", className),
      children: (
        <TextArea
          name={name}
          placeholder={label}
          aria-label={label}
          value={value}
          disabled={!this.allowEdit()}
          onChange={({ target }) => onChange(target.value)}
        />
      ),
    });
  }

  protected renderSelectField({ name, className, label, onChange, ...select }: SelectFieldOptions) {
    const Select = this.getComponent("SelectField");
    return this.renderField({
      name,
      className: clsx("selectbox-field", className),
      children: (
        <Select
          name={name}
          placeholder={label}
          aria-label={label}
          disable={!this.allowEdit()}
          onChange={({ target }) => onChange((target as HTMLSelectElement).value)}
          {...select}
        />
      ),
    });
  }
}

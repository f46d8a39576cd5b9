/*
 * Serves forms that place their fields themselves: it draws single fields, words their errors and
 * gathers what is sent. The fields come in a table, and the keys passed along choose which of them
 * count and in what order. Drawing comes from the mixin, checks and sent values from the shared
 * field rules, and both reach params, texts and controls through `self`. That owner is shared
 * state, so it has to be set before other calls.
 */
import type { ComponentChildren } from "preact";
import type { ElementStyle } from "../../../runtime/components/contexts";
import type { FormFieldDescriptor, FormFieldTable } from "./field-descriptor";
import { type ButtonOptions, type DrawingOwner, withFieldDrawing } from "./field-drawing";
import {
  collectErrors,
  findFieldError,
  findLengthError,
  getSentValue,
  isFieldSent,
  type ValueOwner,
} from "./field-rules";

type Owner = DrawingOwner & ValueOwner;

/**
 * Draws, checks and collects the fields of forms that are laid out by hand. It does so with the means of its owner:
 * whoever uses it calls `setSelf` right before. A container needs what draws, a controller what finds values.
 */
export class CreateFormHelper extends withFieldDrawing(Object) {
  self = this as unknown as Owner;

  /**
   * The cast hides that an owner may bring only one half. A controller without `getComponent` can
   * check and collect, but drawing would fail. The owner stays until the next call replaces it.
   */
  setSelf(owner: DrawingOwner | (ValueOwner & Pick<Owner, "getLocalizedString">)): void {
    this.self = owner as Owner;
  }

  getThemeStyle(): ElementStyle {
    return {};
  }

  /**
   * A key that the table lacks gives null, which draws nothing.
   */
  createForm(keys: readonly string[] = [], table: FormFieldTable = {}): ComponentChildren[] {
    return keys.map((key) => this.createFormField(table, key));
  }

  createFormField(table: FormFieldTable, key: string): ComponentChildren {
    const field = table[key];
    if (!field) {
      return null;
    }
    return this.isSelectBox(field) ? this.renderSelectBox(field) : this.renderInputField(field);
  }

  renderSelectBox(field: FormFieldDescriptor) {
    const props = { useCheckbox: false, placeholder: this.getPlaceholder(field) };
    // The empty `baseClassName` replaces the field's own on the wrapper.
    return this.renderSelect(field, props, { baseClassName: "" });
  }

  renderButton(text = "", handler?: () => void, className = "", options?: ButtonOptions) {
    return this.renderSimpleButton(text, handler, className, options);
  }

  getErrorFormField(key: string, table: FormFieldTable): string | null {
    const field = table[key];
    // A field that was never touched is as empty as one that was emptied.
    const repeated = table[field?.confirmField ?? ""]?.value ?? "";
    // `repeated` matters only to a field with `confirmField`: "abd" against "abc" is an error,
    // while two empty entries agree. The length is checked only if the first rule finds nothing.
    const error =
      field &&
      (findFieldError(field, field.value ?? "", { repeated }) ?? findLengthError(this.self, field, field.value));
    return error ? this.self.getLocalizedString(error, [this.getLabel(field)]) : null;
  }

  /**
   * Fields without an error are left out, so an empty object means that all passed.
   */
  getErrors(keys: readonly string[], table: FormFieldTable): Record<string, string> {
    return collectErrors(keys, (key) => this.getErrorFormField(key, table));
  }

  getConditionFormField(key: string, table: FormFieldTable): boolean {
    const field = table[key];
    return field !== undefined && isFieldSent(this.self, field);
  }

  /**
   * Forcing the type to "tel" picks the branch that cleans the number and returns a string,
   * whatever type the field has.
   */
  getPhoneNumberValue(field: FormFieldDescriptor): string {
    return getSentValue(this.self, { ...field, type: "tel" }, field.value) as string;
  }

  getValueFormField(key: string, table: FormFieldTable): unknown {
    const field = table[key];
    // A missing value becomes null, which JSON keeps, whereas it would drop undefined.
    return field && getSentValue(this.self, field, field.value ?? null);
  }

  getFormData(keys: readonly string[], table: FormFieldTable): Record<string, unknown> {
    const sent = keys.filter((key) => this.getConditionFormField(key, table));
    return Object.fromEntries(sent.map((key) => [key, this.getValueFormField(key, table)]));
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    createFormHelper: CreateFormHelper;
  }
}

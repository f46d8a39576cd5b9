/*
 * Draws a form from props alone: the list of keys gives the order, and three tables give each
 * field's description, value and error. On each render they are merged into one table, from which
 * every field is drawn by its type. A change goes back to the owner with its key, and shows only
 * once the owner passes new values. Groups are drawn by the same method as single fields, with a
 * table made from their part of the value.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseComponent } from "../../../runtime/components/base-component";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Text, View } from "../../../runtime/components/view";
import type { TextKey } from "../../../runtime/names/texts";
import type { TextArguments } from "../../../runtime/text/fill";
import type { TextChangeEvent } from "../text-fields/text-input";
import type { FormFieldDescriptor, FormFieldTable } from "./field-descriptor";
import { type ButtonOptions, type FormFieldOptions, withFieldDrawing } from "./field-drawing";

export interface FormButton {
  text?: string;
  handler?: () => void;
  className?: string;
  opt?: ButtonOptions;
}

export interface FormFieldChange {
  key: string;
  value: unknown;
  event?: TextChangeEvent | null;
}

export interface FormComponentProps {
  baseClassName?: string;
  className?: string;
  /** The keys of the fields in their order. Everything else is found by them. */
  fieldList?: readonly string[];
  fieldParameters?: FormFieldTable;
  fieldValues?: Readonly<Record<string, unknown>>;
  fieldErrors?: Readonly<Record<string, unknown>>;
  showError?: boolean;
  handlerFormFieldChange?: ((change: FormFieldChange) => void) | null;
  /**
   * Null and false are allowed so that an owner can write a button with a condition; they are
   * filtered out before drawing.
   */
  buttonsList?: ReadonlyArray<FormButton | null | false>;
  useScroll?: boolean;
}

/** A whole form from its owner's tables. The owner hears of each change, keeps the value and draws again. */
export class FormComponent extends withFieldDrawing(BaseComponent<FormComponentProps>) {
  static readonly defaultProps = {
    t: "FORM_COMPONENT",
    baseClassName: "FormComponent",
    className: "",
    variant: "default",
    color: "dark",
    fieldList: [],
    fieldParameters: {},
    fieldValues: {},
    fieldErrors: {},
    showError: false,
    handlerFormFieldChange: null,
    buttonsList: [],
    useScroll: false,
  } as const;

  /**
   * The mixin's methods reach controls, themes and texts through `self`, and here the component
   * itself has them all.
   */
  readonly self = this;

  override getLocalizedString(key: TextKey, args?: TextArguments): string {
    // Falls back to the key, so the form can be drawn before there is a localization model.
    return this.getLocalizationModel() ? super.getLocalizedString(key, args) : key;
  }

  getClassName(): string {
    return clsx(blockClasses(this.props), this.props.className);
  }

  getButtonsList(): FormButton[] {
    return (this.props.buttonsList ?? []).filter((button) => !!button);
  }

  showFields(): boolean {
    return Boolean(this.props.fieldList?.length);
  }

  showButtons(): boolean {
    return this.getButtonsList().length > 0;
  }

  /**
   * The key is bound beforehand, so a control's own arguments arrive as `value` and `event`. A
   * check box passes its tap event as `value`: the owner has to derive the new state from what it
   * keeps.
   */
  onFormFieldChange(key: string, value: unknown, event?: TextChangeEvent | null): void {
    this.props.handlerFormFieldChange?.({ key, value, event });
  }

  isCheckBox({ type }: FormFieldDescriptor): boolean {
    return type === "checkbox" || type === "boolean";
  }

  isArray({ type }: FormFieldDescriptor): boolean {
    return type === "array";
  }

  isImage({ type }: FormFieldDescriptor): boolean {
    return type === "image";
  }

  /**
   * "text" means a value to read, not to type in. Inputs are what remains when no type check
   * matches.
   */
  isText({ type }: FormFieldDescriptor): boolean {
    return type === "text";
  }

  /** The fields with what the owner keeps of them. */
  generateFormParameters(): FormFieldTable {
    const { fieldList = [], fieldParameters = {}, fieldValues, fieldErrors } = this.props;
    // The order matters: a description may replace the name, but handler, error and value always
    // come from here. A key without a description still becomes a field named after it. A missing
    // error or value becomes an empty text.
    const merged = fieldList.map((key): [string, FormFieldDescriptor] => [
      key,
      {
        name: key,
        ...fieldParameters[key],
        handler: bindCache(this, this.onFormFieldChange, key),
        error: fieldErrors?.[key] ?? "",
        value: fieldValues?.[key] || "",
      },
    ]);
    // Fields outside the list stay in the table but are not drawn, since `renderFields` goes by
    // the list.
    return { ...fieldParameters, ...Object.fromEntries(merged) };
  }

  /**
   * Takes no argument on purpose of the signature: the mark is the same localized text for the
   * whole form, whatever `requiredText` a field has. Select boxes pass their mark directly and
   * don't come through here.
   */
  override renderRequiredMark(): ComponentChildren {
    return super.renderRequiredMark(this.getLocalizedString("pw-required-mark"));
  }

  override renderFormField(label: ComponentChildren, control: ComponentChildren, options?: FormFieldOptions) {
    // The form's `showError` replaces a field's own, so all errors appear or stay hidden together.
    // A field without an error still shows none.
    return super.renderFormField(label, control, { ...options, showError: this.props.showError });
  }

  renderFormCheckbox(field: FormFieldDescriptor) {
    const { baseClassName = "", className, variant = "checkbox" } = field;
    const Checkbox = this.getComponent("CHECKBOX");
    // The empty error keeps a message from being shown at the box, even if the owner has one for
    // it. The field's class goes to the box, as the wrapper has its own.
    return this.renderFormField(
      this.renderLabel(field),
      <Checkbox
        className={clsx(`${baseClassName}__form_checkbox`, className)}
        autoFocus={field.autoFocus}
        variant={variant}
        disabled={field.disabled}
        checked={Boolean(field.value)}
        onTouchTap={field.handler}
        tabIndex={field.tabIndex ?? 0}
        {...this.getTheme(field)}
      />,
      { ...field, key: this.getFieldKey(field), className: "checkbox_form_field", error: "" },
    );
  }

  renderText(field: FormFieldDescriptor) {
    const value = (
      <Text key="value" className="value_text">
        {field.value as ComponentChildren}
      </Text>
    );
    // Shares the wrapper class of the inputs, but gets no handler, so it never reports a change.
    return this.renderFormField(this.renderLabel(field), value, {
      ...field,
      key: this.getFieldKey(field),
      className: "input_form_field",
    });
  }

  renderSelectBox(field: FormFieldDescriptor) {
    const { baseClassName = "", controlClassName, popupClassName, useCheckbox = false } = field;
    // A field "country" with the base class "Form" gets "Form__country" on the control. Without
    // `options` the wrapper keeps the field's base class.
    return this.renderSelect(field, {
      className: clsx(`${baseClassName}__${this.getFieldKey(field)}`, controlClassName),
      popupClassName,
      useCheckbox,
      targetAnchorOther: field.targetAnchorOther,
      switchPlace: field.switchPlace,
    });
  }

  renderGroupField(field: FormFieldDescriptor) {
    return this.renderFormField(this.renderLabel(field), this.getItemControls(field), {
      ...field,
      key: this.getFieldKey(field),
      className: "group_form_field",
      // The group's fields show the errors that have a name.
      error: typeof field.error === "string" ? field.error : "",
    });
  }

  renderImage(field: FormFieldDescriptor) {
    const { baseClassName = "", className, imageUrl = "", useLabel = false } = field;
    const key = this.getFieldKey(field);
    const Image = this.getComponent("IMAGE_LOADER_COMPONENT");
    // Passing null instead of undefined keeps the default mark away, so an image is never marked
    // as required. Its label shows only on request, unlike that of other fields, and no error is
    // handed on.
    return this.renderFormField(
      this.renderLabel({ ...field, useLabel }, null),
      <Image key={key} className={clsx(`${baseClassName}__${key}`, className)} src={imageUrl} />,
      { baseClassName, key, useLabel, className: clsx("image_form_field", className) },
    );
  }

  /** The fields of a group with their parts of the group's value and errors. */
  createItemParameters({ items = [], value, error }: FormFieldDescriptor): FormFieldTable {
    // `Object` turns null and undefined into an empty object, so a group without a value or errors
    // can be read like any other. For the value {from: 0} the items "from" and "to" get 0 and an
    // empty text. If the error is a plain text, the group shows it itself.
    const values = Object(value);
    const errors = Object(error);
    return Object.fromEntries(
      (items as readonly FormFieldDescriptor[]).map((item) => [
        item.name,
        { ...item, value: values[item.name] ?? "", error: errors[item.name] ?? "" },
      ]),
    );
  }

  createItemControl(name: string, table: FormFieldTable) {
    return this.createFormField(table, name);
  }

  /**
   * The items go through `createFormField` again, so a group may contain further groups. Two items
   * with the same name would share one entry, the later one's.
   */
  getItemControls(field: FormFieldDescriptor): ComponentChildren[] {
    const table = this.createItemParameters(field);
    return Object.keys(table).map((name) => this.createItemControl(name, table));
  }

  createFormField(table: FormFieldTable, key: string): ComponentChildren {
    const field = table[key];
    // Hidden fields are left out of the drawing only; their entries remain in the merged table.
    if (!field || field.hidden) {
      return null;
    }
    if (this.isCheckBox(field)) {
      return this.renderFormCheckbox(field);
    }
    if (this.isSelectBox(field)) {
      return this.renderSelectBox(field);
    }
    if (this.isArray(field)) {
      return this.renderGroupField(field);
    }
    if (this.isImage(field)) {
      return this.renderImage(field);
    }
    // Whatever has no branch of its own, such as "password", "tel", "date" or no type at all,
    // becomes an input.
    return this.isText(field) ? this.renderText(field) : this.renderInputField(field);
  }

  renderButton({ text, handler, className, opt }: FormButton) {
    // The button's own class is added to the common one and doesn't replace it.
    const classes = clsx(`${this.props.baseClassName}__buttons_button`, className);
    return this.renderSimpleButton(text, handler, classes, opt);
  }

  renderFields() {
    const table = this.generateFormParameters();
    return (
      <View key="fields" className={`${this.props.baseClassName}__fields`}>
        {this.props.fieldList?.map((key) => this.createFormField(table, key))}
      </View>
    );
  }

  renderButtons() {
    return (
      <View key="buttons" className={`${this.props.baseClassName}__buttons`}>
        {this.getButtonsList().map((button) => this.renderButton(button))}
      </View>
    );
  }

  renderContent() {
    // A part without entries is left out entirely, so no empty container takes up room.
    return (
      <View className={`${this.props.baseClassName}__content`}>
        {this.showFields() && this.renderFields()}
        {this.showButtons() && this.renderButtons()}
      </View>
    );
  }

  wrapInScroll(content: ComponentChildren) {
    // Looked up only when `useScroll` is set, so other forms don't need a `ScrollPanel` to be
    // registered.
    const ScrollPanel = this.getComponent("ScrollPanel");
    return <ScrollPanel>{content}</ScrollPanel>;
  }

  override render() {
    const content = this.renderContent();
    return <View className={this.getClassName()}>{this.props.useScroll ? this.wrapInScroll(content) : content}</View>;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    FORM_COMPONENT: typeof FormComponent;
  }
}

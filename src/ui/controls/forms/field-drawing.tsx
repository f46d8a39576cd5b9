/*
 * Adds to any class the methods that turn a field's description into a label, a control and the
 * `FORM_FIELD` wrapper around both. Everything taken from outside, such as controls, theme styles
 * and texts, goes through `self`, which the class using the mixin supplies. An input or a select
 * box first settles its label, key and theme and then passes through `renderFormField`. That one
 * is the common exit, so a subclass can override it to change every wrapper at once.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { ElementStyle } from "../../../runtime/components/contexts";
import { Text } from "../../../runtime/components/view";
import type { Components } from "../../../runtime/names/components";
import { uncheckedTextKey } from "../../../runtime/names/texts";
import type { Class, RegistryAccess } from "../../../runtime/registry-access";
import type { SelectRow } from "../select/select-items";
import type { FormFieldDescriptor } from "./field-descriptor";

/** Whose controls, looks and texts a form is drawn with. */
export interface DrawingOwner extends Pick<RegistryAccess, "getParam" | "getLocalizedString"> {
  getComponent<N extends keyof Components>(name: N): Components[N];
  getThemeStyle(child: string): ElementStyle;
}

export type FormFieldOptions = Pick<
  FormFieldDescriptor,
  "className" | "baseClassName" | "key" | "error" | "useLabel" | "showError" | "showErrorInControl"
>;

export interface ButtonOptions {
  disabled?: boolean;
  key?: string;
  themeKey?: string;
}

export function getFieldLabel(
  owner: Pick<RegistryAccess, "getLocalizedString">,
  { label, labelKey, name }: FormFieldDescriptor,
): string {
  // An empty label counts as none. A field named "email" without `label` and `labelKey` looks up
  // "email-label".
  return label || owner.getLocalizedString(labelKey || uncheckedTextKey(`${name}-label`));
}

/** Gives a class the drawing of single fields and buttons. */
export function withFieldDrawing<B extends Class>(Base: B) {
  abstract class FieldDrawing extends Base {
    abstract readonly self: DrawingOwner;

    isSelectBox({ type }: FormFieldDescriptor): boolean {
      return type === "select";
    }

    isDateInput({ type }: FormFieldDescriptor): boolean {
      return type === "date";
    }

    isTelephoneInput({ type }: FormFieldDescriptor): boolean {
      return type === "tel";
    }

    /**
     * The result serves as element key, as class and as the name for the theme lookup. It is empty
     * when the field has neither.
     */
    getFieldKey({ key, name }: Partial<FormFieldDescriptor>): string {
      return key || name || "";
    }

    getLabel(field: FormFieldDescriptor): string {
      return getFieldLabel(this.self, field);
    }

    getPlaceholder(field: FormFieldDescriptor): string | undefined {
      // Only an explicit false turns the placeholder off; leaving the option out keeps it.
      if (field.usePlaceholder === false) {
        return undefined;
      }
      return (
        field.placeholder ||
        this.self.getLocalizedString(field.placeholderKey || uncheckedTextKey(`${field.name}-placeholder`))
      );
    }

    getTheme(field: Partial<FormFieldDescriptor>): ElementStyle {
      // Even an empty `theme` object stops the lookup, because only null and undefined pass `??`.
      return field.theme ?? this.self.getThemeStyle(field.themeKey || this.getFieldKey(field));
    }

    /**
     * A phone or date field gets "text" here; what makes it special is the component type chosen
     * below.
     */
    getTypeInputField({ type }: FormFieldDescriptor): string {
      return type === "password" || type === "email" ? type : "text";
    }

    getComponentTypeInputField(field: FormFieldDescriptor): "date" | "tel" | "input" {
      if (this.isDateInput(field)) {
        return "date";
      }
      return this.isTelephoneInput(field) ? "tel" : "input";
    }

    updateSelectedValue({ items = [], value }: FormFieldDescriptor): SelectRow[] {
      // Copies the rows, so the owner's stay as they are, and overrides any `selected` they carry.
      // With the value 2, rows valued 1, 2 and 3 get false, true and false.
      return (items as readonly SelectRow[]).map((item) => ({ ...item, selected: item.value === value }));
    }

    /** The style sheets lay the two out in reverse: the mark follows the label. */
    renderFieldLabel(label: string, mark: ComponentChildren): ComponentChildren {
      // Elements in an array need keys. A mark passed as plain text, as select boxes do, needs
      // none.
      return [
        mark,
        <Text key="label" webTag="span">
          {label}
        </Text>,
      ];
    }

    renderRequiredMark(text = ""): ComponentChildren {
      return (
        <Text key="required" webTag="span" className="required">
          {text}
        </Text>
      );
    }

    /** What a field shows as its label, if it has one. */
    renderLabel(
      field: FormFieldDescriptor,
      mark: ComponentChildren = field.required && this.renderRequiredMark(field.requiredText),
    ): ComponentChildren {
      // The default mark applies only when the argument is undefined: null or an empty text
      // suppresses it. For a field that is not required the default is falsy and draws nothing. An
      // empty label gives null, and then the mark goes too.
      const label = this.getLabel(field);
      return label && (field.useLabel ?? true) ? this.renderFieldLabel(label, mark) : null;
    }

    renderFormField(label: ComponentChildren, control: ComponentChildren, options: FormFieldOptions = {}) {
      // An error is shown only if there is one and `showError` is not switched off: "x" with no
      // `showError` gives true, an empty error gives false. The key doubles as a class, so style
      // sheets can address a single field.
      const { className, baseClassName = "", key = "", error = "", showError = true } = options;
      const FormField = this.self.getComponent("FORM_FIELD");
      return (
        <FormField
          key={key}
          className={clsx(`${baseClassName}__form_field`, className, key)}
          useLabel={options.useLabel}
          label={label}
          error={error as ComponentChildren}
          showError={Boolean(error && showError)}
          showErrorInControl={options.showErrorInControl}
        >
          {control}
        </FormField>
      );
    }

    renderInputField(field: FormFieldDescriptor) {
      const { baseClassName = "", className, countries } = field;
      const Input = this.self.getComponent("INPUT");
      // Later props win: `componentTypeOptions` override what the field says, the theme overrides
      // both, and only `className` is out of their reach. The field's own class goes to the input,
      // since the wrapper's options replace it with "input_form_field".
      return this.renderFormField(
        this.renderLabel(field),
        <Input
          type={this.getTypeInputField(field)}
          componentType={this.getComponentTypeInputField(field)}
          country={field.countryId || field.telMask}
          countriesData={countries ? this.self.getParam("countryHelper").getCountriesData(countries) : undefined}
          value={field.value}
          onChange={field.handler}
          autoFocus={field.autoFocus}
          placeholder={this.getPlaceholder(field)}
          tabIndex={field.tabIndex ?? 0}
          maxLength={field.maxLength}
          disabled={field.disabled}
          useClearButton={field.useClearButton}
          {...field.componentTypeOptions}
          {...this.getTheme(field)}
          className={clsx(`${baseClassName}__form_input`, className)}
        />,
        { ...field, key: this.getFieldKey(field), className: "input_form_field" },
      );
    }

    /** A select box with the props that only some forms give it. */
    protected renderSelect(field: FormFieldDescriptor, props: object, options?: FormFieldOptions) {
      const Select = this.self.getComponent("SELECT");
      // The mark is always passed here, as text, so `required` alone adds none to a select box.
      // `props` override the defaults above them and the theme overrides `props`. In the wrapper's
      // options `options` may replace what the field says, but not the key or the class. Unlike
      // with an input, the field's class lands on the wrapper.
      return this.renderFormField(
        this.renderLabel(field, field.requiredText ?? ""),
        <Select
          popupUseTargetWidth
          items={this.updateSelectedValue(field)}
          onItemSelect={field.handler}
          disabled={field.disabled}
          useIcon={field.useIcon}
          icon={field.icon}
          tabIndex={field.tabIndex ?? 0}
          {...props}
          {...this.getTheme(field)}
        />,
        { ...field, ...options, key: this.getFieldKey(field), className: clsx("select_form_field", field.className) },
      );
    }

    protected renderSimpleButton(
      text: string | undefined,
      onTouchTap: (() => void) | undefined,
      className: string | undefined,
      { disabled, key, themeKey }: ButtonOptions = {},
    ) {
      // The theme is found by `themeKey`, else by `key`: a button with only the key "submit" gets
      // the style named "submit". Being spread last, that style can replace any prop set here.
      const SimpleButton = this.self.getComponent("SIMPLE_BUTTON");
      return (
        <SimpleButton
          key={key}
          className={className}
          text={text}
          tabIndex={0}
          disabled={disabled}
          onTouchTap={onTouchTap}
          {...this.getTheme({ key, themeKey })}
        />
      );
    }
  }
  return FieldDrawing;
}

/*
 * Draws a form from a list of elements that a server describes. Each element goes by its type to a
 * method that builds its control, and a shared method puts the label, the error and an extra
 * button around it. The form keeps no values: a choice goes to the owner by name, and the new
 * value is seen once the owner passes it back in the props. The one thing kept here is the map of
 * text inputs, filled as they are drawn and read when a copy button is tapped.
 */
import clsx from "clsx";
import type { ComponentChildren, VNode } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseContainer } from "../../../runtime/components/base-container";
import { pictureStyle } from "../../../runtime/components/css-url";
import { Text, View } from "../../../runtime/components/view";
import { copyField } from "../../controls/text-fields/copy-field";
import type { InputField } from "../../controls/text-fields/input-field";

/** A part of a form as a server describes it. Everything in it is text from outside. */
export interface ServerFormElement {
  /** "text", "select", "image" or "note". What has another type is not shown. */
  type: string;
  /**
   * Should be unique within a form: it is the key of the field and of the input kept for copying,
   * and tells the owner which element changed. It also becomes a class name.
   */
  name: string;
  label?: string;
  /**
   * The text of a text or a note, the chosen key of a select, or the address of a picture without
   * a src.
   */
  value?: string;
  required?: boolean;
  /** The first one is shown. */
  errors?: readonly string[];
  /** Offers to copy a text. */
  copy_button?: boolean;
  /** The choices of a select: its keys. */
  multiOptions?: Readonly<Record<string, string>>;
  /** The address of a picture; its value when left out. */
  src?: string;
}

export interface ServerFormAction {
  /**
   * Serves as key and class of the button. It may be "submit" beside the form's own submit button,
   * since the actions are a list of their own and keys count within one list.
   */
  name: string;
  label: string;
  handler: () => void;
  /**
   * Stands on its own: an action stays usable in a form that cannot be edited.
   */
  disabled?: boolean;
}

export interface WidgetsFormProps {
  baseClassName?: string;
  className?: string;
  /**
   * When false, the fields and the submit button are disabled, while copying, the actions and
   * cancel go on working.
   */
  editable?: boolean;
  elements?: readonly ServerFormElement[];
  description?: ComponentChildren;
  /** Buttons before the two below. */
  actions?: readonly ServerFormAction[];
  onElementValueChange?: (name: string, value: string) => void;
  /** Each of the two brings its button. */
  onSubmit?: () => void;
  onCancel?: () => void;
}

/**
 * A form that a server describes: texts to read and copy, choices, pictures and notes. The owner hears of each choice,
 * keeps it and draws again.
 */
export class WidgetsFormComponent extends BaseContainer<WidgetsFormProps> {
  static readonly defaultProps = {
    t: "WIDGETS_FORM_COMPONENT",
    baseClassName: "WidgetsFormComponent" as string,
    className: "",
    variant: "default",
    color: "dark",
    editable: true,
    elements: [],
    actions: [],
  } as const;

  /**
   * The text inputs by element name. A null entry counts in onCopy like a missing one.
   */
  private readonly inputs = new Map<string, InputField | null>();

  updateInput(name: string, input: InputField | null): void {
    this.inputs.set(name, input);
  }

  /**
   * Looks up the owner's callback at the time of the call, so a handler bound in an earlier draw
   * still reaches the present one.
   */
  onElementValueChange(name: string, value: string): void {
    this.props.onElementValueChange?.(name, value);
  }

  onCopy(name: string): void {
    copyField(this, this.inputs.get(name)?.getNode());
  }

  /**
   * The extra props come last and so win over the general button style; the submit button gets its
   * own theme style this way.
   */
  private renderButton(className: string, text: string, onTouchTap: () => void, props: object = {}): VNode {
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <Button
        key={className}
        className={`${this.props.baseClassName}__button ${className}`}
        tabIndex={0}
        text={text}
        onTouchTap={onTouchTap}
        {...this.getThemeStyle("buttons")}
        {...props}
      />
    );
  }

  renderButtons(): VNode {
    const { baseClassName, editable, actions = [], onSubmit, onCancel } = this.props;
    const submitProps = { disabled: !editable, ...this.getThemeStyle("submit") };
    // Without onSubmit there is nothing to cancel, so the same button then reads as OK.
    const cancelKey = onSubmit ? "pw-confirm-cancel" : "pw-confirm-ok";
    return (
      <View className={`${baseClassName}__buttons`}>
        {actions.map(({ name, label, handler, disabled }) => this.renderButton(name, label, handler, { disabled }))}
        {onSubmit && this.renderButton("submit", this.getLocalizedString("pw-submit"), onSubmit, submitProps)}
        {onCancel && this.renderButton("cancel", this.getLocalizedString(cancelKey), onCancel)}
      </View>
    );
  }

  private renderLabel({ label, required }: ServerFormElement): VNode {
    const { baseClassName } = this.props;
    return (
      <View className={`${baseClassName}__element__label`}>
        <View className={`${baseClassName}__element__label__text`}>
          {required && <span class={`${baseClassName}__required`}> * </span>}
          <span>{label}</span>
        </View>
      </View>
    );
  }

  /**
   * The frame shared by the four types. Texts and selects ask for a label even when it is empty;
   * pictures and notes get one only if the server sent it. A missing or empty list of errors gives
   * undefined, which the default turns into "", so no error is shown.
   */
  private renderField(
    element: ServerFormElement,
    className: string,
    control: ComponentChildren,
    { useLabel = Boolean(element.label), error = "", button = null as ComponentChildren } = {},
  ): VNode {
    const { baseClassName } = this.props;
    const FormField = this.getComponent("FORM_FIELD");
    return (
      <FormField
        key={element.name}
        className={clsx(
          `${baseClassName}__form_field ${baseClassName}__form_field__${className}`,
          element.name,
          useLabel && "has_label",
        )}
        useLabel={useLabel}
        label={useLabel && this.renderLabel(element)}
        error={error}
        showError={Boolean(error)}
        showErrorInControl={false}
        {...this.getThemeStyle("form_fields")}
      >
        <View className={`${baseClassName}__element__value__content`}>{control}</View>
        {button}
      </FormField>
    );
  }

  /**
   * The input is read-only even in an editable form, since its text is there to be read and
   * copied. The name is bound as the first argument of the handlers, ahead of what the input
   * passes.
   */
  renderText(element: ServerFormElement): VNode {
    const { name, value, required, errors, copy_button } = element;
    const { baseClassName, editable } = this.props;
    const Input = this.getComponent("INPUT");
    return this.renderField(
      element,
      clsx("input", { not_editable: !editable, has_copy_button: copy_button }),
      <Input
        className={`${baseClassName}__input ${name}`}
        name={name}
        value={value}
        tabIndex={0}
        disabled={!editable}
        readOnly
        required={required}
        onChange={bindCache(this, this.onElementValueChange, name)}
        componentRef={bindCache(this, this.updateInput, name)}
        {...this.getThemeStyle("inputs")}
      />,
      {
        useLabel: true,
        error: errors?.[0],
        button:
          copy_button &&
          this.renderButton(
            `${baseClassName}__copy_button`,
            this.getLocalizedString("context-menu-copy"),
            bindCache(this, this.onCopy, name),
          ),
      },
    );
  }

  /**
   * The keys of multiOptions are both value and text: { BTC: "1", ETH: "2" } offers BTC and ETH.
   * Keys that are whole numbers come first in rising order, whatever order the server sent.
   * Without onItemSelect, a list that is still open when the form stops being editable can no
   * longer change anything.
   */
  renderSelect(element: ServerFormElement): VNode {
    const { name, value, errors, multiOptions } = element;
    const { baseClassName, editable } = this.props;
    const Select = this.getComponent("SELECT");
    return this.renderField(
      element,
      clsx("select", { not_editable: !editable }),
      <Select
        className={`${baseClassName}__select ${name}`}
        items={Object.keys(multiOptions ?? {}).map((key) => ({ key, value: key, text: key, selected: key === value }))}
        // A list in columns would be wider than the field.
        maxColumnItems={-1}
        popupUseTargetWidth
        useCheckbox={false}
        tabIndex={0}
        disabled={!editable}
        onItemSelect={editable ? bindCache(this, this.onElementValueChange, name) : undefined}
        {...this.getThemeStyle("selects")}
      />,
      { useLabel: true, error: errors?.[0] },
    );
  }

  /**
   * An empty src also falls back to the value. The picture is a background and not an img element,
   * so its address passes through pictureStyle.
   */
  renderImage(element: ServerFormElement): VNode {
    return this.renderField(
      element,
      "image",
      <View
        className={`${this.props.baseClassName}__image`}
        role="img"
        style={pictureStyle(element.src || element.value)}
      />,
    );
  }

  renderNote(element: ServerFormElement): VNode {
    return this.renderField(
      element,
      "note",
      <Text className={`${this.props.baseClassName}__note`}>{element.value}</Text>,
    );
  }

  /**
   * An unknown type draws nothing and leaves the other elements as they are, so a server may send
   * types that this form does not know.
   */
  renderElement(element: ServerFormElement): VNode | null {
    switch (element.type) {
      case "text":
        return this.renderText(element);
      case "select":
        return this.renderSelect(element);
      case "image":
        return this.renderImage(element);
      case "note":
        return this.renderNote(element);
      default:
        return null;
    }
  }

  /**
   * With the defaults the classes are "WidgetsFormComponent WidgetsFormComponent_default
   * WidgetsFormComponent_dark"; clsx drops the empty className.
   */
  override render() {
    const { baseClassName, variant, color, className, description, elements = [] } = this.props;
    return (
      <View className={clsx(baseClassName, `${baseClassName}_${variant}`, `${baseClassName}_${color}`, className)}>
        {description && <View className={`${baseClassName}__description`}>{description}</View>}
        <View className={`${baseClassName}__elements`}>{elements.map((element) => this.renderElement(element))}</View>
        {this.renderButtons()}
      </View>
    );
  }
}

/**
 * Gives getComponent its type for this name; the component itself is registered by the serverForms
 * set.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    WIDGETS_FORM_COMPONENT: typeof WidgetsFormComponent;
  }
}

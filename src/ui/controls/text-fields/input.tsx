import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Text } from "../../../runtime/components/view";
import type { AnyComponent } from "../../../runtime/names/components";
import { toLatinDigits } from "../latin-digits";
import type { InputMaskProps } from "./input-mask-component";
import type { TelephoneInputProps } from "./telephone-input";
import type { TextChangeEvent } from "./text-input";

export interface InputProps
  extends Omit<InputMaskProps, "value" | "onChange" | "disable" | "componentRef">,
    Pick<TelephoneInputProps, "country" | "countriesData"> {
  componentType?: "input" | "mask" | "tel" | "time" | "date" | "number";
  additionalClassName?: string;
  /** A text or a number; for a date also a date. */
  value?: unknown;
  onChange?: (value: unknown, event?: TextChangeEvent | null) => void;
  datePickerProps?: object;
  /** Takes the place of the field's text while the player is elsewhere. */
  blurText?: string;
  /** Gets the field that is drawn inside. */
  componentRef?: ((field: unknown) => void) | null;
}

/** The fields by the kinds of input that have one of their own. */
const FIELDS = {
  mask: "InputMaskComponent",
  tel: "TelephoneInput",
  time: "TimeInput",
  date: "DatePickerComponent",
} as const;

/** The text control of forms, filters and prompts. It draws the field for its kind of value and reports that value. */
export class Input extends BaseContainer<InputProps, { focused: boolean }> {
  static readonly defaultProps = {
    t: "INPUT",
    baseClassName: "Input",
    className: "",
    additionalClassName: "",
    variant: "default",
    color: "light",
    componentType: "input",
    value: "",
    type: "text",
    disabled: false,
    spellCheck: false,
    autoFocus: false,
    required: false,
    alwaysShowMask: true,
    maskChar: "_",
    mask: "",
    useClearButton: false,
    withIcon: false,
    useAlwaysInputIcon: false,
    icon: "",
    iconClassName: "",
    useWrapper: true,
    componentRef: null,
    customKeyboardType: "bottom-right",
  } as const;

  override createInitialState() {
    return { focused: false };
  }

  getInputComponent(): AnyComponent {
    const { componentType } = this.props;
    return this.getComponent(FIELDS[componentType as keyof typeof FIELDS] ?? "InputField");
  }

  getTabIndex(): number | undefined {
    return this.props.activeFocusTrap ? this.props.tabIndex : -1;
  }

  allowFocus(): boolean {
    return (this.getTabIndex() ?? -1) > -1 || this.hasBlurText();
  }

  getFocused(): boolean {
    return this.state.focused && Boolean(this.props.activeFocusTrap);
  }

  showBlurText(): boolean {
    const { focused = this.state.focused } = this.props;
    return this.hasBlurText() && !focused;
  }

  /** An empty one counts, too: it hides what the field holds. */
  private hasBlurText(): boolean {
    return typeof this.props.blurText === "string";
  }

  /** The classes that the field and the text in its place have in common. */
  private getBlockClassName(): string {
    const { baseClassName, className, additionalClassName, disabled } = this.props;
    return clsx(blockClasses(this.props), className, additionalClassName, disabled && `${baseClassName}_disabled`);
  }

  getClassName(): string {
    return clsx(this.getBlockClassName(), this.getFocused() && "focused", this.showBlurText() && "hide_text");
  }

  getBlurTextClassName(): string {
    return clsx(this.getBlockClassName(), "blur_text");
  }

  getCommonProps(): object {
    // Everything but what speaks of this control alone.
    const { t, variant, color, themeContext, themeObject, className, additionalClassName, ...others } = this.props;
    const { componentType, datePickerProps, blurText, ...props } = others;
    return {
      ...props,
      baseClassName: this.getClassName(),
      disable: props.disabled,
      inputMode: props.inputMode ?? (componentType === "number" ? "numeric" : undefined),
      onChange: this.onValueChange,
      onFocus: this.onFocus,
      onBlur: this.onBlur,
      focused: this.getFocused(),
      ...this.getThemeStyle("input_field"),
    };
  }

  getDatePickerProps(): object {
    return { ...this.props.datePickerProps, onlyInput: true, inputClassName: this.getClassName() };
  }

  getProps(): object {
    return { ...this.getCommonProps(), ...(this.props.componentType === "date" && this.getDatePickerProps()) };
  }

  /** Fields with a value of their own kind tell it before the event, the others tell the event alone. */
  readonly onValueChange = (...args: [event: TextChangeEvent] | [value: unknown, event?: TextChangeEvent]): void => {
    const { componentType = "input", onChange } = this.props;
    if (["tel", "time", "date"].includes(componentType)) {
      const [value, event] = args;
      // A number that a new country has shortened comes again as the mask shows it, unless nothing is left of it.
      const isEmptied = componentType === "tel" && value === "";
      if (event || isEmptied || componentType === "date") {
        onChange?.(value, event);
      }
      return;
    }
    const event = args[0] as TextChangeEvent;
    const text = event.target?.value ?? "";
    onChange?.(componentType === "number" ? toLatinDigits(text).replace(/\D/g, "") : text, event);
  };

  readonly onFocus = (event: FocusEvent): void => {
    if (this.allowFocus()) {
      this.setState({ focused: true });
    }
    this.props.onFocus?.(event);
  };

  readonly onBlur = (event: FocusEvent): void => {
    if (this.allowFocus()) {
      this.setState({ focused: false });
    }
    this.props.onBlur?.(event);
  };

  renderBlurText(): ComponentChildren {
    return (
      <Text key="blur_text" webTag="span" className={this.getBlurTextClassName()}>
        {this.props.blurText}
      </Text>
    );
  }

  renderInputComponent(): ComponentChildren {
    const Field = this.getInputComponent();
    return <Field key="input" {...this.getProps()} />;
  }

  override render(): ComponentChildren {
    return [this.showBlurText() ? this.renderBlurText() : null, this.renderInputComponent()];
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    INPUT: typeof Input;
    /** A time field, if the operator's build has one. */
    TimeInput: AnyComponent;
  }
}

import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import type { HasNode } from "../../../runtime/components/find-node";
import { View } from "../../../runtime/components/view";
import type { CustomKeyboardType } from "../../../runtime/enums/custom-keyboard-type";
import { type TextElement, TextInput, type TextInputProps } from "./text-input";

export interface InputFieldProps extends Omit<TextInputProps, "isMultiline" | "edit" | "onClick" | "data-input-key"> {
  /** Neither takes text nor reports a change. */
  disable?: boolean;
  /** Goes before all other classes of the element. */
  baseClassName?: string;
  activeFocusTrap?: boolean;
  /** With `autoFocus`: begins with all its text selected. */
  autoFocusSelectAllRange?: boolean;
  /** Selects all its text whenever the player comes to it. */
  selectAllRange?: boolean;
  dataInputKey?: string;
  onTouchTap?: (event: MouseEvent) => void;
  stopTapPropagation?: boolean;

  /** Asks for the operator's own on-screen keyboard instead of the phone's. */
  useCustomKeyboard?: boolean;
  customKeyboardType?: CustomKeyboardType;
  /** Takes the place of `onFocus` with such a keyboard. */
  onFocusCustomKeyboard?: (event: FocusEvent) => void;

  /** Whether the owner counts the field as focused; the clear button and the icon go by it. */
  focused?: boolean;
  useClearButton?: boolean;
  withIcon?: boolean;
  icon?: string;
  iconClassName?: string;
  /** Keeps the icon beside the clear button. */
  useAlwaysInputIcon?: boolean;
  useWrapper?: boolean;
  componentRef?: ((field: InputField | null) => void) | null;
  children?: ComponentChildren;
}

/**
 * The element that a custom keyboard writes into, as the notifications hand it over: the keyboard sets its value and
 * then calls `reportChange`.
 */
export interface CustomKeyboardElement extends HTMLInputElement {
  customKeyboardType?: CustomKeyboardType;
  reportChange?: () => void;
}

/** One line of text. Its owner holds the text and knows who has the focus. */
export class InputField<P extends InputFieldProps = InputFieldProps> extends BaseContainer<P> implements HasNode {
  static readonly defaultProps = { t: "INPUT_FIELD", baseClassName: "input-field", type: "text" } as const;

  private element: CustomKeyboardElement | null = null;

  getNode(): CustomKeyboardElement | null {
    return this.element;
  }

  override afterMount(): void {
    super.afterMount();
    const { autoFocus, autoFocusSelectAllRange, useCustomKeyboard, customKeyboardType, componentRef } = this.props;
    componentRef?.(this);
    if (useCustomKeyboard && this.element) {
      this.element.customKeyboardType = customKeyboardType ?? "bottom-right";
      this.element.reportChange = this.reportChange;
      if (autoFocus) {
        this.sendNotification("SHOW_CUSTOM_KEYBOARD", this.element);
      }
    } else if (autoFocus && autoFocusSelectAllRange) {
      setTimeout(() => {
        this.element?.focus();
        this.selectAll();
      });
    }
  }

  override beforeUnmount(): void {
    const { element } = this;
    this.props.componentRef?.(null);
    if (this.props.useCustomKeyboard && element) {
      this.sendNotification("HIDE_CUSTOM_KEYBOARD", element);
    }
    // Some browsers leave the keyboard to an element that is gone.
    if (element === document.activeElement && !this.getParam("isChrome")) {
      element?.blur();
    }
    super.beforeUnmount();
  }

  allowChange(): InputFieldProps["onChange"] | false {
    const { disable, onChange } = this.props;
    return !disable && onChange ? onChange : false;
  }

  allowWrapper(): boolean {
    return Boolean(this.props.useWrapper);
  }

  showClearButtonInput(): boolean {
    return Boolean(this.props.focused);
  }

  showIcon(): boolean {
    return !this.showClearButtonInput() || Boolean(this.props.useAlwaysInputIcon);
  }

  usePlaceHolder(): boolean {
    return true;
  }

  activeFocusTrap(): boolean {
    return Boolean(this.props.activeFocusTrap || this.context.activeFocusTrap);
  }

  /** Outside a focus trap no field is reached with the tab key. */
  getTabIndex(): number | undefined {
    return this.activeFocusTrap() ? this.props.tabIndex : -1;
  }

  getClassName(): string {
    const { baseClassName, className, disabled, useClearButton, withIcon, value } = this.props;
    return clsx(baseClassName, className, {
      disabled,
      with_clear_button: useClearButton,
      with_icon: withIcon,
      hasValue: String(value ?? ""),
    });
  }

  getInnerProps(): TextInputProps {
    const { props } = this;
    const hasTap = props.onTouchTap || props.stopTapPropagation || props.useCustomKeyboard;
    return {
      name: props.name,
      inputRef: this.updateInputRef,
      tabIndex: this.getTabIndex(),
      className: this.getClassName(),
      placeholder: this.usePlaceHolder() ? props.placeholder : undefined,
      value: props.value,
      maxLength: props.maxLength,
      type: props.type,
      readOnly: props.readOnly,
      required: props.required,
      inputMode: props.inputMode,
      autoComplete: props.autoComplete,
      autoCapitalize: props.autoCapitalize,
      latinDigits: props.latinDigits,
      autoFocus: props.autoFocus && !props.autoFocusSelectAllRange,
      spellCheck: props.spellCheck,
      onChange: this.allowChange() || undefined,
      onKeyPress: props.onKeyPress,
      onKeyDown: props.onKeyDown,
      onBlur: props.onBlur,
      onFocus: this.onFocus,
      onClick: hasTap ? this.onClick : undefined,
      disabled: props.disable || props.disabled,
      pattern: props.pattern,
      keyboardType: props.keyboardType,
      onSubmitEditing: props.onSubmitEditing,
      "data-input-key": props.dataInputKey,
      "aria-label": props["aria-label"],
      role: props.role,
      states: props.states,
    };
  }

  readonly updateInputRef = (element: TextElement | null): void => {
    this.element = element as CustomKeyboardElement | null;
    this.props.inputRef?.(element);
  };

  private selectAll(): void {
    if (this.element) {
      this.getParam("helperModel").selectAllText(this.element);
    }
  }

  private readonly onFocus = (event: FocusEvent): void => {
    if (this.props.useCustomKeyboard) {
      // Before the phone opens its own keyboard.
      this.element?.blur();
      this.props.onFocusCustomKeyboard?.(event);
      return;
    }
    if (this.props.selectAllRange) {
      this.selectAll();
    }
    this.props.onFocus?.(event);
  };

  private readonly onClick = (event: MouseEvent): void => {
    if (this.props.stopTapPropagation) {
      event.stopImmediatePropagation();
    }
    this.props.onTouchTap?.(event);
    if (this.props.useCustomKeyboard && this.element) {
      this.sendNotification("SHOW_CUSTOM_KEYBOARD", this.element);
    }
  };

  /** The element's text was written by somebody else than the player: the owner hears of it as if he had typed it. */
  private readonly reportChange = (): void => {
    this.element?.dispatchEvent(new InputEvent("input", { bubbles: true }));
  };

  readonly onClearButtonHandler = (event: Event): void => {
    // The focus stays in the field.
    event.preventDefault();
    if (this.element) {
      this.element.value = "";
      this.reportChange();
    }
  };

  renderIcon() {
    const { iconClassName, icon } = this.props;
    const Icon = this.getComponent("ICON");
    return <Icon className={iconClassName} value={icon} {...this.getThemeStyle("icon")} />;
  }

  renderClearButton() {
    const { className, disabled, readOnly } = this.props;
    const Button = this.getComponent("Button");
    return (
      <Button
        className={clsx(className, "clear_input")}
        disable={disabled || readOnly}
        onTouchStart={this.onClearButtonHandler}
        onMouseDown={this.onClearButtonHandler}
      >
        <View className="button-icon" />
      </Button>
    );
  }

  renderElement(): ComponentChildren {
    return <TextInput {...this.getInnerProps()} />;
  }

  /** Room for what a subclass draws behind the element. */
  renderInputAfterContent(_placeholder?: string): ComponentChildren {
    return null;
  }

  renderInput(): ComponentChildren {
    const { withIcon, placeholder } = this.props;
    if (!withIcon && !this.allowWrapper()) {
      return this.renderElement();
    }
    return (
      <View className={withIcon ? "InputField__with_icon" : "field-value-content-wrapper"}>
        {this.renderElement()}
        {this.renderInputAfterContent(placeholder)}
        {withIcon && this.showIcon() && this.renderIcon()}
      </View>
    );
  }

  renderInputWithClearButton(): ComponentChildren {
    return (
      <View className="InputField__with_clear_button">
        {this.renderInput()}
        {this.showClearButtonInput() && this.renderClearButton()}
      </View>
    );
  }

  override render(): ComponentChildren {
    return this.props.useClearButton ? this.renderInputWithClearButton() : this.renderInput();
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    InputField: typeof InputField;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** A field that wants the operator's own keyboard was tapped, or begins with it. */
    SHOW_CUSTOM_KEYBOARD: CustomKeyboardElement;
    /** The field is about to go. */
    HIDE_CUSTOM_KEYBOARD: CustomKeyboardElement;
  }
}

/*
 * Puts a mask on the one-line field: the inherited props go to a MaskedTextInput together with
 * those of the mask. Before its masked text changes, that element calls a hook here, which passes
 * the text to the owner's onChange. Focus and custom keyboard handling stay with the base class.
 */
import type { ComponentChildren } from "preact";
import { View } from "../../../runtime/components/view";
import { InputField, type InputFieldProps } from "./input-field";
import { MaskedTextInput, type MaskedTextInputProps } from "./masked-text-input";
import type { TextState } from "./text-input";

export interface InputMaskProps
  extends InputFieldProps,
    Pick<MaskedTextInputProps, "mask" | "maskChar" | "formatChars" | "alwaysShowMask"> {}

/** One line of text in a given shape. The owner hears the text as it is shown, free places included. */
export class InputMaskComponent<P extends InputMaskProps = InputMaskProps> extends InputField<P> {
  override getInnerProps(): MaskedTextInputProps {
    const { mask, maskChar, formatChars, alwaysShowMask } = this.props;
    return {
      ...super.getInnerProps(),
      mask,
      maskChar,
      formatChars,
      alwaysShowMask,
      beforeMaskedValueChange: this.beforeMaskedValueChange,
    };
  }

  private readonly beforeMaskedValueChange = (next: TextState): TextState => {
    const { onChange, value, maskChar } = this.props;
    // With an undefined value the owner holds no text and MaskedTextInput keeps it instead. An
    // owner holding "12__" hears of "123_", but once it holds that, the same text announced on
    // blur is not repeated.
    if (value !== undefined && next.value !== value) {
      onChange?.({ target: { value: next.value }, customEvent: true, maskChar });
    }
    // Returned unchanged, so the mask's own text and caret stand.
    return next;
  };

  override renderIcon() {
    const { iconClassName, icon } = this.props;
    const Icon = this.getComponent("ICON");
    return <Icon className={iconClassName} value={icon} />;
  }

  override renderElement(): ComponentChildren {
    return <MaskedTextInput {...this.getInnerProps()} />;
  }

  override render(): ComponentChildren {
    const { withIcon, placeholder } = this.props;
    // A placeholder alone also brings the wrapper, because a subclass may draw it in
    // renderInputAfterContent.
    if (!withIcon && !placeholder) {
      return this.renderElement();
    }
    return (
      <View className="InputField__with_icon">
        {this.renderElement()}
        {withIcon && this.showIcon() && this.renderIcon()}
        {this.renderInputAfterContent(placeholder)}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    InputMaskComponent: typeof InputMaskComponent;
  }
}

/*
 * Draws a multi-line text field by passing a chosen part of its props to the shared TextInput,
 * which looks after text, caret and composition. A disabled area is turned into a read-only one
 * without a change handler, so the player can still focus it and select in it. The class is also
 * added to the runtime's component names.
 */
import clsx from "clsx";
import { BaseComponent } from "../../../runtime/components/base-component";
import { TextInput, type TextInputProps } from "./text-input";

export interface TextAreaProps
  extends Pick<
    TextInputProps,
    | "value"
    | "onChange"
    | "disabled"
    | "placeholder"
    | "maxLength"
    | "autoFocus"
    | "onKeyPress"
    | "type"
    | "className"
    | "name"
    | "aria-label"
  > {}

/** Several lines of plain text. */
export class TextArea extends BaseComponent<TextAreaProps> {
  static readonly defaultProps = { type: "text" } as const;

  getClassName(): string {
    // The element is never disabled itself, so a :disabled selector would not match; styles need
    // this class.
    return clsx("textarea-component", this.props.className, this.props.disabled && "disabled");
  }

  override render() {
    const { value, onChange, disabled, placeholder, maxLength, autoFocus, onKeyPress, type, name } = this.props;
    return (
      <TextInput
        isMultiline
        className={this.getClassName()}
        value={value}
        // What cannot be changed can still be read to its end and copied.
        readOnly={disabled}
        onChange={disabled ? undefined : onChange}
        placeholder={placeholder}
        maxLength={maxLength}
        autoFocus={autoFocus}
        onKeyPress={onKeyPress}
        type={type}
        name={name}
        aria-label={this.props["aria-label"]}
      />
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    TextArea: typeof TextArea;
  }
}

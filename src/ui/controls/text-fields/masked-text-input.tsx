import { Component } from "preact";
import { TelephoneMask } from "./telephone-mask";
import { type TextElement, TextInput, type TextInputProps, type TextState } from "./text-input";
import { type MaskedState, TextMask } from "./text-mask";

export interface MaskedTextInputProps extends TextInputProps {
  /** Each character that `formatChars` knows is a place to be filled, every other one stands there as it is. */
  mask?: string;
  /** Stands in the places that are still free. */
  maskChar?: string;
  /** What each place takes, as a pattern for one character. */
  formatChars?: Readonly<Record<string, string>>;
  /** Shows the mask also while there is nothing else to show and the player is elsewhere. */
  alwaysShowMask?: boolean;
  /** Hears of the masked text before it changes, and may change it. */
  beforeMaskedValueChange?: (next: TextState) => TextState;
}

interface State {
  focused: boolean;
  /** The player's text, for an owner that holds none. */
  text: string;
}

/** A text field in which the player fills the places of a mask. */
export class MaskedTextInput extends Component<MaskedTextInputProps, State> {
  override state = { focused: false, text: "" };

  private element: TextElement | null = null;
  /** The field after the player's last edit. */
  private last: MaskedState | undefined;
  /** What did not fit just now: the browser fills in the player's own field first, and then the country of the number. */
  private refused = "";

  override componentDidUpdate(old: MaskedTextInputProps, { focused }: State): void {
    const isOther = old.mask !== this.props.mask;
    if (isOther || (focused && !this.state.focused)) {
      const refused = isOther ? this.mask.format(this.refused) : "";
      // The text as the field shows it is the last that the owner hears of such a change.
      queueMicrotask(() => this.announceText(this.mask.isBlank(refused) ? this.getText() : refused));
    }
  }

  private get mask(): TextMask {
    const { mask = "", maskChar = "_", formatChars } = this.props;
    const Mask = mask.startsWith("+") ? TelephoneMask : TextMask;
    return new Mask(mask, maskChar, formatChars);
  }

  private getText(): string {
    const { value = this.state.text, alwaysShowMask } = this.props;
    const { mask, last } = this;
    const { focused } = this.state;
    // Without a country, a telephone field puts a plus before whatever the player types.
    const isPlusOurs = value === last?.value && value === `+${last?.typed}`;
    const text = mask.format(String((isPlusOurs ? last?.typed : value) ?? ""), !focused);
    return alwaysShowMask || focused || !mask.isBlank(text) ? text : "";
  }

  /** A mask without free places is shown as a hint: browsers fill in no field that seems to hold something. */
  private getHint(text: string): string | undefined {
    const { maskChar, placeholder } = this.props;
    return maskChar === "" && !this.state.focused && this.mask.isBlank(text) ? text : placeholder;
  }

  /** To an owner an untouched field is empty, not a mask to be filled. */
  private announceText(value: string): void {
    if (this.props.value || !this.mask.isBlank(value)) {
      this.props.beforeMaskedValueChange?.({ value, start: value.length, end: value.length });
    }
  }

  private readonly edit = (now: TextState, before: TextState): TextState => {
    const next = this.mask.edit(now, before.value === this.last?.value ? { ...this.last, ...before } : before);
    this.last = next;
    this.setState({ text: next.value });
    if (next.value !== before.value) {
      this.refused = "";
      return this.props.beforeMaskedValueChange?.(next) ?? next;
    }
    // A form is filled in within one task.
    this.refused = now.value;
    setTimeout(() => {
      this.refused = "";
    });
    return next;
  };

  private readonly setElement = (element: TextElement | null): void => {
    this.element = element;
    this.props.inputRef?.(element);
  };

  private readonly onFocus = (event: FocusEvent): void => {
    this.setState({ focused: true });
    this.props.onFocus?.(event);
    // The browser sets the caret after this event.
    setTimeout(() => this.placeCaret());
  };

  private readonly onBlur = (event: FocusEvent): void => {
    this.setState({ focused: false });
    this.props.onBlur?.(event);
  };

  /** A tap beside what has been typed means the place to go on. */
  private placeCaret(): void {
    const { element } = this;
    if (element && element === document.activeElement) {
      const { selectionStart: start, selectionEnd: end } = element;
      const [first, last] = this.mask.getCaretRange(element.value);
      const clamp = (position: number | null) => Math.min(Math.max(position ?? 0, first), last);
      if (start === end || first === last) {
        element.setSelectionRange(clamp(start), clamp(end));
      }
    }
  }

  override render() {
    const { mask, maskChar, formatChars, alwaysShowMask, beforeMaskedValueChange, ...props } = this.props;
    if (!mask) {
      return <TextInput {...props} inputRef={this.setElement} />;
    }
    const text = this.getText();
    const hint = this.getHint(text);
    return (
      <TextInput
        {...props}
        placeholder={hint}
        inputMode={props.inputMode ?? props.keyboardType ?? (this.mask.takesOnlyDigits ? "numeric" : undefined)}
        // The mask limits the text; the free places that it shows would count as typed.
        maxLength={undefined}
        value={this.mask.isBlank(text) && text === hint ? "" : text}
        edit={this.edit}
        inputRef={this.setElement}
        onFocus={this.onFocus}
        onBlur={this.onBlur}
      />
    );
  }
}

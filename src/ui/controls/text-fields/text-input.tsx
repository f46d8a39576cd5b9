import { Component, createElement } from "preact";
import { toLatinDigits } from "../latin-digits";
import type { States } from "../panel";

export type TextElement = HTMLInputElement | HTMLTextAreaElement;

/** What a text field holds, and what of it is selected. */
export interface TextState {
  value: string;
  start: number;
  end: number;
}

/** A change as its owner hears of it. The new text is the target's value. */
export interface TextChangeEvent {
  target: { value: string };
  /** What has come into the field, if the browser tells. */
  data?: string | null;
  /** A mask tells of its text, whether or not the player has typed. */
  customEvent?: boolean;
  maskChar?: string;
}

type Handler<E extends Event> = (event: E) => void;

export interface TextInputProps {
  isMultiline?: boolean;
  /** The text to show; without one the element is left alone. */
  value?: string | number | null;
  /** Whoever keeps the new text keeps it at once: until then the old one is shown, and typing goes on from there. */
  onChange?: (event: TextChangeEvent) => void;
  /** For numbers and codes that somebody else reads: whatever keyboard they are typed with, these are their digits. */
  latinDigits?: boolean;
  /** Makes of the player's edit what the field is to hold. */
  edit?: (now: TextState, before: TextState) => TextState;
  inputRef?: (element: TextElement | null) => void;
  className?: string;
  type?: string;
  name?: string;
  placeholder?: string;
  maxLength?: number;
  pattern?: string;
  inputMode?: string;
  /** The keyboard of a phone where `inputMode` names none. */
  keyboardType?: string;
  autoComplete?: string;
  autoCapitalize?: string;
  spellCheck?: boolean;
  required?: boolean;
  readOnly?: boolean;
  disabled?: boolean;
  autoFocus?: boolean;
  tabIndex?: number;
  onKeyPress?: Handler<KeyboardEvent>;
  onKeyDown?: Handler<KeyboardEvent>;
  /** The key that ends an entry was pressed. */
  onSubmitEditing?: Handler<KeyboardEvent>;
  onFocus?: Handler<FocusEvent>;
  onBlur?: Handler<FocusEvent>;
  onClick?: Handler<MouseEvent>;
  "data-input-key"?: string;
  /** The name of a field that has no label. */
  "aria-label"?: string;
  /** For a field that is more than a field: it opens a list. */
  role?: "combobox";
  states?: States;
}

/**
 * The page's text field, under every field of ours. What the player does stands in it at once; the owner hears of it,
 * and once the owner's answer is drawn, the field shows the owner's text. It is written to only where it differs and
 * never while an input method composes a word, and the caret stays where the player has left it.
 */
export class TextInput extends Component<TextInputProps> {
  private element: TextElement | null = null;
  private isComposing = false;
  /** Disabled when it came, or while the player was in it: it takes the focus when it can be used. */
  private waitsForFocus = false;
  /** The field before the edit that is under way. */
  private before: TextState | null = null;
  /** The field after the last edit and before it: the two texts of which it is known where the caret belongs. */
  private lastEdit: readonly TextState[] = [];

  override componentDidMount(): void {
    const { autoFocus = false, disabled } = this.props;
    this.showValue();
    window.addEventListener("pageshow", this.showValue);
    if (autoFocus) {
      this.takeFocus();
    }
    this.waitsForFocus = autoFocus && Boolean(disabled);
  }

  override componentWillUnmount(): void {
    window.removeEventListener("pageshow", this.showValue);
  }

  override componentDidUpdate(previous: TextInputProps): void {
    this.showValue();
    const { disabled, readOnly } = this.props;
    if (disabled && !previous.disabled && this.element === document.activeElement) {
      this.waitsForFocus = true;
    }
    if (this.waitsForFocus && !disabled) {
      this.waitsForFocus = false;
      // Meanwhile the player may have gone elsewhere, or have nothing more to write here.
      if (!readOnly && !document.activeElement?.matches("input, select, textarea")) {
        this.element?.focus();
      }
    }
  }

  /**
   * The browser has to lay out the page for that. It does so before it draws, anyway; until then a page that has just been
   * opened has better things to do. But an iPhone opens its keyboard only for whoever has just touched the page.
   */
  private takeFocus(): void {
    if (navigator.userActivation?.isActive === false) {
      requestAnimationFrame(() => this.element?.focus());
    } else {
      this.element?.focus();
    }
  }

  private readonly setElement = (element: TextElement | null): void => {
    this.element = element;
    this.props.inputRef?.(element);
  };

  private read(): TextState {
    const { value, selectionStart, selectionEnd } = this.element as TextElement;
    // Fields for numbers and mail addresses tell nobody where their caret is.
    return { value, start: selectionStart ?? value.length, end: selectionEnd ?? value.length };
  }

  private write({ value, start, end }: TextState): void {
    const element = this.element as TextElement;
    if (element.value !== value) {
      element.value = value;
    }
    // Some browsers give the keyboard to a field when its caret is set.
    if (element === document.activeElement && element.selectionStart !== null) {
      element.setSelectionRange(start, end);
    }
  }

  /** An iPhone that goes back to a page as it was has emptied its fields. */
  private readonly showValue = (): void => {
    const { element } = this;
    const { value } = this.props;
    if (!element || value === undefined || this.isComposing || isSame(element.value, value)) {
      return;
    }
    const text = String(value ?? "");
    const now = this.read();
    element.value = text;
    // What stands behind the caret stays behind it. The element may have dropped line breaks.
    const moved = element.value.length - now.value.length;
    const moveCaret = (position: number) => Math.max(0, position + moved);
    this.write(
      this.lastEdit.find((state) => state.value === text) ?? {
        value: element.value,
        start: moveCaret(now.start),
        end: moveCaret(now.end),
      },
    );
  };

  private readonly onBeforeInput = (event: InputEvent): void => {
    if (!this.isComposing) {
      this.before = this.read();
      // Keyboards offer what was copied, and put it in at once.
      if (event.inputType === "insertText" && event.data) {
        this.insertCode(event, event.data);
      }
    }
  };

  private readonly onInput = (event: Event): void => {
    const { value, edit, onChange } = this.props;
    const now = this.read();
    // The browser's autofill comes unannounced.
    const shown = String(value ?? "");
    const before = this.before ?? { value: shown, start: 0, end: shown.length };
    const next = edit?.(now, before) ?? now;
    this.lastEdit = [next, before];
    if (!this.isComposing) {
      this.before = null;
    }
    if (edit) {
      if (this.isComposing) {
        return;
      }
      this.write(next);
      if (next.value === before.value) {
        return;
      }
    }
    const change = event as InputEvent & TextChangeEvent;
    onChange?.(this.readChange(next.value, change));
    // An owner that refuses the text has nothing new to draw, but the field has.
    this.forceUpdate();
  };

  private readonly onCompositionStart = (): void => {
    this.before = this.read();
    this.isComposing = true;
  };

  private readonly onCompositionEnd = (event: Event): void => {
    this.isComposing = false;
    if (this.props.edit) {
      this.onInput(event);
    } else {
      this.showValue();
    }
  };

  /** A code that has come to the player. */
  private isForCode(): boolean {
    return this.props.autoComplete === "one-time-code";
  }

  /**
   * Whoever has sent a code reads it in these digits alone, and without the signs that keep it apart in a text from right to
   * left. For the blanks that make it readable a field of its length has no room.
   */
  private readCode(text: string): string {
    const code = toLatinDigits(text.replace(/\p{Cf}/gu, ""));
    return this.props.maxLength === undefined ? code : code.replace(/\s/g, "");
  }

  private readChange(value: string, change: InputEvent & TextChangeEvent): TextChangeEvent {
    if (!this.isForCode()) {
      return this.props.latinDigits ? { target: { value: toLatinDigits(value) } } : change;
    }
    return { target: { value: this.readCode(value) }, data: change.data && this.readCode(change.data) };
  }

  /** The browser would cut off what has no room beside the blanks. */
  private insertCode(event: Event, text: string): void {
    const code = this.readCode(text);
    if (this.isForCode() && this.props.maxLength !== undefined && code && code !== text) {
      event.preventDefault();
      document.execCommand("insertText", false, code);
    }
  }

  private readonly onPaste = (event: ClipboardEvent): void =>
    this.insertCode(event, event.clipboardData?.getData("text/plain") ?? "");

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    this.props.onKeyDown?.(event);
    if (event.key === "Enter" && !event.isComposing) {
      this.props.onSubmitEditing?.(event);
    }
  };

  override render() {
    const { isMultiline, value, onChange, edit, latinDigits, inputRef, autoFocus, onSubmitEditing, ...props } =
      this.props;
    const { maxLength, spellCheck, keyboardType, inputMode = keyboardType, states, ...attributes } = props;
    return createElement(isMultiline ? "textarea" : "input", {
      ...attributes,
      ...states,
      inputMode,
      // Spelt otherwise, a limit that is taken away becomes a limit of 0, and spell checking cannot be switched off.
      maxlength: maxLength,
      spellcheck: spellCheck,
      // A phone that takes a name for a slip makes another one of it.
      // Written small it would be a property in newer browsers, where any text means "on".
      autoCorrect: spellCheck === false ? "off" : undefined,
      ref: this.setElement,
      onKeyDown: this.onKeyDown,
      onPaste: this.onPaste,
      onBeforeInput: this.onBeforeInput,
      onInput: this.onInput,
      onCompositionStart: this.onCompositionStart,
      onCompositionEnd: this.onCompositionEnd,
    });
  }
}

/** An owner that holds a number has no other answer to "12." and "12.0" on the way to "12.05". */
function isSame(text: string, value: string | number | null): boolean {
  return typeof value === "number" ? text !== "" && Number(text) === value : text === (value ?? "");
}

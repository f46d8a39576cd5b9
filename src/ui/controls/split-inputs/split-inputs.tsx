import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Text, View } from "../../../runtime/components/view";
import * as KeyCode from "../../../runtime/names/keys";
import type { InputProps } from "../text-fields/input";
import { type CodeCell, cleanCode, createCells, isFull, spread, writeMask } from "./code-cells";

export interface SplitInputsProps extends Pick<InputProps, "pattern" | "inputMode" | "componentType"> {
  baseClassName?: string;
  className?: string;
  /** Each run of its mask character is a cell, other characters stand between cells. */
  mask?: string;
  maskChar?: string;
  /** What to begin with, in the shape of the mask. Whoever wants to empty the cells draws the component anew. */
  value?: string | null;
  /** Reports the value in the shape of the mask. */
  returnMask?: boolean;
  /** Cells take texts of any length. */
  unLimitLength?: boolean;
  showSplitChar?: boolean;
  /** Draws the mask's own characters between the cells instead of icons. */
  showSplitTextAsChar?: boolean;
  splitIcon?: string;
  disabled?: boolean;
  /** Begins with the focus; without it there is something else to fill in first. */
  autoFocus?: boolean;
  /** Hears of each cell that changes. */
  onChange?: (value: string) => void;
  /** The player has typed the last character. */
  onEntryEnd?: () => void;
}

/** What on-screen keyboards say that do not tell which key it is. */
const UNKNOWN_KEY = 229;

/** A short code, such as one from an SMS, with a cell for each character. */
export class SplitInputs extends BaseContainer<SplitInputsProps> {
  static readonly defaultProps = {
    t: "SPLIT_INPUTS",
    baseClassName: "SplitInputs",
    className: "",
    variant: "default",
    color: "dark",
    mask: "_-_-_-_",
    maskChar: "_",
    value: "",
    returnMask: false,
    unLimitLength: false,
    showSplitChar: false,
    showSplitTextAsChar: false,
    splitIcon: "split-char",
    disabled: false,
    autoFocus: true,
    pattern: "[0-9]*",
    inputMode: "numeric",
  } as const;

  /** Not in the state, which changes later: some autofills write into all cells at once. */
  declare private inputsData: readonly CodeCell[];
  private readonly inputs: Array<HTMLInputElement | null> = [];
  /** Where the caret belongs in the focused cell once that is drawn. */
  private caret: number | null = null;
  /** A key without a name went down where there is nothing to delete. */
  private isGoingBack = false;

  override createInitialState() {
    const { mask = "", maskChar = "", value, unLimitLength = false } = this.props;
    this.inputsData = createCells(mask, maskChar, value ?? "", unLimitLength);
    return {};
  }

  override componentDidUpdate(): void {
    const focused = this.inputs.find((input) => input && input === document.activeElement);
    if (focused && this.caret !== null) {
      focused.setSelectionRange(this.caret, this.caret);
      this.caret = null;
    }
  }

  onChanged(): void {
    const { returnMask, mask = "", onChange } = this.props;
    const cells = this.inputsData;
    onChange?.(returnMask ? writeMask(mask, cells) : cells.map(({ value }) => value).join(""));
  }

  /** An edit: typed, deleted, pasted or filled in by the phone. */
  onInputChange(index: number, value: unknown, event?: Partial<InputEvent> | null): void {
    this.isGoingBack = false;
    const text = String(value);
    if (this.props.unLimitLength) {
      this.setValues(this.inputsData.map((cell, i) => (i === index ? text : cell.value)));
      this.refresh();
      return;
    }
    const cell = this.inputsData[index] as CodeCell;
    const caret = cleanCode(text.slice(0, this.inputs[index]?.selectionStart ?? text.length)).length;
    // Autofill does not tell what it has put in: it is all there is.
    const typed = cleanCode(event?.data ?? text);
    if (typed.length >= this.inputsData.reduce((length, { maxLength }) => length + maxLength, 0)) {
      // A whole code takes the place of all that was there, whichever cell it was put into.
      this.setValues(spread(this.inputsData.map(empty), 0, typed, typed.length));
      this.setNextFocusInput(0, typed.length);
    } else {
      this.setValues(spread(this.inputsData, index, cleanCode(text), caret));
      this.setNextFocusInput(index, caret);
    }
    const isAtEnd = index === this.inputsData.length - 1 && caret <= cell.maxLength;
    if (typed && isAtEnd && isFull(this.inputsData[index] as CodeCell)) {
      this.onEntryEnd();
    }
  }

  /** The last cell is full. */
  onEntryEnd(): void {
    const open = this.inputsData.findIndex((cell) => !isFull(cell));
    if (open < 0) {
      this.props.onEntryEnd?.();
    } else {
      this.transferFocus(open);
    }
  }

  /**
   * Reports each cell that changes. Those behind it that are going to change count as empty until then: the beginning
   * of a new code with the end of the old one would look complete.
   */
  setValues(texts: readonly string[]): void {
    const before = this.inputsData;
    for (const [index, { value }] of before.entries()) {
      if (value !== texts[index]) {
        this.inputsData = before.map((cell, i) => {
          const isDone = i <= index || cell.value === texts[i];
          return { ...cell, value: isDone ? (texts[i] as string) : "" };
        });
        this.onChanged();
      }
    }
  }

  onKeyDown(index: number, event: KeyboardEvent): void {
    const { keyCode, shiftKey } = event;
    const hasNothingToDelete = this.inputs[index]?.selectionEnd === 0;
    this.isGoingBack = hasNothingToDelete && keyCode === UNKNOWN_KEY;
    if (hasNothingToDelete && keyCode === KeyCode.BACKSPACE) {
      event.preventDefault();
      this.transferFocus(Math.max(index - 1, 0));
    }
    const isLast = index === this.inputsData.length - 1;
    if (keyCode === KeyCode.TAB && !shiftKey && !isLast && !this.props.unLimitLength && !this.hasTextAfter(index)) {
      event.preventDefault();
    }
  }

  /** A key that has typed nothing where there is nothing to delete was the one for deleting. */
  private readonly onKeyUp = ({ target, keyCode }: KeyboardEvent): void => {
    if (this.isGoingBack && keyCode === UNKNOWN_KEY) {
      this.isGoingBack = false;
      this.transferFocus(Math.max(this.inputs.indexOf(target as HTMLInputElement) - 1, 0));
    }
  };

  /** A character that is tapped is replaced by the next one; a tap beyond the text leaves no gap. */
  onTouchTap(index: number): void {
    const { value, maxLength } = this.inputsData[index] as CodeCell;
    const input = this.inputs[index];
    if (input && value && maxLength === 1) {
      this.getParam("helperModel").selectAllText(input);
    } else if (!value && !this.hasTextAfter(index)) {
      this.setPrevFocusInput(index);
    }
  }

  /** From an empty cell back to where the text ends. */
  setPrevFocusInput(index: number): void {
    let target = index;
    while (target > 0 && !this.inputsData[target - 1]?.value) {
      target--;
    }
    const previous = this.inputsData[target - 1];
    this.transferFocus(previous && !isFull(previous) ? target - 1 : target);
  }

  /** Goes where the player goes on after a text of this length that begins in a cell. */
  setNextFocusInput(index: number, length: number): void {
    let target = index;
    let caret = length;
    for (const { maxLength } of this.inputsData.slice(index, -1)) {
      if (caret < maxLength) {
        break;
      }
      caret -= maxLength;
      target++;
    }
    this.transferFocus(target, caret);
  }

  transferFocus(index: number, caret = this.inputsData[index]?.value.length ?? 0): void {
    this.inputs[index]?.focus();
    this.caret = caret;
    this.refresh();
  }

  updateInputsRef(index: number, input: HTMLInputElement | null): void {
    this.inputs[index] = input;
  }

  private hasTextAfter(index: number): boolean {
    return this.inputsData.slice(index + 1).some(({ value }) => value);
  }

  getClassName(): string {
    const { baseClassName, className, disabled, showSplitChar } = this.props;
    return clsx(blockClasses(this.props), className, {
      [`${baseClassName}_disabled`]: disabled,
      [`${baseClassName}_use_split_char`]: showSplitChar,
    });
  }

  getValidClassName(index: number): string {
    const cell = this.inputsData[index] as CodeCell;
    const input = this.inputs[index];
    if (input && input === document.activeElement) {
      return "";
    }
    if (isFull(cell) || this.props.unLimitLength) {
      return "valid";
    }
    return cell.value || this.hasTextAfter(index) ? "invalid" : "";
  }

  getInputProps(index: number): InputProps {
    const { baseClassName, pattern, inputMode, componentType, disabled, autoFocus, unLimitLength } = this.props;
    return {
      className: clsx(`${baseClassName}__input`, this.getValidClassName(index)),
      inputRef: bindCache(this, this.updateInputsRef, index),
      "aria-label": String(index + 1),
      value: this.inputsData[index]?.value,
      autoFocus: autoFocus && index === 0 && !disabled,
      // Phones offer the code from the message wherever the player is.
      autoComplete: unLimitLength ? undefined : "one-time-code",
      activeFocusTrap: true,
      tabIndex: 0,
      // While a code is being checked the keyboard stays open.
      readOnly: disabled,
      onChange: bindCache(this, this.onInputChange, index),
      onKeyDown: bindCache(this, this.onKeyDown, index),
      onTouchTap: bindCache(this, this.onTouchTap, index),
      pattern,
      inputMode,
      // A part of a telephone number is none itself: it has neither plus nor dial code.
      componentType: componentType === "tel" ? "input" : componentType,
      useWrapper: false,
      ...this.getThemeStyle("inputs"),
    };
  }

  renderFieldInput(index: number): ComponentChildren {
    const Input = this.getComponent("INPUT");
    return (
      <View key={`field-input-${index}`} className={`${this.props.baseClassName}__field_input`}>
        <Input key={`input_${index}`} {...this.getInputProps(index)} />
      </View>
    );
  }

  /** What stands behind a cell; before the first one the index is -1. */
  renderFieldSplit(index: number): ComponentChildren {
    const { baseClassName, showSplitTextAsChar, mask } = this.props;
    const start = (this.inputsData[index]?.lastIndex ?? -1) + 1;
    const text = mask?.slice(start, this.inputsData[index + 1]?.firstIndex);
    if (showSplitTextAsChar && !text) {
      return null;
    }
    return (
      <View key={`field-split-${index}`} className={`${baseClassName}__field_split`}>
        {showSplitTextAsChar ? <Text>{text}</Text> : this.renderSplitIcon(index)}
      </View>
    );
  }

  renderSplitIcon(index: number): ComponentChildren {
    const { baseClassName, splitIcon } = this.props;
    const Icon = this.getComponent("ICON");
    return (
      <Icon
        key={`icon-split-${index}`}
        className={`${baseClassName}__split_icon`}
        value={splitIcon}
        {...this.getThemeStyle("icons")}
      />
    );
  }

  renderFields(): ComponentChildren {
    const { showSplitChar } = this.props;
    return [
      showSplitChar && this.renderFieldSplit(-1),
      ...this.inputsData.map((_, index) => [
        this.renderFieldInput(index),
        showSplitChar && index + 1 < this.inputsData.length && this.renderFieldSplit(index),
      ]),
    ];
  }

  override render() {
    const Panel = this.getComponent("Panel");
    return (
      <Panel className={this.getClassName()}>
        <View
          className={`${this.props.baseClassName}__content`}
          onKeyUp={this.onKeyUp}
          onFocusIn={this.redraw}
          onFocusOut={this.redraw}
        >
          {this.renderFields()}
        </View>
      </Panel>
    );
  }

  /** The cell with the focus is neither right nor wrong. */
  private readonly redraw = (): void => this.refresh();
}

function empty(cell: CodeCell): CodeCell {
  return { ...cell, value: "" };
}

declare module "../../../runtime/names/components" {
  interface Components {
    SPLIT_INPUTS: typeof SplitInputs;
  }
}

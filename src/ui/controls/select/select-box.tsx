import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { View } from "../../../runtime/components/view";

/** An entry of the owner's list: a text, a number or a record that the owner knows how to show. */
// biome-ignore lint/suspicious/noExplicitAny: only the owner's formatters look into it
export type SelectBoxItem = any;

export interface SelectBoxProps {
  items?: readonly SelectBoxItem[];
  value?: string | number | null;
  /** The new value is the event target's. */
  onChange?: (event: Event) => void;
  disable?: boolean;
  /** Shown until something is chosen. */
  placeholder?: string;
  /** What an item is worth and how it reads; the item itself when left out. */
  formatItemValue?: (item: SelectBoxItem) => string | number;
  formatItemText?: (item: SelectBoxItem) => string | number;
  isDisabledItem?: (item: SelectBoxItem) => boolean;
  name?: string;
  /** What the browser may fill in. */
  autoComplete?: string;
  className?: string;
  /** The name of a select without a label. */
  "aria-label"?: string;
}

/** How long the answer of a busy model may take. */
const ANSWER_MS = 100;

/** The system's own list of choices, which players know best on a phone. */
export class SelectBox extends BaseComponent<SelectBoxProps> {
  static readonly defaultProps = { items: [], value: "", disable: false };

  private readonly selectRef = createRef<HTMLSelectElement>();

  allowPlaceholder(): boolean {
    return Boolean(this.props.placeholder);
  }

  formatItemValue(item: SelectBoxItem): string | number {
    return this.props.formatItemValue ? this.props.formatItemValue(item) : item;
  }

  formatItemText(item: SelectBoxItem): string | number {
    return this.props.formatItemText ? this.props.formatItemText(item) : item;
  }

  isDisabledItem(item: SelectBoxItem): boolean {
    return this.props.isDisabledItem?.(item) ?? false;
  }

  private readonly onChange = (event: Event): void => {
    this.props.onChange?.(event);
    setTimeout(() => this.showOwnValue(), ANSWER_MS);
  };

  /** A choice that the owner has refused must not go on standing there as if it were made. */
  private showOwnValue(): void {
    const select = this.selectRef.current;
    const value = String(this.props.value || "");
    if (select && select.value !== value) {
      select.value = value;
    }
  }

  override componentDidMount(): void {
    this.showPlaceholder();
  }

  override componentDidUpdate(): void {
    this.showPlaceholder();
  }

  /** Where all that could be chosen is disabled, browsers show nothing at all. */
  private showPlaceholder(): void {
    const select = this.selectRef.current;
    if (select && select.selectedIndex < 0) {
      select.value = "";
    }
  }

  renderPlaceholder(): ComponentChildren {
    return (
      <option key="placeholder" class="select-box-option none" value="" disabled hidden>
        {this.props.placeholder}
      </option>
    );
  }

  renderItem(item: SelectBoxItem, index: number): ComponentChildren {
    // The placeholder already stands for the empty choice.
    if (!item && !this.props.value && this.allowPlaceholder()) {
      return null;
    }
    return (
      <option
        key={index}
        class="select-box-option"
        value={this.formatItemValue(item)}
        disabled={this.isDisabledItem(item)}
      >
        {this.formatItemText(item)}
      </option>
    );
  }

  renderInputAfterContent(_placeholder?: string): ComponentChildren {
    return null;
  }

  override render() {
    const { items = [], value, disable, placeholder, name, autoComplete, className } = this.props;
    return (
      <View className="select-box-wrapper">
        <select
          ref={this.selectRef}
          name={name}
          autoComplete={autoComplete}
          aria-label={this.props["aria-label"]}
          class={clsx("select-box", className, { disabled: disable, "no-selected": !value })}
          disabled={disable}
          value={value || ""}
          onChange={disable ? undefined : this.onChange}
        >
          {this.allowPlaceholder() && this.renderPlaceholder()}
          {items.map((item, index) => this.renderItem(item, index))}
        </select>
        {this.renderInputAfterContent(placeholder)}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    SelectBox: typeof SelectBox;
  }
}

/*
 * Turns the items of a select into rows and answers questions about the chosen ones, while a
 * subclass decides what a tap does. Nothing about the choice is stored here: each answer is worked
 * out from the items in the props, so a tap shows only when new items arrive. Items that are not
 * rows are rendered as they are and never count as chosen. The parts of a row are built in one
 * place, both for single rows and for the one that stands for many.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { Text, View } from "../../../runtime/components/view";
import { isRow, type SelectItem, type SelectRow } from "./select-items";
import type { SelectProps } from "./select-props";

/** The choices of a select: which of them are chosen, and how each one looks. */
export abstract class ChoiceList<S> extends BaseContainer<SelectProps, S> {
  /** The player has tapped a row. */
  abstract onItemClick(value: unknown, event: MouseEvent): void;

  private getSelected(): SelectRow[] {
    return (this.props.items ?? []).filter(isRow).filter(({ selected }) => selected);
  }

  /** The first selected item, or else the first one. */
  findFirstIndex({ items = [] }: Readonly<SelectProps>): number {
    // The index counts items that are not rows as well, so it fits the whole list. It is 0 for an
    // empty list too and does not prove that there is an item.
    const index = items.findIndex((item) => isRow(item) && item.selected);
    return Math.max(0, index);
  }

  getContentText(): string {
    const { items = [], getContentText } = this.props;
    const texts = this.getSelected().map(({ text }) => text);
    // A callback in the props gets all items, not just the selected ones, and replaces the joined
    // texts even if it returns an empty one.
    return getContentText ? getContentText({ items }) : texts.join(", ");
  }

  getNumberOfColumns(): number {
    const { items = [], maxColumnItems = -1 } = this.props;
    // Without a limit, or with -1, there is one column. Ten items with a limit of 4 give 2.5,
    // rounded down to 2, plus 1: three columns.
    return maxColumnItems === -1 ? 1 : Math.floor(items.length / maxColumnItems) + 1;
  }

  isNotDefaultValue(): boolean {
    const { multiSelect, defaultValue = [] } = this.props;
    // Keys are compared here, not values. A row without a key counts as an empty string.
    const chosen = this.getSelected().map(({ key }) => key ?? "");
    // In a multiple choice, -1 on both sides settles it, whatever else is chosen.
    if (multiSelect && chosen.includes(-1) && defaultValue.includes(-1)) {
      return false;
    }
    // Looks both ways, because either side may hold a key that the other lacks; order plays no
    // part. With defaults 1 and 2, choosing 2 and 1 is the default, while 1 alone is not.
    return chosen.some((key) => !defaultValue.includes(key)) || defaultValue.some((key) => !chosen.includes(key));
  }

  /** Tells style sheets which parts there are. */
  protected getUseClasses(baseClassName: string, useText?: boolean): string {
    const { useIcon, useImage, useArrow, useCheckbox } = this.props;
    return clsx({
      [`${baseClassName}_use_text`]: useText,
      [`${baseClassName}_use_icon`]: useIcon,
      [`${baseClassName}_use_image`]: useImage,
      [`${baseClassName}_use_arrow`]: useArrow,
      [`${baseClassName}_use_checkbox`]: useCheckbox,
    });
  }

  protected renderIcon(className: string, value?: string, color?: string): ComponentChildren {
    const Icon = this.getComponent("ICON");
    // The theme's style is spread last, so it wins over the value and colour passed in. The key is
    // needed because the parts of a row are returned as an array.
    return <Icon key="icon" className={className} value={value} color={color} {...this.getThemeStyle("icons")} />;
  }

  protected renderImage(className: string, src?: string): ComponentChildren {
    const Image = this.getComponent("IMAGE_LOADER_COMPONENT");
    return <Image key="image" className={className} src={src} {...this.getThemeStyle("image")} />;
  }

  renderSelectItemIcon({ icon, iconClassName }: SelectRow): ComponentChildren {
    return this.renderIcon(clsx(`${this.props.baseClassName}__popup_item_icon`, iconClassName), icon);
  }

  private renderSelectItemCheckbox({ selected }: SelectRow): ComponentChildren {
    const { baseClassName, multiSelect } = this.props;
    const Checkbox = this.getComponent("CHECKBOX");
    // One word picks both the variant and the theme style, so the two cannot differ.
    const look = multiSelect ? "checkbox" : "radio";
    return (
      <Checkbox
        key="checkbox"
        className={`${baseClassName}__popup_item_checkbox`}
        variant={look}
        checked={selected}
        {...this.getThemeStyle(look)}
      />
    );
  }

  private renderSelectItemParts(item: SelectRow): ComponentChildren {
    const { baseClassName, useCheckbox } = this.props;
    const { useIcon, useImage, imageUrl, imageClassName, useText = true, text } = item;
    // A row's own useCheckbox wins over that of the select, even when it is false. An icon takes
    // the checkbox's place. Parts that are switched off leave false or undefined in the array,
    // which Preact renders as nothing.
    return [
      (item.useCheckbox ?? useCheckbox) && !useIcon && this.renderSelectItemCheckbox(item),
      useIcon && this.renderSelectItemIcon(item),
      useImage && this.renderImage(clsx(`${baseClassName}__popup_item_image`, imageClassName), imageUrl),
      useText && (
        <Text key="text" webTag="span" className={`${baseClassName}__popup_item_text`}>
          {text}
        </Text>
      ),
    ];
  }

  /** The id of a row that the keyboard's owner is told of. */
  protected getRowId(_item: SelectRow): string | undefined {
    return undefined;
  }

  renderSelectItem(item: SelectItem): ComponentChildren {
    if (!isRow(item)) {
      return item;
    }
    // A disabled row gets no tap handler, so onItemClick is not called for it. When the text is
    // hidden, it becomes the label, as the row would otherwise have no name for a screen reader.
    const { key, value, text, selected, disabled, useText = true } = item;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        key={key}
        className={clsx(`${this.props.baseClassName}__popup_item`, { isSelect: selected, disabled })}
        id={this.getRowId(item)}
        role="option"
        aria-disabled={disabled}
        aria-label={useText ? undefined : text}
        states={{ "aria-selected": Boolean(selected) }}
        tooltip={this.props.useTooltip ? text : undefined}
        onTouchTap={disabled ? undefined : (event) => this.onItemClick(value, event)}
      >
        {this.renderSelectItemParts(item)}
      </Panel>
    );
  }

  /** What stands for rows out of sight: one row with all their texts, a line for each. */
  protected renderSelectLines(rows: readonly SelectRow[]): ComponentChildren {
    const className = `${this.props.baseClassName}__popup_item`;
    // The first row lends its icon, image and checkbox to the whole block, and only the text is
    // replaced. There is no tap handler or role here, and the block is hidden from screen readers.
    return rows.length > 0 ? (
      <View className={`${className} ${className}_lines`} aria-hidden>
        {this.renderSelectItemParts({ ...rows[0], text: rows.map(({ text }) => text).join("\n") })}
      </View>
    ) : null;
  }

  renderExpandedContent(): ComponentChildren {
    return (
      <View
        key="content"
        className={`${this.props.baseClassName}__content`}
        role="listbox"
        aria-multiselectable={this.props.multiSelect}
      >
        {this.props.items?.map((item) => this.renderSelectItem(item))}
      </View>
    );
  }
}

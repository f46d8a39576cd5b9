import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { View } from "../../../runtime/components/view";
import type { TabButtonProps } from "./tab-button";

/** Hears of a tap, or of the button's key, which has no event. */
// biome-ignore lint/suspicious/noExplicitAny: the owner knows what values its items have
type TabHandler = (value: any, event?: MouseEvent) => void;

export interface TabItem
  extends Pick<TabButtonProps, "text" | "icon" | "className" | "selected" | "disabled" | "aria-label"> {
  key?: string | number;
  /** What the handlers are told. */
  value?: unknown;
  useText?: boolean;
  useIcon?: boolean;
  useTextOnlySelected?: boolean;
  /** These two take the places of the row's own. */
  handler?: TabHandler | null;
  onTouchTapDisabled?: TabHandler | null;
  renderText?: (item: TabItem, props: Pick<TabButtonProps, "text">) => ComponentChildren;
  /** Laid over everything else that the button gets. */
  componentTheme?: TabButtonProps;
}

export interface TabButtonsRowProps {
  baseClassName?: string;
  className?: string;
  orientation?: "horizontal" | "vertical";
  items?: readonly TabItem[];
  useText?: boolean;
  useIcon?: boolean;
  /** A selected button can be pressed again. */
  toggleButtons?: boolean;
  /** Each item is itself an element, to be drawn in its button. */
  itemAsChildren?: boolean;
  /** Buttons on a page, and the fewest on the last one. */
  renderCount?: number;
  minRenderCount?: number;
  /** Shows all buttons, on as many lines as they need. */
  unlimited?: boolean;
  /** Shows all buttons on one line that scrolls. */
  useScroll?: boolean;
  showScrollbars?: boolean;
  onButtonClick?: TabHandler;
  /** Hears of disabled buttons and of the selected one. */
  onDisabledButtonClick?: TabHandler;
}

interface TabButtonsRowState {
  pageNumber: number;
}

/** Tabs, filters or page numbers side by side. The owner says which are selected; arrows lead to those without room. */
export class TabButtonsRow extends BaseContainer<TabButtonsRowProps, TabButtonsRowState> {
  static readonly defaultProps = {
    t: "TAB_BUTTONS_ROW",
    baseClassName: "TabButtonsRow",
    className: "",
    variant: "default",
    color: "dark",
    orientation: "horizontal",
    useText: true,
    useIcon: false,
    toggleButtons: false,
    itemAsChildren: false,
    unlimited: false,
    useScroll: false,
    showScrollbars: true,
  } as const;

  override createInitialState(): TabButtonsRowState {
    const { items = [], renderCount = 5 } = this.props;
    const selected = items.findIndex((item) => item.selected);
    return { pageNumber: Math.max(0, Math.floor(selected / renderCount)) };
  }

  onButtonClick(index: number, event?: MouseEvent): void {
    const item = this.props.items?.[index];
    (item?.handler ?? this.props.onButtonClick)?.(item?.value, event);
  }

  onDisabledButtonClick(index: number, event?: MouseEvent): void {
    const item = this.props.items?.[index];
    (item?.onTouchTapDisabled ?? this.props.onDisabledButtonClick)?.(item?.value, event);
  }

  openPage(pageNumber: number): void {
    this.setState({ pageNumber });
  }

  getClassName(): string {
    const { orientation, className, useScroll, unlimited } = this.props;
    return clsx(blockClasses(this.props), orientation, className, { useScroll, unlimited });
  }

  renderItem(item: TabItem, index: number) {
    const { baseClassName, variant, color, toggleButtons, itemAsChildren } = this.props;
    const { renderText, useText = this.props.useText, useIcon = this.props.useIcon } = item;
    const TabButton = this.getComponent("TAB_BUTTON");
    return (
      <TabButton
        key={item.key}
        className={clsx(`${baseClassName}__button`, item.className)}
        variant={variant}
        color={color}
        text={item.text}
        icon={item.icon}
        useText={Boolean(useText && (!item.useTextOnlySelected || item.selected))}
        useIcon={useIcon}
        selected={item.selected}
        disabled={item.disabled}
        aria-label={item["aria-label"]}
        toggleButton={toggleButtons}
        child={itemAsChildren ? (item as ComponentChildren) : undefined}
        // A new function each time: the same one would keep a button from drawing what else has changed in its item.
        renderText={renderText && ((props) => renderText(item, props))}
        onTouchTap={bindCache(this, this.onButtonClick, index)}
        onTouchTapDisabled={bindCache(this, this.onDisabledButtonClick, index)}
        {...this.getThemeStyle("button")}
        {...item.componentTheme}
      />
    );
  }

  renderArrow(side: "left" | "right", pageNumber: number) {
    const { baseClassName, variant, color } = this.props;
    const TabButton = this.getComponent("TAB_BUTTON");
    return (
      <TabButton
        key={`${side}_arrow`}
        className={`${baseClassName}__button ${baseClassName}__arrow ${baseClassName}__${side}_arrow`}
        variant={variant}
        color={color}
        useText={false}
        useIcon
        icon={`nav_${side}_arrow`}
        aria-label={this.getLocalizedString(side === "left" ? "pw-previous" : "pw-next")}
        onTouchTap={bindCache(this, this.openPage, pageNumber)}
      />
    );
  }

  /** One page of buttons between the arrows to its neighbours. */
  renderPage(buttons: readonly ComponentChildren[]): ComponentChildren {
    const { renderCount = 5, minRenderCount = 4 } = this.props;
    const { pageNumber } = this.state;
    if (buttons.length <= renderCount) {
      return buttons;
    }
    const start = pageNumber * renderCount;
    const rest = buttons.length - start;
    return [
      pageNumber > 0 && this.renderArrow("left", pageNumber - 1),
      rest < minRenderCount ? buttons.slice(-minRenderCount) : buttons.slice(start, start + renderCount),
      rest > renderCount && this.renderArrow("right", pageNumber + 1),
    ];
  }

  renderScroll(buttons: ComponentChildren) {
    const { baseClassName, showScrollbars } = this.props;
    const NativeScroll = this.getComponent("NATIVE_SCROLL");
    return (
      <NativeScroll
        className={`${baseClassName}__scroll`}
        horizontal
        vertical={false}
        scrollbars={showScrollbars}
        preventHorizontalScroll
      >
        {buttons}
        <View key="lastPadding" className="lastPadding" />
      </NativeScroll>
    );
  }

  renderItems(): ComponentChildren {
    const { items = [], unlimited, useScroll } = this.props;
    const buttons = items.map((item, index) => this.renderItem(item, index));
    if (useScroll) {
      return this.renderScroll(buttons);
    }
    return unlimited ? buttons : this.renderPage(buttons);
  }

  override render() {
    return (
      <View className={this.getClassName()}>
        <View className={`${this.props.baseClassName}__items`}>{this.renderItems()}</View>
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    TAB_BUTTONS_ROW: typeof TabButtonsRow;
  }
}

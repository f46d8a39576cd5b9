/*
 * Draws an item of a menu as a panel with its content, room for an icon and a value. Taps and keys
 * both end in the panel's `onTouchTap`, which is withheld when the item must not be chosen.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Text, View } from "../../../runtime/components/view";
import { tapByKey } from "../hot-keys";
import type { PanelProps } from "../panel";

type ItemPanelProps = Pick<
  PanelProps,
  "className" | "style" | "imageKey" | "tooltip" | "onTouchTap" | "role" | "aria-checked" | "tabIndex" | "hotKeysMap"
>;

export interface MenuItemProps extends ItemPanelProps {
  children?: ComponentChildren;
  disable?: boolean;
  select?: boolean;
  /** A selected item can be tapped off. */
  allowToggle?: boolean;
  /** Room for an icon. */
  ico?: boolean;
  /**
   * Zero and blank text are not drawn, just like null.
   */
  value?: string | number | null;
}

/** Whoever came by keyboard chooses as in a list of check boxes, unless the owner names the keys of a button. */
const KEYS = { toggleCheckBox: tapByKey, clickButton: tapByKey };

export class MenuItem extends BaseComponent<MenuItemProps> {
  static readonly defaultProps = {
    disable: false,
    select: false,
    allowToggle: false,
    ico: false,
    value: null,
  } as const;

  /**
   * Only the props named here reach the panel; one added to `ItemPanelProps` has to be added here,
   * too. A selected item gets no tap handler unless `allowToggle` is set, and a disabled one gets
   * none in either case. The owner's `hotKeysMap` replaces the keys of check boxes altogether.
   */
  override render() {
    const { className, children, disable, select, allowToggle, ico, value, onTouchTap, ...props } = this.props;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx("menu-item", className, { disable, select })}
        style={props.style}
        imageKey={props.imageKey}
        tooltip={props.tooltip}
        role={props.role}
        aria-checked={props["aria-checked"]}
        tabIndex={props.tabIndex}
        hotKeysMap={props.hotKeysMap ?? this.getParam("checkboxKeyMap")}
        hotKeysHandlers={KEYS}
        onTouchTap={disable || (select && !allowToggle) ? undefined : onTouchTap}
      >
        <View className="menu-item-content">{children}</View>
        {ico && <View className="menu-item-ico" />}
        {value ? <Text className="menu-item-value">{value}</Text> : null}
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    MenuItem: typeof MenuItem;
  }
}

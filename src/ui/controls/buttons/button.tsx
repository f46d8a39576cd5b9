/*
 * Turns a panel into something that can be pressed. A tap reaches `click` through `onTouchTap`, a
 * key through `hotKeysHandlers` and `onHotKeyClick`, and `click` alone decides by `disable` which
 * of the owner's handlers hears of it. `render` passes the other props on to the panel.
 */
import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import type { HasNode } from "../../../runtime/components/find-node";
import { Text, View } from "../../../runtime/components/view";
import type { Panel, PanelProps } from "../panel";

export interface ButtonProps
  extends Pick<
    PanelProps,
    | "onMouseDown"
    | "onTouchStart"
    | "onContextMenu"
    | "tabIndex"
    | "autoFocus"
    | "activeFocusTrap"
    | "tooltip"
    | "tooltipPlace"
    | "tooltipOnClick"
    | "tooltipClassName"
    | "imageKey"
    | "aria-label"
    | "role"
    | "states"
    | "onPressIn"
    | "onPressOut"
    | "blockType"
    | "style"
  > {
  className?: string;
  contentClassName?: string;
  disable?: boolean;
  /** A tap or, without an event, the button's key. */
  onTouchTap?: (event?: MouseEvent) => void;
  onTouchTapDisabled?: (event?: MouseEvent) => void;
  children?: ComponentChildren;
}

/** A panel that is pressed: by a tap or, while it has the keyboard, by a key. */
export class Button extends BaseComponent<ButtonProps> implements HasNode {
  static readonly defaultProps = { contentClassName: "button-content", disable: false } as const;

  private readonly panelRef = createRef<Panel>();
  /**
   * The name must match the one in the `buttonKeyMap` param, which says what key it stands for.
   */
  protected readonly hotKeysHandlers = { clickButton: () => this.onHotKeyClick() };

  getNode(): HTMLElement | null {
    return this.panelRef.current?.getNode() ?? null;
  }

  /**
   * Can also be called from outside. While disabled it calls `onTouchTapDisabled`; if the owner
   * gave no such handler, nothing happens.
   */
  click(event?: MouseEvent): void {
    const { disable, onTouchTap, onTouchTapDisabled } = this.props;
    (disable ? onTouchTapDisabled : onTouchTap)?.(event);
  }

  /**
   * An arrow function, so that it keeps its `this` when the panel calls it.
   */
  readonly onTouchTap = (event: MouseEvent): void => this.click(event);

  onHotKeyClick(): false {
    this.click();
    return false;
  }

  /**
   * The spread comes first so that the props after it win. A disabled button keeps its tap
   * handler, or `onTouchTapDisabled` would hear nothing, but it loses the handlers for mouse down
   * and touch start and leaves the tab order.
   */
  override render() {
    const { className, contentClassName, disable, children, ...props } = this.props;
    const Panel = this.getComponent("Panel");
    // Only a plain string counts as text; a number, an element or a list goes into a view.
    const Content = typeof children === "string" ? Text : View;
    return (
      <Panel
        {...props}
        ref={this.panelRef}
        className={clsx("button", className, disable && "disable")}
        role={props.role ?? "button"}
        aria-disabled={disable}
        tabIndex={disable ? -1 : props.tabIndex}
        onTouchTap={this.onTouchTap}
        onMouseDown={disable ? undefined : props.onMouseDown}
        onTouchStart={disable ? undefined : props.onTouchStart}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={this.hotKeysHandlers}
      >
        <Content className={contentClassName}>{children}</Content>
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    Button: typeof Button;
  }
}

/*
 * Turns the name of a picture into a class on a panel and leaves the drawing to the style sheets.
 * The panel also takes the tooltip and the tap handler, so the icon has no behaviour of its own.
 * Inside it come the content element, unless that is hidden, and then the children.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseContainer } from "../../runtime/components/base-container";
import { blockClasses } from "../../runtime/components/block-classes";
import { Text } from "../../runtime/components/view";
import type { PanelProps } from "./panel";

export interface IconProps
  extends Pick<PanelProps, "tooltip" | "tooltipClassName" | "tooltipOnClick" | "tooltipPlace" | "onTouchTap"> {
  baseClassName?: string;
  className?: string;
  /** The name of the picture. */
  value?: string;
  /**
   * Leaves out the content element only; children are drawn all the same.
   */
  hideContent?: boolean;
  /** Writes the name as text. */
  renderValue?: boolean;
  children?: ComponentChildren;
}

/** A picture that the style sheets draw by its name. */
export class Icon extends BaseContainer<IconProps> {
  static readonly defaultProps = {
    t: "ICON",
    baseClassName: "Icon",
    className: "",
    variant: "default",
    color: "",
    value: "",
    hideContent: false,
    renderValue: false,
    tooltipPlace: "bottom",
  } as const;

  showContent(): boolean {
    return !this.props.hideContent;
  }

  /**
   * The value "split-char" gives Icon_val_split-char, and an empty one still gives Icon_val_. The
   * caller's own class comes last.
   */
  getClassName(): string {
    const { baseClassName, value, className } = this.props;
    return clsx(blockClasses(this.props), `${baseClassName}_val_${value}`, className);
  }

  /**
   * Without renderValue the element is still there but empty, so that style sheets have something
   * to draw on.
   */
  renderContent() {
    const { baseClassName, renderValue, value } = this.props;
    return <Text className={`${baseClassName}__content`}>{renderValue ? value : null}</Text>;
  }

  override render() {
    const { tooltip, tooltipClassName, tooltipPlace, tooltipOnClick, onTouchTap, children } = this.props;
    // Looked up by name at each drawing, so a panel must be registered before the first icon is
    // drawn.
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={this.getClassName()}
        tooltip={tooltip}
        tooltipClassName={tooltipClassName}
        tooltipPlace={tooltipPlace}
        tooltipOnClick={tooltipOnClick}
        onTouchTap={onTouchTap}
      >
        {this.showContent() && this.renderContent()}
        {children}
      </Panel>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    ICON: typeof Icon;
  }
}

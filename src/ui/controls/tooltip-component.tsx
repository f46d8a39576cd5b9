import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseComponent } from "../../runtime/components/base-component";
import type { CommonContextValue } from "../../runtime/components/contexts";
import { findNode, type NodeSource } from "../../runtime/components/find-node";
import { Text, View } from "../../runtime/components/view";

/** The side of its target that something floating stands at. */
export type TooltipPlace = "top" | "bottom" | "left" | "right" | "center";

export interface TooltipComponentProps {
  target?: NodeSource;
  place?: TooltipPlace;
  /** The point of the target's edge and the point of the tooltip that meet, as fractions of their lengths. */
  targetAnchor?: number;
  anchor?: number;
  className?: string;
  /** Gets the tooltip, so that its owner can have it placed again, and null when it goes. */
  tooltipRef?: (tooltip: TooltipComponent | null) => void;
  commonContext?: CommonContextValue;
  children?: ComponentChildren;
}

/** A floating box of text beside its target, kept inside the widget's window. */
export class TooltipComponent extends BaseComponent<TooltipComponentProps> {
  private element: HTMLElement | null = null;

  override componentDidMount(): void {
    this.updateComponent();
  }

  override componentDidUpdate(): void {
    setTimeout(() => this.updateComponent());
  }

  readonly updateTooltipRef = (element: HTMLElement | null): void => {
    this.element = element;
    this.props.tooltipRef?.(element && this);
  };

  getTooltipNode(): HTMLElement | null {
    return this.element;
  }

  getTargetNode(): Element | null {
    return findNode(this.props.target);
  }

  /** Where the tooltip belongs, in pixels from its parent; null when there is nothing to place it by. */
  getStyle(): { left: number; top: number } | null {
    const { place, anchor = 0.5, targetAnchor = 0.5, commonContext } = this.props;
    const tooltip = this.getTooltipNode()?.getBoundingClientRect();
    const parent = this.getTooltipNode()?.parentElement?.getBoundingClientRect();
    const target = this.getTargetNode()?.getBoundingClientRect();
    if (!tooltip || !parent || !target) {
      return null;
    }
    let left = 0;
    let top = 0;
    if (place === "top" || place === "bottom" || place === "center") {
      left = target.left + target.width * targetAnchor - tooltip.width * anchor;
    }
    if (place === "left" || place === "right" || place === "center") {
      top = target.top + target.height * targetAnchor - tooltip.height * anchor;
    }
    if (place === "top") {
      top = target.top - tooltip.height;
    } else if (place === "bottom") {
      top = target.bottom;
    } else if (place === "left") {
      left = target.left - tooltip.width;
    } else if (place === "right") {
      left = target.right;
    }
    const { width = Number.POSITIVE_INFINITY, height = Number.POSITIVE_INFINITY } = commonContext ?? {};
    return {
      left: Math.max(0, Math.min(left - parent.left, width - tooltip.width)),
      top: Math.max(0, Math.min(top - parent.top, height - tooltip.height)),
    };
  }

  /** Moves the tooltip to where its target is now. */
  updateComponent(): void {
    const style = this.getStyle();
    if (this.element && style) {
      this.element.style.left = `${style.left}px`;
      this.element.style.top = `${style.top}px`;
    }
  }

  renderText() {
    return <Text className="text">{this.props.children}</Text>;
  }

  renderContent() {
    return <View className="tooltip-component-content">{this.renderText()}</View>;
  }

  override render() {
    return (
      <View className={clsx("tooltip-component", this.props.className)} ref={this.updateTooltipRef}>
        {this.renderContent()}
      </View>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    TooltipComponent: typeof TooltipComponent;
  }
}

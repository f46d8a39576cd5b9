/*
 * Draws its children over the page and then places them by measuring. Mounting, updating and
 * scrolling around the target all lead to updateComponent, which lets the owner change sizes,
 * measures popup, arrow, parent and target, and leaves the arithmetic to placePopup. The result
 * goes straight into the elements' styles and not into state, so placing causes no further render.
 * This relies on Preact setting the refs before it calls the mount and update hooks.
 */
import clsx from "clsx";
import type { ComponentChildren, VNode } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import type { CommonContextValue } from "../../../runtime/components/contexts";
import { findNode, type NodeSource } from "../../../runtime/components/find-node";
import { type Box, type PopupPlacement, type PopupPlacementOptions, placePopup } from "./popup-placement";

export interface PopupComponentProps extends PopupPlacementOptions {
  /** What the popup stands at: the window or something on the page. */
  target?: NodeSource | "screen";
  /**
   * Added when the popup has already been fitted into the window, so these two can move it past
   * the edge; offsetX and offsetY count before the fitting.
   */
  offsetXAfterCalculation?: number;
  offsetYAfterCalculation?: number;
  showArrow?: boolean;
  arrowClassName?: string;
  overlayClassName?: string;
  className?: string;
  useScroll?: boolean;
  popupRef?: (element: HTMLElement | null) => void;
  /** Called before each placement, while sizes can still be changed. */
  onBeforeUpdate?: () => void;
  commonContext?: CommonContextValue;
  children?: ComponentChildren;
}

/** Lays something over the page, beside its target. Whoever draws it decides when it goes. */
export class PopupComponent extends BaseComponent<PopupComponentProps> {
  private popup: HTMLElement | null = null;
  private arrow: HTMLElement | null = null;

  override componentDidMount(): void {
    this.updateComponent();
    // Scroll events of elements do not bubble, so the document hears of inner scrolling areas only
    // while capturing.
    document.addEventListener("scroll", this.onScroll, { capture: true, passive: true });
  }

  override componentDidUpdate(): void {
    this.updateComponent();
  }

  override componentWillUnmount(): void {
    // The capture flag has to be the same as when adding, or the listener would stay.
    document.removeEventListener("scroll", this.onScroll, { capture: true });
  }

  /** Stays with its target when the page moves under it, as it does to make room for an on-screen keyboard. */
  private readonly onScroll = ({ target }: Event): void => {
    // Only scrolling of something around the target moves it. For "screen" the node is null, which
    // no node contains, so nothing is done.
    if (target instanceof Node && target.contains(this.getTargetNode())) {
      this.updateComponent();
    }
  };

  /**
   * A field and not an inline function: with a new function at each render, Preact would call
   * popupRef with null and the element again every time.
   */
  private readonly updatePopupRef = (element: HTMLElement | null): void => {
    this.popup = element;
    this.props.popupRef?.(element);
  };

  private readonly updateArrowRef = (element: HTMLElement | null): void => {
    this.arrow = element;
  };

  getTargetNode(): Element | null {
    const { target } = this.props;
    return target === "screen" ? null : findNode(target);
  }

  getPopupNode(): HTMLElement | null {
    return this.popup;
  }

  getArrowNode(): HTMLElement | null {
    return this.arrow;
  }

  showArrow(): boolean {
    return Boolean(this.props.showArrow);
  }

  getArrowClassName(direction?: "up" | "down"): string {
    return clsx("popup-arrow", this.props.arrowClassName, direction);
  }

  private getTargetBox(): Box | null {
    if (this.props.target === "screen") {
      return null;
    }
    // A target that is not found counts as an empty box at the window's top left. Null would mean
    // the window itself.
    return this.getTargetNode()?.getBoundingClientRect() ?? { left: 0, top: 0, width: 0, height: 0 };
  }

  /** Where the popup belongs now; null before it is on the page. */
  getStyle(): PopupPlacement | null {
    const popup = this.getPopupNode();
    if (!popup) {
      return null;
    }
    // A width or height of 0 in the context also gives way to the browser's own.
    const window = {
      width: this.props.commonContext?.width || innerWidth,
      height: this.props.commonContext?.height || innerHeight,
    };
    const { width, height } = popup.getBoundingClientRect();
    // An earlier maxHeight may still hold the popup down, so the hidden part is added back to
    // learn what it would like. With 180 of 1000 pixels shown, 180 + 820 = 1000 is then cut to the
    // window's height. Without this a popup once limited could not grow again.
    const size = { width, height: Math.min(height + getHiddenHeight(popup), window.height) };
    const parent = popup.parentElement?.getBoundingClientRect() ?? { left: 0, top: 0 };
    const arrow = this.getArrowNode()?.getBoundingClientRect() ?? { width: 0, height: 0 };
    return placePopup(this.getTargetBox(), size, arrow, parent, window, this.props);
  }

  /** Moves the popup to where its target is now. */
  updateComponent(): void {
    // Has to come before getStyle, which measures whatever the owner leaves.
    this.props.onBeforeUpdate?.();
    const popup = this.getPopupNode();
    const placement = this.getStyle();
    if (!popup || !placement) {
      return;
    }
    const { useTargetWidth, offsetXAfterCalculation = 0, offsetYAfterCalculation = 0 } = this.props;
    const { left, top, width, height } = placement;
    popup.style.left = `${Math.round(left + offsetXAfterCalculation)}px`;
    popup.style.top = `${Math.round(top + offsetYAfterCalculation)}px`;
    popup.style.width = useTargetWidth ? `${Math.round(width)}px` : "";
    // Not the height itself: a list that the player has filtered becomes lower by itself.
    popup.style.maxHeight = height === undefined ? "" : `${height}px`;
    const arrow = this.getArrowNode();
    // Beside a target or at its centre, placement has no arrow, so one that is drawn goes to 0, 0
    // without a direction.
    if (arrow) {
      arrow.style.left = `${Math.round(placement.arrow?.left ?? 0)}px`;
      arrow.style.top = `${Math.round(placement.arrow?.top ?? 0)}px`;
      // The render names the class without a direction, as that is known only after measuring.
      arrow.className = this.getArrowClassName(placement.arrow?.direction);
    }
  }

  wrapScroll(content: VNode): VNode {
    const ScrollPanel = this.getComponent("ScrollPanel");
    return this.props.useScroll ? <ScrollPanel>{content}</ScrollPanel> : content;
  }

  renderContent(): VNode {
    return this.wrapScroll(<div class="popup-component-content">{this.props.children}</div>);
  }

  renderOverlay(): VNode {
    return <div key="popup-overlay" class={clsx("popup-overlay", this.props.overlayClassName)} />;
  }

  renderArrow(): VNode {
    return <div key="popup-arrow" class={this.getArrowClassName()} ref={this.updateArrowRef} />;
  }

  override render() {
    return [
      this.renderOverlay(),
      <div key="popup" class={clsx("popup-component", this.props.className)} ref={this.updatePopupRef}>
        {this.renderContent()}
      </div>,
      this.showArrow() && this.renderArrow(),
    ];
  }
}

/** How much of its content a popup does not show, which scrolls inside it. */
function getHiddenHeight(popup: HTMLElement): number {
  // With useScroll the content scrolls in the element around .scroll-wrapper; otherwise the
  // popup's first child, the content's div, does so.
  const scroller = popup.querySelector(".scroll-wrapper")?.parentElement ?? (popup.firstElementChild as Element);
  return scroller.scrollHeight - scroller.clientHeight;
}

declare module "../../../runtime/names/components" {
  interface Components {
    PopupComponent: typeof PopupComponent;
  }
}

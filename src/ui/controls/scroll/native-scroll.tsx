/*
 * Renders a block that the browser scrolls by itself, and keeps touch moves in a barred direction
 * from listeners further out. Mounting attaches two touch listeners and hands the element to the
 * owner; unmounting hands over null. One listener notes where a touch began, the other settles its
 * direction at the first move and then stops each move of that touch if the direction is barred.
 * Stopping an event does not stop the browser from scrolling an outer area, so the rendered style
 * contains the overscroll as well.
 */
import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { View } from "../../../runtime/components/view";

export interface NativeScrollProps {
  baseClassName?: string;
  className?: string;
  /** Puts the children into a block of their own. */
  wrapContent?: boolean;
  horizontal?: boolean;
  vertical?: boolean;
  scrollbars?: boolean;
  /** Sideways drags do not reach the areas around this one. */
  preventHorizontalScroll?: boolean;
  preventVerticalScroll?: boolean;
  /** Gets the element that scrolls. */
  componentRef?: (element: HTMLDivElement | null) => void;
  children?: ComponentChildren;
}

/** A block that scrolls and does nothing else. */
export class NativeScroll extends BaseContainer<NativeScrollProps> {
  static readonly defaultProps = {
    t: "NATIVE_SCROLL",
    baseClassName: "NativeScroll",
    className: "",
    variant: "default",
    color: "dark",
    wrapContent: true,
    horizontal: false,
    vertical: true,
    scrollbars: true,
    preventHorizontalScroll: false,
    preventVerticalScroll: false,
  } as const;

  private readonly elementRef = createRef<HTMLDivElement>();
  private touchStart = { x: 0, y: 0 };
  /** Decided by the first move of a touch. */
  private isVertical?: boolean;

  override afterMount(): void {
    super.afterMount();
    const element = this.elementRef.current;
    // Neither handler prevents anything, so both are passive and the browser can scroll without
    // waiting for them.
    element?.addEventListener("touchstart", this.onTouchStart, { passive: true });
    element?.addEventListener("touchmove", this.onTouchMove, { passive: true });
    this.props.componentRef?.(element);
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    this.props.componentRef?.(null);
  }

  getClassName(): string {
    const { className, horizontal, vertical, scrollbars } = this.props;
    // The three flags only add class names here; what they do is left to the style sheet.
    return clsx(blockClasses(this.props), className, { horizontal, vertical, scrollbars });
  }

  private readonly onTouchStart = ({ touches: [touch] }: TouchEvent): void => {
    this.touchStart = { x: touch?.clientX ?? 0, y: touch?.clientY ?? 0 };
    // The ??= in onTouchMove keeps its first answer, so without this a new touch would inherit the
    // direction of the last one.
    this.isVertical = undefined;
  };

  private readonly onTouchMove = (event: TouchEvent): void => {
    const { preventHorizontalScroll, preventVerticalScroll } = this.props;
    const [touch] = event.touches;
    if (touch) {
      const { x, y } = this.touchStart;
      // A tie counts as horizontal: a first move from 0, 0 to 5, 5 gives 5 > 5, which is false.
      this.isVertical ??= Math.abs(touch.clientY - y) > Math.abs(touch.clientX - x);
      if (this.isVertical ? preventVerticalScroll : preventHorizontalScroll) {
        event.stopPropagation();
      }
    }
  };

  override render() {
    const { baseClassName, wrapContent, preventHorizontalScroll, preventVerticalScroll, children } = this.props;
    // At its end the browser would go on with an area outside, whoever hears of the touch.
    const style = {
      overscrollBehaviorX: preventHorizontalScroll ? "contain" : undefined,
      overscrollBehaviorY: preventVerticalScroll ? "contain" : undefined,
    };
    return (
      <View ref={this.elementRef} className={this.getClassName()} style={style}>
        {wrapContent ? <View className={`${baseClassName}__content`}>{children}</View> : children}
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    NATIVE_SCROLL: typeof NativeScroll;
  }
}

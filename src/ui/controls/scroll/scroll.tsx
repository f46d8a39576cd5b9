/*
 * Renders an element, makes a Scroller for it once a timer fires after mounting, and passes the
 * scroller's events on to the props. An update that gets past the comparison of props and context
 * ends in componentDidUpdate, which has the content measured again if the options are equal and
 * otherwise replaces the scroller. The methods that move the content do nothing until the first
 * scroller is there.
 */
import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import type { RootContextValue } from "../../../runtime/components/contexts";
import type { HasNode } from "../../../runtime/components/find-node";
import { View } from "../../../runtime/components/view";
import { deepEqual } from "../../../runtime/deep-equal";
import { Scroller, type ScrollerEvents, type ScrollerOptions } from "./scroller";

/** Fades the bar in and out, as a hint that there is more to see. */
const HINT = "show-hide-scrollbar-animation";

export interface ScrollProps extends Partial<Omit<ScrollerEvents, "onScrollStart">> {
  baseClassName?: string;
  className?: string;
  options?: ScrollerOptions;
  onInitialize?: (scroller: Scroller) => void;
  /** Gets the component after mounting and null before unmounting. */
  componentRef?: (scroll: Scroll | null) => void;
  children?: ComponentChildren;
}

/** An element whose content scrolls, and its scroller. */
export class Scroll extends BaseComponent<ScrollProps> implements HasNode {
  static readonly defaultProps = { baseClassName: "scroll", className: "", options: {} };

  /** There shortly after mounting. */
  scroller?: Scroller;

  private readonly elementRef = createRef<HTMLDivElement>();
  private timer?: ReturnType<typeof setTimeout>;
  /**
   * Each scroller gets this same object, and its handlers read the props when they are called, so
   * new callbacks take effect without a new scroller.
   */
  private readonly events: ScrollerEvents = {
    onScrollStart: (scroller) => scroller.loneScrollbar?.classList.remove(HINT),
    onScroll: (scroller) => this.props.onScroll?.(scroller),
    onScrollEnd: (scroller) => this.props.onScrollEnd?.(scroller),
    onReset: (scroller) => this.props.onReset?.(scroller),
    onRefresh: (scroller) => {
      if (scroller.options.firstShow && !scroller.isMoving) {
        scroller.loneScrollbar?.classList.add(HINT);
      }
      this.props.onRefresh?.(scroller);
    },
  };

  override componentDidMount(): void {
    // The component is handed out before the timer fires, so componentRef receives it without a
    // scroller; onInitialize tells when there is one.
    this.timer = setTimeout(() => this.createScroller());
    this.props.componentRef?.(this);
  }

  override shouldComponentUpdate(props: ScrollProps, _state: object, context: RootContextValue): boolean {
    return !deepEqual([this.props, this.context], [props, context]);
  }

  override componentDidUpdate(): void {
    // Without a scroller there is nothing to do yet, as the timer will read the props of that
    // moment.
    if (this.scroller && deepEqual(this.scroller.options, this.getOptions())) {
      this.scroller.refreshSoon();
    } else if (this.scroller) {
      this.createScroller();
    }
  }

  override componentWillUnmount(): void {
    this.props.componentRef?.(null);
    // A timer still running would make a scroller for an element that is gone.
    clearTimeout(this.timer);
    this.scroller?.destroy();
  }

  getNode(): HTMLDivElement | null {
    return this.elementRef.current;
  }

  getProbeType(): number {
    return this.props.onScroll ? 2 : 1;
  }

  getOptions(): ScrollerOptions {
    // Later sources win: the options in the props override the shared defaults, and both can
    // override the probe type.
    return { probeType: this.getProbeType(), ...this.getParam("defaultScrollOptions"), ...this.props.options };
  }

  /**
   * A direction left out goes to 0 and does not stay where it is: { y: -50 } also moves the
   * content to its left edge.
   */
  scrollTo({ x = 0, y = 0, time = 0 } = {}): void {
    this.scroller?.scrollTo(x, y, time);
  }

  scrollToTop(): void {
    this.scrollTo();
  }

  scrollToBottom(): void {
    this.scrollTo({ y: this.scroller?.maxScrollY });
  }

  next(): void {
    this.scroller?.next();
  }

  prev(): void {
    this.scroller?.prev();
  }

  override render() {
    const { baseClassName, className, children } = this.props;
    return (
      <View ref={this.elementRef} className={clsx(baseClassName, className)}>
        {children}
      </View>
    );
  }

  private createScroller(): void {
    const earlier = this.scroller;
    earlier?.destroy();
    this.scroller = new Scroller(this.getNode() as HTMLDivElement, this.getOptions(), this.events);
    // Runs for each replacement too, so whoever keeps the scroller must take the new one here.
    this.props.onInitialize?.(this.scroller);
    if (earlier) {
      // Stays where it is, and tells the end of a scroll that the earlier one had begun.
      this.scroller.scrollTo(this.scroller.x, this.scroller.y);
    }
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    Scroll: typeof Scroll;
  }
}

import clsx from "clsx";
import { createRef, toChildArray } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { View } from "../../../runtime/components/view";
import type { Scroll, ScrollProps } from "./scroll";
import type { Scroller, ScrollerOptions } from "./scroller";

/** An owner that has not begun to refresh after so many milliseconds will not. */
const PATIENCE = 1000;

/** What a phone opens its keyboard for, the fields of a payment's gateway among them. */
const FIELDS = "input, textarea, iframe, [contenteditable]";

export interface ScrollPanelProps extends Omit<ScrollProps, "componentRef"> {
  wrapperClassName?: string;
  /** Draws the block around the content even when there is none. */
  emptyWrapper?: boolean;
  /** Gets the block around the content. */
  scrollWrapperRef?: (wrapper: HTMLDivElement | null) => void;
  /** Watches the sizes of the panel and its content, not the window's alone. */
  useResizeSensor?: boolean;
  onScrollWrapperResize?: (cause: Event | ResizeObserverEntry[]) => void;

  /** Pulling the content down refreshes it. */
  pullDownToRefresh?: boolean;
  /** Shows nothing above the pulled content. */
  hidePullDown?: boolean;
  /** The owner is refreshing. */
  pullDownActive?: boolean;
  /** How far to pull when nothing is shown, in pixels. */
  pullDownSize?: number;
  onPullDown?: () => void;

  componentRef?: (panel: ScrollPanel | null) => void;
}

/** The area under most lists, forms and popups. */
export class ScrollPanel extends BaseContainer<ScrollPanelProps> {
  static readonly defaultProps = {
    t: "SCROLL_PANEL",
    baseClassName: "scroll-panel",
    className: "",
    variant: "default",
    color: "dark",
    options: {},
    wrapperClassName: "scroll-wrapper",
    emptyWrapper: true,
    useResizeSensor: true,
    pullDownToRefresh: false,
    hidePullDown: false,
    pullDownActive: false,
    pullDownSize: 50,
  } as const;

  scroll: Scroll | null = null;
  /** The content is pulled so far that letting go refreshes it. */
  pullDown = false;
  pullDownSize = 0;

  private readonly pullDownWrapper = createRef<HTMLDivElement>();
  private readonly pullDownBlock = createRef<HTMLDivElement>();
  private readonly pullDownIcon = createRef<HTMLDivElement>();
  private readonly resizeSensor = this.props.useResizeSensor
    ? new ResizeObserver((entries) => this.onResize(entries))
    : undefined;
  private patience?: ReturnType<typeof setTimeout>;
  private height = 0;

  override afterMount(): void {
    super.afterMount();
    addEventListener("resize", this.onResize);
    addEventListener("orientationchange", this.onResize);
    this.props.componentRef?.(this);
  }

  override componentDidUpdate(previous: ScrollPanelProps): void {
    if (previous.pullDownActive && !this.props.pullDownActive) {
      this.endRefreshing();
    }
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    removeEventListener("resize", this.onResize);
    removeEventListener("orientationchange", this.onResize);
    this.resizeSensor?.disconnect();
    clearTimeout(this.patience);
    this.props.componentRef?.(null);
  }

  scrollToTop(): void {
    this.scroll?.scrollToTop();
  }

  scrollToBottom(): void {
    this.scroll?.scrollToBottom();
  }

  next(): void {
    this.scroll?.next();
  }

  prev(): void {
    this.scroll?.prev();
  }

  get showPullDown(): boolean {
    return Boolean(this.props.pullDownToRefresh && !this.props.hidePullDown);
  }

  getOptions(): ScrollerOptions {
    return { ...this.props.options, bounceLock: this.props.pullDownToRefresh };
  }

  /** Takes the distance to pull. */
  updateSizes(): void {
    this.pullDownSize = this.pullDownBlock.current?.offsetHeight || (this.props.pullDownSize ?? 0);
  }

  readonly onResize = (cause: Event | ResizeObserverEntry[]): void => {
    this.scroll?.scroller?.refresh();
    this.updateSizes();
    this.keepFieldInSight();
    this.props.onScrollWrapperResize?.(cause);
  };

  /**
   * A phone's keyboard makes the panel lower. It must not cover the field that it has been opened for. A title or a button may
   * have the focus long after the player has scrolled on.
   */
  private keepFieldInSight(): void {
    const { activeElement } = document;
    const panel = this.scroll?.getNode();
    const height = panel?.clientHeight ?? 0;
    if (height < this.height && panel?.contains(activeElement) && activeElement?.matches(FIELDS)) {
      activeElement.scrollIntoView({ block: "nearest" });
    }
    this.height = height;
  }

  private readonly setScroll = (scroll: Scroll | null): void => {
    this.scroll = scroll;
    this.watch(scroll?.getNode());
  };

  private readonly setWrapper = (wrapper: HTMLDivElement | null): void => {
    this.watch(wrapper);
    this.props.scrollWrapperRef?.(wrapper);
  };

  private watch(element: Element | null | undefined): void {
    if (element) {
      this.resizeSensor?.observe(element);
    }
  }

  private readonly onScroll = (scroller: Scroller): void => {
    if (this.props.pullDownToRefresh) {
      if (this.pullDownSize === 0) {
        // Asked sooner, the page would have to be laid out before it is complete.
        this.updateSizes();
      }
      this.followPull(scroller.y / this.pullDownSize);
    }
    this.props.onScroll?.(scroller);
  };

  private readonly onScrollEnd = (scroller: Scroller): void => {
    if (this.pullDown) {
      this.startRefreshing();
    }
    this.props.onScrollEnd?.(scroller);
  };

  /** Changes the elements themselves: a finger is faster than drawing again. */
  private followPull(part: number): void {
    const icon = this.pullDownIcon.current;
    if (icon) {
      icon.style.opacity = String(Math.max(part, 0));
      icon.style.transform = `rotateZ(${Math.min(Math.max(180 * part, 0), 360)}deg)`;
    }
    const isRefreshing = this.props.pullDownActive || this.patience !== undefined;
    const isFar = part > 1 && !isRefreshing;
    if (isFar !== this.pullDown) {
      this.pullDown = isFar;
      this.pullDownWrapper.current?.classList.toggle("active", isFar);
    }
  }

  private startRefreshing(): void {
    this.pullDown = false;
    this.pullDownWrapper.current?.classList.add("loading");
    this.patience = setTimeout(() => {
      this.patience = undefined;
      if (!this.props.pullDownActive) {
        this.endRefreshing();
      }
    }, PATIENCE);
    this.props.onPullDown?.();
  }

  private endRefreshing(): void {
    clearTimeout(this.patience);
    this.patience = undefined;
    this.pullDownWrapper.current?.classList.remove("loading", "active");
    this.followPull(0);
  }

  private renderPullDown() {
    return (
      <View ref={this.pullDownWrapper} className={clsx("pull-down-wrapper", this.props.pullDownActive && "loading")}>
        <View ref={this.pullDownBlock} className="pull-down">
          <View ref={this.pullDownIcon} className="icon" />
          <View className="spin" />
        </View>
      </View>
    );
  }

  override render() {
    const { baseClassName, className, wrapperClassName, emptyWrapper, children } = this.props;
    const { onRefresh, onReset, onInitialize } = this.props;
    const Scroll = this.getComponent("Scroll");
    return (
      <Scroll
        componentRef={this.setScroll}
        baseClassName={baseClassName}
        className={className}
        options={this.getOptions()}
        onScroll={this.onScroll}
        onScrollEnd={this.onScrollEnd}
        onRefresh={onRefresh}
        onReset={onReset}
        onInitialize={onInitialize}
      >
        {(emptyWrapper || toChildArray(children).length > 0) && (
          <View ref={this.setWrapper} className={wrapperClassName}>
            {this.showPullDown && this.renderPullDown()}
            {children}
          </View>
        )}
      </Scroll>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    ScrollPanel: typeof ScrollPanel;
  }
}

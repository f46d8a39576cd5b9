import type { Params } from "../../../runtime/names/params";
import { followFinger } from "./follow-finger";
import { followKeys } from "./follow-keys";
import { followMouse } from "./follow-mouse";
import { ScrollBars } from "./scroll-bars";

/** What browsers do by themselves, such as clicks and the wheel, can be named and changes nothing. */
export interface ScrollerOptions extends Partial<Params["defaultScrollOptions"]> {
  scrollX?: boolean;
  scrollY?: boolean;
  /** Selects the elements at whose left edges a sideways scroll comes to rest. */
  snap?: string | false;
  /** Without it content stops where it is let go, and a swipe passes no snapping element. */
  momentum?: boolean;
  /** Whether the ends give way a little, on systems that do so. */
  bounce?: boolean;
  /** The content can be pulled down beyond its top. */
  bounceLock?: boolean;
  probeType?: number;
}

export interface ScrollerEvents {
  onScrollStart(scroller: Scroller): void;
  onScroll(scroller: Scroller): void;
  onScrollEnd(scroller: Scroller): void;
  /** Sizes or content may have changed. */
  onRefresh(scroller: Scroller): void;
  /** Content that was pulled beyond its top goes back. */
  onReset(scroller: Scroller): void;
}

/** Not every browser tells when a scroll ends; after so many milliseconds without a move it has. */
const REST_TIME = 100;
const PAGE_TIME = 300;
const GLIDE_TIME = 600;
/** The way of pulled content back to its place. */
const BACK = "transform 0.25s";

/**
 * The browser scrolls; this tells where the content stands and moves it. Positions are 0 at the start of the content,
 * negative further on, and positive while it is pulled beyond its top. They are read from the page when somebody asks,
 * so they are never out of date and cost nothing while nobody does.
 */
export class Scroller {
  isMoving = false;

  private readonly life = new AbortController();
  private readonly bars?: ScrollBars;
  private pulled = 0;
  private isHeld = false;
  private restTimer?: ReturnType<typeof setTimeout>;
  private moveFrame = 0;
  private refreshFrame = 0;

  constructor(
    readonly element: HTMLElement,
    readonly options: ScrollerOptions,
    private readonly events: ScrollerEvents,
  ) {
    const { scrollX, scrollY = true, scrollbars, bounce = true, bounceLock, disableMouse } = options;
    const { signal } = this.life;
    const end = bounce ? "contain" : "none";
    element.style.overflow = `${scrollX ? "auto" : "hidden"} ${scrollY ? "auto" : "hidden"}`;
    // Neither the browser's history nor an area outside may move along.
    element.style.overscrollBehavior = `${scrollX ? end : "auto"} ${bounceLock ? end : "auto"}`;
    element.addEventListener("scroll", this.onScroll, { signal });
    element.addEventListener("wheel", this.onAttempt, { passive: true, signal });
    element.addEventListener("touchmove", this.onAttempt, { passive: true, signal });
    followKeys(this, signal);
    if (!disableMouse) {
      followMouse(this, signal);
    }
    if (bounceLock) {
      followFinger(this, signal);
    }
    if (scrollbars) {
      this.bars = new ScrollBars(this);
    }
    this.setSnapping(true);
    this.refreshSoon();
  }

  destroy(): void {
    this.life.abort();
    clearTimeout(this.restTimer);
    cancelAnimationFrame(this.moveFrame);
    cancelAnimationFrame(this.refreshFrame);
    this.bars?.remove();
    if (this.pulled > 0) {
      this.pull(0, BACK);
    }
  }

  get x(): number {
    return toEnd(0 - this.element.scrollLeft, this.maxScrollX);
  }

  get y(): number {
    return this.pulled || toEnd(0 - this.element.scrollTop, this.maxScrollY);
  }

  get maxScrollX(): number {
    const { clientWidth, scrollWidth } = this.element;
    return this.options.scrollX ? getEnd(clientWidth, scrollWidth) : 0;
  }

  get maxScrollY(): number {
    const { clientHeight, scrollHeight } = this.element;
    return this.options.scrollY === false ? 0 : getEnd(clientHeight, scrollHeight);
  }

  get wrapperHeight(): number {
    return this.element.clientHeight;
  }

  /** The positions at which a sideways scroll comes to rest. */
  get pages(): readonly number[] {
    const { x, maxScrollX } = this;
    const left = this.element.getBoundingClientRect().left + x;
    const positions = this.snapItems.map((item) => left - item.getBoundingClientRect().left);
    return [...new Set(positions.map((position) => toEnd(Math.max(position, maxScrollX), maxScrollX)))];
  }

  get currentPage(): { pageX: number } {
    const { x, pages } = this;
    const distances = pages.map((position) => Math.abs(position - x));
    return { pageX: Math.max(distances.indexOf(Math.min(...distances)), 0) };
  }

  /** The bar of content that moves in one direction only. */
  get loneScrollbar(): HTMLElement | undefined {
    return this.bars?.lone;
  }

  refresh(): void {
    for (const { style } of this.snapItems) {
      style.scrollSnapAlign = "start";
      style.scrollSnapStop = this.options.momentum === false ? "always" : "normal";
    }
    this.bars?.update();
    this.events.onRefresh(this);
  }

  /** Refreshes with the next frame, which measures the page in any case. */
  refreshSoon(): void {
    cancelAnimationFrame(this.refreshFrame);
    this.refreshFrame = requestAnimationFrame(() => this.refresh());
  }

  /** Moves there at once or over a time; who moves the content meanwhile takes it over. */
  scrollTo(x: number, y: number, time = 0): void {
    const start = performance.now();
    const from = { x: this.x, y: this.y };
    const to = { x: within(x, this.maxScrollX), y: within(y, this.maxScrollY) };
    let last = from;
    const step = () => {
      if (Math.hypot(this.x - last.x, this.y - last.y) > 2) {
        return;
      }
      const left = time > 0 ? Math.max(1 - (performance.now() - start) / time, 0) ** 3 : 0;
      last = { x: to.x + (from.x - to.x) * left, y: to.y + (from.y - to.y) * left };
      this.element.scrollTo(-last.x, -last.y);
      if (left > 0) {
        this.moveFrame = requestAnimationFrame(step);
      }
    };
    cancelAnimationFrame(this.moveFrame);
    this.setSnapping(time <= 0);
    step();
    // Somebody may wait for the end of a scroll that had nowhere to go.
    this.awaitRest();
  }

  /** Pages are counted sideways; the second one is there for callers that name both. */
  goToPage(pageX: number, _pageY = 0, time = 0): void {
    const { pages } = this;
    const position = pages[Math.min(Math.max(pageX, 0), pages.length - 1)];
    this.scrollTo(position ?? this.x, this.y, time);
  }

  next(): void {
    this.goToPage(this.currentPage.pageX + 1, 0, PAGE_TIME);
  }

  prev(): void {
    this.goToPage(this.currentPage.pageX - 1, 0, PAGE_TIME);
  }

  /** Whether there is anything to see in the direction of a move. */
  canMove(dx: number, dy: number): boolean {
    const canPull = dy > 0 && Boolean(this.options.bounceLock);
    return Math.abs(dx) > Math.abs(dy) ? this.maxScrollX < 0 : this.maxScrollY < 0 || canPull;
  }

  /** Moves the content with the hand that holds it. Beyond its top it follows with a resistance. */
  drag(x: number, y: number): void {
    cancelAnimationFrame(this.moveFrame);
    clearTimeout(this.restTimer);
    this.isHeld = true;
    this.setSnapping(false);
    this.element.scrollTo(-within(x, this.maxScrollX), -within(y, this.maxScrollY));
    const pulled = this.options.bounceLock ? Math.max(y, 0) / 2 : 0;
    if (pulled !== this.pulled) {
      this.pull(pulled, "none");
      this.onScroll();
    }
  }

  /** Lets go. The content glides on with the hand's speed, in pixels a millisecond. */
  release(speedX = 0, speedY = 0): void {
    const { snap, momentum = true } = this.options;
    this.isHeld = false;
    if (this.pulled > 0) {
      this.pull(0, BACK);
      this.events.onReset(this);
      this.finish();
    } else if (snap) {
      this.goToPage(this.currentPage.pageX, 0, PAGE_TIME);
    } else {
      // A move that slows down as `scrollTo` does begins three times as fast as it is on average.
      const time = momentum ? GLIDE_TIME : 0;
      this.scrollTo(this.x + (speedX * time) / 3, this.y + (speedY * time) / 3, time);
    }
  }

  private get snapItems(): HTMLElement[] {
    const { snap } = this.options;
    return snap ? [...this.element.querySelectorAll<HTMLElement>(snap)] : [];
  }

  /** A snapping area takes no position between two items, not even for a moment. */
  private setSnapping(isOn: boolean): void {
    if (this.options.snap) {
      this.element.style.scrollSnapType = isOn ? "x mandatory" : "none";
    }
  }

  private pull(distance: number, transition: string): void {
    const content = this.element.lastElementChild;
    this.pulled = distance;
    if (content instanceof HTMLElement) {
      content.style.transition = transition;
      content.style.transform = distance > 0 ? `translateY(${distance}px)` : "";
    }
  }

  private readonly onScroll = (): void => {
    if (!this.isMoving) {
      this.isMoving = true;
      this.events.onScrollStart(this);
    }
    this.events.onScroll(this);
    this.bars?.update();
    if (!this.isHeld) {
      this.awaitRest();
    }
  };

  /**
   * A player who scrolls where there is no further to go has come to the end as well: a text that must be read to its
   * end may fit on the screen. The browser reports no scroll then.
   */
  private readonly onAttempt = (): void => {
    if (!this.isMoving && !this.isHeld) {
      this.awaitRest();
    }
  };

  private awaitRest(): void {
    clearTimeout(this.restTimer);
    this.restTimer = setTimeout(this.finish, REST_TIME);
  }

  private readonly finish = (): void => {
    clearTimeout(this.restTimer);
    this.isMoving = false;
    this.setSnapping(true);
    this.events.onScrollEnd(this);
    this.bars?.update();
  };
}

/** Browsers round sizes and positions, so content that seems a pixel longer than the view may have nowhere to go. */
function getEnd(view: number, content: number): number {
  return content - view > 1 ? view - content : 0;
}

/** For the same reason the last position may be a pixel short of the end. */
function toEnd(position: number, end: number): number {
  return Math.abs(position - end) <= 1 ? end : position;
}

function within(position: number, end: number): number {
  return Math.min(Math.max(position, end), 0);
}

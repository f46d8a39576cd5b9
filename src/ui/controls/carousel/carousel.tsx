import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Scroller } from "../scroll/scroller";
import { DOUBLE_TAP_TIME } from "../second-tap";
import { Rounds } from "./rounds";

interface Slide {
  key: string;
  /** For how many seconds it is shown when the slides change by themselves. */
  duration: number;
}

export interface CarouselProps {
  slides: readonly Slide[];
  /** Draws one of them. It is on stage when it is the one that somebody sees. */
  children: (key: string, isOnStage: boolean) => ComponentChildren;
  /** The slides change by themselves, unless the device is set to move as little as possible. */
  autoplay?: boolean;
  /** They wait while the mouse is over them. */
  hoverPause?: boolean;
  /** After the first round they come in another order each time. */
  randomRepeat?: boolean;
  /** Draws a slide only when it may be the next one to be seen. */
  lazyLoad?: boolean;
  /** A button at each side. */
  buttons?: boolean;
  mouseDrag?: boolean;
  touchDrag?: boolean;
  /** Nobody sees it, although it may stand in a page that is seen. */
  hidden?: boolean;
}

interface CarouselState {
  /** The key of the slide that is shown. */
  current: string;
  isInView: boolean;
}

/** In milliseconds. */
const MOVE_TIME = 300;

/** Whether the player has told the device that nothing should move by itself. */
export const prefersCalm = (): boolean => matchMedia("(prefers-reduced-motion: reduce)").matches;

/**
 * Shows one slide at a time. It may stand beside a game for hours: while it cannot be seen nothing runs, and while it can,
 * one timer does.
 */
export class Carousel extends BaseComponent<CarouselProps, CarouselState> {
  override state = { current: this.props.slides[0]?.key ?? "", isInView: false };

  private readonly view = createRef<HTMLDivElement>();
  private readonly life = new AbortController();
  private readonly rounds = new Rounds();
  private scroller?: Scroller;
  private observer?: IntersectionObserver;
  private isInWindow = false;
  /** A finger or a pressed mouse holds it. */
  private isHeld = false;
  private isHovered = false;
  /** It is on its way to a slide, which counts as shown already. */
  private isMoving = false;
  private next = this.findNext(this.state.current);
  /** The slides that have been drawn, when they are drawn late. */
  private readonly drawn = new Set([this.state.current, this.next]);
  private timer?: ReturnType<typeof setTimeout>;
  /** The slide whose time is running. */
  private timed?: string;
  /** Who taps before this moment means the slide before. */
  private settleTime = 0;

  override componentDidMount(): void {
    const view = this.view.current!;
    const { signal } = this.life;
    const ignore = () => undefined;
    this.scroller = new Scroller(
      view,
      {
        scrollX: true,
        scrollY: false,
        snap: ".carousel-slide",
        momentum: false,
        bounce: false,
        disableMouse: !this.props.mouseDrag,
      },
      {
        onScrollStart: ignore,
        onScroll: () => this.isMoving || this.follow(),
        onScrollEnd: () => {
          this.isMoving = false;
          this.follow();
        },
        onRefresh: ignore,
        onReset: ignore,
      },
    );
    const hold = () => this.hold(true);
    const letGo = () => this.hold(false);
    // The browser scrolls under a finger without waiting for us.
    view.addEventListener("touchstart", hold, { passive: true, signal });
    view.addEventListener("touchend", letGo, { signal });
    view.addEventListener("touchcancel", letGo, { signal });
    view.addEventListener("mousedown", hold, { signal });
    addEventListener("mouseup", letGo, { signal });
    document.addEventListener("visibilitychange", () => this.look(), { signal });
    this.observer = new IntersectionObserver((looks) => {
      this.isInWindow = looks.at(-1)!.isIntersecting;
      this.look();
    });
    this.observer.observe(view);
  }

  override componentDidUpdate({ slides }: Readonly<CarouselProps>): void {
    const keys = this.keys;
    if (String(slides.map(({ key }) => key)) !== String(keys)) {
      this.scroller?.refresh();
      // When the shown one has gone, the one behind it takes its place.
      const former = slides.findIndex(({ key }) => key === this.state.current);
      const current = keys.includes(this.state.current) ? this.state.current : (keys[former % keys.length] ?? "");
      this.show(current, true);
      this.scrollTo(current);
    }
    this.schedule();
  }

  override componentWillUnmount(): void {
    this.life.abort();
    this.observer?.disconnect();
    this.scroller?.destroy();
    clearTimeout(this.timer);
  }

  private get keys(): string[] {
    return this.props.slides.map(({ key }) => key);
  }

  private get isSeen(): boolean {
    return this.state.isInView && !this.props.hidden;
  }

  private findNext(current: string): string {
    return this.rounds.getNext(this.keys, current, Boolean(this.props.randomRepeat));
  }

  private look(): void {
    this.setState({ isInView: this.isInWindow && !document.hidden });
  }

  private hold(isHeld: boolean): void {
    this.isHeld = isHeld;
    this.schedule();
  }

  private hover(isHovered: boolean): void {
    this.isHovered = isHovered;
    this.schedule();
  }

  /** The player has moved it, or it has come to rest. */
  private follow(): void {
    const { clientWidth, scrollLeft } = this.view.current!;
    const key = this.keys[Math.round(scrollLeft / clientWidth)];
    // Without a width it is out of sight, and all slides stand at the same place.
    if (clientWidth > 0 && key !== undefined) {
      this.show(key);
    }
  }

  private show(current: string, isAnew = false): void {
    if (current !== this.state.current || isAnew) {
      this.next = this.findNext(current);
      const { keys } = this;
      const index = keys.indexOf(current);
      for (const key of [current, this.next, keys.at(index - 1), keys[index + 1]]) {
        this.drawn.add(key ?? current);
      }
      this.setState({ current });
    }
  }

  /** Only neighbours slide: on a longer way everything between would fly by. */
  private moveTo(key: string): void {
    const { keys } = this;
    const distance = Math.abs(keys.indexOf(key) - keys.indexOf(this.state.current));
    const isCalm = prefersCalm();
    this.isMoving = true;
    this.show(key);
    this.scrollTo(key, distance === 1 && !isCalm ? MOVE_TIME : 0);
    if (distance > 1 && !isCalm) {
      this.view.current
        ?.querySelectorAll(".carousel-slide")
        [keys.indexOf(key)]?.animate({ opacity: [0, 1] }, MOVE_TIME);
    }
  }

  private scrollTo(key: string, time = 0): void {
    const { clientWidth } = this.view.current!;
    this.scroller?.scrollTo(-clientWidth * Math.max(this.keys.indexOf(key), 0), 0, time);
  }

  /** Behind the last slide comes the first one. */
  private step(direction: 1 | -1): void {
    const { keys } = this;
    this.moveTo(keys.at((keys.indexOf(this.state.current) + direction) % keys.length)!);
  }

  /** Each slide has its whole time again after a pause. */
  private schedule(): void {
    const { slides, autoplay, hoverPause } = this.props;
    const isPaused = this.isHeld || (this.isHovered && hoverPause);
    const slide = slides.find(({ key }) => key === this.state.current);
    const isRunning = autoplay && slides.length > 1 && this.isSeen && !isPaused && !prefersCalm();
    const timed = isRunning ? slide?.key : undefined;
    if (timed !== this.timed) {
      clearTimeout(this.timer);
      this.timed = timed;
      if (slide && timed !== undefined) {
        this.timer = setTimeout(() => this.playOn(), 1000 * slide.duration);
      }
    }
  }

  private playOn(): void {
    this.timed = undefined;
    this.settleTime = performance.now() + DOUBLE_TAP_TIME;
    this.moveTo(this.next);
  }

  private readonly onClickCapture = (event: MouseEvent): void => {
    if (event.timeStamp < this.settleTime) {
      event.stopPropagation();
    }
  };

  private renderButton(direction: "prev" | "next") {
    const Button = this.getComponent("Button");
    return (
      <Button
        key={direction}
        className={clsx("carousel-button", direction)}
        aria-label={this.getLocalizedString(direction === "next" ? "pw-next" : "pw-previous")}
        onTouchTap={() => this.step(direction === "next" ? 1 : -1)}
      />
    );
  }

  private renderBullet(key: string, index: number) {
    const Button = this.getComponent("Button");
    return (
      <Button
        key={key}
        className={clsx("carousel-bullet", key === this.state.current && "current")}
        aria-label={String(index + 1)}
        states={key === this.state.current ? { "aria-current": true } : undefined}
        onTouchTap={() => this.moveTo(key)}
      />
    );
  }

  override render() {
    const { children, lazyLoad, touchDrag, buttons } = this.props;
    const { keys } = this;
    return (
      <div
        class={clsx("carousel", touchDrag && "touch-drag", buttons && keys.length > 1 && "with-buttons")}
        // A finger that has tapped is not over it any more.
        onPointerEnter={(event) => this.hover(event.pointerType === "mouse")}
        onPointerLeave={() => this.hover(false)}
      >
        <div class="carousel-view" ref={this.view}>
          <div class="carousel-wrapper" style={{ "--slides": keys.length }}>
            {keys.length > 1 && (
              <div class="carousel-controls">
                {buttons && [this.renderButton("prev"), this.renderButton("next")]}
                <div class="carousel-bullets">{keys.map((key, index) => this.renderBullet(key, index))}</div>
              </div>
            )}
            {keys.map((key) => (
              <div key={key} class="carousel-slide" onClickCapture={this.onClickCapture}>
                {(!lazyLoad || this.drawn.has(key)) && children(key, key === this.state.current && this.isSeen)}
              </div>
            ))}
          </div>
        </div>
      </div>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    Carousel: typeof Carousel;
  }
}

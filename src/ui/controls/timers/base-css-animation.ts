import { BaseAnimation } from "../../../runtime/animation/base-animation";

export interface CssAnimationOptions {
  element?: HTMLElement | null;
}

export interface CssRun {
  from: Record<string, string>;
  to: Record<string, string>;
  /** Milliseconds. */
  duration: number;
  /** When it began, by the clock; what would have happened by now is skipped. */
  startTime: number;
  /** What happens on the way, in its order. */
  marks: Array<{ time: number; run: () => void }>;
}

/** Moves one element by the browser's own animation, which needs nothing of the page's thread. */
export class BaseCssAnimation extends BaseAnimation {
  private running?: Animation;
  private timer?: ReturnType<typeof setTimeout>;
  private startTime = 0;
  private marks: CssRun["marks"] = [];

  override start({ element }: CssAnimationOptions): void {
    if (!element) {
      throw new Error("Unknown element!");
    }
    this.destroy();
  }

  /** Stays where it is. */
  override stop(): void {
    this.marks = [];
    clearTimeout(this.timer);
    document.removeEventListener("visibilitychange", this.follow);
    this.running?.pause();
  }

  override destroy(): void {
    super.destroy();
    this.running?.cancel();
    this.running = undefined;
  }

  protected play(element: HTMLElement, { from, to, duration, startTime, marks }: CssRun): void {
    this.startTime = startTime;
    this.marks = marks;
    // The animation lies over the element's own look, which shows when it is over.
    Object.assign(element.style, to);
    if (duration > 0) {
      try {
        this.running = element.animate([from, to], duration);
      } catch (error) {
        console.error(error);
      }
      document.addEventListener("visibilitychange", this.follow);
    }
    this.follow();
  }

  /** Goes by the clock: timers come late to a page in the background, and a phone that sleeps stops its animations. */
  private readonly follow = (): void => {
    clearTimeout(this.timer);
    const elapsed = Date.now() - this.startTime;
    if (this.running) {
      this.running.currentTime = elapsed;
    }
    const next = this.marks[0];
    if (next && next.time > elapsed) {
      this.timer = setTimeout(this.follow, next.time - elapsed);
    } else if (next) {
      this.marks.shift();
      next.run();
      this.follow();
    }
  };
}

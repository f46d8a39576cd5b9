import { BaseCssAnimation, type CssAnimationOptions } from "./base-css-animation";
import type { AnimationStep } from "./intervals";

export interface LinearTimerOptions extends CssAnimationOptions {
  animations: readonly AnimationStep[];
  /** When the first step began, by the clock. */
  startTime: number;
  paused?: boolean;
  /** The bar is scaled, which costs the page nothing; else its width changes. */
  barTransform?: boolean;
  /** The bar shrinks towards its right edge. */
  useReverseTimerFill?: boolean;
  onStartAnimation?: (index: number) => void;
  onComplete?: () => void;
}

/** Shrinks the bar of a timer and tells when each of its steps begins. */
export class LinearTimerAnimation extends BaseCssAnimation {
  override start(options: LinearTimerOptions): void {
    super.start(options);
    const { animations, startTime, paused, barTransform, useReverseTimerFill } = options;
    const element = options.element as HTMLElement;
    Object.assign(element.style, {
      width: "",
      transform: "",
      transformOrigin: useReverseTimerFill ? "right" : "left",
      marginLeft: useReverseTimerFill ? "auto" : "",
    });
    const fullWidth = barTransform ? 0 : element.clientWidth;
    const look = (part = 0): Record<string, string> =>
      barTransform ? { transform: `scaleX(${part})` } : { width: `${Math.round(part * fullWidth)}px` };

    let duration = 0;
    const marks = animations.map((step, index) => {
      const time = duration;
      duration += step.duration;
      return { time, run: () => options.onStartAnimation?.(index) };
    });
    if (!paused) {
      marks.push({ time: duration, run: () => options.onComplete?.() });
    }
    // All steps shrink at the same speed: together they are one movement.
    this.play(element, {
      from: look(animations[0]?.from),
      to: look(animations.at(-1)?.to),
      duration,
      startTime,
      marks,
    });
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    LINEAR_TIMER_ANIMATION: typeof LinearTimerAnimation;
  }
}

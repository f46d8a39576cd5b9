import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import type { BaseAnimation } from "../../../runtime/animation/base-animation";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { createResizeDetector } from "../../../runtime/components/find-node";
import { View } from "../../../runtime/components/view";
import type { drawRing, RingProps } from "./draw-ring";
import { type AnimationStep, getAnimations, getIntervals, type Intervals } from "./intervals";
import type { LinearTimerOptions } from "./linear-timer-animation";

export interface TimerProps extends RingProps {
  baseClassName?: string;
  className?: string;
  /** Milliseconds; any unit does for a paused timer. */
  fullTime?: number;
  /** What is left at this moment: the clock starts anew whenever the owner draws the timer. */
  timeLeft?: number;
  paused?: boolean;
  /** Names for the last stretches of the time; styles and the colours of the ring go by them. */
  intervals?: Intervals;
  onComplete?: () => void;

  /** The bar is scaled; else its width changes, which keeps the shape of what is in it. */
  barTransform?: boolean;
  /** The bar shrinks towards its right edge. */
  useReverseTimerFill?: boolean;
  beforeBarComponent?: ComponentChildren;
  afterBarComponent?: ComponentChildren;
  afterFillComponent?: ComponentChildren;

  /** The ring shows the time that is over. */
  timerInverse?: boolean;
  radialTimerIntervalColors?: Readonly<Record<string, { fill?: string; empty?: string } | undefined>> | null;
}

interface TimerState {
  /** When the props came, by the clock. */
  updateStateTime: number;
  animations: AnimationStep[];
}

/** Stands for no time left: an arc from an angle to itself is nothing, where the whole ring is meant. */
export const NOTHING_LEFT = 0.000001;

/** How much of a time is left: a bar that shrinks or a ring. Paused, it is a gauge. */
export class Timer extends BaseContainer<TimerProps, TimerState> {
  static readonly defaultProps = {
    t: "TIMER",
    baseClassName: "Timer",
    className: "",
    variant: "default",
    color: "dark",
    fullTime: 0,
    timeLeft: 0,
    paused: false,
    intervals: {},
    barTransform: true,
    useReverseTimerFill: false,
    timerInverse: false,
    useEmptyScale: false,
    radialRounded: true,
    anticlockwise: false,
    radialTimerStartAngle: 0,
    radialTimerLineWidth: 1,
    radialTimerFillColor: "transparent",
    radialTimerEmptyColor: "transparent",
    radialTimerFillImage: null,
    radialTimerEmptyImage: null,
    radialTimerIntervalColors: null,
  } as const;

  private readonly rootRef = createRef<HTMLDivElement>();
  private readonly fillRef = createRef<HTMLDivElement>();
  private readonly resizeDetector = createResizeDetector();
  private animation?: BaseAnimation;
  private isComplete = false;

  override createInitialState(): TimerState {
    return { ...super.createInitialState(), ...this.startClock(this.props) };
  }

  override componentWillReceiveProps(props: TimerProps): void {
    if (props.timeLeft && props.timeLeft > 0) {
      this.isComplete = false;
    }
    this.setState(this.startClock(props));
  }

  override afterMount(): void {
    super.afterMount();
    this.startAnimation();
    this.resizeDetector.listenTo(this.rootRef.current as Element, () => {
      // A scale follows the size by itself.
      if (!this.props.barTransform) {
        this.startAnimation();
      }
    });
  }

  override componentDidUpdate(): void {
    this.startAnimation();
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    this.resizeDetector.removeAllListeners(this.rootRef.current as Element);
    this.animation?.destroy();
  }

  private startClock({ timeLeft = 0, fullTime = 0, paused = false, intervals }: Readonly<TimerProps>): TimerState {
    return {
      updateStateTime: Date.now(),
      animations: getAnimations(getIntervals(timeLeft, paused, intervals), fullTime),
    };
  }

  private startAnimation(): void {
    const element = this.fillRef.current;
    if (!element) {
      this.animation?.destroy();
      return;
    }
    const { paused, barTransform, useReverseTimerFill } = this.props;
    const { animations, updateStateTime } = this.state;
    if (paused && barTransform) {
      // Nothing moves: a gauge does without what moves a bar.
      this.animation?.destroy();
      element.style.transformOrigin = useReverseTimerFill ? "right" : "left";
      element.style.transform = `scaleX(${animations[0]?.from ?? 0})`;
      this.onStartAnimation(0);
      return;
    }
    this.animation ??= this.createAnimation("LINEAR_TIMER_ANIMATION");
    this.animation.start({
      element,
      paused,
      barTransform,
      useReverseTimerFill,
      animations,
      startTime: updateStateTime,
      onStartAnimation: this.onStartAnimation,
      onComplete: this.complete,
    } satisfies LinearTimerOptions);
  }

  /** Styles colour the bar by the name of the stretch. */
  private readonly onStartAnimation = (index: number): void => {
    const root = this.rootRef.current;
    if (root) {
      root.className = clsx(this.getClassName(), this.state.animations[index]?.key);
    }
  };

  /** Once for each time that was to run out, whatever is drawn afterwards. */
  private readonly complete = (): void => {
    if (!this.isComplete) {
      this.isComplete = true;
      this.props.onComplete?.();
    }
  };

  private readonly drawRing = (canvas: HTMLCanvasElement): void => {
    const { timeLeft = 0, fullTime = 0, paused = false, intervals, timerInverse } = this.props;
    const left = paused ? timeLeft : timeLeft - (Date.now() - this.state.updateStateTime);
    let ratio = fullTime > 0 ? left / fullTime : 0;
    if (ratio <= 0) {
      this.complete();
      ratio = NOTHING_LEFT;
    }
    const colors = this.props.radialTimerIntervalColors?.[getIntervals(left, paused, intervals)[0]?.key ?? ""];
    this.getParam("drawRing")(canvas, timerInverse ? 1 - ratio : ratio, {
      ...this.props,
      radialTimerFillColor: colors?.fill ?? this.props.radialTimerFillColor,
      radialTimerEmptyColor: colors?.empty ?? this.props.radialTimerEmptyColor,
    });
  };

  getClassName(): string {
    const { className, fullTime, timeLeft, paused } = this.props;
    return clsx(blockClasses(this.props), className, paused && fullTime === timeLeft && "start_pause");
  }

  private renderBar() {
    const { baseClassName, beforeBarComponent, afterBarComponent, afterFillComponent } = this.props;
    return (
      <View className={`${baseClassName}__bar`}>
        {beforeBarComponent}
        <View className={`${baseClassName}__fill`} blockType="animatable" ref={this.fillRef}>
          {afterFillComponent}
        </View>
        {afterBarComponent}
      </View>
    );
  }

  private renderRing() {
    const Canvas = this.getComponent("CANVAS");
    return <Canvas className={`${this.props.baseClassName}__canvas`} onDraw={this.drawRing} />;
  }

  override render() {
    const { variant } = this.props;
    return (
      <View className={this.getClassName()} ref={this.rootRef}>
        {variant === "default" && this.renderBar()}
        {variant === "radial" && this.renderRing()}
      </View>
    );
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Of `timers`: gauges do without it. */
    drawRing: typeof drawRing;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    TIMER: typeof Timer;
  }
}

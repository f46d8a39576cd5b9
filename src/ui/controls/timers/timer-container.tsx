/*
 * Shows the time left as a drawn timer, as text, or as both, depending on the variant. Props with
 * a new `timeLeft` fix an end time on the clock, and both parts work from it, so they agree
 * however often they are drawn. The text gets callbacks that read the time left, format it and
 * keep the stage class of the countdown current. A pause bypasses the clock and shows `timeLeft`
 * as given.
 */
import clsx from "clsx";
import { createRef } from "preact";
import type { ThemedProps } from "../../../runtime/components/base-component";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { View } from "../../../runtime/components/view";
import { deepEqual } from "../../../runtime/deep-equal";
import type { PanelProps } from "../panel";
import { getIntervals } from "./intervals";
import type { TimerProps } from "./timer";

export interface TimerContainerProps extends TimerProps, Pick<PanelProps, "onTouchTap"> {
  /** The countdown's text; whole seconds without it. */
  formatTimeText?: (time: { seconds: number }) => string;
}

/** A timer with or without its digits: a bar, a ring, the digits alone or in a ring. */
export class TimerContainer extends BaseContainer<TimerContainerProps> {
  static readonly defaultProps = {
    t: "TIMER_CONTAINER",
    baseClassName: "TimerContainer",
    className: "",
    variant: "default",
    color: "dark",
  } as const;

  private readonly countdownRef = createRef<HTMLDivElement>();
  private endTime = getEndTime(this.props);

  override componentWillReceiveProps(props: TimerContainerProps): void {
    // A new theme or language draws everything again, which does not turn the clock back.
    if (!deepEqual(withoutTheme(props), withoutTheme(this.props))) {
      // Any other changed prop starts the clock anew, even a `className`: with 4000 given and 1000
      // gone, 4000 are left again.
      this.endTime = getEndTime(props);
    }
  }

  override afterMount(): void {
    super.afterMount();
    this.updateCountdown();
  }

  /**
   * New props can change the stage without a tick of the text, so the class is worked out again
   * after each update.
   */
  override componentDidUpdate(): void {
    this.updateCountdown();
  }

  private getTimeLeft(): number {
    const { paused, timeLeft = 0 } = this.props;
    // Late ticks stop at 0: an end that passed 3 ms ago gives 0, not -3.
    return paused ? timeLeft : Math.max(0, this.endTime - Date.now());
  }

  /** Styles colour the digits by the name of the stretch. */
  private readonly updateCountdown = (): void => {
    const { baseClassName, paused = false, intervals } = this.props;
    if (this.countdownRef.current) {
      // The first entry is the stretch that holds now. With 7000 left and names at 10000 and 5000,
      // it is the one at 10000.
      const [now] = getIntervals(this.getTimeLeft(), paused, intervals);
      this.countdownRef.current.className = clsx(`${baseClassName}__countdown`, now?.key);
    }
  };

  private readonly getSecondsLeft = (): number => this.getTimeLeft() / 1000;

  /** A text that comes a moment late still shows the second that it was meant for. */
  private readonly formatText = (time: number): string => {
    // 2.997 seconds become 3, where cutting alone would show 2.
    const seconds = Math.trunc(time + 0.2);
    return this.props.formatTimeText?.({ seconds }) ?? String(seconds);
  };

  private renderTimer() {
    // What is taken out here must not reach the inner timer, which has its own defaults. The clock
    // of that timer restarts with each draw, so it needs the time left now instead of the
    // `timeLeft` prop.
    const { baseClassName, variant, t, color, ...props } = this.props;
    const Timer = this.getComponent("TIMER");
    return (
      <Timer
        {...props}
        timeLeft={this.getTimeLeft()}
        {...this.getThemeStyle("timer")}
        className={`${baseClassName}__timer`}
        variant={variant === "default" ? "default" : "radial"}
      />
    );
  }

  private renderCountdown(hasTimer: boolean) {
    // With a timer beside it the text stays silent about the end, or `onComplete` would be called
    // twice.
    const { baseClassName, paused, onComplete } = this.props;
    const TimeComponent = this.getComponent("TimeComponent");
    return (
      <View className={`${baseClassName}__countdown`} ref={this.countdownRef}>
        <View className={`${baseClassName}__countdown__text`}>
          <TimeComponent
            value={this.endTime}
            updateTime={this.getSecondsLeft}
            paused={paused}
            formatText={this.formatText}
            beforeUpdateValue={this.updateCountdown}
            onTimerComplete={hasTimer ? undefined : onComplete}
          />
        </View>
      </View>
    );
  }

  override render() {
    const { className, variant, onTouchTap } = this.props;
    const Panel = this.getComponent("Panel");
    const hasTimer = variant !== "digital";
    return (
      <Panel className={clsx(blockClasses(this.props), className)} onTouchTap={onTouchTap}>
        {hasTimer && this.renderTimer()}
        {(variant === "digital" || variant === "digital_radial") && this.renderCountdown(hasTimer)}
      </Panel>
    );
  }
}

function withoutTheme({ themeContext, themeObject, ...props }: Readonly<TimerContainerProps & ThemedProps>): object {
  return props;
}

function getEndTime({ timeLeft = 0 }: Readonly<TimerContainerProps>): number {
  return Date.now() + timeLeft;
}

declare module "../../../runtime/names/components" {
  interface Components {
    TIMER_CONTAINER: typeof TimerContainer;
  }
}

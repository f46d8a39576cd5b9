import { BaseComponent } from "../../../runtime/components/base-component";
import { deepEqual } from "../../../runtime/deep-equal";

export interface TimeComponentProps {
  /** The moment that the time is counted to or from, by the clock. */
  time?: number;
  /** Any value: with another one the ticking starts anew. Owners give the moment once more. */
  value?: unknown;
  /** Seconds until the moment; else since then. */
  countDown?: boolean;
  /** Seconds from one text to the next. */
  interval?: number;
  paused?: boolean;
  /** In place of counting. */
  updateValue?: (time: number, currentTime: number) => number;
  updateTime?: (time: number, currentTime: number) => number;
  beforeUpdateValue?: (time: number, currentTime: number) => void;
  /** Whether the time still runs. */
  checkActive?: (value: number) => boolean;
  /** The value once the time is over. */
  inactiveValue?: number;
  formatText?: (value: number) => string;
  inactiveFormatText?: (value: number) => string;
  onTimerStart?: () => void;
  /** The time was over from the beginning. */
  onTimerInactive?: () => void;
  onTimerComplete?: () => void;
}

interface TimeComponentState {
  currentTime: number;
  value: number;
  active: boolean;
  paused?: boolean;
  pausedTime?: number;
}

/** A text that keeps itself up to date, such as the time left. */
export class TimeComponent extends BaseComponent<TimeComponentProps, TimeComponentState> {
  static readonly defaultProps = { countDown: true, interval: 1, inactiveValue: 0 } as const;

  static getDerivedStateFromProps({ paused }: TimeComponentProps, state: TimeComponentState) {
    return paused === state.paused ? null : { paused, pausedTime: paused ? Date.now() : undefined };
  }

  private timer?: ReturnType<typeof setTimeout>;
  private nextTime = 0;

  override state = this.computeState(Date.now());

  override componentDidMount(): void {
    if (this.state.active) {
      this.props.onTimerStart?.();
      this.startTimer();
    } else {
      this.props.onTimerInactive?.();
    }
  }

  override shouldComponentUpdate(props: TimeComponentProps, state: TimeComponentState): boolean {
    return !(deepEqual(this.props, props) && deepEqual(this.state, state));
  }

  override componentDidUpdate({ value, paused }: TimeComponentProps): void {
    if (!Object.is(value, this.props.value)) {
      // What stands there belongs to another moment.
      this.update();
    } else if (paused !== this.props.paused) {
      this.startTimer();
    }
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  /** Makes up for what the last tick came late: added up, the delays would skip a second now and then. */
  private startTimer(late = 0): void {
    const interval = 1000 * (this.props.interval || 1);
    const delay = interval - (late % interval);
    clearTimeout(this.timer);
    this.timer = setTimeout(this.tick, delay);
    this.nextTime = Date.now() + delay;
  }

  private readonly tick = (): void => this.update(Date.now() - this.nextTime);

  private update(late = 0): void {
    clearTimeout(this.timer);
    const state = this.computeState(this.state.pausedTime ?? Date.now());
    if (state.active) {
      if (!this.props.paused) {
        this.startTimer(late);
      }
    } else if (this.state.active) {
      this.props.onTimerComplete?.();
    }
    this.setState(state);
  }

  private computeState(currentTime: number): TimeComponentState {
    const { time = 0, countDown, updateValue, updateTime, beforeUpdateValue, checkActive, inactiveValue } = this.props;
    beforeUpdateValue?.(time, currentTime);
    const count = (countDown ? time - currentTime : currentTime - time) / 1000;
    const value = (updateValue ?? updateTime)?.(time, currentTime) ?? count;
    const active = checkActive ? checkActive(value) : value > 0;
    return { currentTime, active, value: active ? value : (inactiveValue ?? 0) };
  }

  private getText(): string {
    const { formatText, inactiveFormatText } = this.props;
    const { active, value } = this.state;
    if (!active && inactiveFormatText) {
      return inactiveFormatText(value);
    }
    return formatText ? formatText(value) : this.getParam("dataFormatter").formatTime(value);
  }

  override render() {
    return this.getText() || "";
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    TimeComponent: typeof TimeComponent;
  }
}

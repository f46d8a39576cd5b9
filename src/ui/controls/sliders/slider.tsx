/*
 * Draws a slider with one handle whose value belongs to the owner, and works inside in whole step
 * positions from 0 to the step count. The owner's value becomes a position for `RangeSlider`, and
 * positions reported by drags, clicks or keys become values again before `onChange`. During a drag
 * the link from the owner's value is cut by a state flag, and it is restored when the drag ends.
 * Resizes of the track lead to a new measurement, and optional marks are drawn from the same
 * scale.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { createResizeDetector } from "../../../runtime/components/find-node";
import { Text, View } from "../../../runtime/components/view";
import type { HotKeysHandlers, HotKeysMap } from "../hot-keys";
import type { PanelProps } from "../panel";
import { RangeSlider, type RangeSliderProps, type Values } from "./range-slider";
import { countSteps, positionToValue, type Scale, type ScalePoint, valueToPosition } from "./slider-scale";

export interface SliderProps
  extends Pick<
      RangeSliderProps,
      | "handleClassName"
      | "barClassName"
      | "withBars"
      | "invert"
      | "snapDragDisabled"
      | "disabled"
      | "orientation"
      | "customCalculateHandleStyle"
    >,
    Pick<PanelProps, "tabIndex" | "activeFocusTrap"> {
  baseClassName?: string;
  className?: string;
  contentClassName?: string;
  min?: number;
  max?: number;
  step?: number;
  value?: number;
  /** Draws marks along the track. */
  showSteps?: boolean;
  /** Every how many marks there may be a label and a point. */
  stepLabelInterval?: number;
  stepPointInterval?: number;
  /** How many marks to draw after the first one; one for each step when negative. */
  customCountStepsForShow?: number;
  /**
   * `percentValue` is the mark's place along the track from 0 to 100, counted from the start even
   * when inverted. A null or undefined result falls back to the value.
   */
  formatStepText?: (mark: { value: number; percentValue: number }) => string | number;
  /** Places on the track of some values, when the track is not to be even. */
  valuePositionTransformArray?: readonly ScalePoint[];
  /** Follows the size of the track; otherwise the owner calls `forceResize`. */
  useResizeSensor?: boolean;
  /**
   * Gets a value, unlike the two drag callbacks below, which get positions.
   */
  onChange?: (value: number) => void;
  /** The beginning and the end of a drag, with the handle's position in steps. */
  onBeforeChange?: ((position: number) => void) | null;
  onAfterChange?: ((position: number) => void) | null;
  /**
   * Receives the inner `RangeSlider`, not this component.
   */
  componentRef?: ((slider: RangeSlider | null) => void) | null;
  content?: ComponentChildren;
  /** Drawn under the track. */
  bgComponent?: ComponentChildren;
  /** Drawn in the handle. */
  children?: ComponentChildren;
}

interface SliderState {
  /** The track has been measured. */
  resized: boolean;
  /** False during a drag: the handle then follows the finger and not the owner. */
  needConvertValueToPosition: boolean;
}

/** Chooses a value in steps. The owner keeps it. */
export class Slider extends BaseComponent<SliderProps, SliderState> {
  static readonly defaultProps = {
    baseClassName: "slider",
    className: "",
    handleClassName: "handle",
    barClassName: "bar",
    contentClassName: "slider-content",
    withBars: false,
    invert: false,
    snapDragDisabled: false,
    disabled: false,
    orientation: "horizontal",
    showSteps: false,
    stepLabelInterval: 1,
    stepPointInterval: 1,
    customCountStepsForShow: -1,
    valuePositionTransformArray: [],
    useResizeSensor: true,
  } as const;

  override state = this.createInitialState();

  private slider: RangeSlider | null = null;
  /**
   * Decided once at construction; changing `useResizeSensor` later has no effect.
   */
  private readonly resizeDetector = this.props.useResizeSensor ? createResizeDetector() : undefined;
  private resizedTimer?: ReturnType<typeof setTimeout>;
  /**
   * Built once, so every render hands the panel the same object.
   */
  private readonly handlers = this.getHandlers();

  createInitialState(): SliderState {
    return { resized: false, needConvertValueToPosition: true };
  }

  override componentDidMount(): void {
    this.afterMount();
  }

  override componentWillUnmount(): void {
    this.beforeUnmount();
  }

  /**
   * Needs the inner slider's ref, which is set before `componentDidMount` runs.
   */
  afterMount(): void {
    document.body.addEventListener("mouseleave", this.onDocumentMouseLeave);
    this.resizeDetector?.listenTo(this.slider!.slider.current!, this.onResize);
  }

  /**
   * The inner ref is still set here, because a parent's `componentWillUnmount` runs before its
   * children are taken down. Clearing the timer prevents a state change after removal.
   */
  beforeUnmount(): void {
    document.body.removeEventListener("mouseleave", this.onDocumentMouseLeave);
    this.resizeDetector?.removeAllListeners(this.slider!.slider.current!);
    clearTimeout(this.resizedTimer);
  }

  getKeyMap(): HotKeysMap {
    return this.getParam("sliderKeyMap");
  }

  getHandlers(): HotKeysHandlers {
    return { lessSlider: () => this.onHotKeyLess(), moreSlider: () => this.onHotKeyMore() };
  }

  /**
   * A missing limit or step counts as 0; a step of 0 gives no steps, which leaves position 0
   * alone.
   */
  private get scale(): Scale {
    const { min = 0, max = 0, step = 0, valuePositionTransformArray = [] } = this.props;
    return { min, max, step, points: valuePositionTransformArray };
  }

  getCountSteps(): number {
    return countSteps(this.scale);
  }

  getCountStepsForShow(): number {
    const { customCountStepsForShow = -1 } = this.props;
    return customCountStepsForShow >= 0 ? customCountStepsForShow : this.getCountSteps();
  }

  /**
   * From 0 to 10 in steps of 3 there are 4 steps: position 3 gives 9, and position 4 gives 10, not
   * 12.
   */
  getValue(position: number): number {
    return positionToValue(this.scale, position);
  }

  /** Where the owner's value stands; nowhere while the player moves the handle. */
  getPos(): number | undefined {
    const { value } = this.props;
    return this.state.needConvertValueToPosition && value !== undefined
      ? valueToPosition(this.scale, value)
      : undefined;
  }

  readonly onChange = (position: Values): void => {
    this.props.onChange?.(this.getValue(position as number));
  };

  /**
   * Once the flag is false, `getPos` gives undefined, so a value the owner sends back mid-drag
   * does not reach the handle.
   */
  readonly onBeforeChange = (position: Values): void => {
    this.setState({ needConvertValueToPosition: false });
    this.props.onBeforeChange?.(position as number);
  };

  /**
   * From here on the owner's value decides the position again, even if the owner did not accept
   * the dragged one.
   */
  readonly onAfterChange = (position: Values): void => {
    this.setState({ needConvertValueToPosition: true });
    this.props.onAfterChange?.(position as number);
  };

  onHotKeyLess(): false {
    this.less();
    return false;
  }

  onHotKeyMore(): false {
    this.more();
    return false;
  }

  less(): void {
    this.moveBy(-1);
  }

  more(): void {
    this.moveBy(1);
  }

  /**
   * Moves by whole steps rather than by an amount of value, so on an uneven track one press can
   * change the value by different amounts. At either end the position stays put, but `onChange` is
   * still called.
   */
  private moveBy(steps: number): void {
    const { slider } = this;
    if (!slider || this.props.disabled) {
      return;
    }
    // Undefined during a drag or when the owner gives no value; the inner slider's own position is
    // the starting point then.
    const current = this.getPos();
    const position = (current ?? (slider.getValue() as number)) + steps;
    const reachable = Math.min(Math.max(position, 0), this.getCountSteps());
    if (current === undefined) {
      // The handle has the keyboard itself and does not follow the owner.
      slider._move(reachable, 0);
    } else {
      // Nothing moves here directly: the handle follows once the owner passes the new value back.
      this.onChange(reachable);
    }
  }

  /**
   * An arrow field, so that the very same function can be added and removed as a listener. The
   * parameter is read at each event.
   */
  private readonly onDocumentMouseLeave = (): void => {
    if (this.getParam("releaseSliderOnMouseLeave")) {
      this.slider?._onMouseUp();
    }
  };

  /**
   * Measures on every call but sets `resized` just once. Restarting the timer leaves a single
   * pending update when several resizes come before it fires.
   */
  private readonly onResize = (): void => {
    this.slider?.measure();
    if (!this.state.resized) {
      clearTimeout(this.resizedTimer);
      this.resizedTimer = setTimeout(() => this.setState({ resized: true }));
    }
  };

  forceResize(): void {
    this.slider?._handleResize();
  }

  /**
   * Kept as a field because a new function on each render would make the ref be cleared and set
   * again each time.
   */
  readonly updateSliderRef = (slider: RangeSlider | null): void => {
    this.slider = slider;
    this.props.componentRef?.(slider);
  };

  getStepValue(value: number, percentValue: number): string | number {
    return this.props.formatStepText?.({ value, percentValue }) ?? value;
  }

  /**
   * Both ends get a mark, so 4 steps make 5 marks.
   */
  renderSteps() {
    const count = this.getCountStepsForShow();
    return (
      <View className={`${this.props.baseClassName}__steps`}>
        {Array.from({ length: count + 1 }, (_, mark) => this.renderStep(mark, count))}
      </View>
    );
  }

  private renderStep(mark: number, count: number) {
    const { baseClassName, invert, orientation, max = 0, step = 0 } = this.props;
    const { stepLabelInterval = 1, stepPointInterval = 1 } = this.props;
    // `mark` counts along the track and `position` is the step shown there: inverted with 4 steps,
    // mark 1 stands at 25% and shows position 3.
    const position = invert ? count - mark : mark;
    const isEnd = mark === 0 || mark === count;
    // What would come too close to the last mark is left out.
    const isDrawn = (interval: number, room: number) =>
      isEnd || (mark % interval === 0 && max - this.getValue(position) > room * interval * step);
    // With values from 0 to 103, a step of 1 and both intervals at 10, mark 100 is 3 short of the
    // end: too close for a label, which needs more than 4, but far enough for a point, which needs
    // more than 2.
    const hasLabel = isDrawn(stepLabelInterval, 0.4);
    const hasPoint = isDrawn(stepPointInterval, 0.2);
    if (!hasLabel && !hasPoint) {
      return null;
    }
    // Without steps there is one mark, and the check avoids dividing 0 by 0.
    const percent = count > 0 ? (100 * mark) / count : 0;
    // With the handle at 3, mark position 4 gets the suffix 1, while position 3 gets 0 and
    // `active`.
    const current = this.getPos();
    const block = `${baseClassName}__steps__step`;
    return (
      <View
        key={`step_${position}`}
        className={clsx(block, `${block}_${position > (current ?? 0) ? 1 : 0}`, position === current && "active")}
        style={{ [orientation === "vertical" ? "top" : "left"]: `${percent}%` }}
      >
        {hasLabel && (
          <View className={`${block}__value`}>
            <Text className={`${block}__value__text`}>{this.getStepValue(this.getValue(position), percent)}</Text>
          </View>
        )}
        {hasPoint && <View className={`${block}__point`} />}
      </View>
    );
  }

  /**
   * `RangeSlider` is given the range from 0 to the step count, never the owner's limits, so all
   * its callbacks report positions.
   */
  override render() {
    const { props } = this;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx(props.baseClassName, props.className, "no-swipe", {
          disabled: props.disabled,
          with_steps: props.showSteps,
          resized: this.state.resized,
        })}
        tabIndex={props.disabled ? -1 : props.tabIndex}
        activeFocusTrap={props.activeFocusTrap}
        hotKeysMap={this.getKeyMap()}
        hotKeysHandlers={this.handlers}
      >
        {props.bgComponent}
        {props.showSteps && this.renderSteps()}
        <RangeSlider
          ref={this.updateSliderRef}
          className={props.contentClassName}
          handleClassName={props.handleClassName}
          barClassName={props.barClassName}
          value={this.getPos()}
          min={0}
          max={this.getCountSteps()}
          resizeSlider={false}
          withBars={props.withBars}
          invert={props.invert}
          snapDragDisabled={props.snapDragDisabled}
          orientation={props.orientation}
          disabled={props.disabled}
          customCalculateHandleStyle={props.customCalculateHandleStyle}
          onChange={this.onChange}
          // Elsewhere the press has moved the handle already.
          onSliderClick={props.snapDragDisabled ? this.onChange : undefined}
          onBeforeChange={this.onBeforeChange}
          onAfterChange={this.onAfterChange}
        >
          {props.children}
        </RangeSlider>
        {props.content}
      </Panel>
    );
  }
}

/**
 * Extends the types alone; nothing is registered at run time here.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    Slider: typeof Slider;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** A mouse that leaves the page lets go of the handle. */
    releaseSliderOnMouseLeave?: boolean;
  }
}

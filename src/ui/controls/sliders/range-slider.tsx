import clsx from "clsx";
import { Component, type ComponentChildren, createRef, toChildArray } from "preact";
import { View } from "../../../runtime/components/view";
import { followPointer } from "../follow-pointer";
import {
  alignValue,
  chooseValues,
  keepsDistance,
  moveHandle,
  nearestHandle,
  offsetToValue,
  type Range,
  valueToOffset,
} from "./range-values";

/** One number for one handle. */
export type Values = number | readonly number[];
type HandleStyle = Readonly<Record<string, string | number>>;

export interface RangeSliderProps extends Partial<Range> {
  defaultValue?: Values;
  /** Without one the slider keeps its own. */
  value?: Values;
  orientation?: "horizontal" | "vertical";
  /** The values run from right to left or from bottom to top. */
  invert?: boolean;
  className?: string;
  handleClassName?: string;
  handleActiveClassName?: string;
  /** Draws the track before, between and behind the handles. */
  withBars?: boolean;
  barClassName?: string;
  disabled?: boolean;
  /** A press on the track moves no handle; a click there is still told. */
  snapDragDisabled?: boolean;
  /** Measures itself when the window changes; otherwise the owner calls `measure`. */
  resizeSlider?: boolean;
  customCalculateHandleStyle?: (style: HandleStyle) => HandleStyle;
  onBeforeChange?: (values: Values) => void;
  onChange?: (values: Values) => void;
  onAfterChange?: (values: Values) => void;
  /** A click that moved nothing, with the value under it. */
  onSliderClick?: (value: number) => void;
  /** One for each handle, drawn inside it. */
  children?: ComponentChildren;
}

interface RangeSliderState {
  value: number[];
  /** The handle that is being moved, or -1. */
  index: number;
  /** The way of a handle from end to end in pixels; 0 until the slider has been measured. */
  upperBound: number;
  handleSize: number;
  /** The handles from the lowest to the one on top. */
  zIndices: number[];
}

/** A mouse, finger or pen that is down on the slider. */
interface Press {
  /** The handle that it moves, or -1. */
  handle: number;
  /** Where it holds the handle, in pixels from the handle's beginning. */
  grip: number;
  stop: () => void;
}

const toList = (values: Values | undefined): readonly number[] =>
  typeof values === "number" ? [values] : (values ?? []);

/** Handles on a track, moved by mouse, finger and keys. */
export class RangeSlider extends Component<RangeSliderProps, RangeSliderState> {
  static readonly defaultProps = {
    min: 0,
    max: 100,
    step: 1,
    minDistance: 0,
    pearling: false,
    defaultValue: 0,
    orientation: "horizontal",
    invert: false,
    className: "slider",
    handleClassName: "handle",
    handleActiveClassName: "active",
    withBars: false,
    barClassName: "bar",
    disabled: false,
    snapDragDisabled: false,
    resizeSlider: true,
  } as const;

  override state = this.createInitialState();

  /** The element of the track. */
  readonly slider = createRef<HTMLDivElement>();
  private press?: Press;
  /** Whether a handle was moved since the last press. */
  private hasMoved = false;
  private measuring?: ReturnType<typeof setTimeout>;

  private createInitialState(): RangeSliderState {
    const value = this.chooseValues(this.props, toList(this.props.defaultValue));
    return { value, index: -1, upperBound: 0, handleSize: 0, zIndices: [...value.keys()] };
  }

  private chooseValues(props: Readonly<RangeSliderProps>, others: readonly number[]): number[] {
    return chooseValues(toList(props.value), others, toChildArray(props.children).length, props as Range);
  }

  override componentDidMount(): void {
    if (this.props.resizeSlider) {
      window.addEventListener("resize", this._handleResize);
      this._handleResize();
    }
  }

  override componentWillReceiveProps(props: Readonly<RangeSliderProps>): void {
    this.setState(({ value }) => ({ value: this.chooseValues(props, value) }));
    if (!this.state.upperBound) {
      this._handleResize();
    }
  }

  override componentWillUnmount(): void {
    clearTimeout(this.measuring);
    window.removeEventListener("resize", this._handleResize);
    document.removeEventListener("keydown", this.onKeyDown);
    this.press?.stop();
  }

  private get range(): Range {
    return this.props as Range;
  }

  private get isVertical(): boolean {
    return this.props.orientation === "vertical";
  }

  private get handles(): HTMLElement[] {
    return [...this.slider.current!.querySelectorAll<HTMLElement>(":scope > [role=slider]")];
  }

  /** The handle that a pointer is on, or -1. */
  private findHandle({ target }: MouseEvent): number {
    return this.handles.findIndex((handle) => handle.contains(target as Element));
  }

  getValue(): Values {
    const { value } = this.state;
    return value.length === 1 ? value[0]! : value;
  }

  /** Measures as soon as the page has been laid out. */
  readonly _handleResize = (): void => {
    clearTimeout(this.measuring);
    this.measuring = setTimeout(() => this.measure());
  };

  measure(): void {
    const { clientWidth, clientHeight } = this.slider.current!;
    const { offsetWidth = 0, offsetHeight = 0 } = this.handles[0] ?? {};
    const [length, handleSize] = this.isVertical ? [clientHeight, offsetHeight] : [clientWidth, offsetWidth];
    const upperBound = Math.max(length - handleSize, 0);
    if (!upperBound) {
      // Hidden under the player's finger: where that goes now means no value.
      this._onMouseUp();
    }
    this.setState({ upperBound, handleSize });
  }

  /** How far a pointer is from the beginning of the track, in pixels. */
  private getPosition({ clientX, clientY }: MouseEvent): number {
    const { left, right, top, bottom } = this.slider.current!.getBoundingClientRect();
    const [start, position, end] = this.isVertical ? [top, clientY, bottom] : [left, clientX, right];
    return this.props.invert ? end - position : position - start;
  }

  /** The value of a handle that the pointer holds there. */
  private getValueAt(event: MouseEvent, grip = this.state.handleSize / 2): number {
    return offsetToValue(this.getPosition(event) - grip, this.state.upperBound, this.range);
  }

  private readonly onPointerDown = (event: PointerEvent): void => {
    // A second finger leaves the first one its handle.
    if (!event.isPrimary) {
      return;
    }
    const handle = this.findHandle(event);
    const isFree = handle < 0 && this.props.snapDragDisabled;
    this._onMouseUp();
    this.hasMoved = false;
    if (this.props.disabled || isFree || !this.state.upperBound || event.button !== 0) {
      return;
    }
    const axis = this.isVertical ? "y" : "x";
    const stop = followPointer(event, { onMove: this.onPointerMove, onEnd: this.onPointerEnd, axis });
    this.press = { handle: -1, grip: 0, stop };
    if (handle >= 0) {
      const offset = valueToOffset(this.state.value[handle]!, this.state.upperBound, this.range);
      this.hold(handle, this.getPosition(event) - offset);
    } else if (event.pointerType === "mouse") {
      // A finger may be about to scroll the page.
      this.snap(event);
    }
  };

  private readonly onPointerMove = (event: PointerEvent): void => {
    const { handle, grip } = this.press!;
    if (handle < 0) {
      this.snap(event);
    } else {
      this._move(alignValue(this.getValueAt(event, grip), this.range), handle);
    }
  };

  private readonly onPointerEnd = (event: PointerEvent): void => {
    // A tap on the track.
    if (this.press?.handle === -1 && event.type === "pointerup") {
      this.snap(event);
    }
    this._onMouseUp();
  };

  /** Brings the nearest handle under the pointer, unless it would come too close to another one. */
  private snap(event: PointerEvent): void {
    const value = this.getValueAt(event);
    const moved = [...this.state.value];
    const handle = nearestHandle(moved, value);
    moved[handle] = alignValue(value, this.range);
    if (keepsDistance(moved, this.range)) {
      this.store(moved);
      this.hold(handle, this.state.handleSize / 2);
    } else {
      this._onMouseUp();
    }
  }

  private hold(handle: number, grip: number): void {
    Object.assign(this.press!, { handle, grip });
    this.activate(handle);
  }

  private activate(handle: number): void {
    const { activeElement } = document;
    // Whoever was typing is done: a phone's keyboard would hide what the slider changes.
    if (activeElement instanceof HTMLElement && activeElement !== this.handles[handle]) {
      activeElement.blur();
    }
    this.setState(
      ({ zIndices }) => ({ index: handle, zIndices: [...zIndices.filter((other) => other !== handle), handle] }),
      () => this.props.onBeforeChange?.(this.getValue()),
    );
  }

  private release(): void {
    this.setState({ index: -1 }, () => this.props.onAfterChange?.(this.getValue()));
  }

  /** Ends a press, wherever the pointer is. */
  _onMouseUp(): void {
    const { press } = this;
    this.press = undefined;
    press?.stop();
    if (press && press.handle >= 0) {
      this.release();
    }
  }

  /** Moves a handle as far as its neighbours allow. */
  _move(value: number, handle: number): void {
    this.hasMoved = true;
    this.store(moveHandle(this.state.value, handle, value, this.range));
  }

  private store(value: number[]): void {
    if (!this.props.disabled && String(value) !== String(this.state.value)) {
      this.setState({ value }, () => this.props.onChange?.(this.getValue()));
    }
  }

  private readonly onFocus = ({ target }: FocusEvent): void => {
    const handle = this.handles.indexOf(target as HTMLElement);
    if (handle >= 0 && !this.props.disabled) {
      this.activate(handle);
      // On the page's own element, so that the hot keys of a panel around the slider come first.
      document.addEventListener("keydown", this.onKeyDown);
    }
  };

  private readonly onBlur = (): void => {
    document.removeEventListener("keydown", this.onKeyDown);
    if (this.state.index >= 0) {
      this.release();
    }
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    const { min, max, step } = this.range;
    const handle = this.handles.indexOf(document.activeElement as HTMLElement);
    const value = this.state.value[handle];
    if (value === undefined || event.ctrlKey || event.shiftKey || event.altKey) {
      return;
    }
    const wanted = {
      ArrowLeft: value - step,
      ArrowUp: value - step,
      ArrowRight: value + step,
      ArrowDown: value + step,
      Home: min,
      End: max,
    }[event.key];
    if (wanted !== undefined) {
      event.preventDefault();
      this._move(alignValue(wanted, this.range), handle);
    }
  };

  private readonly onClick = (event: MouseEvent): void => {
    const isFree = !this.hasMoved && this.findHandle(event) < 0;
    if (isFree && !this.props.disabled && this.state.upperBound) {
      this.props.onSliderClick?.(alignValue(this.getValueAt(event), this.range));
    }
  };

  /** Keeps a finger from whatever else around the slider can be dragged. */
  private readonly onTouchStart = (event: TouchEvent): void => {
    if (!this.props.disabled) {
      event.stopPropagation();
    }
  };

  /** The sides of the track at which the values begin and end. */
  private get sides(): readonly [start: string, end: string] {
    const [start, end] = this.isVertical ? (["top", "bottom"] as const) : (["left", "right"] as const);
    return this.props.invert ? [end, start] : [start, end];
  }

  private renderBars() {
    const { barClassName } = this.props;
    const { value, index, upperBound } = this.state;
    const [start, end] = this.sides;
    const offsets = [0, ...value.map((of) => valueToOffset(of, upperBound, this.range)), upperBound];
    return offsets.slice(1).map((to, bar) => (
      <View
        key={`bar${bar}`}
        className={`${barClassName} ${barClassName}-${bar}`}
        style={{
          position: "absolute",
          [start]: `${offsets[bar]}px`,
          [end]: `${upperBound - to}px`,
          willChange: index >= 0 ? `${start}, ${end}` : "",
        }}
      />
    ));
  }

  private renderHandle(value: number, handle: number, content: ComponentChildren) {
    const { min, max, handleClassName, handleActiveClassName, customCalculateHandleStyle } = this.props;
    const { index, upperBound, zIndices } = this.state;
    const [start] = this.sides;
    const style = {
      position: "absolute",
      [start]: `${valueToOffset(value, upperBound, this.range)}px`,
      zIndex: zIndices.indexOf(handle) + 1,
      willChange: index >= 0 ? start : "",
    };
    return (
      <View
        key={`handle${handle}`}
        className={clsx(handleClassName, `${handleClassName}-${handle}`, index === handle && handleActiveClassName)}
        // A finger on a handle moves it and never the page.
        style={{ ...(customCalculateHandleStyle?.(style) ?? style), touchAction: "none" }}
        role="slider"
        tabIndex={0}
        aria-valuenow={value}
        aria-valuemin={min}
        aria-valuemax={max}
      >
        {content}
      </View>
    );
  }

  override render() {
    const { className, disabled, withBars, children } = this.props;
    const contents = toChildArray(children);
    return (
      <View
        ref={this.slider}
        className={clsx(className, disabled && "disabled")}
        // A finger that goes across the track scrolls the page.
        style={{ position: "relative", touchAction: this.isVertical ? "pan-x" : "pan-y" }}
        onPointerDown={this.onPointerDown}
        onTouchStart={this.onTouchStart}
        onClick={this.onClick}
        onFocusIn={this.onFocus}
        onFocusOut={this.onBlur}
      >
        {withBars && this.renderBars()}
        {this.state.value.map((value, handle) => this.renderHandle(value, handle, contents[handle]))}
      </View>
    );
  }
}

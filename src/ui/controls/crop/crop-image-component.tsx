import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import { BaseComponent } from "../../../runtime/components/base-component";
import { createResizeDetector } from "../../../runtime/components/find-node";
import { View } from "../../../runtime/components/view";
import type { CropDirection } from "../../../runtime/enums/crop-direction";
import type { Canvas, CanvasSize } from "../canvas";
import { followPointer } from "../follow-pointer";
import type { Panel, PanelProps } from "../panel";
import { loadImage } from "../pictures/load-image";
import {
  type Bounds,
  createFrame,
  type Frame,
  fitArea,
  getCutSize,
  getTurn,
  getTurnedScale,
  isEmpty,
  moveFrame,
  type Place,
  refitFrame,
  resizeFrame,
  type Size,
  spanFrame,
  turnFrame,
  turnToQuarter,
} from "./crop-geometry";

const LINES = ["north", "east", "south", "west"] as const;
const POINTS = ["north-west", "north-east", "south-west", "south-east"] as const;

export interface CropImageProps {
  src?: string | null;
  /** The frame's height by its width; 0 leaves it free. */
  ratio?: number;
  /** The margin around the picture, in pixels. */
  borderWidth?: number;
  /** A press beside the frame turns the picture; otherwise it draws a new frame. */
  allowRotation?: boolean;
  /** Shows the first frame even if there is no room for one. */
  frameActive?: boolean;
  /** Ignores taps. */
  disable?: boolean;
  onTouchTap?: PanelProps["onTouchTap"];
  /** Gets the cut as the address of its data. */
  onCrop?: (image: string) => void;
  onLoad?: (event: Event) => void;
  onError?: (event: Event) => void;
  /** What who listens calls the frame, which can also be moved by keys. */
  "aria-label"?: string;
  className?: string;
  children?: ComponentChildren;
}

interface CropImageState extends Frame {
  /** Null until it has loaded. */
  picture: HTMLImageElement | null;
  /** What the parent has room for. */
  room: Size;
  /** Clockwise, in radians. */
  angle: number;
  frameActive: boolean;
}

/** How far a key moves the frame or its sides, in pixels. */
const STEP = 10;

const KEYS = { left: "left", right: "right", up: "up", down: "down", larger: ["+", "="], smaller: "-" };

/** Cuts a piece out of a picture: the player moves a frame over it and turns it. */
export class CropImageComponent extends BaseComponent<CropImageProps, CropImageState> {
  static readonly defaultProps = { ratio: 0, borderWidth: 0 } as const;

  override state: CropImageState = {
    picture: null,
    room: { width: 0, height: 0 },
    angle: 0,
    frameX: 0,
    frameY: 0,
    frameW: 0,
    frameH: 0,
    frameActive: false,
  };

  private readonly root = createRef<Panel>();
  private readonly area = createRef<HTMLDivElement>();
  private readonly resizeDetector = createResizeDetector();
  private parent!: Element;
  private canvas: Canvas | null = null;
  /** What the canvas shows. */
  private drawn: readonly unknown[] = [];
  private dropLoad?: () => void;
  private stopFollowing?: () => void;

  override componentDidMount(): void {
    this.parent = this.root.current!.getNode()!.parentElement!;
    this.resizeDetector.listenTo(this.parent, this.onResize);
    this.onResize();
    this.load();
  }

  override componentDidUpdate({ src }: Readonly<CropImageProps>): void {
    if (src !== this.props.src) {
      this.load();
    }
    // The picture turns with the finger, faster than the canvas would ask.
    this.canvas?.startAnimation();
  }

  override componentWillUnmount(): void {
    this.resizeDetector.removeAllListeners(this.parent);
    this.dropLoad?.();
    this.stopFollowing?.();
  }

  private load(): void {
    const { src } = this.props;
    this.dropLoad?.();
    this.stopFollowing?.();
    this.setState({ picture: null });
    if (src) {
      const onError = (event: Event) => this.props.onError?.(event);
      this.dropLoad = loadImage(src, { onLoad: this.onLoad, onError, forCanvas: true });
    }
  }

  private readonly onLoad = (event: Event, picture: HTMLImageElement): void => {
    const frame = createFrame(this.getBounds({ ...this.state, picture }));
    this.setState({ picture, angle: 0, ...frame, frameActive: !isEmpty(frame) || Boolean(this.props.frameActive) });
    this.props.onLoad?.(event);
  };

  private readonly onResize = (): void => {
    const { clientWidth: width, clientHeight: height } = this.parent;
    if (!width || !height) {
      // Hidden: the player finds the frame again as it was.
      return;
    }
    this.setState((state) => {
      const room = { width, height };
      const { area } = this.getBounds(state);
      const frame = state.picture && refitFrame(state, area, this.getBounds({ ...state, room }));
      return { room, ...frame, frameActive: frame !== null };
    });
  };

  private getBounds({ room, picture } = this.state): Bounds {
    const { borderWidth = 0, ratio = 0 } = this.props;
    const size = { width: picture?.naturalWidth ?? 1, height: picture?.naturalHeight ?? 1 };
    return { area: fitArea(room, borderWidth, size), ratio };
  }

  get isRotationAllowed(): boolean {
    return Boolean(this.props.allowRotation && this.state.picture && this.state.frameActive);
  }

  rotateToLeft(): void {
    this.rotateTo("left");
  }

  rotateToRight(): void {
    this.rotateTo("right");
  }

  private rotateTo(way: "left" | "right"): void {
    if (this.isRotationAllowed) {
      this.setState((state) => {
        const angle = turnToQuarter(state.angle, way);
        return { angle, ...turnFrame(state, state.angle, angle, this.getBounds(state)) };
      });
    }
  }

  /** Hands over what the frame shows. */
  crop(): void {
    const { picture, angle, frameX, frameY, frameW, frameH } = this.state;
    if (!picture || isEmpty(this.state)) {
      return;
    }
    const { area } = this.getBounds();
    const scale = picture.naturalWidth / area.width / getTurnedScale(area, angle);
    const size = getCutSize({ width: frameW * scale, height: frameH * scale }, this.getParam("maxSizeAvatarImage"));
    const canvas = Object.assign(document.createElement("canvas"), size);
    const context = canvas.getContext("2d")!;
    // Drawn anew from the picture itself, since the canvas on the page has no more pixels than the screen.
    context.imageSmoothingQuality = "high";
    context.scale(size.width / frameW, size.height / frameH);
    context.translate(-frameX, -frameY);
    drawPicture(context, picture, angle, area);
    this.props.onCrop?.(canvas.toDataURL());
  }

  private readonly draw = (canvas: HTMLCanvasElement, size: CanvasSize): void => {
    const { picture, angle } = this.state;
    const wanted = [picture, angle, size.width, size.height];
    if (wanted.some((value, index) => value !== this.drawn[index])) {
      const context = canvas.getContext("2d")!;
      this.drawn = wanted;
      context.clearRect(0, 0, size.width, size.height);
      if (picture) {
        drawPicture(context, picture, angle, size);
      }
    }
  };

  /** Changes the component with every move of a pressed pointer. */
  private follow(press: PointerEvent, change: (way: Place) => Partial<CropImageState>): void {
    // A handle lies in the frame, and the frame over the picture.
    press.stopPropagation();
    if (press.isPrimary && press.button === 0) {
      this.stopFollowing?.();
      this.stopFollowing = followPointer(press, {
        onMove: ({ clientX, clientY }) =>
          this.setState(change({ x: clientX - press.clientX, y: clientY - press.clientY })),
        onEnd: this.onRelease,
      });
    }
  }

  /** A frame drawn to nothing is gone or, where none could be drawn instead, the first one again. */
  private readonly onRelease = (): void => {
    this.setState((state) => {
      const isGone = isEmpty(state);
      return isGone && this.props.allowRotation ? createFrame(this.getBounds(state)) : { frameActive: !isGone };
    });
  };

  private readonly onPressFrame = (press: PointerEvent): void => {
    const frame = this.state;
    this.follow(press, (way) => moveFrame(frame, way, this.getBounds()));
  };

  private moveBy(x: number, y: number): false {
    this.setState((frame) => moveFrame(frame, { x, y }, this.getBounds()));
    return false;
  }

  /** On all sides. */
  private growBy(length: number): false {
    this.setState((frame) => {
      if (Math.min(frame.frameW, frame.frameH) + 2 * length <= 0) {
        return null;
      }
      const larger = resizeFrame(frame, "south-east", { x: length, y: length }, this.getBounds());
      return resizeFrame(larger, "north-west", { x: -length, y: -length }, this.getBounds());
    });
    return false;
  }

  private readonly hotKeysHandlers = {
    left: () => this.moveBy(-STEP, 0),
    right: () => this.moveBy(STEP, 0),
    up: () => this.moveBy(0, -STEP),
    down: () => this.moveBy(0, STEP),
    larger: () => this.growBy(STEP),
    smaller: () => this.growBy(-STEP),
  };

  private onPressHandle(direction: CropDirection, press: PointerEvent): void {
    const frame = this.state;
    this.follow(press, (way) => resizeFrame(frame, direction, way, this.getBounds()));
  }

  private readonly onPressPicture = (press: PointerEvent): void => {
    const { left, top } = this.area.current!.getBoundingClientRect();
    const start = { x: press.clientX - left, y: press.clientY - top };
    const { picture, angle } = this.state;
    const goTo = (way: Place) => ({ x: start.x + way.x, y: start.y + way.y });
    if (this.isRotationAllowed) {
      this.follow(press, (way) => ({ angle: angle + getTurn(start, goTo(way), this.getBounds().area) }));
    } else if (picture) {
      this.follow(press, (way) => ({ ...spanFrame(start, goTo(way), this.getBounds()), frameActive: true }));
    }
  };

  private renderHandle(kind: "line" | "point", direction: CropDirection) {
    return (
      <View
        key={direction}
        className={`${kind} ${kind}-${direction}`}
        onPointerDown={bindCache(this, this.onPressHandle, direction)}
      />
    );
  }

  private renderFrame() {
    const { frameX, frameY, frameW, frameH } = this.state;
    const { borderWidth = 0 } = this.props;
    const style = {
      left: `${frameX + borderWidth}px`,
      top: `${frameY + borderWidth}px`,
      width: `${frameW}px`,
      height: `${frameH}px`,
    };
    return (
      <View className="frame" style={style} onPointerDown={this.onPressFrame}>
        {LINES.map((direction) => this.renderHandle("line", direction))}
        {POINTS.map((direction) => this.renderHandle("point", direction))}
      </View>
    );
  }

  override render() {
    const { className, borderWidth = 0, allowRotation, disable, onTouchTap, children } = this.props;
    const { picture, frameActive } = this.state;
    const { width, height } = this.getBounds().area;
    const Panel = this.getComponent("Panel");
    const Canvas = this.getComponent("CANVAS");
    const border = `${borderWidth}px`;
    return (
      <Panel
        ref={this.root}
        className={clsx("crop-image-component", className, { empty: !picture, rotatable: allowRotation })}
        style={{ width: `${width + 2 * borderWidth}px`, height: `${height + 2 * borderWidth}px` }}
        // Not the frame itself: browsers would take a finger beside it for one on it. Screen readers leave it the arrows.
        {...(picture &&
          frameActive && {
            role: "application",
            "aria-label": this.props["aria-label"],
            tabIndex: 0,
            hotKeysMap: KEYS,
            hotKeysHandlers: this.hotKeysHandlers,
          })}
        onTouchTap={disable ? undefined : onTouchTap}
      >
        <View
          ref={this.area}
          className="image"
          style={{ left: border, top: border, width: `${width}px`, height: `${height}px` }}
          onPointerDown={this.onPressPicture}
        >
          <Canvas className="content" fps={15} onDraw={this.draw} componentRef={this.keepCanvas} />
        </View>
        {picture && frameActive && this.renderFrame()}
        {children}
      </Panel>
    );
  }

  private readonly keepCanvas = (canvas: Canvas | null): void => {
    this.canvas = canvas;
  };
}

/** Draws the picture in the middle, so small that it fits however it is turned. */
function drawPicture(
  context: CanvasRenderingContext2D,
  picture: HTMLImageElement,
  angle: number,
  { width, height }: Size,
): void {
  const scale = getTurnedScale({ width, height }, angle);
  context.save();
  context.translate(width / 2, height / 2);
  context.rotate(angle);
  context.scale(scale, scale);
  context.drawImage(picture, -width / 2, -height / 2, width, height);
  context.restore();
}

declare module "../../../runtime/names/components" {
  interface Components {
    CropImageComponent: typeof CropImageComponent;
  }
}

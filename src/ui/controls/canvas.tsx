import { createRef } from "preact";
import { BaseComponent } from "../../runtime/components/base-component";

export interface CanvasSize {
  width: number;
  height: number;
}

export interface CanvasProps {
  /** Draws one frame; the size is that of the drawing, in its own pixels. */
  onDraw?: (canvas: HTMLCanvasElement, size: CanvasSize) => void;
  /** Frames in a second. */
  fps?: number;
  /** A fixed size of the drawing. Without one it follows the size of the element. */
  width?: number | "";
  height?: number | "";
  useDevicePixelRatio?: boolean;
  paused?: boolean;
  className?: string;
  style?: Readonly<Record<string, string | number | undefined>>;
  onTouchTap?: (event: MouseEvent) => void;
  /** Gets the component after mounting and null before unmounting. */
  componentRef?: (canvas: Canvas | null) => void;
}

/** A canvas that its owner draws again many times a second. */
export class Canvas extends BaseComponent<CanvasProps> {
  static readonly defaultProps = { fps: 20, width: "", height: "", useDevicePixelRatio: true, paused: false } as const;

  private readonly canvasRef = createRef<HTMLCanvasElement>();
  private timer?: ReturnType<typeof setTimeout>;

  get canvasComponent(): HTMLCanvasElement | null {
    return this.canvasRef.current;
  }

  override componentDidMount(): void {
    this.props.componentRef?.(this);
    this.startAnimation();
  }

  override componentDidUpdate(earlier: CanvasProps): void {
    if (earlier.paused !== this.props.paused) {
      this.startAnimation();
    }
  }

  override componentWillUnmount(): void {
    this.stopAnimation();
    this.props.componentRef?.(null);
  }

  startAnimation(): void {
    this.stopAnimation();
    this.animate();
  }

  stopAnimation(): void {
    clearTimeout(this.timer);
  }

  /** Draws a frame and appoints the next one, unless the canvas is paused or gone. */
  animate(): void {
    const { paused, onDraw, fps = 20 } = this.props;
    const canvas = this.canvasComponent;
    if (paused || !canvas) {
      return;
    }
    this.fit(canvas);
    onDraw?.(canvas, { width: canvas.width, height: canvas.height });
    this.timer = setTimeout(() => this.animate(), 1000 / fps);
  }

  /** Sets the size of the drawing. Only a new one, since that empties the drawing. */
  resize(width: number, height: number): void {
    const canvas = this.canvasComponent;
    if (canvas && (canvas.width !== width || canvas.height !== height)) {
      canvas.width = width;
      canvas.height = height;
    }
  }

  private fit(canvas: HTMLCanvasElement): void {
    const { width, height, useDevicePixelRatio } = this.props;
    if (width || height || width === 0 || height === 0) {
      this.resize(width || 1, height || 1);
      return;
    }
    const { clientWidth, clientHeight } = canvas;
    const ratio = useDevicePixelRatio ? window.devicePixelRatio : 1;
    this.resize(Math.floor(clientWidth * ratio) || 1, Math.floor(clientHeight * ratio) || 1);
    // An element without a size in the styles is as large as its drawing, and would grow with every frame.
    if (canvas.clientWidth !== clientWidth || canvas.clientHeight !== clientHeight) {
      this.resize(clientWidth || 1, clientHeight || 1);
    }
  }

  override render() {
    const { className, style, width, height, onTouchTap } = this.props;
    return (
      <canvas ref={this.canvasRef} class={className} style={style} width={width} height={height} onClick={onTouchTap} />
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    CANVAS: typeof Canvas;
  }
}

import { NOTHING_LEFT } from "./timer";

/** A picture that shows through a part of the ring. */
export type RingImage = HTMLImageElement | HTMLCanvasElement | ImageBitmap;

export interface RingProps {
  /** A ring of the given line width; else the strokes fill the whole canvas. */
  radialRounded?: boolean;
  /** A fraction of the canvas. */
  radialTimerLineWidth?: number;
  /** Radians. */
  radialTimerStartAngle?: number;
  anticlockwise?: boolean;
  /** The fill closes when the time is over. */
  useEmptyScale?: boolean;
  /** "transparent" draws nothing. */
  radialTimerFillColor?: string;
  radialTimerEmptyColor?: string;
  radialTimerFillImage?: RingImage | null;
  radialTimerEmptyImage?: RingImage | null;
}

/** Draws the ring of a timer with so much of its time left, between 0 and 1. */
export function drawRing(canvas: HTMLCanvasElement, ratio: number, ring: RingProps): void {
  const context = canvas.getContext("2d") as CanvasRenderingContext2D;
  const side = canvas.width;
  const { radialTimerStartAngle: start = 0, radialTimerLineWidth = 1 } = ring;
  const isClosed = ring.useEmptyScale && ratio === NOTHING_LEFT;
  const split = start - 2 * Math.PI * ratio;

  // This also empties it.
  canvas.height = side;
  context.lineWidth = ring.radialRounded ? radialTimerLineWidth * side : side;
  const radius = ring.radialRounded ? (side - context.lineWidth) / 2 : side / 2;

  const stroke = (from: number, to: number, color?: string, image?: RingImage | null) => {
    const style = (image && createFilling(context, image)) || color;
    if (style && style !== "transparent") {
      context.strokeStyle = style;
      context.beginPath();
      context.arc(side / 2, side / 2, radius, from, to, ring.anticlockwise);
      context.stroke();
    }
  };
  stroke(start, isClosed ? start + 2 * Math.PI : split, ring.radialTimerFillColor, ring.radialTimerFillImage);
  stroke(isClosed ? start : split, start, ring.radialTimerEmptyColor, ring.radialTimerEmptyImage);
}

/** The picture in the size of the canvas; nothing while it is still on its way. */
function createFilling(context: CanvasRenderingContext2D, image: RingImage): CanvasPattern | null {
  const { width, height } = context.canvas;
  const pattern = image.width > 0 ? context.createPattern(image, "no-repeat") : null;
  pattern?.setTransform(new DOMMatrix().scale(width / image.width, height / image.height));
  return pattern;
}

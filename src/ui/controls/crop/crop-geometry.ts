import type { CropDirection } from "../../../runtime/enums/crop-direction";

export interface Size {
  width: number;
  height: number;
}

/** A place in the picture's area, in pixels from its upper left corner. */
export interface Place {
  x: number;
  y: number;
}

/** What is to be cut out, as a part of the picture's area. */
export interface Frame {
  frameX: number;
  frameY: number;
  frameW: number;
  frameH: number;
}

/** Where a frame can be. */
export interface Bounds {
  area: Size;
  /** The frame's height by its width; 0 leaves it free. */
  ratio: number;
}

/** The side that each edge makes longer. */
const EDGES: Partial<Record<CropDirection, "width" | "height">> = {
  north: "height",
  south: "height",
  west: "width",
  east: "width",
};

export const isEmpty = ({ frameW, frameH }: Frame) => !(frameW > 0 && frameH > 0);

const clamp = (value: number, min: number, max: number) => Math.max(Math.min(value, max), min);

/** The largest area of the picture's own proportion that leaves a border in the room. */
export function fitArea(room: Size, border: number, picture: Size): Size {
  const scale = Math.min((room.width - 2 * border) / picture.width, (room.height - 2 * border) / picture.height);
  return { width: picture.width * Math.max(scale, 0), height: picture.height * Math.max(scale, 0) };
}

/** The largest frame, in the middle. */
export function createFrame({ area, ratio }: Bounds): Frame {
  let frameW = Math.floor(area.width);
  let frameH = Math.floor(area.height);
  if (ratio > 0) {
    const isTooWide = frameW * ratio > area.height;
    frameW = isTooWide ? Math.floor(frameH / ratio) : frameW;
    frameH = isTooWide ? frameH : frameW * ratio;
  }
  return {
    frameX: Math.floor((area.width - frameW) / 2),
    frameY: Math.floor((area.height - frameH) / 2),
    frameW,
    frameH,
  };
}

export function moveFrame(frame: Frame, way: Place, { area }: Bounds): Pick<Frame, "frameX" | "frameY"> {
  return {
    frameX: clamp(frame.frameX + way.x, 0, area.width - frame.frameW),
    frameY: clamp(frame.frameY + way.y, 0, area.height - frame.frameH),
  };
}

/** The frame after one of its handles was moved. The opposite side stays. */
export function resizeFrame(frame: Frame, direction: CropDirection, way: Place, bounds: Bounds): Frame {
  const { frameX, frameY, frameW, frameH } = frame;
  const start = { x: frameX, y: frameY };
  const end = { x: frameX + frameW, y: frameY + frameH };
  if (direction.includes("west")) {
    [start.x, end.x] = [end.x, start.x];
  }
  if (direction.includes("north")) {
    [start.y, end.y] = [end.y, start.y];
  }
  const leader = EDGES[direction];
  end.x += leader === "height" ? 0 : way.x;
  end.y += leader === "width" ? 0 : way.y;
  return spanFrame(start, end, bounds, leader);
}

/**
 * The frame between two corners, which may have passed each other. It stays in the area and, with a ratio, as small as
 * its shorter side allows; a side that leads takes the other one along instead.
 */
export function spanFrame(start: Place, end: Place, { area, ratio }: Bounds, leader?: "width" | "height"): Frame {
  let [x, width] = span(start.x, end.x, area.width);
  let [y, height] = span(start.y, end.y, area.height);
  if (ratio > 0) {
    if (leader === "height") {
      [x, width] = keepInside(x, Math.floor(height / ratio), area.width);
    } else if (leader === "width") {
      [y, height] = keepInside(y, width * ratio, area.height);
    }
    const isTooWide = width * ratio > height;
    const frameW = isTooWide ? Math.floor(height / ratio) : width;
    const frameH = isTooWide ? height : width * ratio;
    x += end.x < start.x ? width - frameW : 0;
    y += end.y < start.y ? height - frameH : 0;
    [width, height] = [frameW, frameH];
  }
  return { frameX: x, frameY: y, frameW: width, frameH: height };
}

function span(from: number, to: number, limit: number): [position: number, length: number] {
  const position = Math.max(Math.min(from, to), 0);
  return [position, Math.min(Math.max(from, to), limit) - position];
}

/** A length that begins at a position, or earlier if it would leave the area. */
function keepInside(position: number, length: number, limit: number): [position: number, length: number] {
  const start = clamp(position, 0, Math.max(limit - length, 0));
  return [start, Math.min(length, limit - start)];
}

/** The frame when the picture is drawn in another size: what the player has framed stays in it. */
export function refitFrame({ frameX, frameY, frameW, frameH }: Frame, before: Size, bounds: Bounds): Frame {
  const scale = before.width > 0 ? bounds.area.width / before.width : 0;
  const scaled = { frameX: frameX * scale, frameY: frameY * scale, frameW: frameW * scale, frameH: frameH * scale };
  return isEmpty(scaled) ? createFrame(bounds) : scaled;
}

/** The frame after a turn of the picture from one angle to another: what the player has framed stays in it. */
export function turnFrame(frame: Frame, from: number, to: number, { area, ratio }: Bounds): Frame {
  const scale = getTurnedScale(area, to) / getTurnedScale(area, from);
  const [sin, cos] = [Math.sin(to - from) * scale, Math.cos(to - from) * scale];
  const isOnSide = ratio === 0 && Math.abs(sin) > Math.abs(cos);
  const width = Math.min(scale * (isOnSide ? frame.frameH : frame.frameW), area.width);
  const height = Math.min(scale * (isOnSide ? frame.frameW : frame.frameH), area.height);
  // From the middle of the area to that of the frame.
  const x = frame.frameX + (frame.frameW - area.width) / 2;
  const y = frame.frameY + (frame.frameH - area.height) / 2;
  return {
    frameX: clamp(x * cos - y * sin + (area.width - width) / 2, 0, area.width - width),
    frameY: clamp(x * sin + y * cos + (area.height - height) / 2, 0, area.height - height),
    frameW: width,
    frameH: height,
  };
}

/** The angle around the middle of the area from one place to another: clockwise, at most half a turn. */
export function getTurn(from: Place, to: Place, { width, height }: Size): number {
  const angle = ({ x, y }: Place) => Math.atan2(x - width / 2, height / 2 - y);
  const turn = angle(to) - angle(from);
  return turn > Math.PI ? turn - 2 * Math.PI : turn <= -Math.PI ? turn + 2 * Math.PI : turn;
}

/** The next whole quarter turn on one side. */
export function turnToQuarter(angle: number, way: "left" | "right"): number {
  const quarters = angle / (Math.PI / 2);
  return (way === "left" ? Math.ceil(quarters) - 1 : Math.floor(quarters) + 1) * (Math.PI / 2);
}

/** How large a turned picture can be drawn in an area of its own proportion. */
export function getTurnedScale({ width, height }: Size, angle: number): number {
  const sin = Math.abs(Math.sin(angle));
  const cos = Math.abs(Math.cos(angle));
  return 1 / Math.max(cos + (sin * height) / width, cos + (sin * width) / height);
}

/** The whole pixels of a cut, made smaller where a side is longer than allowed. */
export function getCutSize(size: Size, longest: number): Size {
  // What has been scaled there and back may lack a trace of its last pixel.
  const [width, height] = [size.width, size.height].map((length) => Math.trunc(length + 1e-6)) as [number, number];
  const side = Math.max(width, height, longest);
  const shrink = (length: number) => Math.max(Math.trunc((length * longest) / side), 1);
  return { width: shrink(width), height: shrink(height) };
}

import type { TooltipPlace } from "../tooltip-component";

export interface Size {
  width: number;
  height: number;
}

export interface Box extends Size {
  left: number;
  top: number;
}

export interface PopupPlacementOptions {
  /** The side of the target; without one of the known sides the popup stands at the top left. */
  place?: TooltipPlace;
  /** The points along the side that meet, as fractions of the target's and the popup's length. */
  targetAnchor?: number;
  anchor?: number;
  /** How far the two overlap across the side, as fractions of their lengths. */
  targetAnchorOther?: number;
  anchorOther?: number;
  offsetX?: number;
  offsetY?: number;
  /** Moves to the opposite side where that has more room. */
  switchPlace?: boolean;
  /** Pushes the popup into the window, if need be over its target, instead of cutting it off beside it. */
  allowFitInWindow?: boolean;
  useTargetWidth?: boolean;
  scaleWidth?: number;
}

export interface PopupPlacement {
  left: number;
  top: number;
  width: number;
  /** Only where the popup has to be lower than its content. */
  height?: number;
  /** An arrow between the two, which points at the middle of the target; only for a popup above or below it. */
  arrow?: { left: number; top: number; direction: "up" | "down" };
}

/**
 * Where a popup belongs, in pixels from its parent.
 *
 * @param target Null for the window itself.
 * @param popup The size that the popup would like to have, at most the window's.
 * @param arrow The size of the arrow.
 */
export function placePopup(
  target: Box | null,
  popup: Size,
  arrow: Size,
  parent: { left: number; top: number },
  window: Size,
  options: PopupPlacementOptions,
): PopupPlacement {
  const { targetAnchor = 0.5, anchor = 0.5, targetAnchorOther = 0, anchorOther = 0 } = options;
  const { offsetX = 0, offsetY = 0, useTargetWidth, scaleWidth = 1, allowFitInWindow = true } = options;
  const at = target ?? { left: 0, top: 0, ...window };
  const width = Math.min((useTargetWidth ? at.width : popup.width) * scaleWidth, window.width);
  let height = popup.height;
  const place = options.switchPlace && target ? chooseSide(target, popup, window, options.place) : options.place;

  const alongX = at.left + at.width * targetAnchor - width * anchor + offsetX;
  const alongY = at.top + at.height * targetAnchor - height * anchor + offsetY;
  let left = 0;
  let top = 0;
  switch (place) {
    case "center":
      left = alongX;
      top = alongY;
      break;
    case "top":
      left = alongX;
      top = at.top - height + height * anchorOther + at.height * targetAnchorOther - offsetY;
      break;
    case "bottom":
      left = alongX;
      top = at.top + at.height - at.height * targetAnchorOther - height * anchorOther + offsetY;
      break;
    case "left":
      left = at.left - width + width * anchorOther + at.width * targetAnchorOther - offsetX;
      top = alongY;
      break;
    case "right":
      left = at.left + at.width - width * anchorOther - at.width * targetAnchorOther + offsetX;
      top = alongY;
      break;
  }

  left = Math.max(0, Math.min(left - parent.left, window.width - width));
  top = Math.max(0, top - parent.top);
  if (allowFitInWindow || !target) {
    top = Math.max(0, Math.min(top, window.height - height));
  } else if (place === "top" && height > target.top) {
    top = 0;
    height = target.top;
  } else if (place === "bottom" && height > window.height - target.top - target.height) {
    height = Math.max(0, window.height - top);
  }
  const placement: PopupPlacement = { left, top, width, height: height < popup.height ? height : undefined };
  if (place === "top" || place === "bottom") {
    placement.arrow = {
      left: at.left + (at.width - arrow.width) / 2 - parent.left,
      top: place === "top" ? top + height : top - arrow.height,
      direction: place === "top" ? "down" : "up",
    };
  }
  return placement;
}

function chooseSide(target: Box, popup: Size, window: Size, place?: TooltipPlace): TooltipPlace | undefined {
  const below = window.height - target.top - target.height;
  const right = window.width - target.left - target.width;
  switch (place) {
    case "top":
      return target.top < popup.height && below >= popup.height ? "bottom" : place;
    case "bottom":
      return below < target.top ? "top" : place;
    case "left":
      return target.left < popup.width && right >= popup.width ? "right" : place;
    case "right":
      return right < popup.width && target.left >= popup.width ? "left" : place;
    default:
      return place;
  }
}

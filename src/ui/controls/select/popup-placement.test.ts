/*
 * Checks placePopup as plain arithmetic, without a page: boxes go in and numbers come out. One
 * table covers sides, anchors, switching and fitting for a popup with its parent at 0, 0, and a
 * second test moves the parent. Only the fields named in a row are compared, so each row shows
 * just what it is about.
 */
import { expect, test } from "vitest";
import { type PopupPlacement, type PopupPlacementOptions, placePopup } from "./popup-placement";

const window = { width: 400, height: 800 };
const arrow = { width: 10, height: 5 };
const origin = { left: 0, top: 0 };

/** A target 100 wide and 40 high. */
const at = (left: number, top: number) => ({ left, top, width: 100, height: 40 });

test("where a popup of 200 by 300 pixels stands", () => {
  // Leaves 100 pixels above and 800 - 140 = 660 below, so a popup 300 high fits only below.
  // Centred on the target, its left is 150 + 50 - 100 = 100.
  const middle = at(150, 100);
  // Leaves 600 pixels above and 800 - 640 = 160 below. Below the target the popup is either pushed
  // up over it, to 800 - 300 = 500, or cut to 160.
  const low = at(150, 600);
  // Limits show in several rows. At the right the popup would start at 250, but 400 - 200 = 200 is
  // the furthest left edge that fits; its top would be 100 + 20 - 150 = -30 and becomes 0. A
  // scaleWidth of 9 asks for 1800 and gets the window's 400.
  const cases: Array<
    [target: ReturnType<typeof at> | null, options: PopupPlacementOptions, expected: Partial<PopupPlacement>]
  > = [
    [middle, { place: "bottom" }, { left: 100, top: 140, height: undefined }],
    [middle, { place: "bottom", anchor: 0, targetAnchor: 0, offsetX: 5, offsetY: 7 }, { left: 155, top: 147 }],
    [middle, { place: "bottom", targetAnchorOther: 1 }, { top: 100 }],
    [middle, { place: "right" }, { left: 200, top: 0 }],
    [middle, { place: "center" }, { left: 100, top: 0 }],
    [middle, {}, { left: 0, top: 0 }],
    // In the window's corner.
    [at(0, 0), { place: "bottom" }, { left: 0, top: 40 }],
    [at(350, 0), { place: "bottom" }, { left: 200 }],
    // There is room above, but only the opposite side may be taken for it.
    [low, { place: "bottom" }, { top: 500 }],
    [low, { place: "bottom", switchPlace: true }, { top: 300, arrow: { left: 195, top: 600, direction: "down" } }],
    [middle, { place: "top", switchPlace: true }, { top: 140, arrow: { left: 195, top: 135, direction: "up" } }],
    [at(250, 0), { place: "right", switchPlace: true }, { left: 50 }],
    // Beside the target whatever happens, and no higher than the room there.
    [low, { place: "bottom", allowFitInWindow: false }, { top: 640, height: 160 }],
    [middle, { place: "top", allowFitInWindow: false }, { top: 0, height: 100 }],
    [middle, { place: "bottom", useTargetWidth: true, scaleWidth: 1.5 }, { left: 125, width: 150 }],
    [middle, { place: "bottom", scaleWidth: 9 }, { left: 0, width: 400 }],
    // The window itself.
    [null, { place: "center" }, { left: 100, top: 250 }],
    [null, { place: "bottom", switchPlace: true, allowFitInWindow: false }, { top: 500, height: undefined }],
  ];
  for (const [target, options, expected] of cases) {
    const placement = placePopup(target, { width: 200, height: 300 }, arrow, origin, window, options);
    // The message names the target and options, to tell which row failed.
    expect(placement, `${JSON.stringify(target)} ${JSON.stringify(options)}`).toMatchObject(expected);
  }
});

test("a popup's place is told from its parent", () => {
  const size = { width: 200, height: 300 };
  const parent = { left: 20, top: 30 };
  // In the window the popup stands at 100, 140; less the parent's 20 and 30 that is 80, 110.
  expect(placePopup(at(150, 100), size, arrow, parent, window, { place: "bottom" })).toMatchObject({
    left: 80,
    top: 110,
  });
});

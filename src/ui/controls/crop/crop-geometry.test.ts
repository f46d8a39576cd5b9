/*
 * Checks the arithmetic of cropping with plain numbers, without a picture or a page. Most tests
 * walk through a table of cases and compare whole frames as tuples of left, top, width and height.
 * Frames are compared exactly, since whole pixels are expected; angles and scales only closely,
 * since they come from trigonometry.
 */
import { expect, test } from "vitest";
import type { CropDirection } from "../../../runtime/enums/crop-direction";
import {
  createFrame,
  type Frame,
  fitArea,
  getCutSize,
  getTurn,
  getTurnedScale,
  moveFrame,
  refitFrame,
  resizeFrame,
  spanFrame,
  turnToQuarter,
} from "./crop-geometry";

type Four = [x: number, y: number, w: number, h: number];

const size = (width: number, height: number) => ({ width, height });
const place = (x: number, y: number) => ({ x, y });
const frame = ([frameX, frameY, frameW, frameH]: Four): Frame => ({ frameX, frameY, frameW, frameH });
/**
 * The way back from a frame to its tuple, so that results and expectations have the same order.
 */
const four = ({ frameX, frameY, frameW, frameH }: Frame): Four => [frameX, frameY, frameW, frameH];

// The tighter side decides: 300 / 1200 is less than 300 / 800, so the scale is 0.25. A room
// smaller than its borders would give a negative scale, which is held at 0.
test("the picture keeps its proportion inside the border", () => {
  const cases: Array<[room: [number, number], border: number, picture: [number, number], area: [number, number]]> = [
    [[320, 320], 10, [1200, 800], [300, 200]],
    [[320, 320], 10, [800, 1200], [200, 300]],
    [[320, 120], 10, [1, 1], [100, 100]],
    [[0, 0], 10, [1, 1], [0, 0]],
  ];
  for (const [room, border, picture, area] of cases) {
    expect(fitArea(size(...room), border, size(...picture))).toEqual(size(...area));
  }
});

// With ratio 2, a width of 300 would need a height of 600, so the height of 200 leads and the
// width becomes 100.
test("the first frame", () => {
  const cases: Array<[area: [number, number], ratio: number, expected: Four]> = [
    [[300.5, 200], 0, [0, 0, 300, 200]],
    [[300, 200], 1, [50, 0, 200, 200]],
    [[200, 300], 1, [0, 50, 200, 200]],
    [[300, 200], 0.5, [0, 25, 300, 150]],
    [[300, 200], 2, [100, 0, 100, 200]],
    [[0, 0], 1, [0, 0, 0, 0]],
  ];
  for (const [area, ratio, expected] of cases) {
    expect(four(createFrame({ area: size(...area), ratio })), `${area} ${ratio}`).toEqual(expected);
  }
});

test("a handle takes its side along and leaves the others", () => {
  const cases: Array<[direction: CropDirection, way: [number, number], ratio: number, expected: Four]> = [
    ["south-east", [30, 10], 0, [50, 50, 130, 110]],
    ["north-west", [30, 10], 0, [80, 60, 70, 90]],
    ["south-east", [900, 900], 0, [50, 50, 250, 150]],
    ["north-west", [-900, -900], 0, [0, 0, 150, 150]],
    ["east", [20, 99], 0, [50, 50, 120, 100]],
    ["north", [99, -20], 0, [50, 30, 100, 120]],
    // A square, by the shorter of its sides.
    ["south-east", [30, 10], 1, [50, 50, 110, 110]],
    ["north-west", [30, 10], 1, [80, 80, 70, 70]],
    // Past the opposite corner.
    ["north-west", [140, 120], 1, [150, 150, 20, 20]],
    // An edge takes the other side along.
    ["north", [0, -20], 1, [50, 30, 120, 120]],
    ["west", [-20, 0], 1, [30, 50, 120, 120]],
    ["west", [-50, 0], 1, [0, 50, 150, 150]],
  ];
  for (const [direction, way, ratio, expected] of cases) {
    // Each case starts from the same square, whose right and lower sides are at 150, in an area of
    // 300 by 200.
    const resized = resizeFrame(frame([50, 50, 100, 100]), direction, place(...way), { area: size(300, 200), ratio });
    expect(four(resized), `${direction} ${way} ${ratio}`).toEqual(expected);
  }
  // Near the border it moves over instead of leaving the picture.
  const atBorder = resizeFrame(frame([200, 100, 100, 100]), "north", place(0, -50), { area: size(300, 200), ratio: 1 });
  // The new height of 150 asks for as much width, but only 100 is left from 200 on, so the left
  // side goes back to 150.
  expect(four(atBorder)).toEqual([150, 50, 150, 150]);
  const drawn = spanFrame(place(90, 80), place(20, 100), { area: size(300, 200), ratio: 0 });
  // Drawn from right to left, the frame still gets its smaller x as its left side and a positive
  // width.
  expect(four(drawn)).toEqual([20, 80, 70, 20]);
});

test("a frame stays in the picture when it is moved, and keeps what it shows when the picture is drawn smaller", () => {
  const bounds = { area: size(300, 200), ratio: 1 };
  expect(moveFrame(frame([50, 50, 100, 100]), place(-70, 30), bounds)).toEqual({ frameX: 0, frameY: 80 });
  expect(moveFrame(frame([50, 50, 100, 100]), place(900, 900), bounds)).toEqual({ frameX: 200, frameY: 100 });
  const small = { area: size(150, 100), ratio: 1 };
  // Half the width of the area halves all four numbers.
  expect(four(refitFrame(frame([50, 60, 100, 100]), bounds.area, small))).toEqual([25, 30, 50, 50]);
  // There was no room for one.
  expect(four(refitFrame(frame([0, 0, 0, 0]), size(0, 0), small))).toEqual([25, 0, 100, 100]);
});

test("turning", () => {
  const right = Math.PI / 2;
  const cases: Array<[angle: number, left: number, right: number]> = [
    [0, -1, 1],
    [0.2, 0, 1],
    [-0.2, -1, 0],
    [1, 0, 2],
    [5, 4, 6],
  ];
  // Angles are counted in quarter turns here. One that is already whole goes on to the next: 1
  // becomes 0 or 2.
  for (const [angle, toLeft, toRight] of cases) {
    expect(turnToQuarter(angle * right, "left"), `${angle} left`).toBeCloseTo(toLeft * right);
    expect(turnToQuarter(angle * right, "right"), `${angle} right`).toBeCloseTo(toRight * right);
  }
  const area = size(300, 200);
  expect(getTurn(place(150, 0), place(300, 100), area)).toBeCloseTo(right);
  // Across the lower end, where the angles begin anew.
  expect(getTurn(place(250, 200), place(50, 200), area)).toBeCloseTo(right);
  // From -135 to 135 degrees the plain difference is 270, which a full turn less makes -90.
  expect(getTurn(place(50, 200), place(250, 200), area)).toBeCloseTo(-right);
  expect(getTurnedScale(area, Math.PI)).toBeCloseTo(1);
  // On its side, the picture's width of 300 has to fit into the height of 200.
  expect(getTurnedScale(area, right)).toBeCloseTo(2 / 3);
});

test("a cut is made smaller, never larger", () => {
  expect(getCutSize(size(1200, 800), 500)).toEqual(size(500, 333));
  expect(getCutSize(size(300.9, 200), 500)).toEqual(size(300, 200));
  // The width would be 0.5 and be cut to 0, so it is held at one pixel.
  expect(getCutSize(size(3, 3000), 500)).toEqual(size(1, 500));
});

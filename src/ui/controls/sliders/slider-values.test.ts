/*
 * Checks the pure arithmetic behind the sliders, without rendering anything. Tables of inputs and
 * expected results go through the handle functions, which align, choose and move values, and
 * through the scale functions, which turn values into step positions and back.
 */
import { expect, test, vi } from "vitest";
import { alignValue, chooseValues, keepsDistance, moveHandle, nearestHandle, type Range } from "./range-values";
import { countSteps, positionToValue, type Scale, valueToPosition } from "./slider-scale";

const range = (changes: Partial<Range> = {}): Range => ({
  min: 0,
  max: 100,
  step: 1,
  minDistance: 0,
  pearling: false,
  ...changes,
});

test("a handle stands on whole steps inside the range", () => {
  // For 4.4 the step count is 1.47, rounded to 1, so 3; for 4.5 it is exactly 1.5, which rounds up
  // to 2, so 6.
  const cases: Array<[value: number, min: number, max: number, step: number, aligned: number]> = [
    [4.4, 0, 10, 3, 3],
    [4.5, 0, 10, 3, 6],
    [11, 0, 10, 3, 9],
    // The nearest step would be 12.
    [10, 0, 10, 4, 8],
    [-7, -5, 5, 2, -5],
    [-2.1, -5, 5, 2, -3],
    [0.31, 0, 1, 0.1, 0.3],
    [5, 3, 3, 1, 3],
  ];
  for (const [value, min, max, step, aligned] of cases) {
    expect(alignValue(value, range({ min, max, step })), `${value} of ${min} to ${max}`).toBe(aligned);
  }
});

test("each handle gets a value", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // Zero handles means that a non-empty list of any length fits, so `[20, 130]` is taken and 130
  // is cut to 100.
  const cases: Array<[wanted: number[], others: number[], handles: number, chosen: number[]]> = [
    [[20, 130], [1], 0, [20, 100]],
    [[], [1, 2], 0, [1, 2]],
    [[20, 30], [1], 1, [1]],
  ];
  for (const [wanted, others, handles, chosen] of cases) {
    expect(chooseValues(wanted, others, handles, range())).toEqual(chosen);
  }
  // This has to come before the next two calls, which do fall back to spread values and warn.
  expect(warn).not.toHaveBeenCalled();
  expect(chooseValues([20, 30], [1], 3, range())).toEqual([0, 50, 100]);
  // A single spread handle lands on the minimum, as the divisor is kept at 1 or more.
  expect(chooseValues([20, 30], [1, 2], 1, range())).toEqual([0]);
  expect(warn).toHaveBeenCalledWith("RangeSlider: Number of values does not match number of children.");
});

test("a moved handle stops at its neighbours or pushes them", () => {
  // Moving 70 to 99 first pushes both neighbours to 100; the walk back from the end then allows at
  // most 100, 95 and 90.
  const cases: Array<[values: number[], index: number, to: number, pearling: boolean, moved: number[]]> = [
    [[20, 30], 0, 28, false, [25, 30]],
    [[20, 30], 1, 5, false, [20, 25]],
    [[20, 30], 0, 28, true, [28, 33]],
    [[20, 30, 80], 0, 28, true, [28, 33, 80]],
    [[70, 80, 90], 0, 99, true, [90, 95, 100]],
    [[10, 20, 30], 2, 1, true, [0, 5, 10]],
    [[40], 0, 90, true, [90]],
  ];
  for (const [values, index, to, pearling, moved] of cases) {
    const result = moveHandle(values, index, to, range({ minDistance: 5, pearling }));
    expect(result, `${values}: ${index} to ${to}`).toEqual(moved);
  }
  expect([nearestHandle([20, 30], 25), nearestHandle([20, 30], 25.1)]).toEqual([0, 1]);
  expect([keepsDistance([20, 25], range({ minDistance: 5 })), keepsDistance([25, 20], range())]).toEqual([true, false]);
});

test("values and their places on the track", () => {
  // The first 100 values take half of the track and the other 900 the rest, so position 75 of 100
  // is halfway through the second part: 550.
  const uneven = { min: 0, max: 1000, step: 10, points: [{ value: 100, position: 0.5 }] };
  const cases: Array<[scale: Omit<Scale, "points"> & Partial<Scale>, steps: number, places: Array<[number, number]>]> =
    [
      [
        { min: 0, max: 10, step: 3 },
        4,
        [
          [0, 0],
          [1, 3],
          [2, 6],
          [3, 9],
          [4, 10],
        ],
      ],
      // Sums of such fractions are not exact.
      [
        { min: 0, max: 1.1, step: 0.1 },
        11,
        [
          [3, 0.3],
          [10, 1],
          [11, 1.1],
        ],
      ],
      [{ min: 5, max: 5, step: 1 }, 0, [[0, 5]]],
      [
        uneven,
        100,
        [
          [0, 0],
          [50, 100],
          [75, 550],
          [100, 1000],
        ],
      ],
    ];
  for (const [given, steps, places] of cases) {
    const scale = { points: [], ...given };
    expect(countSteps(scale)).toBe(steps);
    for (const [position, value] of places) {
      expect(positionToValue(scale, position), `position ${position}`).toBe(value);
      // Each pair is checked in both directions, so the listed values must survive the round trip.
      expect(valueToPosition(scale, value), `value ${value}`).toBe(position);
    }
  }
  // The nearest whole ten below the least value is no value.
  expect(positionToValue({ ...uneven, min: 4, points: [{ value: 50, position: 0.9 }] }, 1)).toBe(4);
  // The last point already has the greatest value, so no end point is added and places beyond 0.5
  // give the maximum.
  expect(positionToValue({ min: 0, max: 100, step: 1, points: [{ value: 100, position: 0.5 }] }, 60)).toBe(100);
});

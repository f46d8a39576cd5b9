import { round10 } from "../../../runtime/rounding";

/** Where the handles of a range slider can stand. */
export interface Range {
  min: number;
  max: number;
  step: number;
  /** Between neighbours. */
  minDistance: number;
  /** A moving handle pushes its neighbours instead of stopping at them. */
  pearling: boolean;
}

/** The value nearest to the given one that is within the range and a whole number of steps from its start. */
export function alignValue(value: number, { min, max, step }: Range): number {
  const steps = Math.round((Math.min(Math.max(value, min), max) - min) / step);
  const aligned = round10(min + steps * step, -5);
  return aligned > max ? round10(aligned - step, -5) : aligned;
}

/** How far from the beginning of the track a value stands, when a handle can go `length` pixels. */
export function valueToOffset(value: number, length: number, { min, max }: Range): number {
  return max === min ? 0 : ((value - min) / (max - min)) * length;
}

export function offsetToValue(offset: number, length: number, { min, max }: Range): number {
  return min + (offset / length) * (max - min);
}

/** One value for each handle: the wanted ones or, if those do not fit, the others. */
export function chooseValues(
  wanted: readonly number[],
  others: readonly number[],
  handles: number,
  range: Range,
): number[] {
  const fits = ({ length }: readonly number[]) => length > 0 && (handles === 0 || length === handles);
  const values = [wanted, others].find(fits) ?? spreadValues(handles, range);
  return values.map((value) => alignValue(value, range));
}

function spreadValues(handles: number, { min, max }: Range): number[] {
  console.warn("RangeSlider: Number of values does not match number of children.");
  return Array.from({ length: handles }, (_, index) => min + (index * (max - min)) / Math.max(handles - 1, 1));
}

/** The values after one handle was moved: between its neighbours, or pushing them. */
export function moveHandle(values: readonly number[], index: number, value: number, range: Range): number[] {
  const { minDistance, pearling } = range;
  const moved = [...values];
  if (pearling) {
    moved[index] = value;
    pushNeighbours(moved, index, value < values[index]! ? -1 : 1, range);
  } else {
    const lowest = (values[index - 1] ?? Number.NEGATIVE_INFINITY) + minDistance;
    const highest = (values[index + 1] ?? Number.POSITIVE_INFINITY) - minDistance;
    moved[index] = Math.min(Math.max(value, lowest), highest);
  }
  return moved;
}

function pushNeighbours(values: number[], from: number, way: 1 | -1, range: Range): void {
  const { min, max, minDistance } = range;
  const last = way > 0 ? values.length - 1 : 0;
  for (let index = from; index !== last; index += way) {
    if ((values[index + way]! - values[index]!) * way < minDistance) {
      values[index + way] = alignValue(values[index]! + minDistance * way, range);
    }
  }
  // At the end of the range they stand as close as they may.
  for (let index = last, end = way > 0 ? max : min; index in values; index -= way, end -= minDistance * way) {
    values[index] = way > 0 ? Math.min(values[index]!, end) : Math.max(values[index]!, end);
  }
}

/** The handle nearest to a value; the first of two that are equally near. */
export function nearestHandle(values: readonly number[], value: number): number {
  const distances = values.map((other) => Math.abs(other - value));
  return distances.indexOf(Math.min(...distances));
}

/** Whether all handles keep their order and distance. */
export function keepsDistance(values: readonly number[], { minDistance }: Range): boolean {
  return values.every((value, index) => index === 0 || value - values[index - 1]! >= minDistance);
}

import { round10 } from "../../../runtime/rounding";

/** Ties a value to a place on the track, from 0 to 1. */
export interface ScalePoint {
  value: number;
  position: number;
}

/** The values of a slider. Its handle stands on whole positions from 0, the least value, to the number of steps. */
export interface Scale {
  min: number;
  max: number;
  step: number;
  /** Where the values are not spread evenly; values and positions rise. */
  points: readonly ScalePoint[];
}

/** Without what a fraction such as 0.1 leaves behind in sums. */
const clean = (value: number) => round10(value, -10);

export function countSteps({ min, max, step }: Scale): number {
  return step > 0 ? Math.ceil(clean((max - min) / step)) : 0;
}

export function valueToPosition(scale: Scale, value: number): number {
  const { min, max, step, points } = scale;
  const count = countSteps(scale);
  if (points.length === 0) {
    return value === max ? count : Math.round(clean((value - min) / step));
  }
  const [from, to] = findSegment(scale, (point) => value <= point.value);
  const part = (value - from.value) / (to.value - from.value);
  return Math.round(clean(count * (from.position + part * (to.position - from.position))));
}

export function positionToValue(scale: Scale, position: number): number {
  const { min, max, step, points } = scale;
  const count = countSteps(scale);
  if (position === 0 || position === count) {
    return position === 0 ? min : max;
  }
  if (points.length === 0) {
    return clean(min + position * step);
  }
  const place = position / count;
  const [from, to] = findSegment(scale, (point) => place <= point.position);
  if (place > to.position) {
    return max;
  }
  const part = (place - from.position) / (to.position - from.position);
  const value = from.value + part * (to.value - from.value);
  return Math.min(Math.max(clean(Math.round(value / step) * step), min), max);
}

/** The first point that reaches far enough, or the last one, and the point before it. */
function findSegment({ min, max, points }: Scale, reaches: (point: ScalePoint) => boolean): [ScalePoint, ScalePoint] {
  const all = [{ value: min, position: 0 }, ...points];
  if (all.at(-1)!.value < max) {
    all.push({ value: max, position: 1 });
  }
  const found = all.findIndex((point, index) => index > 0 && reaches(point));
  const index = found < 0 ? all.length - 1 : found;
  return [all[index - 1]!, all[index]!];
}

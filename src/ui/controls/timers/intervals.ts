/** The last stretches of a countdown by their names: each begins when so many milliseconds are left. */
export type Intervals = Readonly<Record<string, number | undefined>>;

/** A moment of a countdown, by the time left, and the name of the stretch that begins there. */
export interface IntervalPoint {
  time: number;
  key: string;
}

/** One stretch: how much of the full time is left at its ends, and how long it takes. */
export interface AnimationStep {
  from: number;
  to: number;
  duration: number;
  key: string;
}

/** The moments from now to the end at which the name changes, both ends included. A paused time goes nowhere. */
export function getIntervals(timeLeft: number, paused: boolean, intervals: Intervals = {}): IntervalPoint[] {
  const now = { time: Math.max(0, timeLeft), key: "" };
  const end = paused ? now : { time: 0, key: "" };
  const between: IntervalPoint[] = [];
  const entries = Object.entries(intervals).filter((entry): entry is [string, number] => entry[1] !== undefined);
  for (const [key, time] of entries.sort(([, a], [, b]) => b - a)) {
    if (time >= now.time) {
      now.key = key;
    }
    if (time >= end.time) {
      end.key = key;
    }
    if (time < now.time && time > end.time) {
      if (between.at(-1)?.time === time) {
        between.pop();
      }
      between.push({ time, key });
    }
  }
  return [now, ...between, end];
}

export function getAnimations(points: readonly IntervalPoint[], fullTime: number): AnimationStep[] {
  const part = (time: number) => (fullTime > 0 ? time / fullTime : 0);
  return points.slice(1).map((next, index) => {
    const { time, key } = points[index] as IntervalPoint;
    return { from: part(time), to: part(next.time), duration: time - next.time, key };
  });
}

import type { Page } from "playwright";

/** About a phone of three years ago. */
export const SLOWDOWN = 6;
const FRAME_MS = 16;
const SETTLED_MS = 200;

export async function slowDown(page: Page, rate: number): Promise<void> {
  const client = await page.context().newCDPSession(page);
  await client.send("Emulation.setCPUThrottlingRate", { rate });
}

/** Does something that a player does and gives the milliseconds of script that it has taken, drawing included. */
export async function measure(page: Page, act: () => Promise<unknown>): Promise<number> {
  const client = await page.context().newCDPSession(page);
  await client.send("Performance.enable", { timeDomain: "threadTicks" });
  const read = async () => {
    const { metrics } = await client.send("Performance.getMetrics");
    return 1000 * (metrics.find(({ name }) => name === "ScriptDuration")?.value ?? 0);
  };
  const before = await read();
  await act();
  // A browser without a screen draws no frames to wait for once nothing changes.
  await page.waitForTimeout(SETTLED_MS);
  const time = (await read()) - before;
  await client.detach();
  return time;
}

/** The milliseconds of each key. */
export async function measureKeys(page: Page, keys: Iterable<string>): Promise<number[]> {
  const times: number[] = [];
  for (const key of keys) {
    times.push(await measure(page, () => page.keyboard.press(key)));
  }
  return times;
}

type Report = (what: string, times: number[]) => void;

/** Does the same at full speed and as slowly as on a phone, and prints what it reports. */
export async function atBothSpeeds(act: (slowdown: number, report: Report) => Promise<void>): Promise<void> {
  const lines = ["", "Milliseconds: the median, and the least to the most", ""];
  for (const slowdown of [1, SLOWDOWN]) {
    lines.push(slowdown === 1 ? `At full speed (aim: at most ${FRAME_MS} ms each)` : `At 1/${slowdown} of the speed`);
    await act(slowdown, (what, times) => lines.push(describeTimes(what, times)));
    lines.push("");
  }
  console.log(lines.join("\n"));
}

/** The value that the given part of all values does not exceed; half of them when left out. */
export function quantile(values: number[], part = 0.5): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(part * (sorted.length - 1))] ?? 0;
}

/** The median, and the least to the most. */
export function describeTimes(what: string, times: number[]): string {
  const [least, median, most] = [0, 0.5, 1].map((part) => quantile(times, part).toFixed(1));
  return `  ${median?.padStart(6)} ms  (${least} to ${most})  ${what}`;
}

/**
 * Runs `fn` at most once in `delayMs`: at once after a quiet time, and once more at the end of the delay when it
 * was asked for meanwhile.
 */
export function throttle(delayMs: number, fn: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let asked = false;
  const run = () => {
    timer = setTimeout(() => {
      timer = undefined;
      if (asked) {
        asked = false;
        run();
      }
    }, delayMs);
    fn();
  };
  return () => {
    if (timer === undefined) {
      run();
    } else {
      asked = true;
    }
  };
}

/** Runs `fn` once, `delayMs` after the last of a burst of calls. */
export function debounce(delayMs: number, fn: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return () => {
    clearTimeout(timer);
    timer = setTimeout(fn, delayMs);
  };
}

/** Succeeds after `delayMs`. Who clears the timer that `onTimer` gets leaves the result open for good. */
export function wait(delayMs: number, onTimer?: (timer: ReturnType<typeof setTimeout>) => void): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, delayMs);
    onTimer?.(timer);
  });
}

/** Calls `fn` until it succeeds, at most `attempts` times with `delayMs` between them; fails with the last error. */
export async function retry<T>(
  fn: () => T | Promise<T>,
  attempts = 1,
  delayMs = 0,
  options: { onAttempt?: (failures: number, error: unknown) => void } = {},
): Promise<T> {
  for (let failures = 1; ; failures++) {
    await wait(failures === 1 ? 0 : delayMs);
    try {
      return await fn();
    } catch (error) {
      options.onAttempt?.(failures, error);
      if (failures >= attempts) {
        throw error;
      }
    }
  }
}

/** So many milliseconds a player waits for a game, and the page for the service of somebody else. */
const PATIENCE = 30_000;

/** Players confirm a payment in the app of their bank while the provider holds back its answer. */
export const PROVIDER_PATIENCE = 10 * 60_000;

/** What comes later than anybody waits for it has failed, with this error. Nobody hears of it any more. */
export function withPatience<T>(coming: Promise<T>, error: Error, patienceMs = PATIENCE): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(error), patienceMs);
    coming.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** When the page has nothing else to do, as far as the browser can tell. */
export function whenIdle(): Promise<unknown> {
  return new Promise((resolve) => (globalThis.requestIdleCallback ?? setTimeout)(resolve));
}

/** When what has changed can be seen. A page that is out of sight draws nothing, and goes on after a moment. */
export function whenDrawn(): Promise<unknown> {
  const drawn = new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  return Promise.race([drawn, wait(200)]);
}

import { installLogger } from "./logger";

/** Longer delays overflow the platform's timers, which then fire at once. */
const MAX_DELAY = 2147483000;

declare global {
  /** One audio context for the whole page, made when somebody first plays a sound. */
  var audioContext: AudioContext | undefined;
}

/** What the page's global scope needs before anything else runs. */
export function installEnvironment(): void {
  installLogger();
  capDelay("setTimeout");
  capDelay("setInterval");
  // Web views older than iOS 17 and Chromium 120 have none.
  URL.canParse ??= canParse;
  let context: AudioContext | undefined;
  Object.defineProperty(globalThis, "audioContext", {
    configurable: true,
    get() {
      context ??= typeof AudioContext === "function" ? new AudioContext() : undefined;
      return context;
    },
  });
}

function canParse(address: string | URL, base?: string | URL): boolean {
  try {
    return Boolean(new URL(address, base));
  } catch {
    return false;
  }
}

function capDelay(name: "setTimeout" | "setInterval"): void {
  const start = window[name].bind(window) as (...args: unknown[]) => number;
  const capped = (callback: unknown, delay = 0, ...args: unknown[]) =>
    start(callback, Math.min(delay, MAX_DELAY), ...args);
  (window as unknown as Record<string, unknown>)[name] = capped;
}

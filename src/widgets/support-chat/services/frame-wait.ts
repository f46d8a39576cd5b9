/** Looks so often, and for so long, whether a service has drawn its window. */
const INTERVAL = 100;
const LIMIT = 3000;

/** Waits until a service that has been told to open has drawn the element with this id. */
export class FrameWait {
  private timer?: ReturnType<typeof setInterval>;

  constructor(private readonly id: string) {}

  /** Whoever asks while a wait goes on waits for nothing of their own. */
  start(found: (frame: HTMLElement) => void, timedOut: () => void): void {
    let looks = LIMIT / INTERVAL;
    this.timer ??= setInterval(() => {
      const frame = document.getElementById(this.id);
      looks -= 1;
      if (frame) {
        this.stop();
        found(frame);
      } else if (looks === 0) {
        this.stop();
        timedOut();
      }
    }, INTERVAL);
  }

  stop(): void {
    clearInterval(this.timer);
    this.timer = undefined;
  }
}

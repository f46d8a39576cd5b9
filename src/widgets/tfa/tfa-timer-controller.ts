import { getSecondsLeft, ResendTimerController } from "../shared/resend-countdown";

interface Wait {
  sentAt: number;
  seconds: number;
}

/** Each way of sending codes has a wait of its own, as long as the web API says. The model holds that of the one in use. */
export class TfaTimerController extends ResendTimerController {
  private readonly waits = new Map<number, Wait>();
  private type = 0;

  /** The codes of this method are asked for from now on. */
  showWait(type: number): void {
    this.type = type;
    this.updateTimer();
  }

  /** Without a word of the web API, a wait that is not over yet begins again. */
  startWait(type: number, seconds = this.waits.get(type)?.seconds ?? 0): void {
    this.waits.set(type, { sentAt: Date.now(), seconds });
    this.showWait(type);
  }

  hasWait(): boolean {
    return this.getTimerModel().getResendWaitTime() > 0;
  }

  /** A code that was used can be followed by another one at once. */
  endWait(type: number): void {
    this.waits.delete(type);
    this.updateTimer();
  }

  override clearTimer(): void {
    this.waits.clear();
    super.clearTimer();
  }

  override updateTimer(): void {
    const wait = this.waits.get(this.type);
    const left = wait ? getSecondsLeft(wait.sentAt, wait.seconds, Date.now()) : 0;
    if (left === 0) {
      this.waits.delete(this.type);
    }
    this.getTimerModel().setResendWaitTime(left);
  }
}

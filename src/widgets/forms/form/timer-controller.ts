/*
 * Keeps a countdown per button name in the timer model. Starting one stores its start time and
 * length; the periodic note then works out what is left, and the form's view disables the button
 * while seconds remain.
 */
import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { getSecondsLeft } from "../../shared/resend-countdown";
import { FormButtonKey } from "./description";
import type { Countdown } from "./model";

/** Counts down until buttons can be pressed again. It goes on from one step to the next. */
export class WidgetFormTimerController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "WIDGET_FORM_TIMER_CONTROLLER");
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_ON_PERIODIC", () => this.updateAllTimers());
  }

  private get model() {
    return this.getScopeModel("WIDGET_FORM_TIMER_MODEL")!;
  }

  startSendCodeTimer(): void {
    this.count(FormButtonKey.SEND_CODE_TIMER_KEY, this.getScopeParam("resendWaitTime"));
  }

  /** A button of the step that is on the screen now; only some have a wait. */
  startTimer(name: string): void {
    this.count(name, this.getScopeModel("WIDGET_FORM_SCREEN_MODEL")?.getButtons()[name]?.resendWaitTime);
  }

  private count(name: string, seconds: unknown): void {
    // A missing or non-numeric wait becomes 0, which starts nothing and leaves a countdown already
    // running under that name alone.
    const resendWaitTimeParam = Number(seconds) || 0;
    if (resendWaitTimeParam > 0) {
      this.setTimer(name, { sendTime: Date.now(), resendWaitTime: resendWaitTimeParam, resendWaitTimeParam });
    }
  }

  private setTimer(name: string, countdown: Countdown | null): void {
    // Copies the record, so other buttons keep their countdowns and the loop in updateAllTimers
    // goes on over its own snapshot.
    this.model.setButtonsResendTimers({ ...this.model.getButtonsResendTimers(), [name]: countdown });
  }

  updateAllTimers(): void {
    for (const [name, countdown] of Object.entries(this.model.getButtonsResendTimers())) {
      if (countdown) {
        // Measured from the start time, so late ticks do not lengthen the wait: 12 seconds into
        // 60, about 48 are left.
        const resendWaitTime = getSecondsLeft(countdown.sendTime, countdown.resendWaitTimeParam, Date.now());
        this.setTimer(name, resendWaitTime > 0 ? { ...countdown, resendWaitTime } : null);
      }
    }
  }

  clearAllTimers(): void {
    this.model.setButtonsResendTimers({});
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_FORM_TIMER_CONTROLLER: WidgetFormTimerController;
  }
}

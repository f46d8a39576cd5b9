import { ignoreRepeatedTap, ignoreSecondTap } from "../../ui/controls/second-tap";

/** Takes the taps on the buttons of a form: one for a double tap, and none that the player meant for what was there before. */
export class FormTaps {
  /** Since when the form can be used, on the clock of taps. */
  private usableSince = 0;
  /** The tap that has sent something, and the page it was made on: its button may be gone with the answer. */
  private sent?: { tap: MouseEvent; page: Element; hasWaited?: boolean };

  /** To be told after each drawing. */
  update(canBeUsed: boolean): void {
    if (this.sent && !canBeUsed) {
      this.sent.hasWaited = true;
    }
    this.usableSince = canBeUsed ? Math.min(this.usableSince, performance.now()) : Number.POSITIVE_INFINITY;
  }

  /**
   * Something is to be sent. A slow phone reports taps late: one from the time when the form was still being sent does not
   * mean the form that there is now.
   */
  press(event: MouseEvent | undefined, isTouchScreen: boolean, action: () => void): void {
    if (event && event.timeStamp < this.usableSince) {
      return;
    }
    ignoreSecondTap(event, isTouchScreen);
    const page = (event?.target as Element | null | undefined)?.closest(".poker-widget-page");
    this.sent = event && page ? { tap: event, page } : undefined;
    action();
  }

  /** To be told when what was sent has been answered, and the page shows it. Who had not to wait taps for what there is now. */
  answer(): void {
    if (this.sent?.hasWaited) {
      ignoreRepeatedTap(this.sent.tap, this.sent.page);
    }
    this.sent = undefined;
  }
}

import { ignoreSecondTap } from "../../ui/controls/second-tap";

/** Takes the taps on the buttons of a form: one for a double tap, and none that the player meant for what was there before. */
export class FormTaps {
  /** Since when the form can be used, on the clock of taps. */
  private usableSince = 0;

  /** To be told after each drawing. */
  update(canBeUsed: boolean): void {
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
    action();
  }
}

import type { BaseComponent } from "../../runtime/components/base-component";
import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import { Facade } from "../../runtime/facade/facade";
import { type Accessors, dataModel } from "../../runtime/models/data-model";
import type { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";
import type { ControllerName, ModelName } from "../../runtime/names/registry";
import type { TextKey } from "../../runtime/names/texts";
import type { DataFormatter } from "../../webapi/format/data-formatter";

/** The seconds until codes can be asked for again. A clock that was set back meanwhile makes nobody wait longer. */
export function getSecondsLeft(sentAt: number, waitTime: number, now: number): number {
  const left = waitTime - (now - sentAt) / 1000;
  return left > 0 && left <= waitTime ? left : 0;
}

/** What a button for new codes says until then: its text and the wait, in the words that the two keys stand for. */
export function addWait(
  view: BaseComponent<object>,
  text: string,
  seconds: number,
  [waitKey, templateKey]: readonly [wait: TextKey, template: TextKey],
): string {
  if (seconds === 0) {
    return text;
  }
  // It comes after the first picture: whoever has lost the network by then reads the seconds alone.
  const formatter = Facade.instance().getParam("dataFormatter") as DataFormatter | undefined;
  const time = formatter?.formatTime(seconds) ?? String(Math.floor(seconds));
  return view.getLocalizedString(templateKey, [text, view.getLocalizedString(waitKey, [time])]);
}

export interface ResendData {
  /** When the codes were sent; 0 while nobody has to wait. */
  sendCodesTime: number;
  /** The seconds that are left. */
  resendWaitTime: number;
}

export const resendModel = (type: ModelName) =>
  dataModel(type, (): ResendData => ({ sendCodesTime: 0, resendWaitTime: 0 }));

/** Counts down until codes can be asked for again. It goes on while nobody looks. */
export class ResendTimerController extends PokerWidgetBaseController {
  constructor(
    scope: string,
    type: ControllerName,
    private readonly model: ModelName,
  ) {
    super(scope, type);
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_ON_PERIODIC", () => this.updateTimer());
  }

  protected getTimerModel() {
    return this.getScopeModel(this.model) as unknown as PokerWidgetBaseModel<ResendData> & Accessors<ResendData>;
  }

  startTimer(): void {
    this.getTimerModel().setSendCodesTime(Date.now());
    this.updateTimer();
  }

  clearTimer(): void {
    this.getTimerModel().setParams({ sendCodesTime: 0, resendWaitTime: 0 });
  }

  updateTimer(): void {
    const model = this.getTimerModel();
    const sentAt = model.getSendCodesTime();
    if (sentAt > 0) {
      const left = getSecondsLeft(sentAt, this.getScopeParam("resendWaitTime"), Date.now());
      if (left > 0) {
        model.setResendWaitTime(left);
      } else {
        this.clearTimer();
      }
    }
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** The seconds between two requests for codes. */
    resendWaitTime: number;
    /** The most characters that a code has. */
    codeLength: number;
  }
}

import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { getSecondsLeft } from "../../shared/resend-countdown";

/** So many seconds before its end a token is renewed; a short one after half its life. */
const RENEWAL_TIME = 20;

/** With each renewal the password goes out again: a token that claims to live shorter is renewed as if it lived so long. */
const SHORTEST_LIFE = 4;

/** Without network a renewal is tried again after so many milliseconds. */
const RETRY_TIME = 5000;

/** Sees to it that the token of a registration does not run out while the player fills in the form. */
export class WidgetRegistrationTimerController extends PokerWidgetBaseController {
  private lastTry = 0;
  /** The token has run out, and nobody has got another one yet. */
  isOver = false;

  constructor(scope: string) {
    super(scope, "WIDGET_REGISTRATION_TIMER_CONTROLLER");
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_ON_PERIODIC", () => this.updateTimer());
    this.setScopeNoteHandler("WA_REGISTRATION_GET_AUTH_SUCCESS", ({ data }) =>
      this.startTimer(Number(data.attributes?.lifeTime) || 0),
    );
    this.setScopeNoteHandler("WA_REGISTRATION_CLOSE", () => this.clearTimer());
  }

  get model() {
    return this.getScopeModel("WIDGET_REGISTRATION_TIMER_MODEL")!;
  }

  private startTimer(lifeTime: number): void {
    this.lastTry = 0;
    this.isOver = false;
    const tokenLifeTime = lifeTime > 0 ? Math.max(lifeTime, SHORTEST_LIFE) : 0;
    this.model.setParams({ receiveTokenTime: Date.now(), tokenLifeTime });
  }

  clearTimer(): void {
    this.isOver = false;
    this.model.setParams({ receiveTokenTime: 0, tokenLifeTime: 0 });
  }

  /** Before something goes out with the token: the phone may have slept until now, or have woken up without network. */
  checkToken(isRefused: boolean): void {
    this.updateTimer();
    if (this.isOver || isRefused) {
      this.sendScopeNotification("WA_REGISTRATION_GET_AUTH_REQUEST");
    }
  }

  updateTimer(): void {
    const { receiveTokenTime, tokenLifeTime } = this.model.getData();
    if (receiveTokenTime > 0) {
      const left = getSecondsLeft(receiveTokenTime, tokenLifeTime, Date.now());
      if (left === 0) {
        // The phone has slept, perhaps while the player read their mail. One more login helps, or nothing does.
        this.clearTimer();
        this.isOver = tokenLifeTime > 0;
      }
      const isDue = left === 0 || Date.now() - this.lastTry >= RETRY_TIME;
      if (isDue && left < Math.min(RENEWAL_TIME, tokenLifeTime / 2)) {
        this.lastTry = Date.now();
        this.sendScopeNotification("WA_REGISTRATION_GET_AUTH_REQUEST");
      }
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_REGISTRATION_TIMER_CONTROLLER: WidgetRegistrationTimerController;
  }
}

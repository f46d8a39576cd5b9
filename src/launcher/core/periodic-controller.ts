import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";

/** The page's one clock. Whatever counts down or refreshes by time listens to it instead of running its own timer. */
export class PokerWidgetPeriodicController extends PokerWidgetBaseController {
  private active = false;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_PERIODIC_CONTROLLER");
    this.setScopeNoteHandler("POKER_WIDGET_INIT", () => this.handlePokerWidgetInit());
  }

  handlePokerWidgetInit(): void {
    this.startPeriodic();
  }

  startPeriodic(): void {
    this.active = true;
    this.onPeriodic();
  }

  /** The clock stops at its next turn. */
  stopPeriodic(): void {
    this.active = false;
  }

  onPeriodic(): void {
    if (this.active) {
      const interval = this.getScopeParam("periodicInterval");
      this.sendPeriodicMessage();
      setTimeout(() => this.onPeriodic(), 1000 * interval);
    }
  }

  sendPeriodicMessage(): void {
    this.sendScopeNotification("POKER_WIDGET_ON_PERIODIC");
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    POKER_WIDGET_ON_PERIODIC: undefined;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** Seconds between two turns of the page's clock. */
    periodicInterval: number;
  }
}

import { operator } from "#operator";
import { ScreenController } from "./screen-controller";

/** One of a widget's pages. All of them live in one scope, so each acts only while it is the open one. */
export abstract class PageController extends ScreenController {
  /** When the player came to see the page, until they can use it. */
  private showTime?: number;

  /** What the page is called in the figures about it, such as "cashier:status". */
  protected abstract getTimingLabel(): string;

  /** The page may arrive when the player has already chosen it. It begins as it does on later visits. */
  override init(): void {
    super.init();
    this.start();
  }

  protected handleShown(): void {
    this.showTime = performance.now();
    this.reportTime();
  }

  protected override changeReady(ready: boolean): void {
    super.changeReady(ready);
    this.reportTime();
  }

  /** How long the player has looked at a page that they could not use yet. */
  private reportTime(): void {
    if (this.showTime !== undefined && this.screenModel.getScreenReady()) {
      const { loadingVariable, widgetsCategory } = operator.analytics;
      this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_TIMING", {
        timingVar: loadingVariable,
        timingCategory: widgetsCategory,
        timingLabel: this.getTimingLabel(),
        timingValue: performance.now() - this.showTime,
      });
      this.showTime = undefined;
      this.sendScopeNotification("PW_PAGE_USABLE");
    }
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** The page that the player has opened shows its data. */
    PW_PAGE_USABLE: undefined;
  }
}

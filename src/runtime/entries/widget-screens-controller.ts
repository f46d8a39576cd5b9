/*
 * Turns the requests to show or hide a screen into changes of the entry's model and announces the
 * outcome in the same scope. The model decides; the controller speaks only when it gets something
 * back, so repeating a unique screen with equal data stays silent.
 */
import { PokerWidgetBaseController } from "../controllers/poker-widget-base-controller";
import type { HideScreenRequest, Screen } from "./screen-stack-model";
import type { WidgetScreensModel } from "./widget-screens-model";

/** Shows and hides the screens of one widget entry. */
export class WidgetScreensController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "WIDGET_SCREENS_CONTROLLER");
    this.setScopeNoteHandler("W_SHOW_SCREEN", (screen) => this.handleShowScreen(screen));
    this.setScopeNoteHandler("W_HIDE_SCREEN", (request) => this.handleHideScreen(request));
  }

  getWidgetScreensModel(): WidgetScreensModel | undefined {
    return this.getScopeModel("WIDGET_SCREENS_MODEL");
  }

  handleShowScreen(screen: Screen): void {
    // Without a registered model the request has no effect and nothing is announced.
    const shown = this.getWidgetScreensModel()?.appendScreen(screen);
    if (shown) {
      this.sendScopeNotification("W_SCREEN_SHOWN", shown);
    }
  }

  handleHideScreen(request: HideScreenRequest): void {
    const hidden = this.getWidgetScreensModel()?.removeScreens(request);
    // An empty list means that no screen matched.
    if (hidden?.length) {
      this.sendScopeNotification("W_SCREENS_HIDDEN", hidden);
    }
  }
}

declare module "../names/notifications" {
  interface Notifications {
    W_SHOW_SCREEN: Screen;
    W_HIDE_SCREEN: HideScreenRequest;
    W_SCREEN_SHOWN: Screen;
    /** The topmost first. */
    W_SCREENS_HIDDEN: Screen[];
  }
}

import { ScopeCmd } from "../commands/scope-cmd";
import type { BaseController } from "../controllers/base-controller";
import type { ControllerName, ModelName } from "../names/registry";

/** What has changed about the session when widgets start anew. */
export interface SessionChange {
  authChanged: boolean;
  playerIdChanged: boolean;
}

/** What the screen controller of a widget offers to those who start it anew. */
export interface RestartableScreen {
  resetWidget(change?: SessionChange): unknown;
  initWidget(change?: SessionChange): unknown;
}

abstract class WidgetStateCmd extends ScopeCmd {
  /** Calls the screen controller that the widget names in its params. */
  protected async tellScreen(step: keyof RestartableScreen, change: SessionChange): Promise<void> {
    const name = this.getScopeParam("widgetScreenController");
    const screen = name && (this.getScopeController(name) as BaseController & Partial<RestartableScreen>);
    try {
      await screen?.[step]?.(change);
    } catch (error) {
      // Nobody misses what a widget has been asked for that is closed by now.
      if (!screen?.isGone) {
        throw error;
      }
    }
  }
}

/** Empties a widget: the session it was filled for is over. */
export class ResetWidgetCmd extends WidgetStateCmd {
  override execute(change: SessionChange): Promise<void> {
    return this.tellScreen("resetWidget", change);
  }
}

/** Fills a widget for the session that there is now. */
export class InitWidgetCmd extends WidgetStateCmd {
  override execute(change: SessionChange): Promise<void> {
    return this.tellScreen("initWidget", change);
  }
}

declare module "../names/registry" {
  interface Commands {
    RESET_WIDGET: { data: SessionChange };
    INIT_WIDGET: { data: SessionChange };
  }
}

declare module "../names/params" {
  interface Params {
    /** The registered names of the controller and the model of a widget's screen. */
    widgetScreenController?: ControllerName;
    widgetScreenModel?: ModelName;
  }
}

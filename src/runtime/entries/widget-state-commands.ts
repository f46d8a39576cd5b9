import { ScopeCmd } from "../commands/scope-cmd";
import type { ControllerName } from "../names/registry";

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
  /** The screen controller that the widget names in its params. */
  protected getScreen(): Partial<RestartableScreen> | undefined {
    const name = this.getScopeParam("widgetScreenController");
    return name && (this.getScopeController(name) as Partial<RestartableScreen> | undefined);
  }
}

/** Empties a widget: the session it was filled for is over. */
export class ResetWidgetCmd extends WidgetStateCmd {
  override async execute(change: SessionChange): Promise<void> {
    await this.getScreen()?.resetWidget?.(change);
  }
}

/** Fills a widget for the session that there is now. */
export class InitWidgetCmd extends WidgetStateCmd {
  override async execute(change: SessionChange): Promise<void> {
    await this.getScreen()?.initWidget?.(change);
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
    /** The registered name of the controller of a widget's screen. */
    widgetScreenController?: ControllerName;
  }
}

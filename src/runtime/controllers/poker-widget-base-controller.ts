import { SessionOverError } from "../errors";
import type { PageMessages, PageMessageType } from "../names/host-messages";
import type { ControllerName } from "../names/registry";
import type { TextSource } from "../registry-access";
import { requireScope, ScopeUtil } from "../scope-util";
import { ScopeController } from "./scope-controller";

/** The part of a widget's screen model that tells whether the screen has what it needs to be seen. */
export interface ReadyModel {
  getScreenReady(): boolean;
  setScreenReady(ready: boolean): void;
}

/** The base of the widgets' controllers. */
export class PokerWidgetBaseController extends ScopeController {
  constructor(scope: string, type: ControllerName) {
    requireScope(scope, new.target);
    super(scope, type);
  }

  /** The model of the widget's screen; the controllers that report readiness provide it. */
  get screenModel(): ReadyModel {
    throw new Error("Need override!");
  }

  override getLocalizationModel(): TextSource | undefined {
    return this.getWidgetsScopeModel("POKER_WIDGET_LOCALIZATION_MODEL") as TextSource | undefined;
  }

  /** Sends a message to the native client. */
  pokerWidgetSend<T extends PageMessageType>(type: T, message?: PageMessages[T]): void {
    this.getParam("pokerWidgets").send(type, message);
  }

  override showError(error: unknown): void {
    if (error instanceof SessionOverError) {
      return;
    }
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ERROR", {
      text: error instanceof Error ? error.message : String(error),
    });
  }

  /**
   * Stores whether the screen is ready and reports a change; with `defer` after everything that runs now, so that
   * the page has been drawn when the report arrives.
   */
  setWidgetScreenReady(ready: boolean, defer = false): void {
    if (this.screenModel.getScreenReady() === ready) {
      return;
    }
    const root = this.getScopeModel("WIDGET_ROOT_MODEL");
    this.screenModel.setScreenReady(ready);
    const report = root
      ? { ready, widgetKey: root.getWidgetKey(), widgetType: root.getWidgetType() }
      : { ready, widgetType: ScopeUtil.getLastSegment(this.getScopeName()) };
    const send = () => this.sendNotification("WIDGET_READY_STATE_CHANGED", report);
    if (defer) {
      setTimeout(send);
    } else {
      send();
    }
  }
}

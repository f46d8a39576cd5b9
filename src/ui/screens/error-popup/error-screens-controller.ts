import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { sharedPopup } from "../../../runtime/entries/screen-stack-model";
import type { ErrorContent } from "./error-container";

/** An error to be told by a popup. */
export type ErrorRequest = ErrorContent & {
  closeCallback?: () => void;
  /** The widget entry that shows the popup: it goes with the entry. */
  parentScopeName: string;
};

interface HideErrorRequest {
  id?: number;
  /** The scope of the entry. */
  scopeName: string;
  closeCallback?: () => void;
}

/** Shows the errors of a widget entry among the screens of that entry. */
export class WidgetErrorScreensController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "WIDGET_ERROR_SCREENS_CONTROLLER");
    this.setScopeNoteHandler("W_ERROR_SHOW_SCREEN", (data) => this.show(data));
    this.setScopeNoteHandler("W_ERROR_HIDE_SCREEN", (request) => this.hide(request));
  }

  show(data: ErrorRequest): void {
    const scope = this.getScopeName();
    const screen = {
      ...sharedPopup(scope, "WIDGET_ERROR_POPUP_CONTAINER"),
      widgetScope: scope,
      data: { showAppVersion: true, ...data },
    };
    this.sendScopeNotification("W_SHOW_SCREEN", screen, data.parentScopeName);
  }

  hide({ id, scopeName, closeCallback }: HideErrorRequest): void {
    this.sendScopeNotification("W_HIDE_SCREEN", { id }, scopeName);
    closeCallback?.();
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_ERROR_SCREENS_CONTROLLER: WidgetErrorScreensController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** Another error of the same entry takes the place of one that is still open. */
    W_ERROR_SHOW_SCREEN: ErrorRequest;
    W_ERROR_HIDE_SCREEN: HideErrorRequest;
  }
}

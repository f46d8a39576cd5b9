import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { sharedPopup } from "../../../runtime/entries/screen-stack-model";
import type { ErrorContent } from "./error-container";

const PROTOTYPE = "WIDGET_ERROR_POPUP_CONTAINER";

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
  /** The scopes of the entries that have shown errors to this player. */
  private readonly shownIn = new Set<string>();

  constructor(scope: string) {
    super(scope, "WIDGET_ERROR_SCREENS_CONTROLLER");
    this.setScopeNoteHandler("W_ERROR_SHOW_SCREEN", (data) => this.show(data));
    this.setScopeNoteHandler("W_ERROR_HIDE_SCREEN", (request) => this.hide(request));
    this.setScopeNoteHandler("POKER_WIDGET_PLAYER_ID_CHANGED", () => this.forgetPlayer());
  }

  show(data: ErrorRequest): void {
    this.shownIn.add(data.parentScopeName);
    const scope = this.getScopeName();
    const screen = {
      ...sharedPopup(scope, PROTOTYPE),
      widgetScope: scope,
      data: { showAppVersion: true, ...data },
    };
    this.sendScopeNotification("W_SHOW_SCREEN", screen, data.parentScopeName);
  }

  hide({ id, scopeName, closeCallback }: HideErrorRequest): void {
    this.sendScopeNotification("W_HIDE_SCREEN", { id }, scopeName);
    closeCallback?.();
  }

  /** What went wrong for one player is not for the eyes of the next. */
  private forgetPlayer(): void {
    for (const entry of this.shownIn) {
      this.sendScopeNotification("W_HIDE_SCREEN", { prototype: PROTOTYPE }, entry);
    }
    this.shownIn.clear();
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

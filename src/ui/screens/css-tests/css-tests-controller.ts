import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { type HideScreenRequest, sharedPopup } from "../../../runtime/entries/screen-stack-model";

const PROTOTYPE = "PokerWidgetCSSTestContainer";

/** Shows a page that tests what the web view can draw. */
export class PokerWidgetCSSTestsController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CSS_TESTS_CONTROLLER");
    this.setScopeNoteHandler("POKER_WIDGET_SHOW_CSS_TESTS", () => this.showScreen());
    this.setScopeNoteHandler("POKER_WIDGET_HIDE_CSS_TESTS", (request) => this.hideScreen(request));
    // The list of errors has the only button that a finger finds: who closes the list has done with the tests, too.
    this.setNoteHandler("SHOW_ALL_ERROR", () => this.hideScreen());
  }

  showScreen(): void {
    this.sendScopeNotification("PW_SHOW_SCREEN", sharedPopup(this.getScopeName(), PROTOTYPE));
  }

  hideScreen(request: HideScreenRequest = { prototype: PROTOTYPE }): void {
    this.sendScopeNotification("PW_HIDE_SCREEN", request);
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CSS_TESTS_CONTROLLER: PokerWidgetCSSTestsController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    POKER_WIDGET_SHOW_CSS_TESTS: undefined;
    /** Without a request the tests alone are hidden. */
    POKER_WIDGET_HIDE_CSS_TESTS: HideScreenRequest | undefined;
  }
}

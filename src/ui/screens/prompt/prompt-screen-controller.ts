import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { type HideScreenRequest, sharedPopup } from "../../../runtime/entries/screen-stack-model";
import type { PromptRequest } from "./prompt-container";

const PROTOTYPE = "POKER_WIDGET_PROMPT_CONTAINER";

/** Asks the player for one text on behalf of any widget. */
export class PokerWidgetPromptScreenController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_PROMPT_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PW_SHOW_PROMPT_SCREEN", (data) => this.show(data));
    this.setScopeNoteHandler("PW_HIDE_PROMPT_SCREEN", (request) => this.hide(request));
    // What the former player was asked, the next one must not answer.
    this.setScopeNoteHandler("POKER_WIDGET_PLAYER_ID_CHANGED", () => this.hide());
  }

  show(data: PromptRequest): void {
    const popup = sharedPopup(this.getScopeName(), PROTOTYPE);
    this.sendScopeNotification("PW_SHOW_SCREEN", { ...popup, widgetScope: data.widgetScope, data });
  }

  hide(request: HideScreenRequest = { prototype: PROTOTYPE }): void {
    this.sendScopeNotification("PW_HIDE_SCREEN", request);
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_PROMPT_SCREEN_CONTROLLER: PokerWidgetPromptScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** Another question takes the place of one that is still open. */
    PW_SHOW_PROMPT_SCREEN: PromptRequest;
    /** Without a request all prompts are hidden. */
    PW_HIDE_PROMPT_SCREEN: HideScreenRequest | undefined;
  }
}

import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetMiniGamesRootController extends entryRootController() {}

export class WidgetMiniGamesScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_MINI_GAMES_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_MINI_GAMES_SCREEN_MODEL")!;
  }
}

import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetSportsbookGameListRootController extends entryRootController() {}

export class WidgetSportsbookGameListScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL")!;
  }
}

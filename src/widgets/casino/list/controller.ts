import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetCasinoGameListRootController extends entryRootController() {}

export class WidgetCasinoGameListScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_CASINO_GAME_LIST_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_CASINO_GAME_LIST_SCREEN_MODEL")!;
  }
}

import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetCasinoGameRootController extends entryRootController() {}

export class WidgetCasinoGameScreenController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_CASINO_GAME_SCREEN_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_CASINO_GAME_SCREEN_MODEL")!;
  }
}

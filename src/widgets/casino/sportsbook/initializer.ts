import { registerCasinoServices } from "../../../launcher/core/casino-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { WidgetSportsbookGameListRootController, WidgetSportsbookGameListScreenController } from "./controller";
import { WidgetSportsbookGameListRootModel, WidgetSportsbookGameListScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetSportsbookGameListRootContainer } from "./view";
import styles from "./view.scss?inline";

/** The sportsbook games of an operator; with one chosen, or with a single one, the game itself. */
export class WidgetSportsbookGameListInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.SPORTSBOOK_GAME_LIST,
      initializer: "WIDGET_SPORTSBOOK_GAME_LIST_INITIALIZER",
      contentContainerType: "WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL",
      widgetScreenController: "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_CONTROLLER",
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerCasinoServices(this.getWidgetsScopeName());
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetSportsbookGameListRootContainer));
    this.registerScopeParamDefault(scope, "WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetSportsbookGameListRootModel,
      WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL: WidgetSportsbookGameListScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetSportsbookGameListRootController,
      WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_CONTROLLER: WidgetSportsbookGameListScreenController,
    });
  }
}

export class BaseWidgetSportsbookGameListInitializer extends WidgetSportsbookGameListInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { sportsbookGameList: styles });
  }
}

import { registerCasinoServices } from "../../../launcher/core/casino-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { WidgetMiniGamesRootController, WidgetMiniGamesScreenController } from "./controller";
import { WidgetMiniGamesRootModel, WidgetMiniGamesScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetMiniGamesContainer } from "./view";
import styles from "./view.scss?inline";

/** Small games to play beside the tables: one runs above the list of all. */
export class WidgetMiniGamesInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.MINI_GAMES,
      initializer: "WIDGET_MINI_GAMES_INITIALIZER",
      contentContainerType: "WidgetMiniGamesContainer",
      widgetScreenModel: "WIDGET_MINI_GAMES_SCREEN_MODEL",
      widgetScreenController: "WIDGET_MINI_GAMES_SCREEN_CONTROLLER",
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerCasinoServices(this.getWidgetsScopeName());
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetMiniGamesContainer));
    this.registerScopeParamDefault(scope, "WidgetMiniGamesContainer", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetMiniGamesRootModel,
      WIDGET_MINI_GAMES_SCREEN_MODEL: WidgetMiniGamesScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetMiniGamesRootController,
      WIDGET_MINI_GAMES_SCREEN_CONTROLLER: WidgetMiniGamesScreenController,
    });
  }
}

export class BaseWidgetMiniGamesInitializer extends WidgetMiniGamesInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { miniGames: styles });
  }
}

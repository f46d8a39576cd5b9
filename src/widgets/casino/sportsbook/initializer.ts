/*
 * Puts the sportsbook game list together: the constructor tells the base class the names of its
 * parts, and the init methods register the classes behind those names. What widgets share goes
 * into the widgets scope, and the model, controller and containers go into the scope of the entry.
 * From then on the controller fills the screen model and the containers draw it. Each override
 * calls super first and then adds its own.
 */
import { registerCasinoServices } from "../../../launcher/core/casino-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets, addThemeSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import looks from "../../../themes/black/sportsbook-game-list.scss?inline";
import { registerControls } from "../../../ui/controls/control-set";
import { pictures } from "../../../ui/controls/pictures";
import { scrolling } from "../../../ui/controls/scroll";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { WidgetSportsbookGameListRootController, WidgetSportsbookGameListScreenController } from "./controller";
import { WidgetSportsbookGameListRootModel, WidgetSportsbookGameListScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetSportsbookGameListItemContainer } from "./tile";
import tileStyles from "./tile.scss?inline";
import { WidgetSportsbookGameListRootContainer } from "./view";
import styles from "./view.scss?inline";

/** The sportsbook games of an operator; with one chosen, or with a single one, the game itself. */
export class WidgetSportsbookGameListInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    // The base class gets names, not classes: the screen model, the screen controller and the root
    // container must be registered below under exactly these names.
    super(widgetsScope, {
      widgetType: PokerWidgetType.SPORTSBOOK_GAME_LIST,
      initializer: "WIDGET_SPORTSBOOK_GAME_LIST_INITIALIZER",
      contentContainerType: "WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL",
      widgetScreenController: "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_CONTROLLER",
      texts,
      baseWidth: 1024,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // The controls of the search field are not among these: the controller fetches them when
    // useSearchFilter is on.
    registerControls(scrolling, pictures);
    // The controller takes casinoWebService from the widgets scope, not from that of the entry.
    registerCasinoServices(this.getWidgetsScopeName());
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    // With useSearchFilter false the controller counts the search field as there already, so its
    // module is not loaded.
    this.registerScopeParamDefaults(scope, {
      useSearchFilter: false,
      WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER: withThemeContext(
        withCommonContext(WidgetSportsbookGameListRootContainer),
      ),
      WIDGET_SPORTSBOOK_GAME_LIST_ITEM_CONTAINER: withThemeContext(
        withCommonContext(WidgetSportsbookGameListItemContainer),
      ),
    });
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

/**
 * The same widget with its looks: the class above registers no style sheets. This is the one that
 * index.ts exports.
 */
export class BaseWidgetSportsbookGameListInitializer extends WidgetSportsbookGameListInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { sportsbookGameList: styles, sportsbookGameTile: tileStyles });
    addThemeSheets("black", { "sportsbook-game-list": looks });
  }
}

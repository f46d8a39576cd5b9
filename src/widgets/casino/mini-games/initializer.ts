/*
 * Puts the mini games widget together: it names the widget's parts for the shared entry widget,
 * and registers default settings, components, models and controllers under those names. The base
 * class works without styles of its own; the subclass at the end adds the style sheet.
 */
import { registerCasinoServices } from "../../../launcher/core/casino-services";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { buttons } from "../../../ui/controls/buttons";
import { registerControls } from "../../../ui/controls/control-set";
import { formatters } from "../../../ui/controls/formatters";
import { pictures } from "../../../ui/controls/pictures";
import { selectBoxes } from "../../../ui/controls/select/select-boxes";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { CURRENCY, WidgetMiniGamesRootController, WidgetMiniGamesScreenController } from "./controller";
import { WidgetMiniGamesGameContainer } from "./game";
import { WidgetMiniGamesRootModel, WidgetMiniGamesScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetMiniGameListItem } from "./tile";
import { WidgetMiniGamesContainer } from "./view";
import styles from "./view.scss?inline";

/** Small games to play beside the tables: one runs above the list of all. */
export class WidgetMiniGamesInitializer extends EntryWidgetInitializer {
  /**
   * The names of container, model and controller given here must match the keys registered in
   * initEntryWidgetDefault, or the widget's parts do not find each other.
   */
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.MINI_GAMES,
      initializer: "WIDGET_MINI_GAMES_INITIALIZER",
      contentContainerType: "WidgetMiniGamesContainer",
      widgetScreenModel: "WIDGET_MINI_GAMES_SCREEN_MODEL",
      widgetScreenController: "WIDGET_MINI_GAMES_SCREEN_CONTROLLER",
      texts,
      baseWidth: 320,
    });
  }

  /**
   * Registers what the widget needs from outside, controls and casino services, and the settings
   * that operators may override.
   */
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(formatters, buttons, pictures, selectBoxes);
    registerCasinoServices(this.getWidgetsScopeName());
    // These hold where the operator sets nothing. A null currency is passed over by the screen
    // controller, which then takes the first one offered.
    this.registerScopeParamDefaults(scope, {
      [CURRENCY]: null,
      casinoCurrencyMode: "none",
      autoRun: true,
      showBalance: false,
      // The client's own window has a title and a way out.
      showCloseButton: false,
      showGameHeader: false,
      closeGames: false,
    });
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParamDefaults(scope, {
      WidgetMiniGamesContainer,
      WidgetMiniGamesGameContainer,
      WidgetMiniGameListItem,
    });
    // The screen controller looks its model up by this name and relies on finding it, without a
    // check for null.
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

/**
 * Adds the styles to an otherwise complete widget, so the class above can also be extended without
 * them.
 */
export class BaseWidgetMiniGamesInitializer extends WidgetMiniGamesInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { miniGames: styles });
  }
}

/*
 * Puts the casino game widget together. The constructor gives the common entry initializer the
 * names of the widget's parts, and the two init methods fill the scope with what those names stand
 * for: parameter defaults, models, controllers and the container. Controllers and container share
 * their state through the models, so the names must agree in all these places. The last class adds
 * the stylesheet and is the one that `index.ts` gives out.
 */
import { registerCasinoServices } from "../../../launcher/core/casino-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import type { Id } from "../../../webapi/base-web-service";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { CasinoLauncher } from "../launch/casino-launcher";
import { LaunchStrategy } from "../launch/options";
import { texts } from "../launch/texts";
import { WidgetCasinoGameRootController, WidgetCasinoGameScreenController } from "./controller";
import { WidgetCasinoGameRootModel, WidgetCasinoGameScreenModel } from "./model";
import { WidgetCasinoGameRootContainer } from "./view";
import styles from "./view.scss?inline";

/** One game, or the sportsbook, in a view of its own. */
export class WidgetCasinoGameInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.CASINO_GAME,
      initializer: "WIDGET_CASINO_GAME_INITIALIZER",
      contentContainerType: "WIDGET_CASINO_GAME_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_CASINO_GAME_SCREEN_MODEL",
      widgetScreenController: "WIDGET_CASINO_GAME_SCREEN_CONTROLLER",
      texts,
    });
  }

  /**
   * An id of 0, a null key and an empty currency make no wanted game for the screen controller, so
   * a widget left with these values starts nothing.
   */
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerCasinoServices(this.getWidgetsScopeName());
    this.registerScopeParamDefaults(scope, {
      softswissScriptUrl: "",
      casinoLauncher: new CasinoLauncher(),
      gameId: 0,
      isDemo: false,
      currency: "",
      gameKey: null,
      defaultStrategy: LaunchStrategy.DETECT,
    });
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetCasinoGameRootContainer));
    this.registerScopeParamDefault(scope, "WIDGET_CASINO_GAME_ROOT_CONTAINER", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetCasinoGameRootModel,
      WIDGET_CASINO_GAME_SCREEN_MODEL: WidgetCasinoGameScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetCasinoGameRootController,
      WIDGET_CASINO_GAME_SCREEN_CONTROLLER: WidgetCasinoGameScreenController,
    });
  }
}

/**
 * Styles are added here alone: whatever extends the class above gets the same widget without them.
 */
export class BaseWidgetCasinoGameInitializer extends WidgetCasinoGameInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { casinoGame: styles });
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The script of a casino aggregator, which starts the games that name a strategy of its own. */
    softswissScriptUrl: string;
    /**
     * An operator's own launcher must keep to the answers of `startGame`: true closes this view,
     * false makes the controller look for a frame and wait for its load, and an Error ends the
     * start as failed.
     */
    casinoLauncher: CasinoLauncher;
    // The game to begin with: see the props in `model.ts`.
    gameId: Id;
    gameKey: string | null;
    currency: string | number;
    isDemo: boolean;
    defaultStrategy: string;
  }
}

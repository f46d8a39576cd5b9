/*
 * Sets up the spin winners screen: its texts, controls, services, model, controller and view. The
 * base class does the common part first, and each subclass calls its parent before it adds
 * anything. The parts find one another by registered names, not by import, so a name must be the
 * same wherever it is used. The last class of the chain is the one the widget's index exports.
 */
import { registerTournamentServices } from "../../../launcher/core/tournament-services";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { formatters } from "../../../ui/controls/formatters";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import { PokerWidgetSpinTopWinnersScreenController } from "./controller";
import { PokerWidgetSpinTopWinnersScreenModel } from "./model";
import { texts } from "./texts";
import { PokerWidgetSpinTopWinnersContainer } from "./view";
import styles from "./view.scss?inline";

/** Who has won in spin tournaments within a day. */
export class PokerWidgetSpinTopWinnersInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.SPIN_TOP_WINNERS,
      "POKER_WIDGET_SPIN_TOP_WINNERS_INITIALIZER",
      "PokerWidgetSpinTopWinnersContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(formatters);
    // These go into the widgets' scope, because the controller reads tournamentWebService from
    // there.
    registerTournamentServices(this.getWidgetsScopeName());
    // The model and controller are named here and registered under the same names below. The
    // container's key is the name given to the base constructor.
    this.registerScopeParamDefaults(scope, {
      baseWidth: 528,
      PokerWidgetSpinTopWinnersContainer,
      widgetScreenModel: "POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_CONTROLLER",
    });
    this.registerScopeModels(scope, {
      POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_MODEL: PokerWidgetSpinTopWinnersScreenModel,
    });
    this.registerScopeControllers(scope, {
      POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_CONTROLLER: PokerWidgetSpinTopWinnersScreenController,
    });
  }
}

/**
 * Adds the style sheet, which the parent class leaves out.
 */
export class BasePokerWidgetSpinTopWinnersInitializer extends PokerWidgetSpinTopWinnersInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { spinTopWinners: styles });
  }
}

export class ZorvekPokerWidgetSpinTopWinnersInitializer extends BasePokerWidgetSpinTopWinnersInitializer {}

export class QuillfenPokerWidgetSpinTopWinnersInitializer extends ZorvekPokerWidgetSpinTopWinnersInitializer {}

/*
 * Sets up the activation widget in a scope: its controls, parameter defaults, models and
 * controllers, all under the names by which they find one another. The class chain adds to this
 * step by step, and the style sheets come in with the second class.
 */
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { scrolling } from "../../../ui/controls/scroll";
import { inputFields } from "../../../ui/controls/text-fields/input-fields";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import accessForms from "../access-forms.scss?inline";
import {
  PokerWidgetUserActivationController,
  PokerWidgetUserActivationScreenController,
  PokerWidgetUserActivationTimerController,
} from "./controller";
import {
  PokerWidgetUserActivationModel,
  PokerWidgetUserActivationScreenModel,
  PokerWidgetUserActivationTimerModel,
} from "./model";
import { texts } from "./texts";
import { PokerWidgetUserActivationContainer } from "./view";

/** For new players: the code that has come to their phone, or another mail with the link that activates their account. */
export class PokerWidgetUserActivationInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.USER_ACTIVATION,
      "POKER_WIDGET_USER_ACTIVATION_INITIALIZER",
      "PokerWidgetUserActivationContainer",
      texts,
    );
  }

  /**
   * The defaults name the screen model and the screen controller as strings, so they must match
   * the keys registered further down. The nick comes from the widgets scope or is empty; the
   * request controller reads it in its init. An empty one equals the model's initial value and so
   * changes nothing there.
   */
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(inputFields, scrolling);
    this.registerScopeParamDefaults(scope, {
      screenType: "POPUP",
      hideTitle: false,
      nick: this.getWidgetsScopeParam("nick") ?? "",
      PokerWidgetUserActivationContainer,
      widgetScreenModel: "POKER_WIDGET_USER_ACTIVATION_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_USER_ACTIVATION_SCREEN_CONTROLLER",
    });
    this.registerScopeModels(scope, {
      POKER_WIDGET_USER_ACTIVATION_MODEL: PokerWidgetUserActivationModel,
      POKER_WIDGET_USER_ACTIVATION_SCREEN_MODEL: PokerWidgetUserActivationScreenModel,
      POKER_WIDGET_USER_ACTIVATION_TIMER_MODEL: PokerWidgetUserActivationTimerModel,
    });
    this.registerScopeControllers(scope, {
      POKER_WIDGET_USER_ACTIVATION_CONTROLLER: PokerWidgetUserActivationController,
      POKER_WIDGET_USER_ACTIVATION_SCREEN_CONTROLLER: PokerWidgetUserActivationScreenController,
      POKER_WIDGET_USER_ACTIVATION_TIMER_CONTROLLER: PokerWidgetUserActivationTimerController,
    });
  }
}

/**
 * Adds the shared form styles to the plain set-up, which registers none itself. They are imported
 * as inline text and added only when the widget is initialised, not on import.
 */
export class BasePokerWidgetUserActivationInitializer extends PokerWidgetUserActivationInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { accountForms, accessForms });
  }
}

/**
 * Adds nothing of its own; behaviour and styles come from the base class.
 */
export class ZorvekPokerWidgetUserActivationInitializer extends BasePokerWidgetUserActivationInitializer {}

/**
 * The class that index.ts exports as the default, with behaviour wholly inherited.
 */
export class QuillfenPokerWidgetUserActivationInitializer extends ZorvekPokerWidgetUserActivationInitializer {}

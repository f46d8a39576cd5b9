/*
 * Puts the change-phone widget together: its texts, view, models, controllers, controls and style
 * sheets. The first class registers everything except the styles, and the subclass below it adds
 * those. The remaining two classes only extend the chain, and the last one is what the module's
 * index exports, so it inherits all of these steps.
 */
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { scrolling } from "../../../ui/controls/scroll";
import { selectBoxes } from "../../../ui/controls/select/select-boxes";
import { textFields } from "../../../ui/controls/text-fields";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import {
  PokerWidgetChangePhoneController,
  PokerWidgetChangePhoneScreenController,
  PokerWidgetChangePhoneTimerController,
} from "./controller";
import {
  PokerWidgetChangePhoneModel,
  PokerWidgetChangePhoneScreenModel,
  PokerWidgetChangePhoneTimerModel,
} from "./model";
import { texts } from "./texts";
import { PokerWidgetChangePhoneContainer } from "./view";
import styles from "./view.scss?inline";

/** Another phone number for the account, once the codes sent to the old one and the new one are confirmed. */
export class PokerWidgetChangePhoneInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    // The view is passed by name here. The class itself is registered under the same name in
    // initPokerWidgetDefault, so the two have to be renamed together.
    super(
      widgetsScope,
      PokerWidgetType.CHANGE_PHONE,
      "POKER_WIDGET_CHANGE_PHONE_INITIALIZER",
      "PokerWidgetChangePhoneContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(textFields, selectBoxes, scrolling);
    // The screen model and screen controller are also given by name, and must match the keys
    // registered below.
    this.registerScopeParamDefaults(scope, {
      useCountySelector: true,
      PokerWidgetChangePhoneContainer,
      widgetScreenModel: "POKER_WIDGET_CHANGE_PHONE_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_CHANGE_PHONE_SCREEN_CONTROLLER",
    });
    // Controllers fetch these models by the same keys, so a key that differs from the one in their
    // constructors would leave them without data.
    this.registerScopeModels(scope, {
      POKER_WIDGET_CHANGE_PHONE_MODEL: PokerWidgetChangePhoneModel,
      POKER_WIDGET_CHANGE_PHONE_SCREEN_MODEL: PokerWidgetChangePhoneScreenModel,
      POKER_WIDGET_CHANGE_PHONE_TIMER_MODEL: PokerWidgetChangePhoneTimerModel,
    });
    // The screen controller hands its requests and the resend countdown to the other two, so all
    // three belong in the same scope.
    this.registerScopeControllers(scope, {
      POKER_WIDGET_CHANGE_PHONE_CONTROLLER: PokerWidgetChangePhoneController,
      POKER_WIDGET_CHANGE_PHONE_SCREEN_CONTROLLER: PokerWidgetChangePhoneScreenController,
      POKER_WIDGET_CHANGE_PHONE_TIMER_CONTROLLER: PokerWidgetChangePhoneTimerController,
    });
  }

  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScreenTypeOfDesign(scope);
  }
}

export class BasePokerWidgetChangePhoneInitializer extends PokerWidgetChangePhoneInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // Styles are added only from this class down; the parent class can be extended without them.
    addStyleSheets("widgets", { accountForms, changePhone: styles });
  }
}

export class ZorvekPokerWidgetChangePhoneInitializer extends BasePokerWidgetChangePhoneInitializer {}

export class QuillfenPokerWidgetChangePhoneInitializer extends ZorvekPokerWidgetChangePhoneInitializer {}

/**
 * Adds the parameter to the shared Params type, so that its default above is type-checked.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    /** The player can choose whose numbers the new one is written like. */
    useCountySelector: boolean;
  }
}

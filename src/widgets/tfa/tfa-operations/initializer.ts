import { registerTfaServices } from "../../../launcher/core/tfa-services";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { checkBoxes } from "../../../ui/controls/buttons/check-boxes";
import { registerControls } from "../../../ui/controls/control-set";
import { scrolling } from "../../../ui/controls/scroll";
import { inputFields } from "../../../ui/controls/text-fields/input-fields";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import { TfaOperation } from "../operations";
import tfaForms from "../tfa-forms.scss?inline";
import {
  PokerWidgetTfaOperationsController,
  PokerWidgetTfaOperationsScreenController,
  PokerWidgetTfaOperationsTimerController,
} from "./controller";
import {
  PokerWidgetTfaOperationsModel,
  PokerWidgetTfaOperationsScreenModel,
  PokerWidgetTfaOperationsTimerModel,
} from "./model";
import { texts } from "./texts";
import { PokerWidgetTfaOperationsContainer } from "./view";

/** Players choose what asks them for a code of their second factor. */
export class PokerWidgetTfaOperationsInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.TFA_OPERATIONS,
      "POKER_WIDGET_TFA_OPERATIONS_INITIALIZER",
      "PokerWidgetTfaOperationsContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerTfaServices(this.getWidgetsScopeName());
    registerControls(checkBoxes, inputFields, scrolling);
    this.registerScopeParamDefaults(scope, {
      baseWidth: 560,
      allowedOperations: this.getAllowedOperations(),
      PokerWidgetTfaOperationsContainer,
      widgetScreenModel: "POKER_WIDGET_TFA_OPERATIONS_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_TFA_OPERATIONS_SCREEN_CONTROLLER",
    });
    this.registerScopeModels(scope, {
      POKER_WIDGET_TFA_OPERATIONS_MODEL: PokerWidgetTfaOperationsModel,
      POKER_WIDGET_TFA_OPERATIONS_SCREEN_MODEL: PokerWidgetTfaOperationsScreenModel,
      POKER_WIDGET_TFA_OPERATIONS_TIMER_MODEL: PokerWidgetTfaOperationsTimerModel,
    });
    this.registerScopeControllers(scope, {
      POKER_WIDGET_TFA_OPERATIONS_CONTROLLER: PokerWidgetTfaOperationsController,
      POKER_WIDGET_TFA_OPERATIONS_SCREEN_CONTROLLER: PokerWidgetTfaOperationsScreenController,
      POKER_WIDGET_TFA_OPERATIONS_TIMER_CONTROLLER: PokerWidgetTfaOperationsTimerController,
    });
  }

  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScreenTypeOfDesign(scope);
  }

  getAllowedOperations(): readonly TfaOperation[] {
    return [TfaOperation.LOGIN];
  }
}

export class BasePokerWidgetTfaOperationsInitializer extends PokerWidgetTfaOperationsInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { accountForms, tfaForms });
  }
}

export class ZorvekPokerWidgetTfaOperationsInitializer extends BasePokerWidgetTfaOperationsInitializer {}

export class QuillfenPokerWidgetTfaOperationsInitializer extends ZorvekPokerWidgetTfaOperationsInitializer {}

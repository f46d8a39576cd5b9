import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { themedButtons } from "../../../ui/controls/buttons/themed-buttons";
import { registerControls } from "../../../ui/controls/control-set";
import { formFields } from "../../../ui/controls/forms/form-fields";
import { scrolling } from "../../../ui/controls/scroll";
import { textFields } from "../../../ui/controls/text-fields";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { WidgetFormRootController, WidgetFormScreenController } from "./controller";
import { WidgetFormModel, WidgetFormRootModel, WidgetFormScreenModel, WidgetFormTimerModel } from "./model";
import { WidgetFormController } from "./request-controller";
import { texts } from "./texts";
import { WidgetFormTimerController } from "./timer-controller";
import { BaseWidgetFormContainer, WidgetFormContainer } from "./view";
import styles from "./view.scss?inline";

export class WidgetFormInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.WT_FORM,
      initializer: "WIDGET_FORM_INITIALIZER",
      contentContainerType: "WIDGET_FORM_CONTAINER",
      widgetScreenModel: "WIDGET_FORM_SCREEN_MODEL",
      widgetScreenController: "WIDGET_FORM_SCREEN_CONTROLLER",
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(formFields, textFields, themedButtons, scrolling);
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParamDefaults(scope, {
      sendSystemNotificationsDefault: true,
      sendInfoNotificationsDefault: true,
      resendWaitTime: 60,
      getFreshAuth: null,
      disableElementsForAgreementScreenInRegistration: true,
      WIDGET_FORM_CONTAINER: withThemeContext(withCommonContext(WidgetFormContainer)),
    });
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetFormRootModel,
      WIDGET_FORM_SCREEN_MODEL: WidgetFormScreenModel,
      WIDGET_FORM_MODEL: WidgetFormModel,
      WIDGET_FORM_TIMER_MODEL: WidgetFormTimerModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetFormRootController,
      WIDGET_FORM_SCREEN_CONTROLLER: WidgetFormScreenController,
      WIDGET_FORM_CONTROLLER: WidgetFormController,
      WIDGET_FORM_TIMER_CONTROLLER: WidgetFormTimerController,
    });
  }
}

export class BaseWidgetFormInitializer extends WidgetFormInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { form: styles });
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParam(scope, "useLinkFromRulesConfirmationCheckBox", true);
    this.registerScopeParam(
      scope,
      "WIDGET_FORM_CONTAINER",
      withThemeContext(withCommonContext(BaseWidgetFormContainer)),
    );
  }
}

import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { WidgetReferralController, WidgetReferralRootController } from "./controller";
import { WidgetReferralModel, WidgetReferralRootModel } from "./model";
import { texts } from "./texts";
import { WidgetReferralContainer } from "./view";
import styles from "./view.scss?inline";

/** The friends that a player brings, and what they bring the player. */
export class WidgetReferralInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.WT_REFERRAL,
      initializer: "WIDGET_REFERRAL_INITIALIZER",
      contentContainerType: "WIDGET_REFERRAL_ROOT_CONTAINER",
      widgetScreenModel: "REFERRAL_MODEL",
      widgetScreenController: "WIDGET_REFERRAL_CONTROLLER",
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetReferralContainer));
    this.registerScopeParamDefault(scope, "WIDGET_REFERRAL_ROOT_CONTAINER", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetReferralRootModel,
      REFERRAL_MODEL: WidgetReferralModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetReferralRootController,
      WIDGET_REFERRAL_CONTROLLER: WidgetReferralController,
    });
  }
}

export class BaseWidgetReferralInitializer extends WidgetReferralInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { referral: styles });
  }
}

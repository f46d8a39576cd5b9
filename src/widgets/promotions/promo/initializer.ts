import { registerPromotionServices } from "../../../launcher/core/promotion-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { promotionStatus } from "../promotion-status/texts";
import { WidgetPromoRootController, WidgetPromoScreenController } from "./controller";
import { WidgetPromoRootModel, WidgetPromoScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetPromoRootContainer } from "./view";
import styles from "./view.scss?inline";

/** One promotion with the player's rewards. */
export class WidgetPromoInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.WT_PROMO,
      initializer: "WIDGET_PROMO_INITIALIZER",
      contentContainerType: "WIDGET_PROMO_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_PROMO_SCREEN_MODEL",
      widgetScreenController: "WIDGET_PROMO_SCREEN_CONTROLLER",
      texts: [texts, promotionStatus],
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerPromotionServices(this.getWidgetsScopeName());
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetPromoRootContainer));
    this.registerScopeParamDefault(scope, "WIDGET_PROMO_ROOT_CONTAINER", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetPromoRootModel,
      WIDGET_PROMO_SCREEN_MODEL: WidgetPromoScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetPromoRootController,
      WIDGET_PROMO_SCREEN_CONTROLLER: WidgetPromoScreenController,
    });
  }
}

export class BaseWidgetPromoInitializer extends WidgetPromoInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { promo: styles });
  }
}

import { registerPromotionServices } from "../../../launcher/core/promotion-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { promotionStatus } from "../promotion-status/texts";
import { WidgetPromoListRootController, WidgetPromoListScreenController } from "./controller";
import { WidgetPromoListRootModel, WidgetPromoListScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetPromoListRootContainer } from "./view";
import styles from "./view.scss?inline";

/** The promotions of an operator, as cards that the player can join. */
export class WidgetPromoListInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.PROMO_LIST,
      initializer: "WIDGET_PROMO_LIST_INITIALIZER",
      contentContainerType: "WIDGET_PROMO_LIST_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_PROMO_LIST_SCREEN_MODEL",
      widgetScreenController: "WIDGET_PROMO_LIST_SCREEN_CONTROLLER",
      texts: [texts, promotionStatus],
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerPromotionServices(this.getWidgetsScopeName());
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetPromoListRootContainer));
    this.registerScopeParamDefault(scope, "WIDGET_PROMO_LIST_ROOT_CONTAINER", container);
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetPromoListRootModel,
      WIDGET_PROMO_LIST_SCREEN_MODEL: WidgetPromoListScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetPromoListRootController,
      WIDGET_PROMO_LIST_SCREEN_CONTROLLER: WidgetPromoListScreenController,
    });
  }
}

export class BaseWidgetPromoListInitializer extends WidgetPromoListInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { promoList: styles });
  }
}

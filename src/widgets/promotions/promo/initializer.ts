/*
 * Sets up the promotion widget: it names the widget's parts for the shared entry widget base and
 * then registers defaults, models and controllers under those names. Registration happens in two
 * hooks, one for what the promotions have in common and one for the parts of a single entry, and
 * each calls the base first. The subclass at the end, which index.ts exports as the default, adds
 * the style sheets, so the class without them can be extended separately.
 */
import { registerPromotionServices } from "../../../launcher/core/promotion-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets, addThemeSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import looks from "../../../themes/black/promo.scss?inline";
import { themedButtons } from "../../../ui/controls/buttons/themed-buttons";
import { registerControls } from "../../../ui/controls/control-set";
import { formatters } from "../../../ui/controls/formatters";
import { formFrames } from "../../../ui/controls/forms/form-frames";
import { pictures } from "../../../ui/controls/pictures";
import { scrolling } from "../../../ui/controls/scroll";
import { gauges } from "../../../ui/controls/timers/gauges";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { promotionStatus } from "../promotion-status/texts";
import { WidgetPromoRootController, WidgetPromoScreenController } from "./controller";
import { WidgetPromoModel, WidgetPromoRewardsScreenModel, WidgetPromoRootModel, WidgetPromoScreenModel } from "./model";
import { WidgetPromoRewardListItemContainer } from "./reward-card";
import rewardCardStyles from "./reward-card.scss?inline";
import { WidgetPromoRewardsScreenController } from "./rewards-controller";
import { WidgetPromoRewardsContainer } from "./rewards-view";
import rewardsStyles from "./rewards-view.scss?inline";
import { texts } from "./texts";
import { WidgetPromoRootContainer } from "./view";
import styles from "./view.scss?inline";

/** One promotion with the player's rewards. */
export class WidgetPromoInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    // The strings here are keys, not classes. Each has to match a name registered in the hooks
    // below; otherwise the base would look for a container, model or controller under a name that
    // nobody has filled.
    super(widgetsScope, {
      widgetType: PokerWidgetType.WT_PROMO,
      initializer: "WIDGET_PROMO_INITIALIZER",
      contentContainerType: "WIDGET_PROMO_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_PROMO_SCREEN_MODEL",
      widgetScreenController: "WIDGET_PROMO_SCREEN_CONTROLLER",
      baseWidth: 850,
      texts: [texts, promotionStatus],
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerPromotionServices(this.getWidgetsScopeName());
    registerControls(formatters, themedButtons, scrolling, formFrames, gauges, pictures);
    // With this single default tab, the screen controller makes it the current one and doesn't
    // load the tabs control, which it imports only for two or more.
    this.registerScopeParamDefaults(scope, { promoId: -1, promoTabs: ["prt-rewards"] });
    // Registered here and not with the entry's models below, because its list of locked rewards
    // has to outlive the promotion that was on screen when the player pressed.
    this.registerScopeModel(scope, "WIDGET_PROMO_MODEL", WidgetPromoModel);
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParamDefaults(scope, {
      WIDGET_PROMO_ROOT_CONTAINER: withThemeContext(withCommonContext(WidgetPromoRootContainer)),
      WIDGET_PROMO_REWARDS_CONTAINER: withThemeContext(withCommonContext(WidgetPromoRewardsContainer)),
      WIDGET_PROMO_REWARD_LIST_ITEM_CONTAINER: withThemeContext(withCommonContext(WidgetPromoRewardListItemContainer)),
    });
    // The screen controller writes to both screen models when a promotion arrives, so neither can
    // be left out.
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetPromoRootModel,
      WIDGET_PROMO_SCREEN_MODEL: WidgetPromoScreenModel,
      WIDGET_PROMO_REWARDS_SCREEN_MODEL: WidgetPromoRewardsScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetPromoRootController,
      WIDGET_PROMO_SCREEN_CONTROLLER: WidgetPromoScreenController,
      WIDGET_PROMO_REWARDS_SCREEN_CONTROLLER: WidgetPromoRewardsScreenController,
    });
  }
}

export class BaseWidgetPromoInitializer extends WidgetPromoInitializer {
  /**
   * The base registration runs first, then the styles are added. The black theme has its own sheet
   * under the same key, promo.
   */
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { promo: styles, "promo-rewards": rewardsStyles, "promo-reward-card": rewardCardStyles });
    addThemeSheets("black", { promo: looks });
  }
}

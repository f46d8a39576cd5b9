/*
 * Assembles the promotion list out of models, controllers, containers, texts and styles. The
 * constructor hands the base class the names under which the parts are found, and the two init
 * methods fill the scopes with what belongs to those names. What the widget family shares is
 * registered in the first method, where the screen controller finds it through its parent scope;
 * what belongs to a single list is registered in the second. The last class adds the style sheets
 * and is the one that the index exports.
 */
import { registerPromotionServices } from "../../../launcher/core/promotion-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets, addThemeSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import looks from "../../../themes/black/promo-list.scss?inline";
import { themedButtons } from "../../../ui/controls/buttons/themed-buttons";
import { registerControls } from "../../../ui/controls/control-set";
import { formatters } from "../../../ui/controls/formatters";
import { formFrames } from "../../../ui/controls/forms/form-frames";
import { pictures } from "../../../ui/controls/pictures";
import { scrolling } from "../../../ui/controls/scroll";
import { tabs } from "../../../ui/controls/tabs";
import { plainFields } from "../../../ui/controls/text-fields/plain-fields";
import { gauges } from "../../../ui/controls/timers/gauges";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { promotionStatus } from "../promotion-status/texts";
import { WidgetPromoListItemContainer } from "./card";
import cardStyles from "./card.scss?inline";
import { WidgetPromoListRootController, WidgetPromoListScreenController } from "./controller";
import { PROMO_LIST_TABS, WidgetPromoListModel, WidgetPromoListRootModel, WidgetPromoListScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetPromoListRootContainer } from "./view";
import styles from "./view.scss?inline";

/** The promotions of an operator, as cards that the player can join. */
export class WidgetPromoListInitializer extends EntryWidgetInitializer {
  /**
   * The names of container, screen model and screen controller must be the same as the keys in
   * initEntryWidgetDefault, or what is registered there is not what is asked for here.
   */
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.PROMO_LIST,
      initializer: "WIDGET_PROMO_LIST_INITIALIZER",
      contentContainerType: "WIDGET_PROMO_LIST_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_PROMO_LIST_SCREEN_MODEL",
      widgetScreenController: "WIDGET_PROMO_LIST_SCREEN_CONTROLLER",
      texts: [texts, promotionStatus],
      baseWidth: 1024,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(formatters, themedButtons, scrolling, tabs, formFrames, plainFields, pictures, gauges);
    registerPromotionServices(this.getWidgetsScopeName());
    // The controller asks for page 1 only, so promoItemsPerPage is also the limit of what can be
    // listed: with 50, a 51st promotion would not appear. The empty exclude lists hide nothing.
    this.registerScopeParamDefaults(scope, {
      promoItemsPerPage: 100000,
      promoListTabs: PROMO_LIST_TABS,
      promoStateExclude: [],
      promoRememberStatusExclude: [],
      needConfirmForJoin: false,
      widgetMode: "none",
      promotionIds: [],
    });
    // This belongs to the scope above the single list: the ids of joins under way must still be
    // there when a list is closed and opened again.
    this.registerScopeModel(scope, "WIDGET_PROMO_LIST_MODEL", WidgetPromoListModel);
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParamDefaults(scope, {
      WIDGET_PROMO_LIST_ROOT_CONTAINER: withThemeContext(withCommonContext(WidgetPromoListRootContainer)),
      WIDGET_PROMO_LIST_ITEM_CONTAINER: withThemeContext(withCommonContext(WidgetPromoListItemContainer)),
    });
    // These go with one entry, so two lists on a page have their own tab, search and promotions.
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
    addStyleSheets("widgets", { promoList: styles, promoCard: cardStyles });
    addThemeSheets("black", { "promo-list": looks });
  }
}

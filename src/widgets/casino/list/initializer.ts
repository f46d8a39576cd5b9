/*
 * Sets up the casino game list as an entry widget: names its parts for the base class, then fills
 * a widget's scope with default parameters, containers, models and controllers. The parts are
 * joined by string names, so a name given in the constructor has to come back as a key when the
 * scope is filled. Both hooks call their parent first and add to what it has done. The subclass at
 * the end brings the style sheets, which keeps the widget's logic apart from its looks. The module
 * declaration gives the parameters their types and does nothing at run time.
 */
import { registerCasinoServices } from "../../../launcher/core/casino-services";
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets, addThemeSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import looks from "../../../themes/black/casino-game-list.scss?inline";
import { themedButtons } from "../../../ui/controls/buttons/themed-buttons";
import { registerControls } from "../../../ui/controls/control-set";
import { formFrames } from "../../../ui/controls/forms/form-frames";
import { pictures } from "../../../ui/controls/pictures";
import { scrolling } from "../../../ui/controls/scroll";
import { tabs } from "../../../ui/controls/tabs";
import { plainFields } from "../../../ui/controls/text-fields/plain-fields";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import { texts as launchTexts } from "../launch/texts";
import { WidgetCasinoGameListRootController, WidgetCasinoGameListScreenController } from "./controller";
import {
  ANY,
  CASINO_GAME_LIST_TABS,
  type CasinoFilterId,
  type CasinoGameListTab,
  type FilterItem,
  WidgetCasinoFilterHelper,
} from "./filters";
import { WidgetCasinoCategoriesListItemContainer, WidgetCasinoProvidersListItemContainer } from "./group-tile";
import groupTile from "./group-tile.scss?inline";
import { WidgetCasinoCategoriesListContainer, WidgetCasinoProvidersListContainer } from "./groups-page";
import groupsPage from "./groups-page.scss?inline";
import { type CasinoCurrency, WidgetCasinoGameListRootModel, WidgetCasinoGameListScreenModel } from "./model";
import { texts } from "./texts";
import { WidgetCasinoGameListRootContainer } from "./view";
import styles from "./view.scss?inline";

/** All casino games of an operator, by provider and by category. */
export class WidgetCasinoGameListInitializer extends EntryWidgetInitializer {
  /**
   * The names of the content container, the screen model and the screen controller are registered
   * as keys in initEntryWidgetDefault. Renaming one here without its key there leaves a name that
   * this class no longer fills. The texts of the launch widget come along with the list's own.
   */
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.CASINO_GAME_LIST,
      initializer: "WIDGET_CASINO_GAME_LIST_INITIALIZER",
      contentContainerType: "WIDGET_CASINO_GAME_LIST_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_CASINO_GAME_LIST_SCREEN_MODEL",
      widgetScreenController: "WIDGET_CASINO_GAME_LIST_SCREEN_CONTROLLER",
      texts: [texts, launchTexts],
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(themedButtons, scrolling, tabs, formFrames, plainFields, pictures);
    // The services get the name of the common widgets scope, not the scope of this widget, which
    // the defaults below are registered for.
    registerCasinoServices(this.getWidgetsScopeName());
    this.registerScopeParamDefaults(scope, {
      casinoCurrency: ANY,
      casinoCurrencyMode: "none",
      usePreferredCurrencyAsDefaultCasinoValue: true,
      changeLocationWhenOpeningCasinoGames: false,
      casinoImageTavroskDomain: "",
    });
  }

  /**
   * Runs per scope, so the filter helper and the literal arrays below are made anew for it, while
   * CASINO_GAME_LIST_TABS is one constant that the scopes share.
   */
  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    // A false from the widgets scope is kept for openMobileGameInNewWindow, because ?? falls back
    // to true for null and undefined alone; with || a false would be lost. The other values here
    // are fixed.
    this.registerScopeParamDefaults(scope, {
      widgetCasinoFilterHelper: new WidgetCasinoFilterHelper(),
      widgetCasinoTabs: CASINO_GAME_LIST_TABS,
      widgetCasinoTabsDefault: "pwcp-provider-list",
      widgetCasinoAutoPlayFirstGame: false,
      widgetCasinoFilters: [
        "wcft-categories",
        "wcft-providers",
        "wcft-only-new",
        "wcft-only-favorite",
        "wcft-currencies",
        "wcft-search-game",
        "wcft-search-providers",
        "wcft-search-providers-game",
        "wcft-search-categories",
        "wcft-search-categories-game",
        "wcft-search-favorite-game",
      ],
      widgetCasinoFilterDisplayCurrencies: true,
      widgetCasinoFilterCategoriesDefaultValue: [ANY],
      widgetCasinoFilterProvidersDefaultValue: [ANY],
      widgetCasinoFilterCurrenciesDefaultValue: [ANY],
      widgetCasinoFilterOnlyNewDefaultValue: false,
      widgetCasinoFilterOnlyFavoriteDefaultValue: false,
      widgetCasinoFilterCategoriesMultiSelection: true,
      widgetCasinoFilterProvidersMultiSelection: true,
      widgetCasinoFilterCurrenciesMultiSelection: false,
      widgetCasinoFilterCategoriesBounded: true,
      widgetCasinoFilterProvidersBounded: true,
      widgetCasinoFilterCurrenciesBounded: true,
      // The page's address says it for all widgets.
      openMobileGameInNewWindow: this.getWidgetsScopeParam("openMobileGameInNewWindow") ?? true,
      useSearchFilter: true,
      useProviderFilter: true,
      groupByProviders: true,
    });
    // The three containers that draw a root or a whole list are wrapped in the theme context, with
    // the common context inside it. The two item containers are registered bare, so whatever they
    // need of those contexts has to come from what is around them.
    this.registerScopeParamDefaults(scope, {
      WIDGET_CASINO_GAME_LIST_ROOT_CONTAINER: withThemeContext(withCommonContext(WidgetCasinoGameListRootContainer)),
      WIDGET_CASINO_PROVIDERS_LIST_CONTAINER: withThemeContext(withCommonContext(WidgetCasinoProvidersListContainer)),
      WIDGET_CASINO_PROVIDERS_LIST_ITEM_CONTAINER: WidgetCasinoProvidersListItemContainer,
      WIDGET_CASINO_CATEGORIES_LIST_CONTAINER: withThemeContext(withCommonContext(WidgetCasinoCategoriesListContainer)),
      WIDGET_CASINO_CATEGORIES_LIST_ITEM_CONTAINER: WidgetCasinoCategoriesListItemContainer,
    });
    // The root model takes the props that the widget is given, and the screen model holds what the
    // player sees. The second key repeats the name from the constructor.
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetCasinoGameListRootModel,
      WIDGET_CASINO_GAME_LIST_SCREEN_MODEL: WidgetCasinoGameListScreenModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetCasinoGameListRootController,
      WIDGET_CASINO_GAME_LIST_SCREEN_CONTROLLER: WidgetCasinoGameListScreenController,
    });
  }
}

/**
 * The variant that index.ts exports as its default: the same widget, with its style sheets. A
 * subclass of the parent class gets the behaviour without these styles.
 */
export class BaseWidgetCasinoGameListInitializer extends WidgetCasinoGameListInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // Layout goes to the widgets' sheets, and the look goes to the theme "black" under its own
    // key. Another theme would need an entry of its own here.
    addStyleSheets("widgets", { casinoGameList: styles, groupsPage, groupTile });
    addThemeSheets("black", { "casino-game-list": looks });
  }
}

/**
 * Merged by TypeScript into the common Params interface. A parameter added to the defaults above
 * needs its type here, unless another module declares it.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    /**
     * Begins as ANY, which stands for no chosen currency; a currency code or null is accepted too.
     */
    casinoCurrency: CasinoCurrency;
    /** Where the player's own currency goes before the site's when a game is started. */
    usePreferredCurrencyAsDefaultCasinoValue: boolean;
    /** Games take the place of the whole page, in place of a window of their own. */
    changeLocationWhenOpeningCasinoGames: boolean;
    /** Pictures of this host also come as WebP. */
    casinoImageTavroskDomain: string;
    /** Phones show games in a window of their own. */
    openMobileGameInNewWindow: boolean;

    widgetCasinoFilterHelper: WidgetCasinoFilterHelper;
    /**
     * Readonly, because the default is the shared constant: changing it in place would change the
     * tabs of other lists as well. Give a widget a new array instead.
     */
    widgetCasinoTabs: readonly CasinoGameListTab[];
    /** The tab to begin with; the first one when it is empty. */
    widgetCasinoTabsDefault: CasinoGameListTab | "";
    /** Starts the first game at once, and shows nothing else. */
    widgetCasinoAutoPlayFirstGame: boolean;
    widgetCasinoFilters: CasinoFilterId[];
    widgetCasinoFilterDisplayCurrencies: boolean;
    /**
     * The three default values are lists even where one item can be chosen: currencies begin with
     * [ANY] although their multi-selection is off.
     */
    widgetCasinoFilterCategoriesDefaultValue: FilterItem[];
    widgetCasinoFilterProvidersDefaultValue: FilterItem[];
    widgetCasinoFilterCurrenciesDefaultValue: FilterItem[];
    widgetCasinoFilterOnlyNewDefaultValue: boolean;
    widgetCasinoFilterOnlyFavoriteDefaultValue: boolean;
    /**
     * By default a player can combine several categories and several providers, but has one
     * currency at a time.
     */
    widgetCasinoFilterCategoriesMultiSelection: boolean;
    widgetCasinoFilterProvidersMultiSelection: boolean;
    widgetCasinoFilterCurrenciesMultiSelection: boolean;
    widgetCasinoFilterCategoriesBounded: boolean;
    widgetCasinoFilterProvidersBounded: boolean;
    widgetCasinoFilterCurrenciesBounded: boolean;
    useSearchFilter: boolean;
    useProviderFilter: boolean;
    /** Only providers with games of the chosen categories are offered. */
    groupByProviders: boolean;
  }
}

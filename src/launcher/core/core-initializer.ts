import { addStyleSheets } from "../../runtime/components/style-sheets";
import { lazy } from "../../runtime/facade/params-manager";
import { PokerWidgetBaseInitializer } from "../../runtime/initializers/poker-widget-base-initializer";
import type { AnyParamName } from "../../runtime/names/params";
import type { LocaleTexts } from "../../runtime/text/module-texts";
import { buttons } from "../../ui/controls/buttons";
import { registerControls } from "../../ui/controls/control-set";
import { PokerWidgetEmbeddedRootContainer } from "../../ui/screens/embedded-root-container";
import { errorLog } from "../../ui/screens/error-log";
import { PokerWidgetPageContainer } from "../../ui/screens/page-container";
import { PokerWidgetRootContainer } from "../../ui/screens/root-container";
import screenError from "../../ui/screens/screen-error.scss?inline";
import { PokerWidgetScreenErrorContainer } from "../../ui/screens/screen-error-container";
import { PokerWidgetScreensController } from "../../ui/screens/screens-controller";
import { PokerWidgetScreensModel } from "../../ui/screens/screens-model";
import { PokerWidgetWindowController } from "../../ui/screens/window-controller";
import { PokerWidgetWindowModel } from "../../ui/screens/window-model";
import { PokerWidgetWrapperContainer } from "../../ui/screens/wrapper-container";
import { hasNativeClient } from "../bridge/native-client";
import { PokerWidgetCurrenciesController } from "../currencies/currencies-controller";
import { PokerWidgetCurrenciesModel } from "../currencies/currencies-model";
import { GetExchangeRatesCmd } from "../currencies/get-exchange-rates-cmd";
import { PokerWidgetLocalizationController } from "../localization/localization-controller";
import { PokerWidgetLocalizationModel } from "../localization/localization-model";
import { registerExternalParams, SESSION_PARAMS } from "../params/external-params";
import { PokerWidgetClientController } from "../session/client-controller";
import { PokerWidgetClientModel } from "../session/client-model";
import { PokerWidgetCommonModel } from "../session/common-model";
import {
  GetCountriesCmd,
  GetStorageItemCmd,
  SetStorageItemCmd,
  UpdateUserPermissionsCmd,
} from "../session/session-commands";
import { WidgetChangeStateCmd } from "../session/widget-change-state-cmd";
import { PokerWidgetThemesController } from "../theming/themes-controller";
import { PokerWidgetThemesModel } from "../theming/themes-model";
import { PokerWidgetAnalyticsController } from "./analytics-controller";
import { PokerWidgetPeriodicController } from "./periodic-controller";
import { PokerWidgetController } from "./poker-widget-controller";
import { PokerWidgetModel } from "./poker-widget-model";
import { dataParams, serviceParams } from "./service-params";
import { texts } from "./texts";
import { WidgetCommonHelper } from "./widget-common-helper";

/** The launcher keeps these two itself. */
const IGNORED_PARAMS = ["widgetType", "widgetKey"];

/** Sets up what every widget stands on: settings, containers, the session, the language and the way to the client. */
export class PokerWidgetCoreInitializer extends PokerWidgetBaseInitializer {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CORE_INITIALIZER");
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    for (const [name, value] of Object.entries(dataParams())) {
      this.registerParamDefault(name as AnyParamName, value);
    }
    // The buttons answer what the page itself asks the player.
    registerControls(errorLog, buttons);
    addStyleSheets("core", { screenError });
    const helper = new WidgetCommonHelper(scope);
    this.registerScopeParamDefaults(scope, {
      pokerWidgetConfig: {},
      defaultCurrency: null,
      showOtherCurrencies: true,
      currencies: [],
      allowedLocales: this.getParam("allowedLocales") || [],
      locale: null,
      auth: "",
      playerId: 0,
      channel: "clients",
      webApiUrl: "",
      casinoCategories: "-1",
      casinoCurrency: "-1",
      clubId: null,
      periodicInterval: 0.5,
      periodicGetExchangeRatesDelay: 600,
      lang: "en",
      defaultLanguage: "en",
      isEmbedded: false,
      wrapper: "qt",
      design: "desktop",
      uiThemeKey: "UI_TABLET_DARK",
      variant: "default",
      color: "dark",
      rootRendering: true,
      rootID: "rootUI",
      useCustomContextMenu: false,
      currencyForShow: "",
      exchangeRatesCacheLifeTime: 30,
      includeAffiliateProfit: true,
      widgetCommonHelper: helper,
      supportWebP: lazy(() => helper.canUseWebP()),
      ...serviceParams(scope),
    });
    this.registerScopeParamDefaults(scope, {
      POKER_WIDGETS: PokerWidgetRootContainer,
      PokerWidgetPageContainer,
      PokerWidgetWrapperContainer,
      PokerWidgetScreenErrorContainer,
    });
    this.registerScopeCommand(scope, "WIDGET_CHANGE_STATE", WidgetChangeStateCmd);
    this.registerScopeCommand(scope, "SET_STORAGE_ITEM", SetStorageItemCmd);
    this.registerScopeCommand(scope, "GET_STORAGE_ITEM", GetStorageItemCmd);
    this.registerScopeCommand(scope, "GET_COUNTRIES", GetCountriesCmd);
    this.registerScopeCommand(scope, "UPDATE_USER_PERMISSIONS", UpdateUserPermissionsCmd);
    this.registerScopeCommand(scope, "GET_EXCHANGE_RATES", GetExchangeRatesCmd);
    this.registerScopeModels(scope, {
      POKER_WIDGET_CLIENT_MODEL: PokerWidgetClientModel,
      POKER_WIDGET_LOCALIZATION_MODEL: PokerWidgetLocalizationModel,
      POKER_WIDGET_CURRENCIES_MODEL: PokerWidgetCurrenciesModel,
      POKER_WIDGET_COMMON_MODEL: PokerWidgetCommonModel,
      POKER_WIDGET_SCREENS_MODEL: PokerWidgetScreensModel,
      POKER_WIDGET_MODEL: PokerWidgetModel,
      POKER_WIDGET_THEMES_MODEL: PokerWidgetThemesModel,
    });
    this.registerScopeControllers(scope, {
      POKER_WIDGET_CONTROLLER: PokerWidgetController,
      POKER_WIDGET_PERIODIC_CONTROLLER: PokerWidgetPeriodicController,
      POKER_WIDGET_CLIENT_CONTROLLER: PokerWidgetClientController,
      POKER_WIDGET_LOCALIZATION_CONTROLLER: PokerWidgetLocalizationController,
      POKER_WIDGET_CURRENCIES_CONTROLLER: PokerWidgetCurrenciesController,
      POKER_WIDGET_SCREENS_CONTROLLER: PokerWidgetScreensController,
      POKER_WIDGET_THEMES_CONTROLLER: PokerWidgetThemesController,
      POKER_WIDGET_ANALYTICS_CONTROLLER: PokerWidgetAnalyticsController,
    });
  }

  override initPokerWidgetEmbedded(scope: string): void {
    super.initPokerWidgetEmbedded(scope);
    this.registerScopeParam(scope, "isEmbedded", true);
    this.registerScopeParam(scope, "POKER_WIDGET_EMBEDDED_ROOT_CONTAINER", PokerWidgetEmbeddedRootContainer);
    this.registerScopeModel(scope, "POKER_WIDGET_WINDOW_MODEL", PokerWidgetWindowModel);
    this.registerScopeController(scope, "POKER_WIDGET_WINDOW_CONTROLLER", PokerWidgetWindowController);
    this.registerUrlParams();
    this.initConfig(scope, this.getScopeParam("pokerWidgetConfig"));
  }

  /** What the page's address sets. */
  registerUrlParams(): void {
    registerExternalParams(
      this.getParam("helperModel").parseQuery(location.search, { arrayLimit: Number.POSITIVE_INFINITY }),
      {
        scope: this.getScopeName(),
        priority: 15,
        ignored: hasNativeClient() ? IGNORED_PARAMS : [...IGNORED_PARAMS, ...SESSION_PARAMS],
        parse: true,
      },
    );
  }

  initConfig(scope: string, config: object): void {
    registerExternalParams(config, { scope, priority: 10, ignored: IGNORED_PARAMS });
  }

  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScopeParam(scope, "useCustomContextMenu", true);
  }

  override getLocales(): LocaleTexts {
    return texts.getLocales();
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** Settings of the operator's own page around the widgets, by name. */
    pokerWidgetConfig: object;
    /** What the page runs in: "qt" for the native client, "html5" for a browser alone. */
    wrapper: string;
    /** The id of the page's element that the widget is drawn into. */
    rootID: string;
    /** Copy and paste are offered by a menu of the page's own. */
    useCustomContextMenu: boolean;
    /** The key of the theme to load. */
    uiThemeKey: string;
    supportWebP: boolean;
    /** The session to start with; the native client tells the rest. */
    auth: string;
    playerId: number;
    webApiUrl: string;
    /** Which page or tab of a widget is to open. */
    page?: string;
    /** For casino pages of an operator: no widget of ours reads it. */
    casinoCategories: string;
    /** Tells the operator's web API which kind of client asks. */
    channel: string;
    defaultCurrency: string | null;
    /** The codes of the currencies to offer. */
    currencies: string[];
    showOtherCurrencies: boolean;
    /** The code of the currency that amounts are shown in; empty for each amount's own. */
    currencyForShow: string;
    /** Seconds between two looks at the exchange rates. */
    periodicGetExchangeRatesDelay: number;
    /** For how many seconds exchange rates that have arrived answer further questions. */
    exchangeRatesCacheLifeTime: number;
    /** Whether a player's details come with what they earn as an affiliate. */
    includeAffiliateProfit: boolean;
  }
}

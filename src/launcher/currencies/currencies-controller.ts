/*
 * Turns notifications into requests for currencies and exchange rates, and their answers into
 * look-up tables in the model. Both requests go through `load`, with their flags in the model.
 * Each answer is stored raw first; then the tables are rebuilt from both raw lists, the cached
 * money formats are dropped and the change is announced. Periodic notifications renew the rates
 * once tables exist, and a new locale has the currencies fetched again.
 */
import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import { deepEqual } from "../../runtime/deep-equal";
import type { ExchangeRate } from "../../runtime/records/currency-exchange-rate-info-data";
import type { CurrencyInfoData } from "../../runtime/records/currency-info-data";
import { throttle } from "../../runtime/timing";
import { hasResources } from "../../webapi/json-api";
import { load, type RequestFailure, type RequestResult } from "../../webapi/request";
import type { PokerWidgetCurrenciesModel } from "./currencies-model";
import { buildCurrencyTables } from "./currency-tables";

/** Asks for the operator's currencies and keeps the rates between them fresh. */
export class PokerWidgetCurrenciesController extends PokerWidgetBaseController {
  /** The web API has told the same currencies twice: what looks odd in them is meant so. */
  isConfirmed = false;
  private readonly refreshRates: () => void;
  /** When the rates last arrived, on the page's clock. */
  private ratesTime = Number.NEGATIVE_INFINITY;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CURRENCIES_CONTROLLER");
    // The setting is in seconds: 30 allows one call in 30000 ms. It is read once, so a later
    // change of the param has no effect on this controller.
    this.refreshRates = throttle(1000 * this.getScopeParam("periodicGetExchangeRatesDelay"), () => {
      if (this.allowGetExchangeRates()) {
        this.sendScopeNotification("WA_GET_EXCHANGE_RATES_REQUEST");
      }
    });
    this.setScopeNoteHandler("WA_GET_CURRENCIES", () => this.sendScopeNotification("WA_GET_CURRENCIES_REQUEST"));
    this.setScopeNoteHandler("WA_GET_CURRENCIES_REQUEST", (query) => this.updateCurrencyList(query));
    this.setScopeNoteHandler("WA_GET_EXCHANGE_RATES_REQUEST", () => this.executeScopeCommand("GET_EXCHANGE_RATES"));
    this.setScopeNoteHandler("POKER_WIDGET_ON_PERIODIC", () => this.handlePeriodic());
    this.setScopeNoteHandler("POKER_WIDGET_LOCALE_CHANGED", () => this.handleLocaleChanged());
    this.setScopeNoteHandler("POKER_WIDGET_CHANGE_CURRENCY_FOR_SHOW", ({ currency }) =>
      this.changeCurrencyForShow(currency),
    );
  }

  get model(): PokerWidgetCurrenciesModel {
    return this.getScopeModel("POKER_WIDGET_CURRENCIES_MODEL") as PokerWidgetCurrenciesModel;
  }

  /**
   * Sets the model directly, without a request or a render. The rates that this currency needs are
   * asked for in updateCurrencyList.
   */
  override init(): void {
    super.init();
    this.model.setCurrencyForShow(this.getScopeParam("currencyForShow"));
  }

  updateCurrencyList(query?: object): Promise<CurrencyInfoData[]> {
    // Amounts in the player's own currency need the rates as soon as the currencies are here.
    if (this.getScopeParam("currencyForShow") && !this.model.getCurrencyExchangeRates()) {
      // Only null gets here. Once the tables have been built the list is at least empty, and an
      // empty list counts as present.
      this.sendScopeNotification("WA_GET_EXCHANGE_RATES_REQUEST");
    }
    return load(this, {
      kind: "shared",
      flag: [this.model, "currenciesRequested"],
      call: () => this.getScopeParam("moneyWebService").getCurrencies(query),
      accepts: hasResources,
      parse: (document) => this.getParam("currenciesDataParser").parseCurrenciesData(document),
      store: (currencies) => this.changeCurrencies(currencies),
      success: "WA_GET_CURRENCIES_SUCCESS",
      failed: "WA_GET_CURRENCIES_FAILED",
    });
  }

  changeCurrencies(currencies: CurrencyInfoData[]): void {
    // Has to come before the new list is stored, or the list would be compared with itself.
    this.isConfirmed = deepEqual(currencies, this.model.getCurrencyList());
    this.model.setCurrencyList(currencies);
    // The texts go out first, so that whoever hears of the changed currencies below can already
    // name and format them.
    this.updateCurrencyConverters(currencies);
    this.updateCurrencies();
  }

  /** They were another web API's. */
  forgetCurrencies(): void {
    // Makes the age of the rates infinite, so no cache lifetime can make them pass as fresh.
    this.ratesTime = Number.NEGATIVE_INFINITY;
    this.getParam("cacheHelper").clearCacheByTypes(["MONEY_FORMAT"]);
    // The nulls come after the empty tables and override their empty list of rates. That null is
    // what stops the periodic refresh until tables are built again.
    this.model.setParams({
      ...buildCurrencyTables([], []),
      currencyList: null,
      currencyExchangeRatesApiResult: null,
      currencyExchangeRates: null,
    });
  }

  /** The names and formats of the currencies are texts like all others. They come in the player's language. */
  updateCurrencyConverters(currencies: CurrencyInfoData[]): void {
    const texts: Record<string, string> = {};
    for (const { moneyType, name, fullName, isoCode, format } of currencies) {
      const key = this.getParam("moneyTypeEnum").toString(moneyType);
      // A money type without a name in the enum gets no texts; its currency still enters the list
      // and the tables.
      if (key) {
        texts[key] = name;
        texts[`${key}.fullName`] = fullName;
        texts[`${key}.isoCode`] = isoCode;
        texts[`${key}.format`] = this.getParam("helperModel").convertServerLocaleString(format);
      }
    }
    // The texts are filed under "en" whichever language they came in. That is why a changed locale
    // asks for the currencies again.
    this.sendScopeNotification("POKER_WIDGET_ADD_LOCALES", { en: texts });
    this.sendScopeNotification("PW_ADD_CONVERTERS", texts);
  }

  changeExchangeRates(rates: ExchangeRate[]): void {
    this.model.setCurrencyExchangeRatesApiResult(rates);
    this.updateCurrencies();
  }

  /** Both change the tables: whichever arrives first waits for the other one. */
  updateCurrencies(): void {
    const currencies = this.model.getCurrencyList() ?? [];
    // A list that has not arrived counts as empty. If the rates come first, all of them are left
    // out of the tables, but the raw answer stays in the model and is used when the currencies
    // arrive.
    const tables = buildCurrencyTables(currencies, this.model.getCurrencyExchangeRatesApiResult() ?? []);
    this.getParam("cacheHelper").clearCacheByTypes(["MONEY_FORMAT"]);
    // The configured default wins over the one that the web API flags; an empty setting falls
    // through to the latter.
    this.model.setParams({
      ...tables,
      defaultCurrencyIsoCode: this.getScopeParam("defaultCurrency") || tables.defaultCurrencyIsoCode,
    });
    this.sendScopeNotification("WA_CURRENCIES_CHANGED", currencies);
    this.sendScopeNotification("POKER_WIDGET_CURRENCIES_CHANGED");
  }

  /** Rates that have just arrived are good enough, unless somebody knows that they are not. */
  getExchangeRates({ useCache = true } = {}): Promise<ExchangeRate[]> {
    const rates = this.model.getCurrencyExchangeRatesApiResult();
    // If the clock is set back by an hour, the plain difference would be negative and pass as
    // fresh for too long. The absolute value makes it an hour.
    const age = Math.abs(Date.now() - this.ratesTime);
    const isFresh = age < 1000 * this.getScopeParam("exchangeRatesCacheLifeTime");
    // While a request is running the stored rates are not handed out; the caller goes on to
    // updateExchangeRates instead.
    if (useCache && rates && isFresh && !this.model.getExchangeRatesRequested()) {
      // Listeners get the same success notification as after a real request and need not know the
      // difference.
      this.sendScopeNotification("WA_GET_EXCHANGE_RATES_SUCCESS", { success: true, data: rates });
      return Promise.resolve(rates);
    }
    return this.updateExchangeRates(!useCache);
  }

  /** With `anew` also while others are on their way. */
  updateExchangeRates(anew = false): Promise<ExchangeRate[]> {
    return load(this, {
      kind: "shared",
      flag: [this.model, "exchangeRatesRequested"],
      anew,
      call: () => this.getScopeParam("moneyWebService").getExchangeRates(),
      parse: (document) => this.getParam("currenciesDataParser").parseExchangeRatesData(document),
      store: (rates) => {
        // Moves only when an answer is stored, and before the change is announced, so a listener
        // that asks for rates at once finds them fresh.
        this.ratesTime = Date.now();
        this.changeExchangeRates(rates);
      },
      success: "WA_GET_EXCHANGE_RATES_SUCCESS",
      failed: "WA_GET_EXCHANGE_RATES_FAILED",
    });
  }

  allowGetExchangeRates(): boolean {
    return Boolean(this.model.getCurrencyExchangeRates()) && !this.model.getExchangeRatesRequested();
  }

  private handlePeriodic(): void {
    // Asked before the throttle as well, so that a tick at which nothing may be requested does not
    // use up the interval.
    if (this.allowGetExchangeRates()) {
      this.refreshRates();
    }
  }

  private handleLocaleChanged(): void {
    if (this.model.getCurrencyList()) {
      this.sendScopeNotification("WA_GET_CURRENCIES_REQUEST");
    }
  }

  changeCurrencyForShow(currency: string): void {
    if (currency !== this.model.getCurrencyForShow()) {
      // Cached formats hold amounts in the previous currency. The render below does not wait for
      // the rates; when they arrive, updateCurrencies announces another change.
      this.getParam("cacheHelper").clearCacheByTypes(["MONEY_FORMAT"]);
      this.model.setCurrencyForShow(currency);
      if (currency) {
        this.sendScopeNotification("WA_GET_EXCHANGE_RATES_REQUEST");
      }
      this.sendScopeNotification("POKER_WIDGET_FORCE_RENDER");
    }
  }
}

declare module "../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CURRENCIES_CONTROLLER: PokerWidgetCurrenciesController;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** Somebody needs the currencies. */
    WA_GET_CURRENCIES: undefined;
    WA_GET_CURRENCIES_REQUEST: object | undefined;
    WA_GET_CURRENCIES_SUCCESS: RequestResult<CurrencyInfoData[]>;
    WA_GET_CURRENCIES_FAILED: RequestFailure;
    WA_GET_EXCHANGE_RATES_REQUEST: undefined;
    WA_GET_EXCHANGE_RATES_SUCCESS: RequestResult<ExchangeRate[]>;
    WA_GET_EXCHANGE_RATES_FAILED: RequestFailure;
    /**
     * Carries the whole list, also when only the rates have changed; it is empty if rates came
     * before any currencies.
     */
    WA_CURRENCIES_CHANGED: CurrencyInfoData[];
    /** Amounts look different now. */
    POKER_WIDGET_CURRENCIES_CHANGED: undefined;
  }
}

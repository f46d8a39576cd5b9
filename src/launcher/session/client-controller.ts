import { operator } from "#operator";
import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import { SessionOverError } from "../../runtime/errors";
import type { AffiliateBonusCodeData } from "../../runtime/records/affiliate-bonus-code-data";
import type { CountryInfoData } from "../../runtime/records/country-info-data";
import type { CurrencyInfoData } from "../../runtime/records/currency-info-data";
import { wait } from "../../runtime/timing";
import { SESSION_CHANGE_TIME } from "../../webapi/base-web-service";
import { hasResources, type ResourceAttributes } from "../../webapi/json-api";
import type { LevelData } from "../../webapi/parsers/levels-data-parser";
import type { LobbyOptions } from "../../webapi/parsers/lobby-data-parser";
import type { Balance, UserDetails } from "../../webapi/parsers/users-data-parser";
import { isRefusal, load, type RequestFailure, type RequestResult } from "../../webapi/request";
import { hasNativeClient } from "../bridge/native-client";
import { type ClientCurrencies, computeClientCurrencies } from "./client-currencies";
import type { PokerWidgetClientModel } from "./client-model";
import { type PokerWidgetCommonModel, readPermissions } from "./common-model";
import { type SessionState, WhoPlays } from "./who-plays";

/** What the alerts say when something fails that every widget needs, and the web API has not said why. */
const ALERTS = {
  WA_GET_CURRENCIES_FAILED: "pw-get-currencies-request-failed",
  WA_GET_COUNTRIES_FAILED: "pw-get-countries-request-failed",
  WA_GET_USER_DETAILS_FAILED: "pw-get-user-details-request-failed",
  WA_GET_LOBBY_OPTIONS_FAILED: "pw-get-lobby-options-request-failed",
} as const;

/**
 * For so many milliseconds after "on-ready" the page waits for the native client to name the web API. Clients that never do
 * have opened the page on the web API's own host.
 */
const NAMING_PATIENCE = 1000;

/** The milliseconds after which a page that has come back looks again whether the client has said who plays. */
const NAMING_CHECK_TIME = 20;

/** Keeps the session as the native client and the web API tell it, and starts the widgets anew when it changes. */
export class PokerWidgetClientController extends PokerWidgetBaseController {
  /** Whether the native client has said where the web API is. Until then an address from elsewhere stands in. */
  private isWebApiNamed = false;
  private readonly whoPlays = new WhoPlays();

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CLIENT_CONTROLLER");
    // Some clients write null for what there is not.
    this.setScopeNoteHandler("POKER_WIDGET_CHANGE_AUTH", ({ auth }) => this.changeAuth(auth ?? ""));
    this.setScopeNoteHandler("POKER_WIDGET_CHANGE_PLAYER_ID", ({ playerId }) => this.changePlayerId(playerId ?? 0));
    this.setScopeNoteHandler("POKER_WIDGET_CHANGE_WEB_API_URL", ({ webApiUrl }) => this.nameWebApi(webApiUrl ?? ""));
    this.setScopeNoteHandler("POKER_WIDGET_UNAUTHORIZED_ERROR", () => this.whoPlays.hearRefusal());
    this.setScopeNoteHandler("POKER_WIDGETS_READY", () => {
      if (hasNativeClient()) {
        this.hearClient();
      }
      return this.waitForWebApi();
    });
    this.setScopeNoteHandler("POKER_WIDGET_UPDATE_USER_DETAILS", () => {
      // A guest has no account: the refusal would tell the client to get a session.
      if (!this.model.getGuest()) {
        this.sendScopeNotification("WA_GET_USER_DETAILS_REQUEST");
      }
    });
    this.setScopeNoteHandler("WA_GET_USER_DETAILS_REQUEST", (query) => this.updateUserDetails(query));
    this.setScopeNoteHandler("PW_GET_BALANCE_REQUEST", (query) => this.updateBalance(query));
    this.setScopeNoteHandler("PW_GET_LEVELS_REQUEST", (query) => this.updateLevels(query));
    this.setScopeNoteHandler("WA_GET_LOBBY_OPTIONS_REQUEST", (query) => this.updateLobbyOptions(query));
    this.setScopeNoteHandler("WA_GET_AFFILIATE_BONUS_CODE_REQUEST", (query) => this.updateBonusCodes(query));
    this.setScopeNoteHandler("WA_GET_COUNTRIES_REQUEST", () => this.executeScopeCommand("GET_COUNTRIES"));
    for (const [name, key] of Object.entries(ALERTS)) {
      this.setScopeNoteHandler(name as keyof typeof ALERTS, (failure) => {
        if (!isRefusal(failure)) {
          this.sendScopeNotification("POKER_WIDGET_SHOW_ERROR", { text: this.getLocalizedString(key) });
        }
      });
    }
    this.setScopeNoteHandler("POKER_WIDGET_PLAYER_ID_CHANGED", () => this.forgetPlayer());
    this.setScopeNoteHandler("WA_LOBBY_OPTIONS_CHANGED", () => this.commonModel.setLobbyOptionsData({}));
    // A link that names a target would take the place of our page, and one with a class could lie over it. So written, only
    // the server behind it reads that.
    this.setScopeNoteHandler("OPEN_LINK", ({ url, target = "_blank" }) =>
      this.pokerWidgetSend("open-link", { data: { url: url.replaceAll("&target=", "&%74arget="), target } }),
    );
    this.setScopeNoteHandler("OPEN_IFRAME", ({ url, className = null }) =>
      this.pokerWidgetSend("open-iframe", { data: { url: url.replaceAll("&className=", "&%63lassName="), className } }),
    );
    // The name of a promotion could otherwise name another page: "Race&pageType=showCashier". In JSON both say the same.
    this.setScopeNoteHandler("SHOW_APPLICATION_PAGE", ({ deepLinkPageType = null, deepLinkOptions = {} }) =>
      this.pokerWidgetSend("show-application-page", {
        data: { pageType: deepLinkPageType, opt: JSON.stringify(deepLinkOptions).replaceAll("&", "\\u0026") },
      }),
    );
  }

  get model(): PokerWidgetClientModel {
    return this.getScopeModel("POKER_WIDGET_CLIENT_MODEL") as PokerWidgetClientModel;
  }

  get commonModel(): PokerWidgetCommonModel {
    return this.getScopeModel("POKER_WIDGET_COMMON_MODEL") as PokerWidgetCommonModel;
  }

  override init(): void {
    super.init();
    this.whoPlays.hearAddress({ auth: this.getScopeParam("auth"), playerId: this.getScopeParam("playerId") });
    this.followSession(this.whoPlays.hearClient(performance.now()));
    if (!hasNativeClient() && !this.getScopeParam("auth")) {
      this.whoPlays.hearAddress(this.readAddress());
    }
    const webApiUrl = this.getScopeParam("webApiUrl");
    this.changeWebApiUrl(webApiUrl);
    // Anybody can send a player a link.
    const isFromLink = this.getParam("helperModel").getPageParam("webApiUrl") === webApiUrl;
    this.isWebApiNamed = webApiUrl !== "" && !isFromLink;
    if (!this.isWebApiTrusted()) {
      // A game, too, can lead the whole page to ours, with a web API of its own: the client may still name the right one.
      this.model.setWebApiKnown(false);
    }
    this.changeChannel(this.getScopeParam("channel"));
    this.watchClientCurrencies();
  }

  // Who plays

  getCurrentState(): SessionState {
    return this.whoPlays.getSession();
  }

  changeAuth(auth: string): void {
    this.followSession(this.whoPlays.hearToken(auth, performance.now()));
  }

  changePlayerId(id: number): void {
    this.followSession(this.whoPlays.hearPlayer(readNumber(id), performance.now()));
  }

  private readAddress(): SessionState {
    const helper = this.getParam("helperModel");
    const playerId = helper.parseInteger(helper.getPageParam("playerId") ?? 0) || 0;
    return { auth: helper.getPageParam("auth") ?? "", playerId };
  }

  /** Whoever speaks to the page has opened it: its address is no stranger's link, unless they name a session themselves. */
  hearClient(): void {
    this.followSession(this.whoPlays.hearClient(performance.now()));
  }

  /** The browser shows the page again as it was left, maybe to another player: nothing is asked until `whenNamed`. */
  doubtSession(): void {
    this.whoPlays.hearReturn(performance.now());
    this.followSession();
  }

  /** When the client has named the session. One that says nothing within a second means the one that there was. */
  async whenNamed(): Promise<void> {
    const end = performance.now() + SESSION_CHANGE_TIME;
    while (this.whoPlays.isReturning() && performance.now() < end) {
      await wait(NAMING_CHECK_TIME);
    }
    this.whoPlays.endReturn();
    this.followSession();
  }

  /** Tells everybody of the session that there is now, if there was another one, or something is to be asked again. */
  private followSession(previous?: SessionState): void {
    if (this.isGone) {
      return;
    }
    const { isTokenAwaited: tokenAwaited, knownTime: sessionKnownTime } = this.whoPlays;
    const { auth, playerId } = this.getCurrentState();
    const isTokenNew = auth !== this.model.getAuth();
    const returning = this.whoPlays.isReturning();
    this.model.setParams({ auth, playerId, guest: playerId <= 0, tokenAwaited, sessionKnownTime, returning });
    if (!previous) {
      return;
    }
    if (isTokenNew) {
      this.sendScopeNotification("AUTH_CHANGED", auth);
    }
    if (playerId !== previous.playerId) {
      this.sendScopeNotification("POKER_WIDGET_PLAYER_ID_CHANGED", playerId);
    }
    void this.changeState(previous);
    if (tokenAwaited) {
      void this.stopAwaitingToken();
    }
  }

  private async stopAwaitingToken(): Promise<void> {
    const { whoPlays } = this;
    for (let time = performance.now(); time < whoPlays.knownTime; time = performance.now()) {
      await wait(whoPlays.knownTime - time);
    }
    this.followSession(whoPlays.stopAwaiting(performance.now()));
  }

  changeWebApiUrl(address: string): void {
    const webApiUrl = tidyAddress(address);
    this.model.setParams({ webApiUrl, webApiKnown: this.model.getWebApiKnown() || webApiUrl !== "" });
  }

  /**
   * The native client says where the web API is. The first time it may contradict a link that somebody has sent to the
   * player: nothing that came from there may stay.
   */
  private nameWebApi(address: string): void {
    const webApiUrl = tidyAddress(address);
    const { webApiUrl: previous, webApiKnown: wasKnown } = this.model.getData();
    const isFirst = !this.isWebApiNamed;
    this.isWebApiNamed = true;
    this.model.setParams({ webApiUrl, webApiKnown: true });
    if (isFirst && (wasKnown || previous !== "") && findWebApi(webApiUrl) !== findWebApi(previous)) {
      this.forgetAnswers();
      void this.changeState();
    } else if (!wasKnown || webApiUrl !== previous) {
      // Who could not get an answer at the former address asks again.
      void this.changeState(this.getCurrentState());
    }
  }

  /** Whether more than a link says that the web API is the operator's. */
  isWebApiTrusted(): boolean {
    return this.isWebApiNamed || this.model.getWebApiUrl() === "" || operator.webApiHosts !== undefined;
  }

  async waitForWebApi(): Promise<void> {
    const { model } = this;
    await wait(NAMING_PATIENCE);
    if (model === this.model && !model.getWebApiKnown()) {
      model.setWebApiKnown(true);
      await this.changeState(this.getCurrentState());
    }
  }

  /** Forgets all that a web API has told, and what it still tells. */
  private forgetAnswers(): void {
    this.model.setParams({
      webApiEpoch: this.model.getWebApiEpoch() + 1,
      countries: null,
      levels: null,
      lobbyOptions: null,
      affiliateBonusCode: null,
    });
    this.forgetPlayer();
    // A "yes" would be to something else.
    this.getScopeModel("POKER_WIDGET_MODEL")?.setConfirms({});
    this.getScopeController("POKER_WIDGET_CURRENCIES_CONTROLLER")?.forgetCurrencies();
  }

  changeChannel(channel: string): void {
    this.model.setChannel(channel);
  }

  /** Starts the widgets anew, all of them without a previous state. Whatever fails there, the session has changed. */
  async changeState(prevState?: SessionState): Promise<void> {
    try {
      await this.executeScopeCommand("WIDGET_CHANGE_STATE", { prevState, currentState: this.getCurrentState() });
    } catch (error) {
      // A widget that was still being filled for a session that is over: the next change fills it.
      if (!(error instanceof SessionOverError)) {
        this.showInternalError(error);
      }
    }
  }

  /** Nobody may do anything until the permissions of the new session are known. */
  reset(): void {
    this.commonModel.setPermissions(null);
    this.setPermissions([]);
  }

  private forgetPlayer(): void {
    this.changeUserDetails(null);
    this.changeBalance({ info: null, list: null });
  }

  // The player's details

  /** What must be true now is asked for `anew`, and once. */
  updateUserDetails(query?: object, anew = false): Promise<UserDetails> {
    const include = this.getUserDetailsRequestInclude().join();
    return load(this, {
      anew,
      kind: "read",
      flag: [this.model, "userDetailsRequested"],
      attempts: anew ? 1 : 5,
      delay: 1000,
      call: () => this.getScopeParam("userWebService").getUserDetails({ ...(include && { include }), ...query }),
      // A guest has no account.
      accepts: this.model.getGuest() ? undefined : hasResources,
      parse: (document) => this.getParam("usersDataParser").parseUserDetailsData(document),
      store: (details) => this.changeUserDetails(details),
      success: "WA_GET_USER_DETAILS_SUCCESS",
      failed: "WA_GET_USER_DETAILS_FAILED",
      failsInWords: true,
    });
  }

  /** What comes along with the details. */
  getUserDetailsRequestInclude(): string[] {
    return ["rakeback-info", ...(this.getScopeParam("includeAffiliateProfit") ? ["affiliate-profit-unpaid"] : [])];
  }

  changeUserDetails(details: UserDetails | null): void {
    const previous = this.model.getUserDetails();
    const rakeback = readUnpaid(details?.rakebackInfo, "rakebackUnpaid");
    const profit = readUnpaid(details?.affiliateProfitUnpaid, "totalUnpaidProfit");
    this.model.setUserDetails(details);
    this.updateUserCountryId();
    this.model.setRakebackUnpaidCurrencies(rakeback.currencies);
    this.model.setHasRakebackUnpaidInfo(rakeback.isKnown);
    this.model.setAffiliateProfitUnpaidCurrencies(profit.currencies);
    this.model.setHasAffiliateProfitUnpaid(profit.isKnown);
    this.sendScopeNotification("WA_USER_DETAILS_CHANGED", details);
    if (details && details.id !== previous?.id) {
      this.sendScopeNotification("PW_PLAYER_ID_CHANGED", details.id);
    }
  }

  /** The account may tell its country by name alone, and the name may be in another language than the list. */
  updateUserCountryId(): void {
    const details = this.model.getUserDetails();
    const countries = this.model.getCountries() ?? [];
    const country =
      countries.find(({ id }) => id === details?.countryId) ?? countries.find(({ name }) => name === details?.country);
    this.model.setParams({ userCountryCode: country?.isoCode ?? null, userCountryId: country?.id ?? null });
    this.sendScopeNotification("WA_USER_COUNTRY_ID_CHANGED", details);
  }

  updateBalance(query?: object): Promise<Balance> {
    return load(this, {
      kind: "read",
      flag: [this.model, "balanceRequested"],
      call: () => this.getScopeParam("userWebService").getBalance(query),
      parse: (document) => this.getParam("usersDataParser").parseBalanceData(document),
      store: (balance) => this.changeBalance(balance),
      success: "PW_GET_BALANCE_SUCCESS",
      failed: "PW_GET_BALANCE_FAILED",
    });
  }

  changeBalance(balance: Balance | { info: null; list: null }): void {
    this.model.batch(() => {
      this.model.setBalance(balance.info);
      this.model.setCurrencies(balance.list);
    });
    this.sendScopeNotification("BALANCE_CHANGED", balance);
  }

  updateUserPermissions(): Promise<number[]> {
    return load(this, {
      kind: "read",
      flag: [this.commonModel, "permissionsRequested"],
      call: async () => {
        const service = this.getScopeParam("userWebService");
        const document = await service.getUserPermissions();
        // Hardly any player may do nothing at all, and all pages but one would be gone for as long as the session lasts.
        return document.errors || hasResources(document) ? document : service.getUserPermissions();
      },
      parse: (document) => this.getParam("usersDataParser").parsePermissionsData(document).permissions,
      store: (permissions) => {
        this.setPermissions(permissions);
        this.commonModel.setPermissions(permissions);
      },
    });
  }

  setPermissions(permissions: readonly number[]): void {
    this.commonModel.setParams(readPermissions(permissions));
  }

  // What is the same for every player

  updateLevels(query?: object): Promise<LevelData[]> {
    return load(this, {
      kind: "shared",
      flag: [this.model, "levelsRequested"],
      call: () => this.getScopeParam("levelsWebService").getLevels(query),
      parse: (document) => this.getParam("levelsDataParser").parseLevels(document),
      store: (levels) => this.changeLevels(levels),
      success: "PW_GET_LEVELS_SUCCESS",
      failed: "PW_GET_LEVELS_FAILED",
    });
  }

  changeLevels(levels: LevelData[]): void {
    this.model.setLevels(levels);
    this.sendScopeNotification("LEVELS_CHANGED", levels);
  }

  updateLobbyOptions(query?: object): Promise<LobbyOptions> {
    return load(this, {
      kind: "shared",
      flag: [this.model, "lobbyOptionsRequested"],
      call: () => this.getScopeParam("lobbyWebService").getOptions(query),
      accepts: hasResources,
      parse: (document) => this.getParam("lobbyDataParser").parseLobbyOptionsData(document),
      store: (options) => this.changeLobbyOptions(options),
      success: "WA_GET_LOBBY_OPTIONS_SUCCESS",
      failed: "WA_GET_LOBBY_OPTIONS_FAILED",
    });
  }

  changeLobbyOptions(options: LobbyOptions): void {
    this.model.setLobbyOptions(options);
    this.sendScopeNotification("WA_LOBBY_OPTIONS_CHANGED", options);
  }

  /** A site without bonus codes, or with trouble about them, still lets players register: the list is then empty. */
  updateBonusCodes(query?: object): Promise<AffiliateBonusCodeData[]> {
    return load(this, {
      kind: "shared",
      flag: [this.model, "affiliateBonusCodeRequested"],
      call: () => this.getScopeParam("affiliatesWebService").getBonusCodes(query),
      accepts: () => true,
      parse: (document) => {
        if (document.errors && !document.data) {
          const failure = { success: false, data: document.message ?? "" } as const;
          this.sendScopeNotification("WA_GET_AFFILIATE_BONUS_CODE_FAILED", failure);
        }
        return this.getParam("affiliateBonusCodesDataParser").parseBonusCodesData(document);
      },
      store: (codes) => this.changeBonusCodes(codes),
      success: "WA_GET_AFFILIATE_BONUS_CODE_SUCCESS",
      failed: "WA_GET_AFFILIATE_BONUS_CODE_FAILED",
    });
  }

  changeBonusCodes(codes: AffiliateBonusCodeData[]): void {
    this.model.setAffiliateBonusCode(codes);
    this.sendScopeNotification("WA_AFFILIATE_BONUS_CODES_CHANGED", codes);
  }

  updateCountries(): Promise<CountryInfoData[]> {
    return load(this, {
      kind: "shared",
      flag: [this.model, "countriesRequested"],
      call: () => this.getScopeParam("countryWebService").getCountries(),
      accepts: hasResources,
      parse: (document) => this.getParam("countriesDataParser").parseCountriesData(document),
      store: (countries) => this.changeCountries(countries),
      success: "WA_GET_COUNTRIES_SUCCESS",
      failed: "WA_GET_COUNTRIES_FAILED",
      failsInWords: true,
    });
  }

  changeCountries(countries: CountryInfoData[]): void {
    this.model.setCountries(countries);
    this.updateUserCountryId();
    this.sendScopeNotification("WA_COUNTRIES_CHANGED", countries);
  }

  // The currencies that the player is offered

  private watchClientCurrencies(): void {
    const { model } = this;
    const currencies = `${this.getScopeName()}--POKER_WIDGET_CURRENCIES_MODEL`;
    this.computedValues(
      model.getType(),
      [
        "clientMoneyTypeList",
        "clientCurrencyList",
        "preferredCurrencyId",
        "preferredMoneyType",
        "preferredCurrencyIsoCode",
      ],
      {
        client: [model.getType(), ["userDetails"]],
        currencies: [currencies, ["currencyList", "idsByMoneyType", "defaultCurrencyIsoCode"]],
      },
      ({ client, currencies }) =>
        computeClientCurrencies({
          userDetails: client?.userDetails,
          currencyList: currencies?.currencyList,
          defaultIsoCode: currencies?.defaultCurrencyIsoCode,
          configured: this.getScopeParam("currencies"),
          showOthers: this.getScopeParam("showOtherCurrencies"),
          isOffered: (currency) => this.filterClientCurrency(currency),
        }),
      (computed: ClientCurrencies) => this.sendScopeNotification("PW_CURRENCIES_CHANGED", computed),
      // At once: who hears of the player's details may start a game for real money in the preferred currency.
      { async: false },
    );
  }

  /** Whether the player may be offered a currency: all, unless an operator knows better. */
  filterClientCurrency(_currency: CurrencyInfoData): boolean {
    return true;
  }
}

/** Some clients write numbers as texts. */
function readNumber<T>(value: T): T | number {
  const number = Number(value);
  return Number.isFinite(number) && String(number) === value ? number : value;
}

/** The names of what is asked follow after a "/". */
const tidyAddress = (webApiUrl: string): string => webApiUrl.replace(/\/+$/, "");

/** Where questions lead, however it is written: "" is the page's own host. */
function findWebApi(webApiUrl: string): string {
  const address = `${webApiUrl}/`;
  return URL.canParse(address, location.href) ? new URL(address, location.href).href : address;
}

/** In which currencies the player has still to get something, and whether the account tells at all. */
function readUnpaid(amounts: Record<string, ResourceAttributes> = {}, field: string) {
  const entries = Object.entries(amounts);
  return {
    currencies: entries.filter(([, amount]) => amount[field] > 0).map(([isoCode]) => isoCode),
    isKnown: entries.some(([, amount]) => amount[field] !== undefined),
  };
}

declare module "../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CLIENT_CONTROLLER: PokerWidgetClientController;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    AUTH_CHANGED: string;
    POKER_WIDGET_PLAYER_ID_CHANGED: number;
    POKER_WIDGET_UPDATE_USER_DETAILS: undefined;
    /** The id in details that belong to another player than the last ones. */
    PW_PLAYER_ID_CHANGED: number | undefined;
    // Questions to the web API. They carry further fields of the address.
    WA_GET_USER_DETAILS_REQUEST: object | undefined;
    WA_GET_USER_DETAILS_SUCCESS: RequestResult<UserDetails>;
    WA_GET_USER_DETAILS_FAILED: RequestFailure;
    PW_GET_BALANCE_REQUEST: object | undefined;
    PW_GET_BALANCE_SUCCESS: RequestResult<Balance>;
    PW_GET_BALANCE_FAILED: RequestFailure;
    PW_GET_LEVELS_REQUEST: object | undefined;
    PW_GET_LEVELS_SUCCESS: RequestResult<LevelData[]>;
    PW_GET_LEVELS_FAILED: RequestFailure;
    WA_GET_LOBBY_OPTIONS_REQUEST: object | undefined;
    WA_GET_LOBBY_OPTIONS_SUCCESS: RequestResult<LobbyOptions>;
    WA_GET_LOBBY_OPTIONS_FAILED: RequestFailure;
    WA_GET_AFFILIATE_BONUS_CODE_REQUEST: object | undefined;
    WA_GET_AFFILIATE_BONUS_CODE_SUCCESS: RequestResult<AffiliateBonusCodeData[]>;
    WA_GET_AFFILIATE_BONUS_CODE_FAILED: RequestFailure;
    WA_GET_COUNTRIES_REQUEST: undefined;
    WA_GET_COUNTRIES_SUCCESS: RequestResult<CountryInfoData[]>;
    WA_GET_COUNTRIES_FAILED: RequestFailure;
    // What has been stored.
    WA_USER_DETAILS_CHANGED: UserDetails | null;
    WA_USER_COUNTRY_ID_CHANGED: UserDetails | null;
    BALANCE_CHANGED: Balance | { info: null; list: null };
    LEVELS_CHANGED: LevelData[];
    WA_LOBBY_OPTIONS_CHANGED: LobbyOptions;
    WA_AFFILIATE_BONUS_CODES_CHANGED: AffiliateBonusCodeData[];
    WA_COUNTRIES_CHANGED: CountryInfoData[];
    PW_CURRENCIES_CHANGED: ClientCurrencies;
    // What the native client shows outside the page.
    OPEN_LINK: { url: string; target?: string };
    OPEN_IFRAME: { url: string; className?: string };
    SHOW_APPLICATION_PAGE: { deepLinkPageType?: string; deepLinkOptions?: object };
  }
}

/*
 * Runs the screen that lists casino games: it reads games, categories and providers, keeps them in
 * the screen model and passes the player's wishes on to the filters and to the starter of games.
 * Data is asked for by the needs or by refresh, goes through load, and ends in show, which brings
 * the filters up to date once the screen is ready. What the player does arrives as notes, whose
 * handlers are set in the constructor. Two counters guard against late arrivals: play compares
 * choices after its wait, while playFirstGame and showFilterPanel compare resets.
 */
import { currencies, lobbyOptions, type Need, userDetails } from "../../../launcher/session/needs";
import { sharedPopup } from "../../../runtime/entries/screen-stack-model";
import { WidgetRootController } from "../../../runtime/entries/widget-root-controller";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import { SessionOverError } from "../../../runtime/errors";
import type { Props } from "../../../runtime/names/host-messages";
import { ScopeUtil } from "../../../runtime/scope-util";
import { wait, whenDrawn, whenIdle } from "../../../runtime/timing";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { isRefusal, load, toFailure } from "../../../webapi/request";
import { EntryScreenController, getKnownTabs } from "../../shared/entry-widget";
import { getReason } from "../../shared/get-reason";
import { loadPart } from "../../shared/widget-part";
import { getDeviceType } from "../launch/options";
import type { ChosenGame, HowToPlay } from "./chosen-game";
import { CASINO_GAME_LIST_TABS, type CasinoGameListTab } from "./filters";
import { CasinoGameFilters, isCurrency } from "./game-filters";
import { LiveTables } from "./live-tables";
import type { CasinoGameListFields, WidgetCasinoGameListRootModel } from "./model";

/**
 * The native client names address, token and player one after the other. In so many milliseconds a guest may have become a
 * player: thousands of games are not to be read for both.
 */
const GUEST_DELAY = 50;

const FILTER_POPUP = "WIDGET_CASINO_GAME_FILTER_CONTAINER";

export class WidgetCasinoGameListRootController extends WidgetRootController {
  /**
   * The scopes are not asked in the same order for every prop. For currency and mode the widgets
   * scope wins, the currency only if isCurrency accepts it. For page, category and provider the
   * parent scope wins: with "a" there and "b" in the widgets scope, the result is "a". An empty
   * string counts as absent and ends as null.
   */
  override getDefaultProps(): Props {
    const currency = this.getWidgetsScopeParam("casinoCurrency");
    return {
      ...super.getDefaultProps(),
      selectedCurrency: isCurrency(currency) ? currency : this.getParentScopeParam("casinoCurrency"),
      casinoCurrencyMode:
        this.getWidgetsScopeParam("casinoCurrencyMode") || this.getParentScopeParam("casinoCurrencyMode"),
      page: this.getParentScopeParam("page") || this.getWidgetsScopeParam("page") || null,
      category: this.getParentScopeParam("category") || this.getWidgetsScopeParam("category") || null,
      provider: this.getParentScopeParam("provider") || this.getWidgetsScopeParam("provider") || null,
    };
  }
}

/** Reads games, categories and providers, and lets the player find one. */
export class WidgetCasinoGameListScreenController extends EntryScreenController<WidgetCasinoGameListRootModel> {
  private readonly filters: CasinoGameFilters;
  /**
   * Undefined until its module has been loaded, which is why most calls to it are optional: before
   * that no game can be running.
   */
  private chosenGame?: ChosenGame;
  /** How often the player has chosen a game, or left one. */
  private choices = 0;
  /** How often the list has been emptied: what was on its way until then is for nobody. */
  private resets = 0;
  private readonly liveTables = new LiveTables(this);
  /** Whose categories and providers the list has. */
  private webApiEpoch?: number;
  /** One alert is enough for what has failed together. */
  private hasToldFailure = false;

  /**
   * Building the needs only makes closures. The screen model is not touched before a need is
   * checked or asked.
   */
  private readonly needs: readonly Need[] = [
    currencies,
    lobbyOptions,
    this.createNeed("games", () => this.askForGames(), "everybody"),
    this.createNeed("categories", () => this.loadCategories()),
    this.createNeed("providersList", () => this.loadProviders()),
  ];

  constructor(scope: string) {
    super(scope, "WIDGET_CASINO_GAME_LIST_SCREEN_CONTROLLER");
    const filters = new CasinoGameFilters(scope);
    this.filters = filters;
    // The game is left before the tab changes, so one that is still being loaded or started cannot
    // appear over the new tab.
    this.setScopeNoteHandler("CASINO_GAME_LIST_CHANGE_TAB", (tab) => {
      this.leaveGame();
      filters.changeTab(tab);
    });
    this.setScopeNoteHandler("CASINO_CHANGE_PAGE", (page) => {
      this.leaveGame();
      this.screenModel.setPage(page);
    });
    this.setScopeNoteHandler("IFRAME_IN_WIDGET_GAME_URL", () => this.leaveGame());
    this.setScopeNoteHandler("PICK_CASINO_GAME", (id) => this.screenModel.setSelectedGameId(id));
    this.setScopeNoteHandler("PW_SELECT_GAME", (game) => this.play(game));
    this.setScopeNoteHandler("PW_SELECT_GAME_DEMO", (game) => this.play(game, { isDemo: true }));
    this.setScopeNoteHandler("OPEN_FIRST_GAME_CATEGORY", ({ category }) => this.openFirstGame(category));
    this.setScopeNoteHandler("TOGGLE_FAVORITE_GAME", ({ id }) => this.toggleFavorite(id));
    this.setScopeNoteHandler("FILTER_CHANGE_VALUE", ({ id, value }) => filters.change(id, value));
    this.setScopeNoteHandler("FILTER_TOGGLE_VALUE", ({ id, value }) => filters.toggle(id, value));
    this.setScopeNoteHandler("CASINO_SHOW_FILTER_PANEL", () => this.showFilterPanel());
    this.setScopeNoteHandler("CASINO_HIDE_FILTER_PANEL", (screen) => this.hideFilterPanel(screen));
    this.setScopeNoteHandler("FILTER_TEMPORARY_TOGGLE_VALUE", ({ id, value }) => filters.toggleTemporarily(id, value));
    // The panel stays open when apply returns something falsy.
    this.setScopeNoteHandler("SAVE_FILTERS", () => filters.apply() && this.hideFilterPanel());
    this.setNoteHandler("WINDOW_MESSAGE", (data, sender) => this.chosenGame?.handleWindowMessage(data, sender));
    this.setScopeNoteHandler("RESET_FILTERS", () => filters.clear());
  }

  override init(): void {
    super.init();
    const all = this.getWidgetsScopeName();
    this.watch(
      {
        session: [
          ScopeUtil.getName(all, "POKER_WIDGET_CLIENT_MODEL"),
          ["clientCurrencyList", "preferredCurrencyIsoCode"],
        ],
        currencies: [
          ScopeUtil.getName(all, "POKER_WIDGET_CURRENCIES_MODEL"),
          ["currencyList", "defaultCurrencyIsoCode"],
        ],
      },
      () => this.filters.followCurrency(),
      undefined,
      { async: false, skipFirst: true },
    );
    this.subscribeModelChange(this.screenModel.getType(), (changes) => {
      // The test is for the key, not for its value, so a currency that becomes null or undefined
      // is passed on as well.
      if ("selectedCurrency" in changes) {
        this.chosenGame?.followCurrency();
      }
      // A game for money does not run behind the filters.
      if (changes.iframeInWidgetGameUrl) {
        // The url is also set to null whenever a game stops or begins to start. Those changes do
        // not get here, so they leave the panel open.
        this.hideFilterPanel();
      }
    });
  }

  override destroy(): void {
    // ChosenGame listens on the window and the document, which outlive this widget. Without this
    // call its listeners would stay behind.
    this.chosenGame?.destroy();
    super.destroy();
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_CASINO_GAME_LIST_SCREEN_MODEL")!;
  }

  /** A player is not shown any games before it is known which money they play with. */
  protected override getNeeds(): readonly Need[] {
    // Without a client model isGuest is undefined, so the details of the user are then needed as
    // well.
    const isGuest = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getGuest();
    return isGuest ? this.needs : [...this.needs, userDetails];
  }

  protected override clear(): void {
    // Raised before anything else is emptied, so whatever still waits with the old number finds
    // that it has come too late.
    this.resets++;
    this.liveTables.stop();
    this.hasToldFailure = false;
    this.leaveGame();
    this.hideFilterPanel();
    // With the same epoch as last time, the spread of false adds no fields, and categories and
    // providers stay. If it goes from 3 to 4, both become null, which makes their needs open
    // again.
    const webApiEpoch = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getWebApiEpoch();
    this.screenModel.setParams({
      games: null,
      // They are the same for all players.
      ...(webApiEpoch !== this.webApiEpoch && { categories: null, providersList: null }),
      filteredGames: [],
      selectedGameId: null,
      changeLocationGamesRequested: [],
    });
    this.webApiEpoch = webApiEpoch;
    this.openFirstPage();
  }

  private openFirstPage(): void {
    const tabs = getKnownTabs("widgetCasinoTabs", this.getScopeParam("widgetCasinoTabs"), CASINO_GAME_LIST_TABS);
    const tab = this.getFirstTab(tabs);
    // The tab is null when no tab is known. Both fields begin with the same value, and the filters
    // are reset only after that.
    this.screenModel.setParams({ tabs, currentTab: tab, page: tab });
    this.filters.reset();
  }

  /** The one that the native client wants, or the operator. */
  private getFirstTab(tabs: readonly CasinoGameListTab[]): CasinoGameListTab | null {
    const wanted = this.getRootModel().getPage();
    if (wanted && tabs.includes(wanted)) {
      return wanted;
    }
    if (this.getScopeParam("widgetCasinoAutoPlayFirstGame")) {
      return "pwcp-game-list";
    }
    const usual = this.getScopeParam("widgetCasinoTabsDefault");
    // The last choices in the order. With tabs a and b, a wanted page c, no automatic play and the
    // default b, the result is b. If the default is unknown too, it is a, and with no tabs at all
    // it is null.
    return usual && tabs.includes(usual) ? usual : (tabs[0] ?? null);
  }

  protected override onReady(): void {
    this.screenModel.batch(() => this.filters.follow(true));
    if (this.getScopeParam("widgetCasinoAutoPlayFirstGame")) {
      void this.playFirstGame();
    }
    this.liveTables.start();
    // Fetched ahead so that the first tap need not wait. A failure may be dropped here, because
    // play asks again as long as chosenGame is undefined.
    void whenDrawn()
      .then(whenIdle)
      .then(() => this.fetchChosenGame())
      .catch(() => undefined);
  }

  override initWidget(change?: SessionChange): void {
    super.initWidget();
    // This restarts a game only if its page has said that its session is over. Others play on with
    // what they have.
    if (change?.authChanged) {
      this.chosenGame?.renewSession();
    }
  }

  /** What the player sees stays until there is something newer. */
  override refresh(): void {
    if (this.screenModel.getScreenReady()) {
      // Each loader is asked separately, so one that fails does not keep the others from bringing
      // newer data. They are taken as bare methods and need call to get their this back.
      for (const ask of [this.loadGames, this.loadCategories, this.loadProviders]) {
        ask.call(this, { anew: true }).catch(() => undefined);
      }
    } else {
      super.refresh();
    }
  }

  override handleWidgetPropsChanged(changed: Props): void {
    if (!this.screenModel.getScreenReady()) {
      // The native client may say where to begin when the list is already on its way.
      this.screenModel.batch(() => this.openFirstPage());
    } else if ("selectedCurrency" in changed || "casinoCurrencyMode" in changed) {
      // The argument tells whether the currency itself was named or only the mode has changed.
      this.filters.followCurrency("selectedCurrency" in changed);
    }
  }

  // What is listed

  private createNeed(
    field: "games" | "categories" | "providersList",
    ask: () => Promise<unknown>,
    owner?: Need["owner"],
  ): Need {
    // Only null means that nothing has come yet. An empty list is an answer, and the need is met.
    const isThere = () => this.screenModel.getParam(field) !== null;
    return { owner, translated: true, isThere, ask: () => ask().catch((error) => this.tellFailure(error, isThere)) };
  }

  /** Of what fails beneath an older list the player need not know, and why it was refused stands on the screen. */
  private tellFailure(error: unknown, isThere: () => boolean): never {
    const failure = toFailure(error);
    // If games and categories fail together, the first one sets the flag and the second stays
    // silent. The flag holds until clear resets it.
    if (failure && !isRefusal(failure) && !this.isGone && !isThere() && !this.hasToldFailure) {
      this.hasToldFailure = true;
      this.showError(this.getLocalizedString("w-casino-game-list-request-failed"));
    }
    // Thrown on in any case, so that whoever asked for the need still learns that it has failed.
    throw error;
  }

  private async askForGames(): Promise<unknown> {
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    if (session?.getGuest()) {
      await wait(GUEST_DELAY);
      // The same model is asked again after the wait. If the guest has become a player meanwhile,
      // this attempt ends before any request is sent. A refresh calls loadGames directly and does
      // not wait.
      if (!session.getGuest()) {
        throw new SessionOverError();
      }
    }
    return this.loadGames();
  }

  private loadGames({ anew = false } = {}): Promise<unknown> {
    return load(this, {
      anew,
      kind: "read",
      flag: [this.screenModel, "gameListRequested"],
      call: () => this.getWidgetsScopeParam("casinoWebService").getCasinoGames({ deviceType: getDeviceType(this) }),
      parse: (document) => this.getParam("casinoDataParser").parseGameListData(document).list,
      store: (games) => this.show({ games }),
    });
  }

  private loadCategories({ anew = false } = {}): Promise<unknown> {
    return load(this, {
      anew,
      kind: "shared",
      flag: [this.screenModel, "categoriesRequested"],
      call: () => this.getWidgetsScopeParam("casinoWebService").categoryList(),
      parse: (document) => this.getParam("casinoDataParser").parseCategoryListData(document),
      // Both lists are taken from the whole answer. A category that is active and hidden is in
      // both; one that is hidden but not active leaves only its key.
      store: (categories) =>
        this.show({
          categories: categories.filter(({ isActive }) => isActive),
          hiddenCategories: categories.filter(({ isHidden }) => isHidden).map(({ key }) => key),
        }),
    });
  }

  private loadProviders({ anew = false } = {}): Promise<unknown> {
    return load(this, {
      anew,
      kind: "shared",
      flag: [this.screenModel, "providersRequested"],
      call: () => this.getWidgetsScopeParam("casinoWebService").providersList(),
      parse: (document) => this.getParam("casinoDataParser").parseProvidersListData(document),
      store: ({ list, info }) => this.show({ providersList: list, providersInfo: info }),
    });
  }

  private show(fields: Partial<CasinoGameListFields>): void {
    this.screenModel.batch(() => {
      this.screenModel.setParams(fields);
      // Before the screen is ready the fields are only stored. onReady then does the same two
      // steps once for everything.
      if (this.screenModel.getScreenReady()) {
        this.filters.follow();
        this.liveTables.start();
      }
    });
  }

  // What the player does with a game

  private async playFirstGame(): Promise<void> {
    const { resets } = this;
    // The session works out a player's currencies a moment after their details have come.
    await wait(2 * this.getParam("throttleModelChangesDelay"));
    // If clear has run during the wait, resets has gone from, say, 2 to 3: the comparison gives
    // false and nothing is played. An empty list gives undefined, with the same result.
    const game = resets === this.resets && this.screenModel?.getGames()?.[0];
    if (game) {
      await this.play(game, { openInCasinoGameList: true });
    }
  }

  private async openFirstGame(category: string): Promise<void> {
    const game = this.filters.findFirstGame(category);
    if (game) {
      await this.play(game);
    }
  }

  /** What starts games arrives after the first picture. Who is faster waits for it. */
  private async fetchChosenGame(): Promise<ChosenGame> {
    const { ChosenGame } = await import("./chosen-game");
    // destroy may have run during the import and found nothing to destroy. A ChosenGame made now
    // would never be told to remove its listeners.
    if (this.isGone) {
      throw new SessionOverError();
    }
    // The fetch ahead and a tap may both wait for the import. The first to get here creates the
    // object, and the other shares it, so the listeners are added once.
    this.chosenGame ??= new ChosenGame(this);
    return this.chosenGame;
  }

  private async play(game: CasinoGameRecord, how?: HowToPlay): Promise<void> {
    const choice = ++this.choices;
    try {
      const chosenGame = this.chosenGame ?? (await this.fetchChosenGame());
      // Two taps while the module loads get the numbers 1 and 2. Both continue after the wait, but
      // only 2 equals choices, so the game tapped last is the one that starts.
      if (choice === this.choices) {
        chosenGame.select(game, how);
      }
    } catch (error) {
      this.showMissing(error);
    }
  }

  private leaveGame(): void {
    // stop ends a game that ChosenGame already knows. The higher number drops one that play still
    // holds while the module loads.
    this.choices++;
    this.chosenGame?.stop();
  }

  /** Something that arrives with a tap has not come. It is asked for again with the next one. */
  private showMissing(error: unknown): void {
    if (!this.isGone) {
      console.error(error);
      this.showError(this.getLocalizedString("pw-no-answer"));
      this.sendWidgetsScopeNotification("PW_RENEW_PAGE");
    }
  }

  private async toggleFavorite(id: string): Promise<void> {
    // The wish is fixed before the request and is what gets stored afterwards; the answer is
    // checked only for errors. A game that is not in the list counts as no favorite and is added.
    const isFavorite = !this.screenModel.getGames()?.find((game) => game.id === id)?.isFavorite;
    const service = this.getWidgetsScopeParam("userWebService");
    try {
      await load(this, {
        kind: "write",
        flag: [this.screenModel, "favoriteGameRequested"],
        key: id,
        call: () => (isFavorite ? service.casinoGameFavoritesAdd(id) : service.casinoGameFavoritesRemove(id)),
        accepts: ({ errors }) => !errors,
        parse: () => isFavorite,
        store: () => this.showFavorite(id, isFavorite),
      });
    } catch (error) {
      this.showError(getReason(error));
    }
  }

  private showFavorite(id: string, isFavorite: boolean): void {
    const games = this.screenModel.getGames();
    // The list may have been emptied while the request was on its way. Then there is nothing to
    // mark.
    if (games) {
      this.show({ games: games.map((game) => (game.id === id ? { ...game, isFavorite } : game)) });
    }
  }

  // The popup with the filters

  /** Few players want it, so it arrives when it is first opened. */
  private async showFilterPanel(): Promise<void> {
    const { resets } = this;
    try {
      await loadPart(this, async () => (await import("./filter-popup/part")).filterPopup);
    } catch (error) {
      this.showMissing(error);
      return;
    }
    // A clear during the loading has already hidden the panel. Without this test it would open
    // again after the list was emptied.
    if (resets === this.resets) {
      const scope = this.getScopeName();
      this.sendScopeNotification("W_SHOW_SCREEN", { ...sharedPopup(scope, FILTER_POPUP), widgetScope: scope });
    }
  }

  private hideFilterPanel(screen?: { id: number }): void {
    // What was ticked but not saved is dropped with every hiding, so SAVE_FILTERS has to apply the
    // filters first.
    this.screenModel.setTemporaryElements({});
    this.sendScopeNotification("W_HIDE_SCREEN", screen ?? { prototype: FILTER_POPUP });
  }
}

/**
 * Adds these two names to the shared list of params for the type checker, and has no effect when
 * the program runs.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    category: string;
    provider: string;
  }
}

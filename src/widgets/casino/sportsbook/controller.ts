import { currencies, type Need } from "../../../launcher/session/needs";
import type { ClientMessages } from "../../../runtime/names/host-messages";
import { toSearchText } from "../../../runtime/text/search";
import { registerControls } from "../../../ui/controls/control-set";
import type { Id } from "../../../webapi/base-web-service";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { abandon, load } from "../../../webapi/request";
import { EntryScreenController, entryRootController } from "../../shared/entry-widget";
import { getGameKey, isPlaying, NO_GAME } from "./model";

export class WidgetSportsbookGameListRootController extends entryRootController() {}

/** Reads the games, finds what the player looks for, and knows which one is played. */
export class WidgetSportsbookGameListScreenController extends EntryScreenController {
  private readonly games: Need = {
    owner: "everybody",
    translated: true,
    isThere: () => this.screenModel.getGames() !== null,
    ask: () => {
      this.prepareGame();
      return this.loadGames();
    },
  };

  /** Whose the list is; nobody's when guests see it. */
  private playerId = 0;

  private hasSearchField = false;

  private readonly searchField: Need = {
    isThere: () => this.hasSearchField || !this.getScopeParam("useSearchFilter"),
    ask: async () => {
      registerControls((await import("./search-field")).searchField);
      this.hasSearchField = true;
    },
  };

  constructor(scope: string) {
    super(scope, "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("SPORTSBOOK_GAME_LIST_GET_GAMES", (data) => this.handleSportsbookGameListGetGames(data));
    this.setScopeNoteHandler("CHANGE_SEARCH_STRING", (text) => this.handleChangeSearchString(text));
    this.setScopeNoteHandler("SPORTSBOOK_GAME_CHANGE_CURRENT_ID", (id) => this.screenModel.setCurrentId(id));
    this.setScopeNoteHandler("POKER_WIDGET_CHANGE_SPORTSBOOK_GAME", (message) =>
      this.handlePokerWidgetChangeSportsbookGame(message),
    );
    this.setWidgetsScopeNoteHandler("CASINO_GAME_OVER", ({ key }) => this.handleCasinoGameOver(key));
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [this.games, this.searchField];
  }

  protected override clear(): void {
    const wasForGuests = this.playerId <= 0;
    this.playerId = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId() ?? 0;
    abandon([this.screenModel, "gamesRequested"]);
    this.screenModel.setParams({
      games: null,
      filteredGames: [],
      pullDownActive: false,
      searchString: "",
      // The native client may name the player after the game that it opens for them.
      currentId: wasForGuests ? this.screenModel.getCurrentId() : NO_GAME,
      autoPlay: false,
    });
  }

  /** What the player sees or plays stays until there is something newer. */
  override refresh(): void {
    if (this.screenModel.getScreenReady()) {
      this.loadGames().catch(() => undefined);
    } else if (isPlaying(this.screenModel.getData())) {
      this.initWidget();
    } else {
      super.refresh();
    }
  }

  // What is listed

  private loadGames(): Promise<unknown> {
    return load(this, {
      kind: "read",
      flag: [this.screenModel, "gamesRequested"],
      call: () => this.getWidgetsScopeParam("casinoWebService").getSportsbookGames(),
      parse: (document) => this.getParam("casinoDataParser").parseSportsbookGamesData(document).list,
      store: (games) => this.showGames(games),
    });
  }

  private showGames(games: readonly CasinoGameRecord[]): void {
    this.screenModel.batch(() => {
      this.screenModel.setGames(games);
      this.updateFilteredGames();
      this.updateCurrentGame(games);
    });
  }

  private updateFilteredGames(): void {
    const wanted = toSearchText(this.screenModel.getSearchString());
    const games = this.screenModel.getGames() ?? [];
    const isFound = ({ title }: CasinoGameRecord) => toSearchText(title).includes(wanted);
    this.screenModel.setFilteredGames(wanted ? games.filter(isFound) : games);
  }

  /**
   * A single game is played at once. What is being played goes on, whatever a newer list says: there may be money on it.
   */
  private updateCurrentGame(games: readonly CasinoGameRecord[]): void {
    const { screenModel } = this;
    const currentId = screenModel.getCurrentId();
    const isSingle = games.length <= 1;
    if (!screenModel.getScreenReady()) {
      if (isSingle && !games.some(({ id }) => id === String(currentId))) {
        screenModel.setCurrentId(NO_GAME);
      }
    } else if (screenModel.getAutoPlay() && !isSingle && Number(currentId) === NO_GAME) {
      // It is the game that it was, but from now on the player can leave it for the list.
      screenModel.setCurrentId(0);
    }
    screenModel.setAutoPlay(isSingle);
  }

  /** Who has pulled the list down waits for it, and hears when there is no newer one. */
  private async handleSportsbookGameListGetGames({ pullDownActive = false } = {}): Promise<void> {
    const { screenModel } = this;
    if (screenModel.getPullDownActive()) {
      return;
    }
    screenModel.setPullDownActive(pullDownActive);
    try {
      await this.loadGames();
    } catch (error) {
      this.showError(error);
    }
    screenModel.setPullDownActive(false);
  }

  private handleChangeSearchString(text: string): void {
    this.screenModel.batch(() => {
      this.screenModel.setSearchString(text);
      this.updateFilteredGames();
    });
  }

  // What is played

  /** What a game waits for comes beside the list: that costs the list no time, and a game begins a good deal sooner. */
  private prepareGame(): void {
    import("../game").catch(() => undefined);
    if (!currencies.isThere(this)) {
      currencies.ask(this).catch(() => undefined);
    }
  }

  /** It went to a window of its own or could not be played. Whoever still sees this view can choose again. */
  private handleCasinoGameOver(key: string): void {
    const { screenModel } = this;
    if (isPlaying(screenModel.getData()) && key === getGameKey(screenModel.getCurrentId())) {
      screenModel.setParams({ currentId: NO_GAME, autoPlay: false });
    }
  }

  /** The native client opens a game or, without an id, the list. */
  private handlePokerWidgetChangeSportsbookGame({ data }: ClientMessages["change-sportsbook-game"]): void {
    if (!this.screenModel.getAutoPlay()) {
      this.screenModel.setCurrentId((data as { id?: Id } | undefined)?.id ?? NO_GAME);
    }
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** A newer list is wanted. */
    SPORTSBOOK_GAME_LIST_GET_GAMES: { pullDownActive?: boolean } | undefined;
    SPORTSBOOK_GAME_CHANGE_CURRENT_ID: Id;
    CHANGE_SEARCH_STRING: string;
    POKER_WIDGET_CHANGE_SPORTSBOOK_GAME: ClientMessages["change-sportsbook-game"];
  }
}

import { balance, currencies, type Need, userDetails } from "../../../launcher/session/needs";
import type { Props } from "../../../runtime/names/host-messages";
import type { OwnParam } from "../../../runtime/names/params";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { wait } from "../../../runtime/timing";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { abandon, askQuietly, load } from "../../../webapi/request";
import { EntryScreenController, entryRootController } from "../../shared/entry-widget";
import { getOfferedCurrencies } from "../launch/currencies";
import { getDeviceType } from "../launch/options";
import { createHideFlags, getGameKey, type WidgetMiniGamesRootModel } from "./model";

/** The code of the currency to begin with, if the player has it. */
export const CURRENCY = "currency" as OwnParam<"currency", string | null>;

export class WidgetMiniGamesRootController extends entryRootController("casinoCurrencyMode") {
  override getDefaultProps(): Props {
    return { ...super.getDefaultProps(), ...createHideFlags() };
  }
}

/** So many milliseconds the balance beside a running game may be old. */
const BALANCE_TIME = 30_000;

/** Guests cannot play: nothing is asked for them. */
const playerCurrencies: Need = { ...currencies, owner: "player" };

/** Reads the games, knows the currency to play in, and which game runs. */
export class WidgetMiniGamesScreenController extends EntryScreenController<WidgetMiniGamesRootModel> {
  private readonly games: Need = {
    owner: "player",
    translated: true,
    isThere: () => this.screenModel.getGameList() !== null,
    ask: () => this.loadGames(),
  };

  /** The session works out a player's currencies a moment after their details have come. Some have none for the casino. */
  private readonly choice: Need = {
    owner: "player",
    isThere: () => Boolean(this.screenModel.getCurrency()) || this.playerWithout === this.getPlayerId(),
    ask: async () => {
      const playerId = this.getPlayerId();
      const others = [userDetails, playerCurrencies].filter((need) => !need.isThere(this));
      await Promise.all(others.map((need) => need.ask(this)));
      await wait(2 * this.getParam("throttleModelChangesDelay"));
      this.playerWithout = playerId;
    },
  };

  /** When the balance was asked for because of a game. */
  private balanceTime = 0;

  /** Who has turned out to have none, unless they get one. */
  private playerWithout?: number;

  constructor(scope: string) {
    super(scope, "WIDGET_MINI_GAMES_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PW_MG_CLOSE", () =>
      this.pokerWidgetSend("on-close", { widgetType: PokerWidgetType.MINI_GAMES }),
    );
    this.setScopeNoteHandler("PW_MG_SELECT_GAME", ({ id }) => this.changeGames([id]));
    this.setScopeNoteHandler("PW_MG_CLOSE_ACTIVE_GAME", (id) => this.handlePwMgCloseActiveGame(id));
    this.setWidgetsScopeNoteHandler("CASINO_GAME_OVER", (end) => {
      const id = this.screenModel.getActiveGames().find((id) => getGameKey(id) === end.key);
      if (id !== undefined) {
        // The others can still be played, and so can this one with the next tap.
        end.isViewNeeded = true;
        this.handlePwMgCloseActiveGame(id);
      }
    });
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_ON_PERIODIC", () => {
      const isPlaying = !document.hidden && this.screenModel.getActiveGames().length > 0;
      if (isPlaying && performance.now() - this.balanceTime >= BALANCE_TIME) {
        this.renewBalance();
      }
    });
    this.setScopeNoteHandler("PW_MG_CHANGE_CURRENCY", (code) => this.updateCurrencies(code));
  }

  private getPlayerId(): number | undefined {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId();
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_MINI_GAMES_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [balance, userDetails, playerCurrencies, this.games, this.choice];
  }

  protected override clear(): void {
    abandon([this.screenModel, "gameListRequested"]);
    this.playerWithout = undefined;
    this.screenModel.setParams({ gameList: null, activeGames: [], currencies: [], currency: null });
  }

  /** A running game plays on, above newer tiles and beside a newer balance. */
  override refresh(): void {
    if (this.screenModel.getScreenReady()) {
      void Promise.allSettled([this.loadGames({ anew: true }), balance.ask(this)]);
    } else {
      super.refresh();
    }
  }

  /** Whatever may change the currencies leads here. */
  override checkScreenReady(failed?: boolean): void {
    if (!this.isGone) {
      this.updateCurrencies();
    }
    super.checkScreenReady(failed);
  }

  protected override onReady(): void {
    const [first] = this.screenModel.getGameList() ?? [];
    if (first && this.screenModel.getCurrency() && this.getParentScopeParam("autoRun")) {
      this.changeGames([first.id]);
    }
  }

  override handleWidgetPropsChanged(): void {
    this.checkScreenReady();
  }

  private loadGames({ anew = false } = {}): Promise<unknown> {
    return load(this, {
      anew,
      kind: "read",
      flag: [this.screenModel, "gameListRequested"],
      call: () =>
        this.getWidgetsScopeParam("casinoWebService").getCasinoGames({
          deviceType: getDeviceType(this),
          filter: JSON.stringify({ isMiniGame: 1 }),
        }),
      parse: (document) => this.getParam("casinoDataParser").parseGameListData(document).list,
      store: (games) => this.screenModel.setGameList(games),
    });
  }

  private handlePwMgCloseActiveGame(id: string): void {
    this.changeGames(this.screenModel.getActiveGames().filter((other) => other !== id));
  }

  private changeGames(ids: string[]): void {
    this.screenModel.setActiveGames(ids);
    this.renewBalance();
  }

  /** Games take money and give it, and tell nobody but the web API. */
  private renewBalance(): void {
    this.balanceTime = performance.now();
    if (this.getParentScopeParam("showBalance")) {
      askQuietly(() => balance.ask(this)).catch(() => undefined);
    }
  }

  /** What the player has `wanted`, and the currency that games are played in, stay as long as they are offered. */
  private updateCurrencies(wanted?: string): void {
    const { screenModel } = this;
    const offered = getOfferedCurrencies(this, this.getRootModel().getCasinoCurrencyMode());
    const candidates = [wanted, screenModel.getCurrency(), this.getParentScopeParam(CURRENCY), offered[0]];
    const currency = candidates.find((code) => code && offered.includes(code)) ?? null;
    screenModel.setParams({ currencies: offered, currency });
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player wants to leave the widget. */
    PW_MG_CLOSE: undefined;
    PW_MG_SELECT_GAME: CasinoGameRecord;
    /** The id of a game. */
    PW_MG_CLOSE_ACTIVE_GAME: string;
    /** The code of a currency. */
    PW_MG_CHANGE_CURRENCY: string;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Whether the first game starts by itself. */
    autoRun: boolean;
  }
}

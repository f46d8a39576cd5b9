import { deepEqual } from "../../../runtime/deep-equal";
import { SessionOverError } from "../../../runtime/errors";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { openWindow } from "../../shared/open-window";
import type { ScreenController } from "../../shared/screen-controller";
import { GameStarter } from "../launch/game-starter";
import { getDeviceType, LaunchStrategy } from "../launch/options";
import { ANY } from "./filters";

export interface HowToPlay {
  isDemo?: boolean;
  /** The list shows nothing but this game. */
  openInCasinoGameList?: boolean;
}

/** What the player has chosen, as the native client is told it. */
interface Selection extends Required<HowToPlay> {
  id: string;
  title?: string;
  launchOptions?: CasinoGameRecord["launchOptions"];
  currency: string | number;
}

/** Plays the game that the player has chosen. Most are left to the native client; others the list starts itself. */
export class ChosenGame {
  private readonly starter: GameStarter;
  private starting?: Selection;

  constructor(private readonly page: ScreenController) {
    this.starter = new GameStarter(page, (ids) => this.model?.setCreateSessionGamesRequested(ids.map(String)));
    // The browser may show the page again as it was when the player left it for the game.
    addEventListener("pageshow", this.onPageShow);
  }

  private readonly onPageShow = ({ persisted }: PageTransitionEvent): void => {
    if (persisted) {
      this.model?.setChangeLocationGamesRequested([]);
    }
  };

  /** None when the list has been closed. */
  private get model() {
    return this.page.getScopeModel("WIDGET_CASINO_GAME_LIST_SCREEN_MODEL");
  }

  destroy(): void {
    this.starter.stop();
    removeEventListener("pageshow", this.onPageShow);
  }

  select(
    { id, title, launchOptions }: CasinoGameRecord,
    { isDemo = false, openInCasinoGameList = false }: HowToPlay = {},
  ): void {
    const currency = this.model?.getSelectedCurrency() ?? ANY;
    const selection = { id, title, isDemo, launchOptions, currency, openInCasinoGameList };
    if (this.isStartedHere(selection)) {
      void this.start(selection);
    } else {
      this.stop();
      // The client would read a record as "[object Object]".
      const options = JSON.stringify(launchOptions ?? {}).replaceAll("&", "\\u0026");
      this.page.pokerWidgetSend("on-casino-game-selected", {
        widgetType: PokerWidgetType.CASINO_GAME_LIST,
        data: { ...selection, launchOptions: options },
      });
    }
  }

  private isStartedHere({ launchOptions }: Selection): boolean {
    const strategy = launchOptions?.strategy;
    return (
      !this.page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getGuest() &&
      (this.page.getParentScopeParam("changeLocationWhenOpeningCasinoGames") ||
        (this.page.getScopeParam("openMobileGameInNewWindow") && getDeviceType(this.page) === "mobile") ||
        strategy === LaunchStrategy.REDIRECT ||
        strategy === LaunchStrategy.IFRAME)
    );
  }

  /** A game that is still starting starts with the money that the player has chosen meanwhile. A running one plays on. */
  followCurrency(): void {
    const currency = this.model?.getSelectedCurrency() ?? ANY;
    if (this.starting && this.starting.currency !== currency) {
      void this.start({ ...this.starting, currency });
    }
  }

  private async start(selection: Selection): Promise<void> {
    if (deepEqual(selection, this.starting)) {
      return;
    }
    this.starting = selection;
    const strategy = selection.launchOptions?.strategy;
    const changeLocation = this.page.getParentScopeParam("changeLocationWhenOpeningCasinoGames");
    const frameInWidget = strategy === LaunchStrategy.IFRAME;
    this.page.sendWidgetsScopeNotification("POKER_WIDGET_CHANGE_CASINO_GAME", {
      ...selection,
      openInNewWindow: !changeLocation,
      changeLocation,
      noConfirm: strategy === LaunchStrategy.REDIRECT,
      frameInWidget,
    });
    this.model?.setIframeInWidgetGameUrl(null);
    try {
      const { game_url } = await this.starter.createSession(selection);
      if (frameInWidget) {
        this.model?.setIframeInWidgetGameUrl(game_url);
      } else if (changeLocation) {
        this.model?.setChangeLocationGamesRequested([selection.id]);
        location.assign(game_url);
      } else {
        openWindow(this.page, game_url);
      }
    } catch (error) {
      this.page.showError(error);
      if (selection.openInCasinoGameList && !(error instanceof SessionOverError)) {
        // There is nothing else to see: the player gets a button to try again.
        this.page.checkScreenReady(true);
      }
    } finally {
      if (this.starting === selection) {
        this.starting = undefined;
      }
    }
  }

  /** The player wants no game any more: neither the one in the list nor one that is starting. */
  stop(): void {
    this.starting = undefined;
    this.starter.stop();
    this.model?.setIframeInWidgetGameUrl(null);
  }
}

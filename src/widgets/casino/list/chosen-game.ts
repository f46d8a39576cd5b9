import { deepEqual } from "../../../runtime/deep-equal";
import { SessionOverError } from "../../../runtime/errors";
import { isInside, type MessageSender } from "../../../runtime/facade/own-window";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { openWindow } from "../../shared/open-window";
import type { ScreenController } from "../../shared/screen-controller";
import { hasGoneBack, readGameMessage } from "../launch/game-page";
import { GameStarter } from "../launch/game-starter";
import { getDeviceType, LaunchStrategy } from "../launch/options";
import { ANY } from "./filters";
import { getGameFrameId } from "./model";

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
  /** The one that the list has started last, until the player leaves it. */
  private started?: Selection;
  /** Its page has said that its session is over. */
  private needsSession = false;

  constructor(private readonly page: ScreenController) {
    this.starter = new GameStarter(page, (ids) => this.model?.setCreateSessionGamesRequested(ids.map(String)));
    // The browser may show the page again as it was when the player left it for the game.
    addEventListener("pageshow", this.onPageShow);
    // The frame of a game is the view's. A window hears of no element that has loaded.
    document.addEventListener("load", this.onLoad, true);
  }

  private readonly onPageShow = ({ persisted }: PageTransitionEvent): void => {
    if (persisted) {
      this.model?.setChangeLocationGamesRequested([]);
      this.closeIfEmpty();
    }
  };

  private readonly onLoad = ({ target }: Event): void => {
    const frame = this.findFrame();
    if (frame && target === frame && hasGoneBack(this.page, frame)) {
      this.goBack();
    }
  };

  /** None when the list has been closed. */
  private get model() {
    return this.page.getScopeModel("WIDGET_CASINO_GAME_LIST_SCREEN_MODEL");
  }

  destroy(): void {
    this.starter.stop();
    removeEventListener("pageshow", this.onPageShow);
    document.removeEventListener("load", this.onLoad, true);
  }

  // What the page of a game in the list tells

  private findFrame(): HTMLIFrameElement | null {
    return document.getElementById(getGameFrameId(this.page.getScopeName()))?.querySelector("iframe") ?? null;
  }

  handleWindowMessage(data: unknown, sender?: MessageSender): void {
    const frame = this.findFrame();
    const message = frame && isInside(sender?.source ?? null, frame.contentWindow) && readGameMessage(data);
    if (message === "back") {
      this.goBack();
    } else if (message) {
      // The client hears of it, too, and gives us a new token.
      this.needsSession = true;
    }
  }

  /** There is a new token. Only a game that has asked for it begins anew: in others there may be money. */
  renewSession(): void {
    if (this.needsSession && this.started) {
      void this.start(this.started);
    }
  }

  private goBack(): void {
    if (this.started?.openInCasinoGameList) {
      this.page.sendWidgetsScopeNotification("PW_BACK");
    } else {
      this.stop();
    }
  }

  /** The game is somewhere else, and there has been nothing but it. */
  private closeIfEmpty(): void {
    if (this.started?.openInCasinoGameList) {
      this.page.pokerWidgetSend("on-close", { widgetType: PokerWidgetType.CASINO_GAME_LIST });
    }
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

  /**
   * A game that is still starting starts with the money that the player has chosen meanwhile. A running one plays on. Another
   * player has other money, too, and has not chosen this game.
   */
  followCurrency(): void {
    const currency = this.model?.getSelectedCurrency() ?? ANY;
    if (this.starting && this.starting.currency !== currency && this.starter.isOfPlayer()) {
      void this.start({ ...this.starting, currency });
    }
  }

  private async start(selection: Selection): Promise<void> {
    if (deepEqual(selection, this.starting)) {
      return;
    }
    this.starting = selection;
    this.started = selection;
    this.needsSession = false;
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
        this.closeIfEmpty();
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
    this.started = undefined;
    this.starter.stop();
    this.model?.setIframeInWidgetGameUrl(null);
  }
}

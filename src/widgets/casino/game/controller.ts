import { operator } from "#operator";
import { currencies } from "../../../launcher/session/needs";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import { HandledError, SessionOverError } from "../../../runtime/errors";
import { isInside, type MessageSender } from "../../../runtime/facade/own-window";
import type { Props } from "../../../runtime/names/host-messages";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { forgetForeignScript, loadForeignScript } from "../../../runtime/outside-service";
import { whenDrawn, withPatience } from "../../../runtime/timing";
import { registerControls } from "../../../ui/controls/control-set";
import { EntryScreenController, entryRootController } from "../../shared/entry-widget";
import { checkAddress } from "../../shared/outside-address";
import type { LaunchRequest } from "../launch/casino-launcher";
import { hasGoneBack, readGameMessage } from "../launch/game-page";
import { GameStarter } from "../launch/game-starter";
import { type GameLaunch, isLaunchStrategy } from "../launch/options";
import { type GameInfo, getGameContainerId, type WidgetCasinoGameRootModel } from "./model";

/** The currency of a game that has only one, or asks for it itself. */
const ANY_CURRENCY = -1;

/** These make it another game. */
const GAME_PROPS = ["gameId", "gameKey", "currency", "isDemo"] as const;

/** So many milliseconds after a game has begun to start, nobody needs it anew: each start opens a session, often for money. */
const START_PAUSE = 2000;

/** A game's place is drawn at once. After so many pictures it will not be. */
const PLACE_ATTEMPTS = 10;

export class WidgetCasinoGameRootController extends entryRootController(...GAME_PROPS, "defaultStrategy") {
  /** Addresses and operators write numbers as texts. */
  override getDefaultProps(): Props {
    const props = super.getDefaultProps();
    const isAny = Number.parseInt(String(props.currency), 10) === ANY_CURRENCY;
    return { ...props, ...(isAny && { currency: ANY_CURRENCY }) };
  }
}

interface GameEnd {
  /** The key of the game's widget. */
  key: string;
  /** Whoever has other games beside it says so: then the client is not told to close them all. */
  isViewNeeded?: boolean;
}

interface GameStart {
  game: GameInfo;
  time: number;
  /** The game's page has said that its session is over. */
  needsSession?: boolean;
}

/**
 * Plays one game. A start ends the game before it, and nothing else does: a round that breaks off costs the player their
 * bet. So a new token only starts again what has failed, or what has asked for it.
 */
export class WidgetCasinoGameScreenController extends EntryScreenController<WidgetCasinoGameRootModel> {
  private readonly starter = new GameStarter(this);
  /** The newest start. Whatever becomes of the others concerns nobody. */
  private newest?: GameStart;
  /** The client has been told to close the view: nobody sees a game that would start here by itself. */
  private isOver = false;

  constructor(scope: string) {
    super(scope, "WIDGET_CASINO_GAME_SCREEN_CONTROLLER");
    // In place of the usual answer to it: nothing that the screen needs is translated.
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_LOCALE_CHANGED", () => this.handleLocaleChanged());
    this.setNoteHandler("WINDOW_MESSAGE", (data, sender) => this.handleWindowMessage(data, sender));
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_CASINO_GAME_SCREEN_MODEL")!;
  }

  protected override getNeeds() {
    return [currencies];
  }

  protected override onReady(): void {
    if (!this.isOver) {
      this.startWantedGame();
    }
  }

  protected override clear(): void {
    this.leaveGame();
    this.newest = undefined;
    this.screenModel.setParams({ pendingGameInfo: null, currentGame: null, pageLoading: false, hasError: false });
  }

  override resetWidget(change?: SessionChange): void {
    this.isOver &&= change !== undefined;
    super.resetWidget(change);
  }

  override refresh(): void {
    const isStarting = this.newest && performance.now() - this.newest.time < START_PAUSE;
    if (!isStarting || this.screenModel.getHasError()) {
      super.refresh();
    }
  }

  override initWidget(change?: SessionChange): void {
    super.initWidget();
    if (change && (this.screenModel.getHasError() || (change.authChanged && this.newest?.needsSession))) {
      this.restart();
    }
  }

  override handleWidgetPropsChanged(changed: Props): void {
    if (GAME_PROPS.some((name) => name in changed)) {
      super.initWidget();
      if (this.screenModel.getScreenReady()) {
        this.startWantedGame();
      }
    }
  }

  /** The game speaks the language that it was started in. */
  private handleLocaleChanged(): void {
    super.initWidget();
    this.restart();
  }

  // Starting

  /** The same game in the same currency, whatever the props have become. */
  private restart(): void {
    if (this.newest && !this.isOver && this.screenModel.getScreenReady()) {
      void this.startGame(this.newest.game);
    }
  }

  /** The game of the props, unless there is none or it is on already. */
  private startWantedGame(): void {
    const { gameId: id, gameKey: key, currency, isDemo } = this.getRootModel().getData();
    // Clients pass on what the casino list has told them, and that was text.
    const game: GameInfo = { id, key, isDemo: Boolean(isDemo) && String(isDemo) !== "false", currency };
    const isWanted = Boolean((id || key) && currency);
    if (!isWanted && this.isOver) {
      // The client has emptied the view that it has closed. Whoever opens it once more may want the same game.
      this.newest = undefined;
    }
    const isOn = !this.screenModel.getHasError() && this.newest !== undefined && isSame(game, this.newest.game);
    if (isWanted && !isOn) {
      void this.startGame(game);
    }
  }

  private async startGame(game: GameInfo): Promise<void> {
    this.leaveGame();
    const start: GameStart = { game, time: performance.now() };
    this.newest = start;
    this.isOver = false;
    this.screenModel.setParams({
      pendingGameInfo: game,
      currentGame: game,
      startNumber: this.screenModel.getStartNumber() + 1,
      pageLoading: false,
      hasError: false,
    });
    try {
      const { currency } = game;
      await this.launch(
        start,
        await this.starter.createSession({ ...game, currency: currency === ANY_CURRENCY ? null : currency }),
      );
      this.checkNewest(start);
      this.screenModel.setPendingGameInfo(null);
      this.reportTime(start);
    } catch (error) {
      if (this.newest === start && !(error instanceof SessionOverError)) {
        const text = error instanceof HandledError ? error.message : "";
        await this.showFailure(start, text || this.getLocalizedString("pw-casino-failed-launch"));
      }
    }
  }

  /** A game plays on until its frame is gone. */
  private leaveGame(): void {
    this.starter.stop();
    const place = this.findPlace();
    place?.replaceChildren();
    // The next game may have the same name, and is not to be put in here.
    place?.removeAttribute("id");
    if (this.screenModel.getHasError()) {
      this.sendScopeNotification("W_HIDE_SCREEN", { prototype: "WIDGET_ERROR_POPUP_CONTAINER" });
    }
  }

  private checkNewest(start: GameStart): void {
    if (this.newest !== start) {
      throw new SessionOverError();
    }
  }

  private async launch(start: GameStart, launch: GameLaunch): Promise<void> {
    const strategy = launch.strategy || this.getRootModel().getDefaultStrategy();
    for (let attempts = 0; attempts < PLACE_ATTEMPTS && !this.findPlace(); attempts++) {
      await whenDrawn();
      this.checkNewest(start);
    }
    const target_element = this.getPlaceName(start.game);
    if (isLaunchStrategy(strategy)) {
      const launcher = this.getParentScopeParam("casinoLauncher");
      const isOpened = await launcher.startGame({ target_element, launch_options: { ...launch, strategy } });
      this.checkNewest(start);
      if (isOpened instanceof Error) {
        throw isOpened;
      }
      if (isOpened) {
        this.close();
      } else {
        this.awaitPage(start);
      }
    } else {
      await this.loadCasinoScripts();
      this.checkNewest(start);
      await launchByScript({ target_element, launch_options: { game_url: launch.game_url, strategy } });
      this.checkNewest(start);
    }
    this.nameFrame();
    this.followAddress();
  }

  /** Whoever has made it: nobody should hear its address. */
  private nameFrame(): void {
    const frame = this.findPlace()?.querySelector("iframe");
    if (frame) {
      frame.title ||= this.getLocalizedString("pw-casino-game");
    }
  }

  /** The script of the aggregator, which has ways of its own to show a game. */
  private async loadCasinoScripts(): Promise<void> {
    const error = new HandledError(this.getLocalizedString("pw-casino-failed-load-scripts"));
    let address = "";
    try {
      address = checkAddress(this, this.getParentScopeParam("softswissScriptUrl"), "script");
      await withPatience(loadForeignScript(this.getParam("helperModel"), address, { brings: "sg" }), error);
    } catch {
      forgetForeignScript(address);
      throw error;
    }
  }

  private reportTime({ game, time }: GameStart): void {
    const key = this.getRootModel().getWidgetKey();
    this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_TIMING", {
      timingVar: operator.analytics.loadingVariable,
      timingCategory: operator.analytics.widgetsCategory,
      timingLabel: `${PokerWidgetType.CASINO_GAME}${key === "0" ? "" : `_${key}`}:start_${game.id}`,
      timingValue: performance.now() - time,
    });
  }

  /** The popup arrives when it is needed. */
  private async showFailure(start: GameStart, text: string): Promise<void> {
    this.screenModel.setParams({ pendingGameInfo: null, hasError: true });
    try {
      const { errorPopups } = await import("../../../ui/screens/error-popup");
      registerControls(errorPopups);
    } catch {
      this.showError(text);
      this.checkScreenReady(true);
      return;
    }
    if (this.newest === start) {
      const parentScopeName = this.getScopeName();
      this.sendWidgetsScopeNotification("W_ERROR_SHOW_SCREEN", {
        text,
        parentScopeName,
        closeCallback: () => this.close(),
      });
    }
  }

  private close(): void {
    this.isOver = true;
    const end: GameEnd = { key: this.getRootModel().getWidgetKey() };
    this.sendWidgetsScopeNotification("CASINO_GAME_OVER", end);
    if (!end.isViewNeeded) {
      // The client may take the widget away at once.
      this.pokerWidgetSend("on-close", { widgetType: PokerWidgetType.CASINO_GAME });
    }
  }

  // What the game's page tells

  private getPlaceName(game: GameInfo): string {
    return getGameContainerId(this.getRootModel().getWidgetKey(), game);
  }

  private findPlace(): HTMLElement | null {
    return this.newest ? document.getElementById(this.getPlaceName(this.newest.game)) : null;
  }

  /** A game's page may take long, and its frame shows nothing until then. */
  private awaitPage(start: GameStart): void {
    const frame = this.findPlace()?.querySelector("iframe");
    const setLoading = (isLoading: boolean) => this.newest === start && this.screenModel.setPageLoading(isLoading);
    setLoading(Boolean(frame));
    frame?.addEventListener("load", () => setLoading(false), { once: true });
  }

  private followAddress(): void {
    const frame = this.findPlace()?.querySelector("iframe");
    const onLoad = () => {
      if (hasGoneBack(this, frame)) {
        frame?.removeEventListener("load", onLoad);
        this.sendWidgetsScopeNotification("PW_BACK");
      }
    };
    frame?.addEventListener("load", onLoad);
  }

  /** The aggregator's script has frames in its frames. */
  private isFromGame(source: MessageEventSource | null = null): boolean {
    const frames = [...(this.findPlace()?.querySelectorAll("iframe") ?? [])];
    return frames.some(({ contentWindow }) => isInside(source, contentWindow));
  }

  private handleWindowMessage(data: unknown, sender?: MessageSender): void {
    const message = this.isFromGame(sender?.source) && readGameMessage(data);
    if (message === "back") {
      this.sendWidgetsScopeNotification("PW_BACK");
    } else if (message && this.newest) {
      // The client hears of it, too, and gives us a new token.
      this.newest.needsSession = true;
    }
  }
}

/** Numbers may come as text from one side and as numbers from the other: that is no reason to end a round. */
function isSame(game: GameInfo, other: GameInfo): boolean {
  const describe = ({ id, key, isDemo, currency }: GameInfo) => [id || 0, key || "", isDemo, currency].join();
  return describe(game) === describe(other);
}

/** However long it takes: the game may be running before the script says so. */
const launchByScript = (request: LaunchRequest): Promise<unknown> =>
  new Promise<void>((resolve, reject) => globalThis.sg!.launch(request, resolve, reject));

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** To all widgets: a game has gone to a window of its own, or cannot be played. */
    CASINO_GAME_OVER: GameEnd;
  }
}

declare global {
  /** The aggregator's script. */
  var sg: { launch(request: LaunchRequest, success: () => void, failed: (error?: unknown) => void): void } | undefined;
}

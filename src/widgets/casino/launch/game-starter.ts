import { canAsk } from "../../../launcher/session/needs";
import type { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { deepEqual } from "../../../runtime/deep-equal";
import { HandledError, SessionOverError } from "../../../runtime/errors";
import { BaseModel } from "../../../runtime/models/base-model";
import { wait, whenIdle, withPatience } from "../../../runtime/timing";
import { type Id, SESSION_CHANGE_TIME } from "../../../webapi/base-web-service";
import { type ApiDocument, type ResourceAttributes, toList } from "../../../webapi/json-api";
import { abandon, getSessionDelay, load } from "../../../webapi/request";
import { checkAddress } from "../../shared/outside-address";
import { getOpener } from "../../shared/window-opener";
import { type GameLaunch, getDeviceType } from "./options";

/** The milliseconds after which a start looks again whether the player's token has come. */
const SESSION_CHECK_TIME = 50;

/** The key of the game that stands for all sports. */
const SPORTSBOOK = "sportsbook";

/** The code of Georgian that casinos know. */
const CASINO_LOCALES: Partial<Record<string, string>> = { ge: "ka" };

/** A game that somebody wants to play. */
export interface WantedGame {
  id: Id;
  key?: string | null;
  /** For fun. In the sportsbook guests always play so, and players never. */
  isDemo: boolean;
  /** Sent as it is, unless there is none. */
  currency?: string | number | null;
}

/** For whom a game starts. The same once more is a second tap. */
interface Start {
  game: WantedGame;
  playerId: number;
  locale: string;
  webApiEpoch?: number;
}

/**
 * Gets the sessions of the games that a widget starts, one at a time. The newest start alone goes on; whoever waits for
 * another one gets a `SessionOverError`, and so does a second tap on the game that is starting. Who stops a game and wants it
 * again gets the session that is on its way.
 */
export class GameStarter {
  /** Up while the web API is asked. */
  private readonly requests = new BaseModel("GAME_STARTER", { sessionRequested: false });
  private newest?: Start;
  private opening?: { start: Start; session: Promise<GameLaunch> };

  constructor(
    private readonly page: PokerWidgetBaseController,
    /** Is told the id of the game that is starting, in a list; the list is empty when there is none any more. */
    private readonly showStarting: (ids: Id[]) => void = () => undefined,
  ) {
    // Games open their windows from there, and browsers want it to be older than the player's tap.
    void whenIdle().then(getOpener);
  }

  /** Fails with errors whose message the player may read. */
  async createSession(game: WantedGame): Promise<GameLaunch> {
    const webApiEpoch = this.page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getWebApiEpoch();
    const start: Start = { game, playerId: this.getPlayerId(), locale: this.getLocale(), webApiEpoch };
    if (deepEqual(start, this.newest)) {
      throw new SessionOverError();
    }
    this.stop();
    this.newest = start;
    this.showStarting([game.id]);
    try {
      const launch = await this.openSession(start);
      this.checkNewest(start);
      return launch;
    } catch (error) {
      this.checkNewest(start);
      throw error;
    } finally {
      if (this.newest === start) {
        this.stop();
      }
    }
  }

  /** The one who has started the newest game is still there. */
  isOfPlayer(): boolean {
    return this.newest?.playerId === this.getPlayerId();
  }

  /** The player wants no game any more. */
  stop(): void {
    if (this.newest) {
      this.newest = undefined;
      this.showStarting([]);
    }
  }

  private openSession(start: Start): Promise<GameLaunch> {
    if (!this.opening || !deepEqual(start, this.opening.start)) {
      this.endOpening();
      const text = this.page.getLocalizedString("pw-casino-failed-create-session");
      const session = withPatience(this.request(start, text), new HandledError(text)).finally(() => {
        if (this.opening?.start === start) {
          this.endOpening();
        }
      });
      this.opening = { start, session };
    }
    return this.opening.session;
  }

  private endOpening(): void {
    this.opening = undefined;
    abandon([this.requests, "sessionRequested"]);
  }

  private async request(start: Start, lostText: string): Promise<GameLaunch> {
    const { game } = start;
    const isDemo = game.isDemo && game.key !== SPORTSBOOK;
    const time = performance.now();
    while (
      !this.isSessionKnown(isDemo) ||
      (performance.now() - time < SESSION_CHANGE_TIME && this.isSessionToCome(isDemo, game))
    ) {
      await wait(SESSION_CHECK_TIME);
      this.checkNewest(start, deepEqual);
    }
    return load(this.page, {
      kind: "write",
      flag: [this.requests, "sessionRequested"],
      key: start,
      lostText,
      call: () => this.openGame(game),
      // What was refused says why in several ways.
      accepts: () => true,
      parse: (document) => this.readLaunch(document),
    });
  }

  /** What starts with another player's token, or with none, ends in a refusal or plays with somebody else's money. */
  private isSessionKnown(isDemo: boolean): boolean {
    const session = this.page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    return getSessionDelay(this.page) <= 0 && canAsk({ owner: isDemo ? undefined : "everybody" }, session);
  }

  /**
   * The native client has yet to say who plays for money, or the texts of the language that it has named are on their way. A
   * session for nobody is refused, and one in the former language would be the first of two.
   */
  private isSessionToCome(isDemo: boolean, { key }: WantedGame): boolean {
    const isGuest = this.page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getGuest();
    const localization = this.page.getWidgetsScopeController("POKER_WIDGET_LOCALIZATION_CONTROLLER");
    return Boolean((isGuest && !isDemo && key !== SPORTSBOOK) || localization?.isChanging());
  }

  private openGame({ id, key, isDemo, currency }: WantedGame): Promise<ApiDocument> {
    const service = this.page.getWidgetsScopeParam("casinoWebService");
    const locale = this.getLocale();
    const session = {
      locale: CASINO_LOCALES[locale] ?? locale,
      deviceType: getDeviceType(this.page),
      currency: currency ?? undefined,
    };
    if (key === SPORTSBOOK) {
      return this.getPlayerId() > 0
        ? service.openSportsbookGame(id, session)
        : service.openDemoSportsbookGame(id, session);
    }
    return isDemo ? service.openDemoGame(id, session) : service.openRealGame(id, session);
  }

  private readLaunch({ errors, message, data }: ApiDocument): GameLaunch {
    const text = this.page.getLocalizedString("pw-casino-failed-launch");
    if (errors || message) {
      const [error] = errors ?? [];
      throw new HandledError(error?.detail || message || error?.title || text);
    }
    const options: ResourceAttributes = toList(data)[0]?.attributes?.["launch-options"] ?? {};
    const device = getDeviceType(this.page);
    const read = (...names: string[]): string => {
      const address = names.map((name) => options[name]).find(Boolean);
      try {
        return checkAddress(this.page, address, "frame");
      } catch {
        throw new HandledError(text);
      }
    };
    return {
      strategy: String(options.strategy ?? ""),
      game_url: read("game-url", `${device}-url`),
      mobile_url: read("mobile-url", "game-url", "desktop-url"),
      desktop_url: read("desktop-url", "game-url", "mobile-url"),
    };
  }

  private checkNewest(start: Start, isSame: (start: Start, other?: Start) => boolean = Object.is): void {
    if (!isSame(start, this.newest) || this.page.isGone || start.playerId !== this.getPlayerId()) {
      throw new SessionOverError();
    }
  }

  private getPlayerId(): number {
    return Math.max(0, this.page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId() ?? 0);
  }

  private getLocale(): string {
    return this.page.getLocalizationModel()?.getLocale() ?? "";
  }
}

import type { ScopeAccess } from "../../../runtime/registry-access";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import type { LiveFeed } from "./live-feed";
import type { WidgetCasinoGameListScreenModel } from "./model";

/** The list as its live tables know it. Its model goes with the widget. */
export type LiveList = ScopeAccess & { readonly screenModel: WidgetCasinoGameListScreenModel | undefined };

/** What the operator says of the feed. */
export interface FeedSettings {
  scriptUrl: string;
  wsUri: string;
  casinoId: string;
}

/** The only one whose tables tell their figures. */
const PROVIDER = "pragmaticplay";

export const isOfFeed = ({ provider }: CasinoGameRecord): boolean => provider === PROVIDER;

/** Limits and seats of the tables with a live dealer. What tells them arrives only where there are such tables. */
export class LiveTables {
  private feed?: Promise<LiveFeed>;

  constructor(private readonly list: LiveList) {}

  /** To be called with the first games, and again when there are others. */
  start(): void {
    const settings = this.getSettings();
    if (settings && this.hasLiveTables()) {
      this.feed ??= import("./live-feed").then(({ LiveFeed }) => new LiveFeed(this.list));
      this.feed.then((feed) => feed.start(settings)).catch((error) => this.forget(error));
    }
  }

  /** The figures stay as they are. */
  stop(): void {
    this.feed?.then((feed) => feed.stop()).catch(() => undefined);
  }

  /** The tiles show what the web API has said of their tables. The next start tries again. */
  private forget(error: unknown): void {
    this.feed = undefined;
    console.error(error);
  }

  private getSettings(): FeedSettings | undefined {
    const options = this.list.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getLobbyOptions()?.customOptions;
    const {
      pragmaticPlayDgaScriptUrl: scriptUrl,
      pragmaticPlayDgaWsUri: wsUri,
      pragmaticPlayDgaCasinoId: casinoId,
    } = options ?? {};
    return scriptUrl && wsUri && casinoId ? { scriptUrl, wsUri, casinoId } : undefined;
  }

  private hasLiveTables(): boolean {
    const { games, providersList } = this.list.screenModel?.getData(["games", "providersList"]) ?? {};
    const isLive = (game: CasinoGameRecord) => isOfFeed(game) && game.categories?.includes("live_dealer");
    return Boolean(providersList?.includes(PROVIDER) && games?.some(isLive));
  }
}

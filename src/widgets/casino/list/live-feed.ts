import { deepEqual } from "../../../runtime/deep-equal";
import { loadForeignScript, whenReadable } from "../../../runtime/outside-service";
import { checkAddress } from "../../shared/outside-address";
import { ANY } from "./filters";
import { type FeedSettings, isOfFeed, type LiveList } from "./live-tables";
import type { LiveTable } from "./model";

/** What the feed says: which tables are open, or the figures of one. */
interface FeedMessage extends LiveTable {
  tableKey?: readonly string[];
  tableId?: string;
  tableName?: string;
  tableType?: string;
}

/** The provider's script. */
interface Feed {
  websocket?: { readyState: number };
  onConnect?: () => void;
  onMessage?: (message: FeedMessage) => void;
  connect(wsUri: string, casinoId: string): void;
  disconnect(): void;
  /** Asks which tables are open. */
  available(casinoId: string): void;
  /** Asks for the figures of a table from now on. */
  subscribe(casinoId: string, tableId: string, currency: string | number): void;
}

/** Figures arrive many times a second. So many milliseconds later the player sees all that have come until then. */
const BATCH_TIME = 250;

/** The script has one connection for the whole page: the list that was started last has it. */
let owner: LiveFeed | undefined;

/** Follows the figures of a list's live tables. */
export class LiveFeed {
  private isStarted = false;
  private casinoId = "";
  /** The tables that the connection tells of. */
  private readonly subscribed = new Set<string>();
  private news: Record<string, LiveTable> = {};
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly list: LiveList) {}

  async start({ scriptUrl, wsUri, casinoId }: FeedSettings): Promise<void> {
    // Only other games bring a started list here again: it takes the connection from nobody.
    if (!owner || !this.isStarted) {
      owner = this;
      this.subscribed.clear();
    }
    this.isStarted = true;
    this.casinoId = casinoId;
    if (!globalThis.dga) {
      const address = checkAddress(this.list, scriptUrl, "script");
      await loadForeignScript(this.list.getParam("helperModel"), address, { id: "dgaScriptId", brings: "dga" });
    }
    const feed = globalThis.dga;
    if (!feed || owner !== this) {
      return;
    }
    feed.onConnect = () => this.onConnect();
    feed.onMessage = whenReadable((message) => this.onMessage(message));
    const state = feed.websocket?.readyState;
    if (state === WebSocket.OPEN) {
      feed.available(casinoId);
    } else if (state !== WebSocket.CONNECTING) {
      feed.connect(wsUri, casinoId);
    }
  }

  stop(): void {
    this.isStarted = false;
    clearTimeout(this.timer);
    this.timer = undefined;
    this.news = {};
    if (owner === this) {
      owner = undefined;
      globalThis.dga?.disconnect();
    }
  }

  /** A new connection knows nothing of what the former one was asked for. */
  private onConnect(): void {
    if (owner === this) {
      this.subscribed.clear();
      globalThis.dga?.available(this.casinoId);
    }
  }

  private onMessage({ tableKey, tableId, tableName, tableType, ...figures }: FeedMessage): void {
    if (owner !== this) {
      return;
    }
    if (tableKey) {
      this.subscribe(tableKey);
    } else if (tableId && (tableName || tableType)) {
      const { totalSeatedPlayers, tableLimits, currency } = figures;
      this.news[tableId] = { totalSeatedPlayers, tableLimits, currency };
      this.timer ??= setTimeout(() => this.showNews(), BATCH_TIME);
    }
  }

  private subscribe(open: readonly string[]): void {
    const { screenModel } = this.list;
    const listed = new Set(
      screenModel
        ?.getGames()
        ?.filter(isOfFeed)
        .map(({ providerGameId }) => providerGameId),
    );
    for (const id of open) {
      if (listed.has(id) && !this.subscribed.has(id)) {
        this.subscribed.add(id);
        globalThis.dga?.subscribe(this.casinoId, id, screenModel?.getSelectedCurrency() ?? ANY);
      }
    }
  }

  /** A table whose figures say the same as before keeps its record: its tile is not drawn again. */
  private showNews(): void {
    const { screenModel } = this.list;
    const known = screenModel?.getDynamicGamesAccessTableInfo() ?? {};
    const changed = Object.entries(this.news).filter(([id, table]) => !deepEqual(table, known[id]));
    this.timer = undefined;
    this.news = {};
    if (changed.length > 0) {
      screenModel?.setDynamicGamesAccessTableInfo({ ...known, ...Object.fromEntries(changed) });
    }
  }
}

declare global {
  var dga: Feed | undefined;
}

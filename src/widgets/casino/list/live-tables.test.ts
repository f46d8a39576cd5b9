/*
 * Checks how LiveTables and the feed behind it follow live tables, from the settings to the
 * figures in the screen model. Most tests use a fake script: prepareFeed registers a loader and a
 * session, the test plays the provider by calling onConnect and onMessage, and whenTold compares
 * what the script was asked for. prepareFeed has to come before the first start, which reads the
 * session's options. The last test opens the whole widget against the playground's feed instead.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { liveFeed } from "../../../../playground/web-api/data/casino";
import { openForm } from "../../../../tests/open-form";
import { PokerWidgetClientModel } from "../../../launcher/session/client-model";
import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { Facade } from "../../../runtime/facade/facade";
import type { HelperModel } from "../../../runtime/helper/helper-model";
import { wait } from "../../../runtime/timing";
import { LiveTables } from "./live-tables";
import { WidgetCasinoGameListScreenModel } from "./model";

/**
 * Two of the three settings. Without the script's address, which prepareFeed adds, getSettings
 * gives undefined.
 */
const OPTIONS = { pragmaticPlayDgaWsUri: "wss://feed", pragmaticPlayDgaCasinoId: "c1" };

/** Each test has an address of its own: the page fetches no script twice. */
let scripts = 0;

/**
 * By default a game that counts as a live table. The feed knows it by providerGameId, so game("1")
 * is "table-1" there.
 */
const game = (id: string, provider = "pragmaticplay", category = "live_dealer") => ({
  id,
  provider,
  providerGameId: `table-${id}`,
  categories: [category],
});

/** A list with these games, as its live tables see it. */
class List extends PokerWidgetBaseController {
  /**
   * Created once super() has returned, as it needs the scope's name, and before the constructor's
   * body fills it.
   */
  private readonly fields = new WidgetCasinoGameListScreenModel(this.getScopeName());

  constructor(key: string, games = [game("1"), game("2"), game("3", "others")]) {
    super(`PokerWidgets--casino-game-list--${key}`, "WIDGET_CASINO_GAME_LIST_SCREEN_CONTROLLER");
    // The provider has to be in providersList too, or hasLiveTables is false whatever the games
    // are. The currency is the one that subscriptions are expected to carry.
    this.screenModel.setParams({ games, providersList: ["pragmaticplay", "others"], selectedCurrency: "EUR" });
  }

  override get screenModel() {
    return this.fields;
  }
}

/** The provider's script, and the session of a site that has it. */
function prepareFeed() {
  const customOptions = { ...OPTIONS, pragmaticPlayDgaScriptUrl: `http://feed.example/${++scripts}.js` };
  const calls: unknown[][] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args]);
  // There is no websocket yet, so its state is undefined and the first start calls connect.
  const feed: NonNullable<typeof globalThis.dga> = {
    connect: note("connect"),
    available: note("available"),
    subscribe: note("subscribe"),
    // CLOSING is neither OPEN nor CONNECTING, so a later start connects again.
    disconnect: () => {
      feed.websocket = { readyState: WebSocket.CLOSING };
      calls.push(["disconnect"]);
    },
  };
  const loadScriptPromise = vi.fn(async () => {
    globalThis.dga = feed;
  });
  // A global left behind would make the next test's start skip the loading of its script.
  onTestFinished(() => {
    globalThis.dga = undefined;
  });
  Facade.instance().registerParam("helperModel", { loadScriptPromise } as unknown as HelperModel);
  const session = new PokerWidgetClientModel("PokerWidgets", { lobbyOptions: { customOptions } as never });
  Facade.instance().registerModel("PokerWidgets--POKER_WIDGET_CLIENT_MODEL", session);
  return {
    feed,
    session,
    loadScriptPromise,
    /** What the script has been told since the last time. */
    whenTold: async (...expected: unknown[][]) => {
      // The whole log is compared, so a surplus call or another order fails as well. It is emptied
      // afterwards, and the next check sees new calls alone.
      await vi.waitFor(() => expect(calls).toEqual(expected));
      calls.length = 0;
    },
    // The state changes before the callback, as with a real socket. Called again, it plays a
    // connection that was lost and has come back.
    connect: () => {
      feed.websocket = { readyState: WebSocket.OPEN };
      feed.onConnect?.();
    },
  };
}

/**
 * The name is needed: a message with an id but neither name nor type is passed over.
 */
const figuresOf = (tableId: string, totalSeatedPlayers: number) => ({
  tableId,
  tableName: "Roulette",
  totalSeatedPlayers,
  tableLimits: { minBet: 1, maxBet: 500, maxPlayers: 7 },
  currency: "EUR",
});

const CONNECT = ["connect", "wss://feed", "c1"];
const ASK = ["available", "c1"];
const subscribe = (id: string) => ["subscribe", "c1", id, "EUR"];

test("without live tables, or without the operator's settings, nothing arrives", async () => {
  const { loadScriptPromise, session } = prepareFeed();
  // Each game meets half of the condition: one is live but of another provider, the other is of
  // the provider but a slot.
  new LiveTables(new List("a", [game("1", "others"), game("2", "pragmaticplay", "slots")])).start();
  session.setLobbyOptions({ customOptions: OPTIONS } as never);
  new LiveTables(new List("b")).start();
  // Nothing can be awaited here, so a wrong start gets time to reach the loader.
  await wait(100);
  expect(loadScriptPromise).not.toHaveBeenCalled();
});

test("figures come in batches, and a table without new ones keeps its record", async () => {
  const { feed, connect, whenTold } = prepareFeed();
  const list = new List("a");
  const told = vi.fn();
  list.screenModel.addListener("UPDATED", told);
  new LiveTables(list).start();
  await whenTold(CONNECT);
  connect();
  // Taken as they are, null cannot be destructured and 7 cannot be iterated. The messages after
  // them must still be handled.
  for (const unreadable of [null, { tableKey: 7 }]) {
    feed.onMessage?.(unreadable as never);
  }
  // Table 3 is of another provider, table 9 is not listed, and the second table-2 is already
  // subscribed. Two subscriptions remain, in the feed's order.
  feed.onMessage?.({ tableKey: ["table-2", "table-3", "table-9", "table-1", "table-2"] });
  await whenTold(ASK, subscribe("table-2"), subscribe("table-1"));

  const getTables = () => list.screenModel.getDynamicGamesAccessTableInfo();
  // Ten messages fall into one batch. The last word on a table wins, so table-1 ends with 4 seats,
  // and the model reports a single update.
  for (let seats = 0; seats < 5; seats++) {
    feed.onMessage?.(figuresOf("table-1", seats));
    feed.onMessage?.(figuresOf("table-2", 3));
  }
  await vi.waitFor(() => expect(Object.keys(getTables())).toHaveLength(2));
  // The stored record has no id or name: the id is its key.
  const { tableId: _id, tableName: _name, ...figures } = figuresOf("table-1", 4);
  expect([getTables()["table-1"], told.mock.calls.length]).toEqual([figures, 1]);
  const second = getTables()["table-2"];
  feed.onMessage?.(figuresOf("table-2", 3));
  feed.onMessage?.(figuresOf("table-1", 5));
  // Seeing 5 seats proves that the second batch has been applied; only then does the identity of
  // the other record mean anything.
  await vi.waitFor(() => expect(getTables()["table-1"]?.totalSeatedPlayers).toBe(5));
  expect(getTables()["table-2"]).toBe(second);
});

test("a new connection is asked for all tables, and belongs to the list that was started last", async () => {
  const { feed, connect, whenTold } = prepareFeed();
  const [first, second] = [new List("a"), new List("b")];
  const tables = new LiveTables(first);
  const others = new LiveTables(second);
  // Table 1 can be subscribed again each time, because onConnect clears the set of subscribed
  // tables.
  const open = async () => {
    connect();
    feed.onMessage?.({ tableKey: ["table-1"] });
    await whenTold(ASK, subscribe("table-1"));
  };
  tables.start();
  await whenTold(CONNECT);
  await open();
  tables.stop();
  // Both calls wait for the same feed promise, so the disconnect comes before the new connect.
  tables.start();
  await whenTold(["disconnect"], CONNECT);
  await open();
  // It has lost its connection by itself.
  await open();

  others.start();
  // The socket is open already, so the second list asks for the tables without connecting.
  await whenTold(ASK);
  feed.onMessage?.({ tableKey: ["table-1"] });
  await whenTold(subscribe("table-1"));
  // The former one has other games.
  tables.start();
  // The first list is still started but no longer the owner, so its start returns before it
  // touches the callbacks. The pause lets a wrong call show up in the log.
  await wait(50);
  await whenTold();
  // Stopping a list that is not the owner leaves the connection alone, and the second list goes on
  // receiving.
  tables.stop();
  feed.onMessage?.(figuresOf("table-1", 4));
  await vi.waitFor(() => expect(second.screenModel.getDynamicGamesAccessTableInfo()).toHaveProperty("table-1"));
  expect(first.screenModel.getDynamicGamesAccessTableInfo()).toEqual({});
  others.stop();
  await whenTold(["disconnect"]);
});

test("a script that fails is fetched again with the next start", async () => {
  const { loadScriptPromise, whenTold } = prepareFeed();
  const tables = new LiveTables(new List("a"));
  const logging = vi.spyOn(console, "error").mockReturnValue();
  onTestFinished(() => logging.mockRestore());
  // Rejects once; the next call runs the usual loader, which sets the global.
  loadScriptPromise.mockRejectedValueOnce({ target: document.createElement("script") });
  tables.start();
  // The feed is dropped just before the error is logged, so from here on a start makes a new one.
  await vi.waitFor(() => expect(logging).toHaveBeenCalled());
  tables.start();
  await whenTold(CONNECT);
});

test("the list has its figures as long as it is open", async () => {
  onTestFinished(() => {
    globalThis.dga = undefined;
  });
  const list = await openForm("casino-game-list", { data: { lobbyOptions: { customOptions: liveFeed } } });
  const model = Facade.instance().getModel("PokerWidgets--casino-game-list--0--WIDGET_CASINO_GAME_LIST_SCREEN_MODEL");
  // Undefined until the first batch arrives, which makes the check below try again.
  const getTable = () => Object.values(model?.getParam("dynamicGamesAccessTableInfo"))[0];
  await vi.waitFor(() => expect(getTable()).toMatchObject({ currency: "EUR", tableLimits: { maxPlayers: 7 } }));
  list.signIn(0);
  // The disconnect comes from the feed's stop. The wait lasts until the socket has really closed.
  await vi.waitFor(() => expect(globalThis.dga?.websocket?.readyState).toBe(WebSocket.CLOSED));
});

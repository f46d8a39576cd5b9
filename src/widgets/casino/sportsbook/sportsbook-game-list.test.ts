/*
 * Plays the sportsbook game list in a real browser page against the playground's web API. The
 * helper openList opens the widget and returns the page with added ways to act as the player or
 * the native client and to wait for a result. The tests then check which tiles are listed and
 * which game widgets exist, and where it matters also the frame itself and the number of requests.
 * Troubles hold back or refuse a request, so that the order of events is certain.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { launchPage } from "../../../../tests/launch-page";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";
import type { Id } from "../../../webapi/base-web-service";

/**
 * Method and path: by this text requests are counted and troubles are aimed.
 */
const LIST = "GET v2/casino/sportsbook-games";
const SESSION = "POST v2/casino/games/sportsbook/session";
/**
 * Parts of a scope name are joined by two hyphens; notifications and models of the widget are
 * reached under this prefix.
 */
const ENTRY = "PokerWidgets--sportsbook-game-list--0";
const SCREEN = `${ENTRY}--WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL`;
/**
 * Ids are numbers here, but the controller compares the ids of parsed games as texts.
 */
const [football, tennis] = [
  { id: 1, title: "Football" },
  { id: 2, title: "Table tennis" },
];

interface Options {
  /**
   * With 0 the list is opened for a guest.
   */
  playerId?: number;
  games?: { id: number; title: string }[];
  hasSearch?: boolean;
  /**
   * In force from the first request on, until setTroubles replaces or ends it.
   */
  trouble?: Trouble;
}

/** Opens the list and hands it to somebody who looks for games and plays them. */
async function openList({ playerId, games = [football, tennis], hasSearch = false, trouble }: Options = {}) {
  // It has to be set before the form opens, because the controller decides by it whether the
  // search field must be loaded.
  Facade.instance().registerParam("PokerWidgets--widget-sportsbook-game-list[useSearchFilter]", hasSearch);
  const data = { casino: { sportsbookGames: games } };
  const page = await openForm("sportsbook-game-list", { playerId, data, trouble });
  const list = {
    ...page,
    names: () => page.texts(".WidgetSportsbookGameListItemContainer"),
    tile: (index: number) => page.root.querySelectorAll<HTMLElement>(".WidgetSportsbookGameListItemContainer")[index]!,
    pullDown: () =>
      Facade.instance().sendNotification(`${ENTRY}--SPORTSBOOK_GAME_LIST_GET_GAMES`, { pullDownActive: true }),
    /** There are other games now, and the native client wants them shown. */
    reread: async (sportsbookGames: (typeof football)[]) => {
      // Counted before the refresh, so that the wait below ends with the new request and not with
      // an older one.
      const { length } = await page.world.getRequests(LIST);
      await page.world.change({ casino: { sportsbookGames } });
      page.send("refresh", { widgetType: "sportsbook-game-list" });
      await page.world.getRequests(LIST, length + 1);
      // A request that was sent has not been answered yet: only when the flag falls has the list
      // been stored or refused.
      await vi.waitFor(() => expect(Facade.instance().getModel(SCREEN)?.getParam("gamesRequested")).toBe(false));
    },
    /** The native client opens a game or, without one, the list. */
    open: (id?: Id) =>
      page.send("change-sportsbook-game", { widgetType: "sportsbook-game-list", data: id === undefined ? {} : { id } }),
    /** The frame with the game: another one begins anew. */
    whenStarted: () => vi.waitFor(() => page.find<HTMLIFrameElement>(".casino-game iframe")),
    /** By the keys of their widgets. */
    played: () =>
      [...Facade.instance().getModels()]
        .filter(([name]) => /casino-game--.*--WIDGET_ROOT_MODEL/.test(name))
        .map(([name]) => name.split("--")[2]),
    // The keys must match exactly, so a former game that is still there beside the new one fails
    // the test.
    whenPlayed: (...keys: string[]) => vi.waitFor(() => expect(list.played()).toEqual(keys)),
    // Tiles and games are compared together: the list counts as shown only when no game widget is
    // left.
    whenListed: (...names: string[]) => vi.waitFor(() => expect([list.names(), list.played()]).toEqual([names, []])),
  };
  return list;
}

test("a player finds a game and plays it, and the native client brings the list back", async () => {
  const list = await openList({ hasSearch: true });
  await list.whenListed("Football", "Table tennis");
  // Case makes no difference to the search, and neither do the spaces around " tennis " further
  // down.
  await userEvent.fill(list.find("input"), "TENN");
  await list.whenListed("Table tennis");
  // Two clicks in a row must still lead to one game.
  await userEvent.dblClick(list.tile(0));
  await list.whenPlayed("sportsbook-2");
  // Football is opened although the search hides it: the id is not looked up in the filtered list.
  list.open(1);
  await list.whenPlayed("sportsbook-1");
  list.open();
  // The search string has outlived both games, so Football is still hidden.
  await list.whenListed("Table tennis");
  await userEvent.fill(list.find("input"), " tennis ");
  await list.whenListed("Table tennis");
  await userEvent.fill(list.find("input"), "tables");
  await list.whenListed();
  expect(list.root.textContent).toContain("Nothing found");
});

// A list of one game or none is played at once, under key 0 when no id is kept: NO_GAME is -1, and
// max(-1, 0) gives 0. An early id survives a single game only if it is that game's, so 1 stays and
// 2 falls back to 0. With two games to choose from it is kept unchecked, which is how 7 is played.
test.each<[games: (typeof football)[], early: Id | undefined, played: string]>([
  [[], undefined, "sportsbook-0"],
  [[football], undefined, "sportsbook-0"],
  // What the web API calls "1".
  [[football], 1, "sportsbook-1"],
  [[football], "1", "sportsbook-1"],
  [[football], 2, "sportsbook-0"],
  [[football, tennis], 7, "sportsbook-7"],
])("with %j and an early wish for %j the game is %s", async (games, early, played) => {
  // The answer is held back, so the wish surely comes before the list.
  const list = await openList({ games, trouble: { kind: "held", request: LIST } });
  list.open(early);
  await list.world.getRequests(LIST, 1);
  await list.world.setTroubles();
  await list.world.release();
  await list.whenPlayed(played);
  // While autoPlay is on, the native client's messages change nothing, so 5 is ignored.
  if (games.length < 2) {
    list.open(5);
    await list.whenPlayed(played);
  }
});

test("the native client may open a game before the widget is there", async () => {
  const { root, hear, send } = await launchPage("widgetType=sportsbook-game-list");
  await hear("on-ready");
  // An id above -1 is enough for isPlaying, so the game does not depend on the list.
  send("change-sportsbook-game", { widgetType: "sportsbook-game-list", widgetKey: null, data: { id: 2 } });
  await vi.waitFor(() => expect(root.querySelector(".casino-game")).toBeTruthy());
});

test("a game that is open for nobody yet is played by the player whom the native client names", async () => {
  const list = await openList({ playerId: 0 });
  await list.whenListed("Football", "Table tennis");
  list.open(2);
  // Signing in clears the model, but a choice made while the list was a guest's is kept.
  list.signIn(1);
  await list.world.getRequests(SESSION, 1);
  expect(list.played()).toEqual(["sportsbook-2"]);
});

test("a game plays on whatever the list does, and ends with its player", async () => {
  const list = await openList({ games: [football] });
  const game = await list.whenStarted();
  // The id goes from -1 to 0 and autoPlay goes off. Both ids give the key sportsbook-0, so the
  // game widget stays the same.
  await list.reread([football, tennis]);
  list.send("change-auth", { auth: await list.world.renewToken(1) });
  await pause();
  // The frame is the element found before: had it been drawn anew, the old one would no longer be
  // connected.
  expect([list.played(), game.isConnected]).toEqual([["sportsbook-0"], true]);
  // This works only because the longer list has turned autoPlay off.
  list.open();
  await list.whenListed("Football", "Table tennis");

  list.open("2");
  const chosen = await list.whenStarted();
  // The shorter list turns autoPlay on but leaves the id at "2", so the next message is ignored
  // and the game goes on.
  await list.reread([football]);
  list.open(2);
  await pause();
  expect([list.played(), chosen.isConnected]).toEqual([["sportsbook-2"], true]);
  const { length } = await list.world.getRequests(SESSION);
  list.signIn(2);
  await list.whenPlayed("sportsbook-0");
  await list.whenStarted();
  // Exactly one new session, for the new player: the former player's game must not ask again.
  expect((await list.world.getRequests(SESSION)).slice(length).map(({ query }) => query.auth)).toEqual(["session-2"]);
});

test("whoever still sees the view of a game that was refused can choose again", async () => {
  const list = await openList({ games: [football], trouble: { kind: "error", request: SESSION } });
  await userEvent.click(await vi.waitFor(() => list.find(".WidgetErrorContainer__button.ok_button")));
  // The only game is listed and not started again, since autoPlay is now off.
  await list.whenListed("Football");
  await list.reread([football, tennis]);
  await list.whenListed("Football", "Table tennis");
});

test("a list that cannot be had leads to a retry; one that is there stays", async () => {
  const list = await openList({ trouble: { kind: "error", request: LIST } });
  const whenRefused = () =>
    vi.waitFor(() => expect(list.root.querySelector(".poker-widget-screen-error")).toBeTruthy());
  await whenRefused();
  // Games can be played without it.
  list.open(2);
  const game = await list.whenStarted();
  // With no list on the screen but a game being played, a refresh asks again without clearing the
  // model; the second refusal must not touch the game.
  await list.reread([football, tennis]);
  expect(game.isConnected).toBe(true);
  list.open();
  await whenRefused();
  await list.world.setTroubles();
  list.find<HTMLElement>(".poker-widget-screen-error .simple-button").click();
  await list.whenListed("Football", "Table tennis");
  // A refused first load shows in the screen itself, not as an alert.
  expect(list.alerts()).toEqual([]);

  const { length: asked } = await list.world.getRequests(LIST);
  // The delay keeps the loading state up long enough to be seen.
  await list.world.setTroubles({ kind: "error", request: LIST, delay: 300 });
  list.pullDown();
  // The second pull comes while pullDownActive is set and is dropped: hence one request and one
  // alert at the end.
  list.pullDown();
  const isPulled = () => list.root.querySelector(".pull-down-wrapper.loading") !== null;
  await vi.waitFor(() => expect(isPulled()).toBe(true));
  await vi.waitFor(() => expect(isPulled()).toBe(false));
  await list.whenListed("Football", "Table tennis");
  expect([list.alerts().length, (await list.world.getRequests(LIST)).length]).toEqual([1, asked + 1]);
});

/*
 * Runs the whole widget in a browser against a simulated web API and checks what a player sees
 * together with the requests that were sent. Each test opens the widget through openGames, which
 * sets the operator's params first and returns the page with helpers for tiles, frames and
 * sessions. Sessions are the main evidence: a game that starts, or starts again, leaves one
 * request with its currency.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { openForm, pause } from "../../../../tests/open-form";
import { notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";
import type { Props } from "../../../runtime/names/host-messages";

const FAMILY = "PokerWidgets--mini-games";
const TILE = ".pw-mini-game-list-item";
const LIST = "GET v2/casino/games";

interface Options {
  playerId?: number;
  settings?: Props;
  trouble?: Trouble;
}

/** Opens the widget for somebody who plays. */
async function openGames({ playerId = 1, settings = {}, trouble }: Options = {}) {
  // Set before the form opens, so that the widget starts with them. The setting autoRun becomes
  // the param "PokerWidgets--mini-games--autoRun".
  for (const [name, value] of Object.entries(settings)) {
    Facade.instance().registerParam(`${FAMILY}--${name}`, value);
  }
  const page = await openForm("mini-games", { playerId, trouble });
  const games = {
    ...page,
    /** The games that have been started so far, each with its currency. */
    started: async () => {
      const requests = await page.world.getRequests();
      // The path "v2/casino/games/51/session" with currency EUR gives "51 EUR" in the end. Other
      // requests have no id here and drop out below.
      const sessions = requests.map(({ path, fields }) => [/games\/(\d+)\/session$/.exec(path)?.[1], fields.currency]);
      return sessions.filter(([id]) => id).map((session) => session.join(" "));
    },
    // Compares the whole list in order, so a session too many fails as surely as a missing one.
    whenStarted: (...sessions: string[]) => vi.waitFor(async () => expect(await games.started()).toEqual(sessions)),
    frames: () => [...page.root.querySelectorAll("iframe")],
    setProps: (widgetProps: Props) => page.send("set-props", { widgetType: "mini-games", widgetProps }),
    /** The first games on offer. What runs can still be played. */
    offer: (...titles: string[]) => {
      // Ids count from 7: "Plinko" alone becomes game 7. Coin Flip stays in the casino without the
      // mini game mark, so it loses its tile but can still be started. Without titles no mini game
      // is left.
      const offered = titles.map((title, index) => ({ id: 7 + index, title, isMiniGame: true }));
      return page.world.change({ casino: { games: [...offered, { id: 51, title: "Coin Flip" }] } });
    },
    currencies: () => page.texts("select option"),
    tiles: () => [...page.root.querySelectorAll(TILE)].map((tile) => tile.ariaLabel),
    // Looks at tiles, not at frames: a game that runs but is no longer offered does not appear
    // here.
    running: () => [...page.root.querySelectorAll(`${TILE}.active`)].map((tile) => tile.ariaLabel),
    // A double click, which must still start a game just once.
    tap: (name: string) => userEvent.dblClick(page.find(`${TILE}[aria-label="${name}"]`)),
  };
  return games;
}

test("the first game starts by itself and another one with a tap, in the currency that is chosen", async () => {
  const page = await openGames();
  await page.whenStarted("51 EUR");
  expect([page.running(), page.currencies().slice(0, 2)]).toEqual([["Coin Flip"], ["Euro", "Dollar"]]);
  // Coin Flip is running already, so this tap adds no session to the list expected below.
  await page.tap("Coin Flip");
  await page.tap("Mines");
  await page.whenStarted("51 EUR", "53 EUR");
  // Another currency starts the running game again, hence a second session for 53, while Coin Flip
  // stays closed.
  await userEvent.selectOptions(page.find("select"), "USD");
  await page.whenStarted("51 EUR", "53 EUR", "53 USD");
  await vi.waitFor(() => expect([page.running(), page.frames().length]).toEqual([["Mines"], 1]));
  // The empty rest shows that the list was read once, however many games and currencies followed.
  const [{ query } = { query: {} }, ...others] = await page.world.getRequests(LIST);
  expect([query, others]).toEqual([expect.objectContaining({ deviceType: "desktop", filter: '{"isMiniGame":1}' }), []]);
});

test("the balance beside the games is read when one begins or ends, and now and then while it runs", async () => {
  const page = await openGames({ settings: { showBalance: true } });
  await page.whenStarted("51 EUR");
  const count = async () => (await page.world.getRequests("v2/users/me/balance")).length;
  await vi.waitFor(async () => expect(await count()).toBeGreaterThan(0));
  // Lets late requests arrive first, so that they are not counted as caused by the tap.
  await pause();
  const before = await count();
  await page.tap("Mines");
  await page.world.getRequests("v2/users/me/balance", before + 1);
  await pause();
  // Once more if the game has begun while it was read.
  const begun = await count();
  const { now } = performance;
  const start = now.call(performance);
  // 31 seconds on is just beyond the 30 that a balance may be old. The clock then stands still:
  // the first note renews the balance and its time, the second finds an age of 0 and asks for
  // nothing, so one request is added.
  const clock = vi.spyOn(performance, "now").mockImplementation(() => start + 31_000);
  notify("POKER_WIDGET_ON_PERIODIC");
  notify("POKER_WIDGET_ON_PERIODIC");
  await page.world.getRequests("v2/users/me/balance", begun + 1);
  await pause();
  // Put back before the check, so that a wrong count does not leave the false clock to later
  // tests.
  clock.mockRestore();
  expect(await count()).toBe(begun + 1);
});

test("a running game plays on, whatever is renewed around it, and ends with its player", async () => {
  const page = await openGames({ settings: { showBalance: true } });
  await vi.waitFor(() => expect(page.frames()).toHaveLength(1));
  const frames = page.frames();
  // The same player with a new token, which must not end the game.
  page.signIn(1, await page.world.renewToken(1));
  await page.offer("Plinko");
  // Amounts are in hundredths: 8000 available is shown as "80 €".
  await page.world.change({ players: { 1: { balance: { EUR: { available: 80_00 } } } } });
  page.send("refresh", { widgetType: "mini-games" });
  await vi.waitFor(() => expect([page.texts(".balance .control"), page.tiles()]).toEqual([["80 €"], ["Plinko"]]));
  // The list cannot be read now, yet a game is running, so no alert may appear.
  await page.world.setTroubles({ kind: "error", request: LIST });
  page.send("refresh", { widgetType: "mini-games" });
  await page.world.getRequests(LIST, 3);
  await page.whenReady();
  // Still one session, so the game was not started again. No tile is marked as running, because
  // Coin Flip has lost its tile to Plinko.
  expect([await page.started(), page.frames(), page.running(), page.alerts()]).toEqual([["51 EUR"], frames, [], []]);

  // A game without a tile follows the currency as well.
  await userEvent.selectOptions(page.find("select"), "USD");
  await page.whenStarted("51 EUR", "51 USD");
  // Ends the trouble, as the next player's list has to be read.
  await page.world.setTroubles();
  // Another player ends the old game and gets the first one on offer, Plinko with id 7, in a
  // currency of their own.
  page.signIn(2);
  await page.whenStarted("51 EUR", "51 USD", "7 INR");
  page.signIn(0);
  await vi.waitFor(() => expect(page.frames()).toEqual([]));
});

test("a game that was refused can be tried again, and closes none of the others", async () => {
  // Only the first session is refused, so the second tap can succeed.
  const trouble: Trouble = { kind: "error", request: "POST v2/casino/games/51/session", times: 1 };
  const page = await openGames({ trouble });
  // Confirming the error takes the game from the running ones. Otherwise the next tap would change
  // nothing and start nothing.
  await userEvent.click(await vi.waitFor(() => page.find(".WidgetErrorContainer__button.ok_button")));
  await vi.waitFor(() => expect(page.running()).toEqual([]));
  await page.tap("Coin Flip");
  await vi.waitFor(() => expect(page.frames()).toHaveLength(1));
  // Closing a game must not be taken for closing the widget, which is what the host would hear.
  expect(page.heard()).not.toContain("poker://on-close");
});

test("guests are asked for nothing, players read that there are no games, and what fails can be tried again", async () => {
  const page = await openGames({ playerId: 0 });
  // Takes the mini games away before anybody signs in, so that player 1 finds an empty list.
  await page.offer();
  const isWaiting = () => [page.isBusy(), page.root.querySelector(".poker-widget-screen-error")];
  await pause();
  // A guest sees the widget wait, with neither a request nor an error.
  expect([await page.world.getRequests(LIST), ...isWaiting()]).toEqual([[], true, null]);
  page.signIn(1);
  await vi.waitFor(() => expect(page.texts(".no-games")).toEqual(["There are no games at the moment"]));
  // An empty list is an answer: the wait is over and it is no error.
  expect(isWaiting()).toEqual([false, null]);

  // The trouble lasts for one request: the first read for player 2 fails, and the one after the
  // button is pressed succeeds.
  await page.world.setTroubles({ kind: "error", request: LIST, times: 1 });
  await page.offer("Plinko");
  page.signIn(2);
  await vi.waitFor(() => expect(isWaiting()).toEqual([false, expect.anything()]));
  await userEvent.click(page.find(".poker-widget-screen-error .simple-button"));
  await page.whenStarted("7 INR");
  expect(page.texts(".no-games")).toEqual([]);
});

// Each row has a name, the operator's settings, the currency that the first game must start in,
// and whether the player can choose another. In the third row EUR is wanted but not offered in
// that mode, so the game starts in USD.
test.each([
  ["the wanted one of the player's", { currency: "USD" }, "USD", true],
  ["none that the player does not have", { currency: "PLAY" }, "EUR", true],
  ["the site's own", { casinoCurrencyMode: "default", currency: "EUR" }, "USD", false],
  ["the preferred one", { casinoCurrencyMode: "preferred-or-default" }, "EUR", false],
])("operators choose the currency: %s", async (_, settings, currency, hasChoice) => {
  const page = await openGames({ settings });
  expect([await page.started(), page.currencies().length > 0]).toEqual([[`51 ${currency}`], hasChoice]);
});

// With autoRun off nothing runs until the first tap, so the sessions at the end come from taps
// alone.
test("where the operator wants it, games have a title and can be closed, and so can the widget, once", async () => {
  const page = await openGames({
    settings: { autoRun: false, showCloseButton: true, showGameHeader: true, closeGames: true },
  });
  await page.tap("Hi-Lo");
  // The buttons hold an icon and no text: [""] means that one is there, [] that there is none.
  const seen = () => [page.texts(".header .title"), ...[".close-game-button", ".close-button"].map(page.texts)];
  expect(seen()).toEqual([["Hi-Lo"], [""], [""]]);
  // The host's flags hide what the settings show, and setting them back to false brings the
  // buttons back while the game's title stays.
  page.setProps({ hideGameClose: true, hideClose: true });
  await vi.waitFor(() => expect(seen()).toEqual([["Hi-Lo"], [], []]));
  page.setProps({ hideGameClose: false, hideClose: false });
  await vi.waitFor(() => expect(seen()).toEqual([["Hi-Lo"], [""], [""]]));
  await userEvent.dblClick(page.find(".close-game-button"));
  await page.tap("Hi-Lo");
  await userEvent.dblClick(page.find(".close-button"));
  // Two sessions of game 52: it was really closed in between, and the tap after that started it
  // anew.
  await page.whenStarted("52 EUR", "52 EUR");
  // The double click on the widget's close button may reach the host once only, and closing the
  // game not at all.
  expect(page.heard().filter((command) => command.includes("close"))).toEqual(["poker://on-close"]);
});

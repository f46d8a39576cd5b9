import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";
import type { Props } from "../../../runtime/names/host-messages";
import type { WidgetMount } from "../../../ui/screens/root-container";

const FAMILY = "PokerWidgets--mini-games";
const TILE = ".pw-mini-game-list-item";
const LIST = "GET v2/casino/games";

interface Options {
  playerId?: number;
  settings?: Props;
  trouble?: Trouble;
}

/** Opens the widget for somebody who plays, and notes down which games run in it, each with its currency. */
async function openGames({ playerId = 1, settings = {}, trouble }: Options = {}) {
  for (const [name, value] of Object.entries(settings)) {
    Facade.instance().registerParam(`${FAMILY}--${name}`, value);
  }
  const played: string[] = [];
  const note = (sign: string) => (mount: WidgetMount) => {
    const event = `${sign}${mount.widgetProps?.gameId} ${mount.widgetProps?.currency}`;
    // Each drawing hands the props over: the same ones again are no news.
    if (mount.widgetType === "casino-game" && !played.at(-1)?.endsWith(event)) {
      played.push(event);
    }
  };
  Facade.instance().addNotificationListener("WIDGET_MOUNTED", note("+"));
  Facade.instance().addNotificationListener("WIDGET_UPDATE_PROPS", note(""));
  Facade.instance().addNotificationListener("WIDGET_UNMOUNTED", note("-"));
  const page = await openForm("mini-games", { playerId, trouble });
  return {
    ...page,
    played,
    setProps: (widgetProps: Props) => page.send("set-props", { widgetType: "mini-games", widgetProps }),
    change: (games: { id: number; title: string }[]) =>
      page.world.change({ casino: { games: games.map((game) => ({ ...game, isMiniGame: true })) } }),
    currencies: () => page.texts("select option"),
    tiles: () => page.texts(TILE),
    running: () => [...page.root.querySelectorAll(`${TILE}.active`)].map((tile) => tile.ariaLabel),
    tap: (name: string) => userEvent.dblClick(page.find(`${TILE}[aria-label="${name}"]`)),
  };
}

test("the first game starts by itself and another one with a tap, in the currency that is chosen", async () => {
  const page = await openGames();
  expect([page.played, page.running(), page.currencies().slice(0, 2)]).toEqual([
    ["+51 EUR"],
    ["Coin Flip"],
    ["Euro", "Dollar"],
  ]);
  await page.tap("Coin Flip");
  await page.tap("Mines");
  await userEvent.selectOptions(page.find("select"), "USD");
  await pause();
  expect([page.played, page.running()]).toEqual([["+51 EUR", "-51 EUR", "+53 EUR", "53 USD"], ["Mines"]]);
  const [{ query } = { query: {} }, ...others] = await page.world.getRequests(LIST);
  expect([query, others]).toEqual([expect.objectContaining({ deviceType: "desktop", filter: '{"isMiniGame":1}' }), []]);
});

test("a running game plays on, whatever is renewed around it, and ends with its player", async () => {
  const page = await openGames({ settings: { showBalance: true } });
  await userEvent.selectOptions(page.find("select"), "USD");
  page.signIn(1, await page.world.renewToken(1));
  await page.change([{ id: 7, title: "Plinko" }]);
  await page.world.change({ players: { 1: { balance: { USD: { available: 80_00 } } } } });
  page.send("refresh", { widgetType: "mini-games" });
  await vi.waitFor(() => expect(page.texts(".balance .control")).toEqual(["$80"]));
  await vi.waitFor(() => expect(page.tiles()).toHaveLength(1));
  page.send("change-locale", { locale: "es" });
  await page.world.getRequests(LIST, 3);
  await page.world.setTroubles({ kind: "error", request: LIST });
  page.send("refresh", { widgetType: "mini-games" });
  await page.world.getRequests(LIST, 4);
  await page.whenReady();
  expect([page.played, page.running(), page.alerts()]).toEqual([["+51 EUR", "51 USD"], [], []]);

  await page.world.setTroubles();
  page.signIn(2);
  await vi.waitFor(() => expect(page.played.slice(2)).toEqual(["-51 USD", "+7 INR"]));
  page.signIn(0);
  await vi.waitFor(() => expect(page.played.at(-1)).toBe("-7 INR"));
});

test("guests are asked for nothing, and without games the player waits; what fails can be tried again", async () => {
  const page = await openGames({ playerId: 0 });
  await page.change([]);
  const isWaiting = () => [page.isBusy(), page.root.querySelector(".poker-widget-screen-error")];
  await pause();
  expect([await page.world.getRequests("GET v2/casino/games"), ...isWaiting()]).toEqual([[], true, null]);
  page.signIn(1);
  await page.world.getRequests(LIST, 1);
  await pause();
  expect(isWaiting()).toEqual([true, null]);

  await page.world.setTroubles({ kind: "error", request: LIST, times: 1 });
  await page.change([{ id: 7, title: "Plinko" }]);
  page.send("refresh", { widgetType: "mini-games" });
  await vi.waitFor(() => expect(isWaiting()).toEqual([false, expect.anything()]));
  await userEvent.click(page.find(".poker-widget-screen-error .simple-button"));
  await vi.waitFor(() => expect(page.played).toEqual(["+7 EUR"]));
});

test.each([
  ["the wanted one of the player's", { currency: "USD" }, "USD", true],
  ["none that the player does not have", { currency: "PLAY" }, "EUR", true],
  ["the site's own", { casinoCurrencyMode: "default", currency: "EUR" }, "USD", false],
  ["the preferred one", { casinoCurrencyMode: "preferred-or-default" }, "EUR", false],
])("operators choose the currency: %s", async (_, settings, currency, hasChoice) => {
  const page = await openGames({ settings });
  expect([page.played, page.currencies().length > 0]).toEqual([[`+51 ${currency}`], hasChoice]);
});

test("where the operator wants it, games have a title and can be closed, and so can the widget, once", async () => {
  const page = await openGames({
    settings: { autoRun: false, showCloseButton: true, showGameHeader: true, closeGames: true },
  });
  expect(page.played).toEqual([]);
  await page.tap("Hi-Lo");
  const seen = () => [page.texts(".header .title"), ...[".close-game-button", ".close-button"].map(page.texts)];
  expect(seen()).toEqual([["Hi-Lo"], [""], [""]]);
  page.setProps({ hideGameClose: true, hideClose: true });
  await vi.waitFor(() => expect(seen()).toEqual([["Hi-Lo"], [], []]));
  page.setProps({ hideGameClose: false, hideClose: false });
  await vi.waitFor(() => expect(seen()).toEqual([["Hi-Lo"], [""], [""]]));
  await userEvent.dblClick(page.find(".close-game-button"));
  await page.tap("Hi-Lo");
  await userEvent.dblClick(page.find(".close-button"));
  expect([page.played, page.heard().filter((command) => command.includes("close"))]).toEqual([
    ["+52 EUR", "-52 EUR", "+52 EUR"],
    ["poker://on-close"],
  ]);
});

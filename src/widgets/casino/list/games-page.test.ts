/*
 * Opens the page of casino games in a browser and checks what the player sees and which
 * notifications go out. openGames mounts the page, listens to three notifications and hands back
 * the page together with its model and some queries. A test then acts by pointer, keyboard or
 * search, or writes to the model directly, and compares the document and the list of what was
 * told. Drawing follows a change only later, so results are mostly awaited with vi.waitFor, while
 * pause() comes before several checks that nothing has happened. Numbers such as 50, 59 and 2
 * depend on the games that the opened form supplies.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openForm, pause } from "../../../../tests/open-form";
import { dragFinger } from "../../../../tests/pointer";
import { Facade } from "../../../runtime/facade/facade";
import type { NotificationName } from "../../../runtime/names/notifications";
import { wait } from "../../../runtime/timing";
import { DOUBLE_TAP_TIME } from "../../../ui/controls/second-tap";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import type { WidgetCasinoGameListScreenModel } from "./model";

/**
 * Model and notifications are both registered under this prefix, so a listener without it would
 * hear nothing of this page.
 */
const ENTRY = "PokerWidgets--casino-game-list--0";
const TILE = ".WidgetCasinoGameListItemContainer";
/**
 * Places that are out of sight carry this class as well, so counting it gives the places in the
 * grid and not the tiles drawn.
 */
const PLACE = ".WidgetCasinoGameListContainer__casino_game_item";

/** Opens the page of games, and notes down what it is asked for. */
async function openGames(design = "desktop") {
  // Parameters are set before the form opens. Tests that need others register them before they
  // call openGames for the same reason.
  Facade.instance().registerParam("PokerWidgets--design", design);
  const page = await openForm("casino-game-list");
  const model = Facade.instance().getModel(
    `${ENTRY}--WIDGET_CASINO_GAME_LIST_SCREEN_MODEL`,
  ) as WidgetCasinoGameListScreenModel;
  // Pairs of notification and game title in the order of arrival, so that one comparison shows
  // both a missing and a surplus message.
  const told: unknown[] = [];
  const names: NotificationName[] = ["PW_SELECT_GAME", "PW_SELECT_GAME_DEMO", "TOGGLE_FAVORITE_GAME"];
  for (const name of names) {
    const listen = ({ title }: CasinoGameRecord) => told.push([name, title]);
    Facade.instance().addNotificationListener(`${ENTRY}--${name}`, listen);
    // Removal needs the very same function that was added. It also runs when an expectation fails,
    // so a broken test leaves no listener behind for the next one.
    onTestFinished(() => Facade.instance().removeNotificationListener(`${ENTRY}--${name}`, listen));
  }
  const list = {
    ...page,
    model,
    told,
    count: () => page.root.querySelectorAll(PLACE).length,
    // A tile that is not selected adds "Favorite" to its label when the game is one, so both forms
    // of the label have to match.
    tile: (title: string) =>
      page.find<HTMLElement>(`${TILE}:is([aria-label="${title}"], [aria-label="${title} Favorite"])`),
    // The role "group" is what tells a selected tile from the others here; a list of labels also
    // shows when two are selected at once.
    selected: () => [...page.root.querySelectorAll(`${TILE}[role=group]`)].map((tile) => tile.ariaLabel),
    search: (text: string) => userEvent.fill(page.find(".search-input input"), text),
    openTab: (index: number) => page.root.querySelectorAll<HTMLElement>(".TabButton")[index]?.click(),
    panel: () => page.find(".WidgetCasinoGameListContainer__games_scroll_panel"),
  };
  // The mouse may still rest where the last test has left it.
  await userEvent.click(page.find(".TabButton"));
  await vi.waitFor(() => expect(list.count()).toBe(50));
  return list;
}

/** Where a finger finds it. */
function getMiddle(element: Element): [number, number] {
  // The rectangle is relative to the window, as are the coordinates that elementFromPoint takes. A
  // box with left 100 and width 40 gives x = 120.
  const { left, top, width, height } = element.getBoundingClientRect();
  return [left + width / 2, top + height / 2];
}

test("fifty games are there at first and more at the end; whatever the player asks for begins at the top", async () => {
  const list = await openGames();
  const scrollToEnd = () =>
    vi.waitFor(() => {
      // The browser cuts this down to the greatest offset there is. It is set anew with each try,
      // because the content grows once more games are added.
      list.panel().scrollTop = 1e6;
      expect(list.count()).toBe(59);
    });
  await scrollToEnd();
  // What a live table or a favourite changes moves nothing.
  const place = list.panel().scrollTop;
  expect(place).toBeGreaterThan(0);
  const [first, ...others] = list.model.getFilteredGames();
  // Array and first record are new objects while tab and filters stay as they were, so the page
  // has to draw again without going back to 50 games.
  list.model.setFilteredGames([{ ...first!, isFavorite: true }, ...others]);
  list.model.setDynamicGamesAccessTableInfo({});
  await pause();
  expect([list.panel().scrollTop, list.count()]).toEqual([place, 59]);

  await list.search("roul");
  await vi.waitFor(() => expect(list.count()).toBe(2));
  await list.search("");
  // Fifty and not 59: a changed search also takes back what scrolling to the end had added.
  await vi.waitFor(() => expect([list.count(), list.panel().scrollTop]).toEqual([50, 0]));
  await scrollToEnd();
  list.openTab(3);
  await vi.waitFor(() => expect(list.count()).toBeLessThan(50));
  list.openTab(0);
  await vi.waitFor(() => expect([list.count(), list.panel().scrollTop]).toEqual([50, 0]));
});

/** Faster than a busy machine passes real fingers on. What the first tap shows is there for the second one. */
async function tapTwice(place: Element): Promise<void> {
  const [clientX, clientY] = getMiddle(place);
  for (const detail of [1, 2]) {
    // Looked up for each tap at the same point, since the first one may have put a button under
    // the finger.
    const target = document.elementFromPoint(clientX, clientY);
    for (const type of ["pointerdown", "click"]) {
      const touch = { bubbles: true, detail, pointerType: "touch", clientX, clientY };
      target?.dispatchEvent(new PointerEvent(type, touch));
    }
    // Gives up the turn between the taps, so that what the first has caused can be drawn.
    await wait(0);
  }
}

test.for(["tablet", "phone"])("on a %s the first tap selects a game, and only another one plays it", async (design) => {
  const list = await openGames(design);
  const tile = list.tile("Connemara Gold");
  await dragFinger(getMiddle(tile));
  await vi.waitFor(() => expect(list.selected()).toEqual(["Connemara Gold"]));
  // A notification that comes late would still be caught by the next check.
  await pause();
  expect(list.told).toEqual([]);
  // Two quick taps on the play button of the selected game may start it once, not twice.
  await tapTwice(tile.querySelector(`${TILE}__play`)!);
  expect(list.told).toEqual([["PW_SELECT_GAME", "Connemara Gold"]]);
  // Keeps the next pair of taps apart from this one.
  await pause();
  await tapTwice(list.tile("Queen of Samarkand Megaspin"));
  // The second tap falls on the tile just selected and still plays nothing, so the count stays at
  // 1.
  expect([list.selected(), list.told.length]).toEqual([["Queen of Samarkand Megaspin"], 1]);
});

test("a press counts only for the game on which it has begun", async () => {
  const list = await openGames();
  const tile = list.tile("Connemara Gold");
  await userEvent.hover(tile);
  await vi.waitFor(() => expect(list.selected()).toEqual(["Connemara Gold"]));
  // The content is looked up at each press, because the tile stays in the document while another
  // game is filled into it.
  const press = (type: string, detail = 1) =>
    tile.querySelector(`${TILE}__content`)?.dispatchEvent(new PointerEvent(type, { bubbles: true, detail }));
  press("pointerdown");
  await list.search("roul");
  // The same element now stands for another game, which is the case this test is about.
  await vi.waitFor(() => expect(tile.ariaLabel).toBe("Roulette 1 Favorite"));
  // This click ends a press that began on Connemara Gold, so it may select nothing.
  press("click");
  expect([list.selected(), list.told]).toEqual([[], []]);
  // Whoever presses so soon still means the game before.
  press("pointerdown");
  press("click");
  expect(list.selected()).toEqual([]);
  // After this time a press counts as meant for the new game, so the next check fails or passes by
  // the click count alone.
  await wait(DOUBLE_TAP_TIME);
  // The first half of this double click has pressed something else.
  press("pointerdown");
  press("click", 2);
  expect(list.selected()).toEqual([]);
  // Pressed and released on the same game, late enough and with a click count of 1: this one
  // selects.
  press("pointerdown");
  press("click");
  await vi.waitFor(() => expect(list.selected()).toEqual(["Roulette 1"]));
});

test("with a keyboard all of a game can be reached, and a key never means the next one in its place", async () => {
  const list = await openGames();
  const title = "Connemara Gold";
  // Past the other tabs, the search and its filters, of which one may come later.
  for (let step = 0; step < 8 && document.activeElement?.ariaLabel !== title; step++) {
    // Stops as soon as the tile has the focus; eight steps are the limit, so a page that cannot be
    // reached fails instead of running on.
    await userEvent.tab();
  }
  await vi.waitFor(() => expect(list.selected()).toEqual([title]));
  await userEvent.keyboard("{Enter}");
  const reached: unknown[] = [];
  for (let step = 0; step < 3; step++) {
    await userEvent.tab();
    // The label goes first, and a button without one is known by its text.
    reached.push(document.activeElement?.ariaLabel ?? document.activeElement?.textContent);
    await userEvent.keyboard("{Enter}");
  }
  expect(reached).toEqual(["Play", "Play for fun", "Favorite"]);
  // The first entry comes from Enter on the tile itself, the other three from its buttons in the
  // order of the tab key.
  expect(list.told).toEqual([
    ["PW_SELECT_GAME", title],
    ["PW_SELECT_GAME", title],
    ["PW_SELECT_GAME_DEMO", title],
    ["TOGGLE_FAVORITE_GAME", title],
  ]);
  // Without its first game the list moves up, and the next game takes the place that held the
  // focus. The focus must then be dropped, or Enter would act on that game.
  list.model.setFilteredGames(list.model.getFilteredGames().slice(1));
  await vi.waitFor(() => expect(document.activeElement).toBe(document.body));
});

test("a live table shows its own limits, in the currency in force, and who sits there", async () => {
  const list = await openGames();
  // The text runs together without gaps: "2-904/5" is the limits 2-90 followed by 4 of 5 seats
  // taken.
  const figures = () => list.tile("Roulette 1").querySelector(`${TILE}__table_info`)?.textContent;
  const { providerGameId = "" } = list.model.getFilteredGames().find(({ title }) => title === "Roulette 1")!;
  expect(figures()).toBe("1-5000/7");
  const tableLimits = { minBet: 2, maxBet: 90, maxPlayers: 5 };
  for (const [currency, shown] of [
    ["EUR", "2-904/5"],
    ["USD", "4/5"],
  ] as const) {
    // The record is keyed by providerGameId. With USD the limits are left out and only the seats
    // remain, "4/5".
    list.model.setDynamicGamesAccessTableInfo({ [providerGameId]: { totalSeatedPlayers: 4, tableLimits, currency } });
    await vi.waitFor(() => expect(figures()).toBe(shown));
  }
});

test("pictures of the operator's host are tried as WebP first, and a game without any shows its title", async () => {
  Facade.instance().registerParam("PokerWidgets--casino-game-list--casinoImageTavroskDomain", location.host);
  Facade.instance().registerParam("PokerWidgets--loadCasinoWebPImages", true);
  const list = await openGames();
  // Entries stand in the order of loading. An address that does not match gives null, which
  // becomes an empty list and drops out.
  const asked = () => performance.getEntriesByType("resource").flatMap(({ name }) => name.match(/missing\.\w+$/) ?? []);
  // The browser notes down only so many.
  performance.clearResourceTimings();
  const [game, ...others] = list.model.getFilteredGames();
  list.model.setFilteredGames([{ ...game!, image: `${location.origin}/missing.png` }, ...others]);
  // Neither file can be loaded, so the order shows that the address as given is tried after its
  // WebP form.
  await vi.waitFor(() => expect(asked()).toEqual(["missing.webp", "missing.png"]));
  await vi.waitFor(() => expect(list.tile(game!.title!).textContent).toContain(game!.title));
});

test("nothing but the player takes a game away that runs in the list, nor loads it again", async () => {
  const list = await openGames("phone");
  list.model.setIframeInWidgetGameUrl("about:blank#1");
  const frame = await vi.waitFor(() => list.find<HTMLIFrameElement>("iframe"));
  expect([frame.sandbox.value, list.root.querySelector(".search-input")]).toEqual([
    "allow-same-origin allow-scripts allow-popups allow-forms",
    null,
  ]);
  const onLoad = vi.fn();
  frame.addEventListener("load", onLoad);
  list.model.setParams({ screenReady: false, screenError: true, selectedGameId: "7", filteredGames: [] });
  list.send("change-theme", { data: { themeKey: "UI_PHONE_BLUE" } });
  await pause();
  // The comparison is by identity: a frame that is made anew or moved in the document loads its
  // page again, and the player's game would be lost.
  expect([list.find("iframe") === frame, onLoad.mock.calls]).toEqual([true, []]);
  const spinner = () => list.root.querySelector(".casino-game-frame .poker-widget-spinner");
  expect(spinner()).toBeTruthy();
  // Another address does call for a new frame, and its spinner goes once the page has loaded.
  list.model.setIframeInWidgetGameUrl(`${location.origin}/licenses.txt`);
  await vi.waitFor(() => expect([list.find("iframe") === frame, spinner()]).toEqual([false, null]));
});

test("who comes back from a game finds the list where they have left it", async () => {
  const list = await openGames();
  /** The places on the screen, and whether there is a game in each. */
  const seen = () =>
    [...list.root.querySelectorAll(PLACE)].flatMap((place, index) => {
      const [, middle] = getMiddle(place);
      return middle > 0 && middle < innerHeight ? [[index, !place.matches(".hidden")]] : [];
    });
  // So far down nothing is drawn before the list has noticed where it stands.
  list.panel().scrollTop = 8000;
  await vi.waitFor(() => expect(seen().every(([, isDrawn]) => isDrawn)).toBe(true));
  const before = seen();
  // The first 24 games are drawn before anything is measured; only an index beyond them shows that
  // the drawn part has moved along.
  expect(before[0]?.[0]).toBeGreaterThan(24);
  list.model.setIframeInWidgetGameUrl("about:blank");
  // The list is really gone while the game runs, so its position has to be restored and not merely
  // kept.
  await vi.waitFor(() => expect(list.count()).toBe(0));
  list.model.setIframeInWidgetGameUrl(null);
  await vi.waitFor(() => expect(seen()).toEqual(before));
});

test("there is a way back to the providers, also without a search", async () => {
  // With search off, the panel above the list has to appear for the sake of the way back alone.
  Facade.instance().registerParam("PokerWidgets--widget-casino-game-list[useSearchFilter]", false);
  const list = await openGames();
  list.openTab(1);
  const provider = ".WidgetCasinoProvidersListItemContainer";
  await userEvent.click(await vi.waitFor(() => list.find(provider)));
  await userEvent.click(await vi.waitFor(() => list.find(".WidgetCasinoGameListContainer__back")));
  await vi.waitFor(() => expect(list.root.querySelector(provider)).toBeTruthy());
});

/*
 * Plays the casino game list from outside: tests open it with `openList`, act through
 * notifications or messages of the client, and then read its model, its DOM and the commands that
 * it has sent. A playground web API answers it, and its `world` counts requests, holds them back
 * or lets them fail. Filters are checked right after the notification, while whatever needs an
 * answer is awaited first. Where something must not happen, the test lets the related requests go
 * out and pauses before it looks.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import type { Changes, Data } from "../../../../playground/web-api/world";
import { openForm, pause } from "../../../../tests/open-form";
import { notify } from "../../../../tests/open-session";
import type { WidgetScreensModel } from "../../../runtime/entries/widget-screens-model";
import { Facade } from "../../../runtime/facade/facade";
import type { MobileDetect } from "../../../runtime/mobile-detect";
import type { Props } from "../../../runtime/names/host-messages";
import { CasinoWebService } from "../../../webapi/services/casino-web-service";
import type { WidgetScreenData } from "../../shared/screen-model";
import { ANY, type CasinoFilterId, type FilterItem } from "./filters";
import type { CasinoGameListFields } from "./model";

/**
 * Params such as `changeLocationWhenOpeningCasinoGames` are registered under the family, while
 * notifications and models are addressed by the entry.
 */
const FAMILY = "PokerWidgets--casino-game-list";
const ENTRY = `${FAMILY}--0`;
/**
 * With the method in front only reads of the games count. A bare path, as for the favorites below,
 * matches whatever the method is.
 */
const GAMES = "GET v2/casino/games";

type Fields = CasinoGameListFields & WidgetScreenData;

/**
 * Player 0 is a guest. `data` and `trouble` are handed over as the form opens, so they already
 * hold for the requests that the list makes by itself.
 */
interface Options {
  playerId?: number;
  settings?: Props;
  data?: Changes<Data>;
  trouble?: Trouble;
}

/** Opens the list and speaks to it as its pages do. */
async function openList({ playerId = 1, settings = {}, data, trouble }: Options = {}) {
  // Each setting is a param of its own, such as `PokerWidgets--widget-casino-game-list[page]`.
  // They have to be there before the form opens, because the list begins with them; later changes
  // go through `setProps`.
  for (const [name, value] of Object.entries(settings)) {
    Facade.instance().registerParam(`PokerWidgets--widget-casino-game-list[${name}]`, value);
  }
  const page = await openForm("casino-game-list", { playerId, data, trouble });
  // Nothing is returned to wait for. Tests that read the model on the next line rely on the list
  // handling filters and tabs synchronously.
  const tell = (name: string, data?: unknown) => Facade.instance().sendNotification(`${ENTRY}--${name}`, data);
  // Looks the model up anew at each call. The cast hides that the result is undefined while there
  // is no such model.
  const get = <K extends keyof Fields>(name: K) =>
    Facade.instance().getModel(`${ENTRY}--WIDGET_CASINO_GAME_LIST_SCREEN_MODEL`)?.getParam(name) as Fields[K];
  const list = {
    ...page,
    tell,
    get,
    // Only what the filters leave; `game` below searches the unfiltered list, so a game can be
    // played while it is filtered out.
    titles: () => get("filteredGames").map(({ title }) => title),
    // What is in force: the default counts until there is a value. An emptied search stays "",
    // since `??` replaces only null and undefined.
    value: (id: CasinoFilterId) => get("elements")[id]?.value ?? get("elements")[id]?.defaultValue,
    toggle: (id: CasinoFilterId, value?: FilterItem) => tell("FILTER_TOGGLE_VALUE", { id, value }),
    search: (id: CasinoFilterId, value: string) => tell("FILTER_CHANGE_VALUE", { id, value }),
    openTab: (tab: string) => tell("CASINO_GAME_LIST_CHANGE_TAB", tab),
    game: (title: string) => get("games")?.find((game) => game.title === title),
    // The whole game goes along, as the list holds it at that moment. A title that is not there
    // would send undefined.
    play: (title: string, isDemo = false) => tell(isDemo ? "PW_SELECT_GAME_DEMO" : "PW_SELECT_GAME", list.game(title)),
    // The commands that leave a game to the client, oldest first, since the list was opened.
    chosen: () => page.sent.filter((command) => command.startsWith("poker://on-casino-game-selected")),
    setProps: (widgetProps: Props) => page.send("set-props", { widgetType: "casino-game-list", widgetProps }),
  };
  return list;
}

test("games are read once, and a search finds them by a part of their title", async () => {
  const list = await openList();
  expect(await list.world.getRequests(GAMES)).toHaveLength(1);
  // Capitals do not matter, and the match may be in the middle: "ROUL" finds "VIP Roulette 4" too.
  list.search("wcft-search-providers-game", "ROUL");
  expect(list.titles()).toEqual(["Roulette 1", "VIP Roulette 4"]);
  // A change of tab drops the search, so the two games become 59 again.
  list.tell("CASINO_GAME_LIST_CHANGE_TAB", "pwcp-game-list");
  expect(list.titles()).toHaveLength(59);
});

test("who chooses a category leaves the provider, and the other way round", async () => {
  const list = await openList();
  // In this order: the tab, the page, the chosen providers and the chosen categories. Tab and page
  // are compared apart because they can differ.
  const state = () => [
    list.get("currentTab"),
    list.get("page"),
    list.value("wcft-providers"),
    list.value("wcft-categories"),
  ];
  const [providers, categories] = ["pwcp-provider-list", "pwcp-categories-list"];
  // Taken before anything is chosen, to compare with what the filter offers at the end.
  const all = list.get("categoryProviders");
  list.search("wcft-search-providers-game", "a");
  list.toggle("wcft-providers", "velvetroom");
  expect(list.titles().every((title) => title?.includes("a"))).toBe(true);
  expect(state()).toEqual([providers, providers, ["velvetroom"], [ANY]]);
  // The category takes the tab with it, sets the provider back to any and empties the search, but
  // the page stays that of the providers.
  list.toggle("wcft-categories", "roulette");
  expect([state(), list.value("wcft-search-providers-game")]).toEqual([
    [categories, providers, [ANY], ["roulette"]],
    "",
  ]);
  // Categories add up: roulette stays chosen beside blackjack, and each has a count of its own, 4
  // and 2.
  list.toggle("wcft-categories", "blackjack");
  expect(list.get("categoriesCountGame")).toMatchObject({ roulette: 4, blackjack: 2 });
  list.tell("CASINO_CHANGE_PAGE", categories);
  // Any category brings back every provider to choose from, with `ANY` in front.
  list.toggle("wcft-categories", ANY);
  expect(state()).toEqual([categories, categories, [ANY], [ANY]]);
  expect(list.get("elementItems").providers).toEqual([ANY, ...all]);

  // Switches are for games, and there are only tiles of categories.
  list.toggle("wcft-only-favorite");
  expect(list.titles().length).toBeGreaterThan(50);
  // The switch has been on since before. Now that a category is chosen it counts, and one favorite
  // slot is left.
  list.toggle("wcft-categories", "slots");
  expect(list.titles()).toEqual(["Secrets of Atlantis Deluxe"]);
});

test("a guest who signs in reads only the games again", async () => {
  const list = await openList({ playerId: 0 });
  // The guest's requests have to be over first; otherwise a category request made for the guest
  // could not be told from one made for the player.
  await list.whenReady();
  list.signIn(1);
  // Waits for the second read of the games, the sign that the sign-in has taken effect. Categories
  // and providers must then still stand at one request each.
  await list.world.getRequests(GAMES, 2);
  await list.whenReady();
  for (const path of ["v2/casino/categories", "v2/casino/providers"]) {
    expect(await list.world.getRequests(path)).toHaveLength(1);
  }
});

test("providers lead to their games, also where players cannot filter by them", async () => {
  // No filter is offered to players here, yet the tile of a provider has to work, as it uses the
  // same filter value.
  const list = await openList({ settings: { widgetCasinoFilters: [] } });
  list.toggle("wcft-providers", "velvetroom");
  await vi.waitFor(() =>
    expect(list.texts(".WidgetCasinoGameListContainer__title_block")).toEqual(["Velvet Room games"]),
  );
  list.tell("CASINO_SHOW_FILTER_PANEL");
  // The panel must be there before its selects are counted, or the empty list below would prove
  // nothing.
  await vi.waitFor(() => expect(list.root.querySelector(".WidgetCasinoGameFilterContainer")).toBeTruthy());
  expect(list.texts(".WidgetCasinoGameFilterContainer .Select__button_text")).toEqual([]);
  await userEvent.keyboard("{Escape}");
  await vi.waitFor(() => expect(list.root.querySelector(".WidgetCasinoGameFilterContainer")).toBe(null));
});

test("the client may say where to begin after it has named the player", async () => {
  const list = await openList({ playerId: 0 });
  list.signIn(1);
  // Sent without waiting for the sign-in, so the wish arrives while the player's games are still
  // to come. It must outlast their arrival.
  list.setProps({ page: "pwcp-categories-list", category: "slots" });
  await list.whenReady();
  expect([list.get("page"), list.value("wcft-categories")]).toEqual(["pwcp-categories-list", ["slots"]]);
});

test("the client chooses where to begin, and the providers that it leaves out come back", async () => {
  const list = await openList({ settings: { page: "pwcp-categories-list", category: "fantasy_sport" } });
  expect([list.get("currentTab"), list.value("wcft-categories")]).toEqual(["pwcp-categories-list", ["fantasy_sport"]]);
  // All of its games come from one.
  expect([list.value("wcft-providers"), list.get("elementItems").providers]).toEqual([
    ["copperstudio"],
    ["copperstudio"],
  ]);
  // The restriction belongs to the category only. On the tab of the providers nothing is chosen
  // and all 12 are listed, not just the one from before.
  list.openTab("pwcp-provider-list");
  expect([list.value("wcft-providers"), list.get("categoryProviders").length]).toEqual([[ANY], 12]);
});

test("who is sent to a category finds its name above the games, and can go back to the others", async () => {
  const list = await openList({ settings: { category: "slots", widgetCasinoFilters: ["wcft-categories"] } });
  const page = ".WidgetCasinoGameListContainer";
  // The heading is awaited because the check for a missing form field further down would also pass
  // on a page that is not drawn yet.
  await vi.waitFor(() => expect(list.texts(`${page}__title_block`)).toEqual(["Slots games"]));
  expect(list.texts(`${page}__back`)).toEqual(["Back to Categories"]);
  // Filters that the operator has left out are not drawn.
  expect(list.root.querySelector(`${page}__form_field`)).toBeNull();
});

test("the filter has the currency in force, and the player's choice stays", async () => {
  const list = await openList();
  // The currency in force and the one that the filter shows. They are compared as a pair, since
  // they must never drift apart.
  const currency = () => [list.get("selectedCurrency"), list.value("wcft-currencies")];
  await vi.waitFor(() => expect(currency()).toEqual(["EUR", ["EUR"]]));
  expect(list.get("filteredGames").some(({ table }) => table)).toBe(true);
  list.toggle("wcft-currencies", "USD");
  // Makes the list read the currencies a second time. The pause after it lets the answer be
  // applied, which could put EUR back over the choice.
  notify("WA_GET_CURRENCIES");
  await list.world.getRequests("v2/money/currencies", 2);
  await pause();
  expect(currency()).toEqual(["USD", ["USD"]]);
  // A currency named by the client goes before the player's.
  list.setProps({ selectedCurrency: "INR" });
  expect(currency()).toEqual(["INR", ["INR"]]);
  list.toggle("wcft-currencies", "USD");
  // "-1" takes the client's currency back, and the player's own choice, USD, is in force again.
  list.setProps({ selectedCurrency: "-1" });
  expect(currency()).toEqual(["USD", ["USD"]]);
  // A reset forgets the choice as well, so the currency is EUR, as at the beginning.
  list.tell("RESET_FILTERS");
  expect(currency()).toEqual(["EUR", ["EUR"]]);
  list.toggle("wcft-currencies", "USD");
  // The choice belongs to the player who made it: the next one starts with INR and not with the
  // USD chosen just before.
  list.signIn(2);
  await list.whenReady();
  await vi.waitFor(() => expect(currency()).toEqual(["INR", ["INR"]]));
  // Where the client allows only one, there is no other to choose.
  const offered = () => list.get("elementItems").currencies;
  expect(offered()).toContain("INR");
  list.setProps({ casinoCurrencyMode: "default" });
  await vi.waitFor(() => expect([offered(), list.get("selectedCurrency")]).toEqual([["USD"], "USD"]));
});

test("what is chosen in the popup counts when it is applied", async () => {
  const list = await openList();
  // Changes only the popup's draft, unlike `toggle`, which acts on the list at once.
  const choose = (id: CasinoFilterId, value?: FilterItem) => list.tell("FILTER_TEMPORARY_TOGGLE_VALUE", { id, value });
  const screens = Facade.instance().getModel(`${ENTRY}--WIDGET_SCREENS_MODEL`) as WidgetScreensModel;
  // Exactly one screen, so that a popup opened twice by the double notification below would not
  // pass as open.
  const isOpen = () => screens.getScreens().length === 1;
  const count = list.titles().length;
  list.tell("CASINO_SHOW_FILTER_PANEL");
  list.tell("CASINO_SHOW_FILTER_PANEL");
  await vi.waitFor(() => expect(isOpen()).toBe(true));
  // With nothing chosen yet there is nothing to apply, and the popup stays open, as is checked a
  // few lines below.
  list.tell("SAVE_FILTERS");
  choose("wcft-categories", "slots");
  choose("wcft-categories", "roulette");
  choose("wcft-only-new");
  // Three choices later the list still has its first length, because the draft has not been
  // applied.
  expect([list.titles().length, isOpen()]).toEqual([count, true]);
  list.tell("SAVE_FILTERS");
  // Slots were chosen first, yet roulette leads: the order is not that of the taps.
  expect([list.value("wcft-categories"), list.value("wcft-only-new")]).toEqual([["roulette", "slots"], true]);
  // Applying empties the draft and opens the tab of the categories, as a direct choice of a
  // category does.
  expect([list.get("currentTab"), list.get("temporaryElements")]).toEqual(["pwcp-categories-list", {}]);
  await vi.waitFor(() => expect(isOpen()).toBe(false));
  choose("wcft-categories", "poker");
  // Closing throws the draft away. Saving afterwards therefore finds no "poker" and leaves the two
  // categories as they were.
  list.tell("CASINO_HIDE_FILTER_PANEL");
  list.tell("SAVE_FILTERS");
  expect(list.value("wcft-categories")).toEqual(["roulette", "slots"]);
  list.tell("RESET_FILTERS");
  expect(list.titles()).toHaveLength(count);
});

test("most games are left to the client, which hears what it needs to open them", async () => {
  const list = await openList({ settings: { widgetCasinoAutoPlayFirstGame: true, page: "pwcp-favorites-list" } });
  // Spells out the whole command, since the test compares it letter by letter, with the order of
  // its parameters. `isAlone` marks the game that the list starts by itself.
  const selected = (id: number, title: string, isDemo: boolean, options: string, currency = "EUR", isAlone = false) =>
    `poker://on-casino-game-selected/?id=${id}&title=${title}&isDemo=${isDemo}&launchOptions=${options}&currency=${currency}&openInCasinoGameList=${isAlone}`;
  const expected = [selected(101, "Connemara Gold", false, "{}", "EUR", true)];
  await vi.waitFor(() => expect(list.chosen()).toEqual(expected));
  // A refresh must not start the first game again, which is why `expected` gets no entry for it.
  list.send("refresh", { widgetType: "casino-game-list" });
  list.play("Up to the client");
  list.play("Where the device likes it", true);
  // Picks the first blackjack game, number 115. It counts as chosen by the player, so
  // `openInCasinoGameList` is false.
  list.tell("OPEN_FIRST_GAME_CATEGORY", { category: "blackjack" });
  expected.push(
    selected(1, "Up to the client", false, "{}"),
    selected(4, "Where the device likes it", true, '{"strategy":"detect"}'),
    selected(115, "Blackjack 2", false, "{}"),
  );
  expect(list.chosen()).toEqual(expected);
  // Another player, here none, makes the first game start by itself once more. A guest has no
  // currency, which the client hears as "-1".
  list.signIn(0);
  expected.push(selected(101, "Connemara Gold", false, "{}", "-1", true));
  await vi.waitFor(() => expect(list.chosen()).toEqual(expected));
  list.play("In a frame");
  expect(list.chosen().at(-1)).toBe(selected(2, "In a frame", false, '{"strategy":"iframe"}', "-1"));
});

test("what is in a frame plays on until the player leaves it", async () => {
  const list = await openList();
  // Without a game the blank address takes its place, so a lookup gives null instead of failing to
  // parse.
  const frame = () => new URL(list.get("iframeInWidgetGameUrl") ?? "about:blank").searchParams;
  await vi.waitFor(() => expect(list.get("selectedCurrency")).toBe("EUR"));
  // Only the session of game 3 waits. The game in the frame can be started past it.
  await list.world.setTroubles({ kind: "held", request: "POST v2/casino/games/3/session" });
  // No window opens for real, and null is what browsers return for a blocked one. The spy is
  // removed even when the test fails.
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  onTestFinished(() => open.mockRestore());
  list.play("In a window");
  await list.world.getRequests("POST v2/casino/games/3/session", 1);
  // A newer start replaces the one that is held, and the second tap on the same game changes
  // nothing.
  list.play("In a frame");
  list.play("In a frame");
  await vi.waitFor(() => expect(frame().get("title")).toBe("In a frame"));
  // The answer for the game in a window comes too late now; it must not open anything.
  await list.world.release();
  // A renewed token, a refresh and another language each give a reason to load something again.
  // None of them may touch the running game.
  list.send("change-auth", { auth: await list.world.renewToken(1) });
  list.send("refresh", { widgetType: "casino-game-list" });
  list.send("change-locale", { locale: "es" });
  await list.world.getRequests(GAMES, 2);
  await pause();
  // Session 2 is still the one in the frame, as a restart would bring another number, and the late
  // answer has opened no window.
  expect([frame().get("session"), frame().get("currency"), open.mock.calls]).toEqual(["2", "EUR", []]);
  // Going to a tab is how the player leaves the game, so the frame is emptied.
  list.openTab("pwcp-game-list");
  expect(list.get("iframeInWidgetGameUrl")).toBeNull();
  list.play("In a window");
  await list.world.getRequests("POST v2/casino/games/3/session", 2);
  // Lifts the trouble for requests to come, while the one that is already held waits for
  // `release`.
  await list.world.setTroubles();
  // A new currency starts the waiting game again. The window comes from that second start, and the
  // answer in EUR, released afterwards, adds none.
  list.toggle("wcft-currencies", "USD");
  await vi.waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  await list.world.release();
  await pause();
  expect(open.mock.calls.map(([address]) => new URL(String(address)).searchParams.get("currency"))).toEqual(["USD"]);
  expect([list.chosen(), list.alerts(), list.get("createSessionGamesRequested")]).toEqual([[], [], []]);
});

test("the game that a player has been starting is not started for the next one", async () => {
  const list = await openList();
  await vi.waitFor(() => expect(list.get("selectedCurrency")).toBe("EUR"));
  const start = "POST v2/casino/games/2/session";
  await list.world.setTroubles({ kind: "held", request: start });
  list.play("In a frame");
  await list.world.getRequests(start, 1);
  list.signIn(2);
  // When the next player's games are being read, the change has reached the list. After the pause
  // a repeated start would have shown up as a second request.
  await list.world.getRequests(GAMES, 2);
  await pause();
  expect(await list.world.getRequests(start)).toHaveLength(1);
});

test("a game in the list begins anew when its session is over, and gives the list back", async () => {
  const list = await openList({ settings: { widgetCasinoTabsDefault: "pwcp-game-list" } });
  await vi.waitFor(() => expect(list.get("selectedCurrency")).toBe("EUR"));
  list.play("In a frame");
  // Finds the frame by the number of its session, which tells a new start from the old one.
  const frame = (session: number) =>
    vi.waitFor(() => list.find<HTMLIFrameElement>(`iframe[src*="session=${session}"]`));
  const post = (source: Window | null, message: object) =>
    dispatchEvent(new MessageEvent("message", { data: JSON.stringify(message), source }));
  const { contentWindow } = await frame(1);
  // Comes from the page itself and not from the frame, so it must not close the game.
  post(window, { msg: "close_game", msg_type: "info" });
  // Comes from the game's own window and is heeded: the session is over, and the game has to begin
  // anew with the next one.
  post(contentWindow, { casinoGame: 1, type: "onSessionRefresh" });
  const loaded: string[] = [];
  // Load events do not bubble, so the root hears those of the frame only while capturing.
  list.root.addEventListener("load", ({ target }) => loaded.push((target as HTMLIFrameElement).src), true);
  list.send("change-auth", { auth: await list.world.renewToken(1) });
  const game = await frame(2);
  // Before that the browser may forget where else the frame was led.
  await vi.waitFor(() => expect(loaded).toContain(game.src));
  // The game leads its frame to an address of the site that ends in "#back". The list takes this
  // as the wish to leave and removes the frame.
  game.src = `${location.origin}/licenses.txt#back`;
  await vi.waitFor(() => expect(list.root.querySelector(".casino-game-frame")).toBeNull());
  expect(list.titles()).toContain("In a frame");
  // The client hears nothing of it, because the list itself is still there to return to.
  expect(list.heard().filter((command) => /on-(back|close)/.test(command))).toEqual([]);
});

test("phones show games in windows, or in place of the whole page", async () => {
  const list = await openList();
  await vi.waitFor(() => expect(list.get("selectedCurrency")).toBe("EUR"));
  const detector = Facade.instance().getParam("deviceDetector") as MobileDetect;
  // `getDeviceType` now answers "mobile". The same game was left to the client on a desktop, and
  // here it opens a window.
  vi.spyOn(detector, "mobile").mockReturnValue("phone");
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  onTestFinished(() => open.mockRestore());
  // The second tap comes while the session is on its way, and still only one window opens.
  list.play("Up to the client");
  list.play("Up to the client");
  await vi.waitFor(() => expect(open).toHaveBeenCalledTimes(1));
  expect(open.mock.calls[0]?.[0]).toContain("currency=EUR");

  Facade.instance().registerParam(`${FAMILY}--changeLocationWhenOpeningCasinoGames`, true);
  // An address in the same page, so that the test goes on.
  const attributes = { "launch-options": { "game-url": `${location.href}#game` } };
  // The web API is bypassed because the address must be that of this very page; with only the hash
  // changed, the browser does not load it again.
  const opening = vi.spyOn(CasinoWebService.prototype, "openRealGame");
  onTestFinished(() => opening.mockRestore());
  opening.mockResolvedValue({ data: { id: "1", type: "casino-game-session", attributes } });
  list.play("Up to the client");
  await vi.waitFor(() => expect(location.hash).toBe("#game"));
  // The game stays marked while the page is on its way out, since nothing else tells the player
  // that something happens.
  expect(list.get("changeLocationGamesRequested")).toEqual(["1"]);
  // Imitates a return from the browser's page cache, where scripts go on as they were left. The
  // mark has to go then, or the game would look as if it were still starting.
  dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true }));
  expect([list.get("changeLocationGamesRequested"), open.mock.calls.length]).toEqual([[], 1]);
});

// The world has a single game, whose session is refused once: the first start fails and the retry
// gets through.
test("a list that shows nothing but its first game can start it once more", async () => {
  const games = [{ id: 9, title: "Alone", categories: [], launchOptions: { strategy: "iframe" } }];
  const list = await openList({
    settings: { widgetCasinoAutoPlayFirstGame: true },
    data: { casino: { games } },
    trouble: { kind: "error", request: "POST v2/casino/games/9/session", times: 1 },
  });
  const retry = () => list.root.querySelector<HTMLElement>(".poker-widget-screen-error .simple-button");
  await vi.waitFor(() => expect(retry()).toBeTruthy());
  retry()?.click();
  await vi.waitFor(() => expect(list.get("iframeInWidgetGameUrl")).toContain("Alone"));
  // One alert for the one failure, and the error screen has given way to the game.
  expect([list.alerts().length, retry()]).toEqual([1, null]);
  const { contentWindow } = await vi.waitFor(() => list.find<HTMLIFrameElement>("iframe"));
  const data = '{"msg":"close_game","msg_type":"info"}';
  dispatchEvent(new MessageEvent("message", { data, source: contentWindow }));
  // There is no list to return to here, so closing the game is passed on to the client, unlike in
  // a list with tabs.
  expect(list.heard()).toContain("poker://on-back");
});

test("a list that shows nothing but its first game is closed when that has a window of its own", async () => {
  // The spy comes before the list, because the game starts without a tap while the list is
  // opening.
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  onTestFinished(() => open.mockRestore());
  const games = [{ id: 3, title: "Alone", categories: [], launchOptions: { strategy: "redirect" } }];
  const list = await openList({ settings: { widgetCasinoAutoPlayFirstGame: true }, data: { casino: { games } } });
  // With the game in its own window nothing is left to show, so the client is asked to close the
  // list.
  await vi.waitFor(() => expect(list.heard()).toContain("poker://on-close"));
  expect(open).toHaveBeenCalledTimes(1);
});

test("a refused game says why, also one that has no address or an unsafe one", async () => {
  const list = await openList();
  await vi.waitFor(() => expect(list.get("selectedCurrency")).toBe("EUR"));
  Facade.instance().registerParam(`${FAMILY}--changeLocationWhenOpeningCasinoGames`, true);
  // The games go one after another, each after the alert of the former: a newer start would
  // silence the older one. The alerts add up, hence `index + 1`.
  for (const [index, title] of ["Closed for today", "Without an address", "At an unsafe address"].entries()) {
    list.play(title);
    await vi.waitFor(() => expect(list.alerts()).toHaveLength(index + 1));
  }
  // The first text is the reason given by the web API. The other two answers bring no usable
  // address and no reason, so the list's own text is used.
  expect(list.alerts()).toEqual([
    "poker://alert/This game is closed for today.//Error",
    "poker://alert/Could not launch game//Error",
    "poker://alert/Could not launch game//Error",
  ]);
  expect([list.get("iframeInWidgetGameUrl"), list.get("createSessionGamesRequested")]).toEqual([null, []]);
});

test("a heart changes once for a double tap, and not when that is refused", async () => {
  const list = await openList();
  const tap = () => list.tell("TOGGLE_FAVORITE_GAME", list.game("In a frame"));
  // Asked by the path alone, so additions and removals come in one list, in the order in which
  // they were sent.
  const sent = async () =>
    (await list.world.getRequests("users/me/favorites")).map(({ method, fields }) => [method, fields]);
  const isFavorite = () => list.game("In a frame")?.isFavorite;
  tap();
  tap();
  // The id is in the list once, although the heart was tapped twice.
  expect(list.get("favoriteGameRequested")).toEqual(["2"]);
  await vi.waitFor(() => expect(isFavorite()).toBe(true));
  list.openTab("pwcp-favorites-list");
  expect(list.titles()).toContain("In a frame");
  const errors = [{ detail: "Not now" }];
  await list.world.setTroubles({ kind: "error", request: "users/me/favorites", errors });
  tap();
  await vi.waitFor(() => expect(list.alerts()).toEqual(["poker://alert/Not now//Error"]));
  // The refused removal leaves the heart as it was, and the game is free for another tap.
  expect([isFavorite(), list.get("favoriteGameRequested")]).toEqual([true, []]);
  await list.world.setTroubles();
  tap();
  await vi.waitFor(() => expect(isFavorite()).toBe(false));
  const fields = { id: "2", type: "casino_game" };
  // Four taps, three requests: the double tap sent one POST, the refused tap a DELETE, and the
  // last tap a DELETE that went through.
  expect(await sent()).toEqual([
    ["POST", fields],
    ["DELETE", fields],
    ["DELETE", fields],
  ]);
  // The tab of the favorites is still open, and the game leaves it without a reload.
  expect(list.titles()).not.toContain("In a frame");
});

test("what cannot be had is told once and can be tried again; what is there stays", async () => {
  const list = await openList();
  const refuse = () =>
    list.world.setTroubles(
      ...["games", "categories", "providers"].map((name) => ({ kind: "error", request: `v2/casino/${name}` }) as const),
    );
  await refuse();
  list.signIn(2);
  // Three requests are refused, but the player is told once.
  await vi.waitFor(() => expect(list.alerts()).toEqual(["poker://alert/Failed to load casino games!//Error"]));
  // The new player's games never came, so the whole screen turns into an error.
  await vi.waitFor(() => expect(list.get("screenError")).toBe(true));
  await list.world.setTroubles();
  list.tell("PW_REFRESH");
  await vi.waitFor(() => expect(list.get("screenReady")).toBe(true));

  list.search("wcft-search-providers-game", "gold");
  const titles = list.titles();
  // Now there are games to keep. The same refusal must leave the titles and the search alone, and
  // add neither an error screen nor a second alert.
  await refuse();
  list.send("refresh", { widgetType: "casino-game-list" });
  // The fourth read: at the opening, after the sign-in, after the retry, and now for the refresh.
  await list.world.getRequests(GAMES, 4);
  await pause();
  expect([list.titles(), list.get("screenError"), list.alerts().length]).toEqual([titles, false, 1]);
  await list.world.setTroubles();
  list.search("wcft-search-providers-game", "atlantis");
  // The games come again in Spanish and the search is applied to their new titles: "atlantis"
  // finds "Secretos de Atlantis Deluxe".
  list.send("change-locale", { locale: "es" });
  await vi.waitFor(() => expect(list.titles()).toContain("Secretos de Atlantis Deluxe"));
});

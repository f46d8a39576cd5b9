/*
 * Runs the casino game list in a browser with the phone design, and follows a player from provider
 * and category tiles to games and back. The tests share one helper, which opens the form, waits
 * for the first provider tile and offers taps, searches and popup choices as short calls. Pauses
 * stand between taps that have to count as separate ones, while double clicks show that a second
 * tap does nothing.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createGames } from "../../../../playground/web-api/data/casino";
import type { Changes, Data } from "../../../../playground/web-api/world";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";

// Those that a search leaves out are only hidden.
const PROVIDER = ".casino-group:not([hidden]) .WidgetCasinoProvidersListItemContainer";
const CATEGORY = ".casino-group:not([hidden]) .WidgetCasinoCategoriesListItemContainer";
const POPUP = ".WidgetCasinoGameFilterContainer";
const GAMES = ".WidgetCasinoGameListContainer";

/** Opens the list on a phone, for somebody who looks for games by their makers and kinds. */
async function openList(data?: Changes<Data>) {
  // Has to come before `openForm`, so that the form is built with the phone design.
  Facade.instance().registerParam("PokerWidgets--design", "phone", 9);
  const page = await openForm("casino-game-list", { data });
  const list = {
    ...page,
    tap: (selector: string) => userEvent.click(page.find(selector)),
    openTab: (tab: string) => userEvent.click(page.find(`.TabButton.${tab}`)),
    search: (text: string) => userEvent.fill(page.find("input"), text),
    // Compares the whole list in order; called without texts, it waits until nothing matches the
    // selector.
    whenShown: (selector: string, ...texts: string[]) => vi.waitFor(() => expect(page.texts(selector)).toEqual(texts)),
    openFilters: async () => {
      await list.tap("[class*=filter_button]");
      await vi.waitFor(() => expect(page.root.querySelector(POPUP)).toBeTruthy());
      // Taps that follow at once mean what was there before.
      await pause();
    },
    /** A game that has been started before comes at last. */
    play: (url: string) =>
      Facade.instance()
        .getModel("PokerWidgets--casino-game-list--0--WIDGET_CASINO_GAME_LIST_SCREEN_MODEL")
        ?.setParam("iframeInWidgetGameUrl", url),
    chosen: () => page.texts(`${POPUP} .Select__button_text`),
    choose: async (filter: string, text: string) => {
      await list.tap(`${POPUP} .${filter} .Select__button`);
      // Looked up anew at each call, as the rows may appear some time after the tap.
      const rows = () => [...page.root.querySelectorAll<HTMLElement>(`.${filter} .Select__popup_item`)];
      await vi.waitFor(() => expect(rows().map(({ textContent }) => textContent)).toContain(text));
      await pause();
      await userEvent.click(rows().find(({ textContent }) => textContent === text)!);
    },
  };
  await vi.waitFor(() => expect(page.root.querySelector(PROVIDER)).toBeTruthy());
  return list;
}

test("providers are found by their names, also a hidden one, and a tap shows the games of one", async () => {
  const list = await openList();
  const all = list.texts(`${PROVIDER}__name`);
  expect(all).toContain("Odd Ends");
  expect(all).not.toContain("Back Room");
  // Case does not matter: "ROOM" finds "Velvet Room", and also the hidden "Back Room", which was
  // missing from the list before the search.
  await list.search("ROOM");
  await list.whenShown(`${PROVIDER}__name`, "Velvet Room", "Back Room");
  await list.search("velvet");
  await list.whenShown(`${PROVIDER}__count`, "5 games");
  // By way of the filters, which stand beside the search.
  await userEvent.keyboard("{Tab}{Tab}");
  expect(document.activeElement).toBe(list.find(PROVIDER));
  // The second tap falls on the games that have come into the provider's place.
  await userEvent.dblClick(list.find(PROVIDER));
  await vi.waitFor(() => expect(list.texts(`${GAMES}__title_block`)).toEqual(["Velvet Room games"]));
  await pause();
  // A selected game here would mean that the second tap had reached a game.
  expect(list.root.querySelector(".selected")).toBeNull();
  // From a game the way back leads to its neighbours, however often it is tapped.
  list.play("about:blank");
  await vi.waitFor(() => expect(list.root.querySelector("iframe")).toBeTruthy());
  await userEvent.dblClick(list.find(`${GAMES}__back`));
  await pause();
  // The first of the two taps ends the game; had the second counted, the title would be gone and
  // the providers back.
  expect(list.texts(`${GAMES}__title_block`)).toEqual(["Velvet Room games"]);
  await list.tap(`${GAMES}__back`);
  // Emptying the field must bring back the list as it was at first, without "Back Room".
  await list.search("");
  await list.whenShown(`${PROVIDER}__name`, ...all);
});

test("a category leads to its games, or starts the first one at once", async () => {
  const list = await openList();
  await list.openTab("pwcp-categories-list");
  await vi.waitFor(() => expect(list.texts(`${CATEGORY}__name`)).toContain("Fantasy sport"));
  // Held from before the search, so the later check proves that the text came into a status
  // already on the page and not into a new one.
  const status = list.find("[role=status]");
  await list.search("test");
  await list.whenShown(`${CATEGORY}__name`);
  await list.whenShown(".casino-nothing-found", "Nothing found");
  // Nobody hears a status that comes together with its text.
  expect(status.isConnected && status.textContent).toBe("Nothing found");
  await list.search("sport");
  await list.whenShown(`${CATEGORY}__name`, "Fantasy sport");
  await list.whenShown(".casino-nothing-found");
  const start = vi.fn();
  Facade.instance().addNotificationListener("PokerWidgets--casino-game-list--0--OPEN_FIRST_GAME_CATEGORY", start);
  await list.tap(CATEGORY);
  // One call is expected, with the category's key. The filter is not touched on this path, so the
  // tile is still there afterwards.
  expect(start.mock.calls).toEqual([[{ category: "fantasy_sport" }, undefined]]);
  expect(list.texts(`${CATEGORY}__name`)).toEqual(["Fantasy sport"]);
  await list.search("card");
  // "card" stands at the start of one name and inside the other. The tap takes the first, and the
  // title adds "games" to its name, hence "Card games games".
  await list.whenShown(`${CATEGORY}__name`, "Card games", "Scratch cards");
  await pause();
  await list.tap(CATEGORY);
  await vi.waitFor(() => expect(list.texts(`${GAMES}__title_block`)).toEqual(["Card games games"]));
});

test("a category can be chosen though none can be filtered by", async () => {
  // With `openFirstGame` at 0 the tap must go through the filter and lead to the games, not start
  // one.
  const category = { alias: "slots", name: "Slots", isActive: true, isSystem: false, isHidden: 0, openFirstGame: 0 };
  const list = await openList({ casino: { categories: [category] } });
  await list.openTab("pwcp-categories-list");
  await list.whenShown(`${CATEGORY}__name`, "Slots");
  await pause();
  await list.tap(CATEGORY);
  await list.whenShown(`${GAMES}__title_block`, "Slots games");
});

test("logos load when they are near, and a missing one is replaced by the name", async () => {
  const games = createGames(400);
  const providers = games.providers.map((provider, index) => (index === 1 ? { ...provider, image: "" } : provider));
  const list = await openList({ casino: { ...games, providers } });
  const logos = () => list.root.querySelectorAll(`${PROVIDER}__image .image`).length;
  await vi.waitFor(() => expect(logos()).toBeGreaterThan(5));
  // The upper bound shows that logos far below the visible part are still waiting.
  expect(logos()).toBeLessThan(70);
  expect(list.find(`${PROVIDER}.velvetroom .default-image`).textContent).toBe("Velvet Room");
  list.find(".casino-group:last-child > div").scrollIntoView();
  await vi.waitFor(() => expect(list.root.querySelector(".casino-group:last-child .image")).toBeTruthy());
  // Read before the tap, to be compared with the position of the list after the way back.
  const { scrollTop } = list.find(".casino-groups .scroll-panel");
  await list.tap(".casino-group:last-child > div");
  await vi.waitFor(() => expect(list.root.querySelector(`${GAMES}__back`)).toBeTruthy());
  await pause();
  await list.tap(`${GAMES}__back`);
  await vi.waitFor(() => expect(list.find(".casino-groups .scroll-panel").scrollTop).toBe(scrollTop));
  await list.search("e");
  await vi.waitFor(() => expect(list.find(".casino-groups .scroll-panel").scrollTop).toBe(0));
});

test("what is chosen in the popup counts when it is applied, and not when it is closed", async () => {
  const list = await openList();
  await list.openFilters();
  expect(list.texts(`${POPUP} .FormField__label`)).toEqual([
    "Categories",
    "Providers",
    "Only New",
    "Only Favorite",
    "Currency",
  ]);
  await list.choose("wcft-categories", "Roulette");
  // The three selects stand in the order of the labels: category, provider, currency. The two
  // "Only" fields add no text here.
  await vi.waitFor(() => expect(list.chosen()).toEqual(["Roulette", "Any", "Euro"]));
  await list.tap(`${POPUP}__close_action_button`);
  await vi.waitFor(() => expect(list.root.querySelector(POPUP)).toBeNull());
  expect(document.activeElement).toBe(list.find("[class*=filter_button]"));
  await pause();
  await list.openFilters();
  // "Roulette" was chosen but the popup was closed without applying, so the category is "Any"
  // again.
  expect(list.chosen()).toEqual(["Any", "Any", "Euro"]);

  // Nothing has been chosen, and the popup has to stay open after this tap for the next steps to
  // find its fields.
  await list.tap(`${POPUP}__apply_button`);
  await list.choose("wcft-categories", "Roulette");
  await list.tap(`${POPUP}__reset_button`);
  await vi.waitFor(() => expect(list.chosen()).toEqual(["Any", "Any", "Euro"]));
  await list.choose("wcft-categories", "Roulette");
  // What lies below is not pressed by the second tap.
  await userEvent.dblClick(list.find(`${POPUP}__apply_button`));
  await vi.waitFor(() => expect(list.root.querySelector(POPUP)).toBeNull());
  await vi.waitFor(() => expect(list.texts(`${GAMES}__title_block`)).toEqual(["Roulette games"]));
  expect(list.root.querySelector(".selected")).toBeNull();
  await pause();
  // No game for money runs where nobody sees it.
  await list.openFilters();
  // The address arrives without a tap while the popup is open, and that alone must close it.
  list.play("about:blank");
  await vi.waitFor(() => expect(list.root.querySelector(POPUP)).toBeNull());
});

import { expect, test } from "vitest";
import type { Trouble } from "../../../../playground/web-api/troubles";
import type { Changes, Data } from "../../../../playground/web-api/world";
import { openForm } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";
import type { Props } from "../../../runtime/names/host-messages";
import type { CasinoFilterId } from "./filters";
import type { WidgetCasinoGameListScreenModel } from "./model";

const FAMILY = "PokerWidgets--casino-game-list";
const GAMES = "GET v2/casino/games";

interface Options {
  playerId?: number;
  settings?: Props;
  data?: Changes<Data>;
  trouble?: Trouble;
}

/** Opens the list for somebody who looks for a game. */
async function openList({ playerId = 1, settings = {}, data, trouble }: Options = {}) {
  for (const [name, value] of Object.entries(settings)) {
    Facade.instance().registerParam(`PokerWidgets--widget-casino-game-list[${name}]`, value);
  }
  const page = await openForm("casino-game-list", { playerId, data, trouble });
  const model = () =>
    Facade.instance().getModel(`${FAMILY}--0--WIDGET_CASINO_GAME_LIST_SCREEN_MODEL`) as WidgetCasinoGameListScreenModel;
  const tell = (name: string, data?: unknown) => Facade.instance().sendNotification(`${FAMILY}--0--${name}`, data);
  return {
    ...page,
    tell,
    model,
    titles: () =>
      model()
        .getFilteredGames()
        .map(({ title }) => title),
    toggle: (id: CasinoFilterId, value?: unknown) => tell("FILTER_TOGGLE_VALUE", { id, value }),
    search: (id: CasinoFilterId, value: string) => tell("FILTER_CHANGE_VALUE", { id, value }),
    setProps: (widgetProps: Props) => page.send("set-props", { widgetType: "casino-game-list", widgetProps }),
  };
}

test("games are read once, and a search finds them by a part of their title", async () => {
  const list = await openList();
  expect(await list.world.getRequests(GAMES)).toHaveLength(1);
  list.search("wcft-search-providers-game", "ROUL");
  expect(list.titles()).toEqual(["Roulette 1", "VIP Roulette 4"]);
  list.tell("CASINO_GAME_LIST_CHANGE_TAB", "pwcp-game-list");
  expect(list.titles()).toHaveLength(59);
});
